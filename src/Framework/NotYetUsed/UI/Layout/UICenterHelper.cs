using Quillmar.Engine;

namespace Tolvane;

public static class UICenterHelper
{
    /// <summary>An icon and the text beside it, together in the middle. The icon hangs by its middle, the text by its left edge.</summary>
    public static void CenterImageWithText(Image img, Label text, float offset)
    {
        var start = -(text.PreferredWidth + img.PreferredWidth + offset) / 2;
        img.RectTransform.LocalPosition = img.RectTransform.LocalPosition with { X = start + img.PreferredWidth / 2 };
        text.RectTransform.LocalPosition = text.RectTransform.LocalPosition with { X = start + img.PreferredWidth + offset };
    }
}
