using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Puts a pair into the middle of its parent. The second one hangs by its left edge.</summary>
public static class UICenterHelper
{
    public static void CenterImageWithText(Image img, Label text, float offset) =>
        Tolvane.UICenterHelper.CenterImageWithText(img, text, offset);

    public static void CenterTextWithText(Label textOne, Label textTwo, float offset)
    {
        var (one, two) = (textOne.PreferredWidth, textTwo.PreferredWidth);
        var start = -(one + two + offset) / 2;
        textOne.Transform.SetLocalX(start + one / 2);
        textTwo.Transform.SetLocalX(start + one + offset);
    }
}
