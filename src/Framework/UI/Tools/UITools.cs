using Quillmar.Engine;

namespace Tolvane;

/// <summary>Switches for everything on and below an object.</summary>
public static class UITools
{
    /// <summary>Pixels of the window for a unit of the canvas.</summary>
    public static float GetScalerFactor() => Interface.Scale;

    public static void SetCanvasState(SceneObject root, bool state)
    {
        foreach (var canvas in root.GetAllBelow<Canvas>(includeInactive: true))
            canvas.IsEnabled = state;
    }

    /// <summary>Whether it can be touched; else touches go through.</summary>
    public static void SetGraphicRaycasterState(SceneObject root, bool state)
    {
        foreach (var caster in root.GetAllBelow<TouchCaster>(includeInactive: true))
            caster.IsEnabled = state;
    }

    public static void SetObjectLayer(SceneObject root, int layer) => root.SetLayerBelow(layer);
}
