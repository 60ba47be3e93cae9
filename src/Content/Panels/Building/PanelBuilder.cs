using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>
/// Makes the game's objects from the boxes of a layout: the same places, turned and scaled as they are, with what they show.
/// The panel's own classes come by <see cref="PanelBinder"/>.
/// </summary>
static class PanelBuilder
{
    /// <summary>To be called where a template is built.</summary>
    /// <param name="withExamples">Also what only fills pictures.</param>
    public static Parts Build(Box layout, bool withExamples = false)
    {
        var parts = new Parts();
        Make(layout, parts, withExamples);
        foreach (var (box, thing) in parts.All)
            foreach (var add in box.Additions)
                add(thing, parts);
        return parts;
    }

    static SceneObject Make(Box box, Parts parts, bool withExamples)
    {
        // Others find it by its path, which knows no blanks.
        var thing = new SceneObject(box.Name.Replace(' ', '_'), new RectTransform(box.Width, box.Height)
        {
            AnchorMin = box.AnchorMin, AnchorMax = box.AnchorMax, Pivot = box.Pivot, AnchoredPosition = box.Position,
            LocalAngles = new(0, 0, box.Turn), LocalScale = new(box.Scale), IsFree = box.IsFree,
        }) { Layer = Interface.VisibleLayer };
        thing.SetActive(!box.IsHidden);
        parts[box] = thing;
        Show(box, thing);
        foreach (var child in box.Children)
            if (withExamples || !child.IsExample)
                Make(child, parts, withExamples).Transform.SetParent(thing.Transform, keepPlace: false);
        return thing;
    }

    static void Show(Box box, SceneObject thing)
    {
        box.Look?.Show(thing);
        var graphic = thing.Get<Graphic>();
        if (graphic != null)
            (graphic.TakesTouches, graphic.IsGray) = (box.IsSolid, box.Gray);
        else if (box.IsSolid)
            thing.Add<TouchArea>();
        if (box.Clips)
            thing.Add<Mask>();
        if (box.Alpha < 1 || box.Gray && graphic == null)
        {
            var group = thing.Add<CanvasGroup>();
            (group.Alpha, group.IsGray) = (box.Alpha, box.Gray && graphic == null);
        }
    }
}
