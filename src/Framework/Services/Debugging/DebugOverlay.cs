/*
 * Builds bare debugging views from code: a canvas, then dark boxes, labels and buttons on it. Open
 * comes first, because boxes and buttons need its object as parent; AddButton itself goes through
 * AddBox and AddText.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Plain controls over everything else, for whoever looks into a running game. Places count from the upper left corner.</summary>
static class DebugOverlay
{
    static readonly Vector4 paper = new(0.1f, 0.1f, 0.1f, 0.8f);

    public static SceneObject Open(string name, SceneObject owner)
    {
        var canvas = new SceneObject(name, new RectTransform(), owner);
        // The highest possible order keeps this canvas above those with a lower one.
        canvas.Add<Canvas>().SortingOrder = int.MaxValue;
        canvas.Add<TouchCaster>();
        return canvas;
    }

    public static RectTransform AddBox(SceneObject parent, string name, float left, float top, float width, float height)
    {
        // Anchors and pivot share the upper left corner and y grows upwards, so top is negated:
        // left 190, top 40 becomes (190, -40).
        var corner = new Vector2(0, 1);
        var place = new RectTransform(width, height) { AnchorMin = corner,
            AnchorMax = corner, Pivot = corner, AnchoredPosition = new(left, -top) };
        new SceneObject(name, place, parent).Add<Image>().Color = paper;
        return place;
    }

    public static Label AddText(RectTransform parent, string text, float size = 24)
    {
        var label = new SceneObject("Text", new RectTransform().Fill(), parent.Object).Add<Label>();
        (label.Text, label.FontSize, label.HasTags) = (text, size, false);
        return label;
    }

    public static RectTransform AddButton(SceneObject parent, string text, float left, float top, float width, Action click)
    {
        var place = AddBox(parent, text, left, top, width, 40);
        AddText(place, text);
        // Sits on the same object as the box's image.
        place.Object.Add<Button>().Clicked.Add(click);
        return place;
    }
}
