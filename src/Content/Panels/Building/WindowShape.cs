using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>Lays the parts of a panel out anew when the window becomes wide or tall.</summary>
sealed class WindowShape : SceneComponent
{
    /// <summary>Of the canvas, in its units: from here on a window is wide. The tabs and the sign beside them need that much.</summary>
    [Authored] public float Wide = 2720;

    readonly record struct Place(Vector2 Anchor, Vector2 Pivot, Vector2 Position, float Scale)
    {
        public Place(Box box) : this(box.AnchorMin, box.Pivot, box.Position, box.Scale) { }
    }

    sealed record Part(RectTransform Thing, Place InWide, Place InTall);

    [Authored] List<Part> parts = [];
    bool? isWide;

    /// <summary>Both layouts have the same boxes in the same order.</summary>
    public static void Watch(Parts things, Box wide, Box tall)
    {
        var different = new List<Part>();
        Compare(wide, tall);
        if (different.Count > 0)
            things[wide].GetOrAdd<WindowShape>().parts = different;

        void Compare(Box wide, Box tall)
        {
            if (!things.All.ContainsKey(wide))
                return;
            if (new Place(wide) != new Place(tall))
                different.Add(new(things.Place(wide), new(wide), new(tall)));
            for (var i = 0; i < wide.Children.Count; i++)
                Compare(wide.Children[i], tall.Children[i]);
        }
    }

    protected override void OnCreated() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var wide = Interface.Size.X >= Wide;
        if (isWide == wide)
            return;
        isWide = wide;
        foreach (var part in parts)
        {
            var (thing, place) = (part.Thing, wide ? part.InWide : part.InTall);
            thing.AnchorMin = place.Anchor;
            thing.AnchorMax = place.Anchor;
            thing.Pivot = place.Pivot;
            thing.AnchoredPosition = place.Position;
            thing.LocalScale = new(place.Scale);
        }
    }
}
