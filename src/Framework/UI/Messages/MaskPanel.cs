using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The veil that all dialogs share. The panel itself takes the touches, right below the highest dialog that asked for it. What is seen
/// are its layers: one below each of these dialogs, which comes and goes with it. The lowest one adds what the others lack. So the world
/// is as dark as below a single veil, whatever follows whatever, and it stays so while the next panel is on its way.
/// </summary>
public class MaskPanel : AbstractPanel
{
    const float FadeSeconds = 0.15f;

    /// <summary>By their places, from the lowest upwards. They may stay a moment longer than the panel.</summary>
    readonly SortedList<int, Layer> layers = [];
    Vector4 color;

    /// <summary>How dark the world is, 1 at most.</summary>
    float darkness;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        var look = Object.GetBelow<Image>()!;
        (color, look.Alpha) = (look.Color, 0);
        EventSystem.S.Register(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    protected internal override void BeforDestroy()
    {
        base.BeforDestroy();
        EventSystem.S?.UnRegister(EngineEventID.OnPanelUpdate, OnPanelUpdate);
        foreach (var layer in layers.Values)
            layer.Object.Destroy();
    }

    protected override void OnLateFrame() => Show(Clock.UnscaledDelta / FadeSeconds);

    /// <summary>Panels came, went or changed places.</summary>
    void OnPanelUpdate(int key, params object[] args) => Show(0);

    /// <param name="step">So much darkness may go.</param>
    void Show(float step)
    {
        if (!hasOpen && layers.Count == 0)
            return;
        foreach (var layer in layers.Values)
            layer.Wanted = 0;
        var (wanted, isStaying) = (0f, UIMgr.S.isPanelComing);
        foreach (var (dialog, place) in UIMgr.S.FindPanelInfoByPanelID(panelID)?.masters ?? [])
        {
            isStaying |= !dialog.isLeaving;
            if (dialog.presence <= 0)
                continue;
            if (!layers.TryGetValue(place, out var layer))
                layers[place] = layer = new(color);
            layer.Wanted = MathF.Max(layer.Wanted, dialog.presence);
            wanted = MathF.Max(wanted, dialog.presence);
        }
        darkness = MathF.Max(wanted, isStaying ? darkness : darkness - step);
        Share(step);
    }

    /// <summary>Between the layers, from the highest downwards.</summary>
    void Share(float step)
    {
        var (above, light) = (0f, 1f);
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            var layer = layers.Values[i];
            layer.Darkness = i == 0 ? darkness : MathF.Max(layer.Wanted, layer.Darkness - step);
            above = MathF.Max(above, layer.Darkness);
            var rest = 1 - color.W * above;
            layer.Show(1 - rest / light, UIMgr.S.FindOrderAbove(layers.Keys[i]));
            light = rest;
            if (!layer.IsOver)
                continue;
            layer.Object.Destroy();
            layers.RemoveAt(i);
        }
    }

    sealed class Layer
    {
        public readonly SceneObject Object = new("Veil", new RectTransform().Fill(), UIMgr.S.uiRoot.rootCanvas.Object);
        public float Wanted, Darkness;
        readonly Canvas canvas;
        readonly Image look;

        public Layer(Vector4 color)
        {
            (canvas, look) = (Object.Add<Canvas>(), Object.Add<Image>());
            canvas.OverridesSorting = true;
            (look.Color, look.TakesTouches) = (color with { W = 0 }, false);
        }

        public bool IsOver => look.Alpha <= 0 && Wanted <= 0;

        public void Show(float alpha, int order) => (look.Alpha, canvas.SortingOrder) = (alpha, order);
    }
}
