/*
 * Checks when a tap beside a tip closes it, with further panels open around it. The static
 * constructor registers factories for three panel assets, and the constructor builds a new UIRoot
 * and ties the panel ids to those assets for each test. UIMgr then opens panels by id, and Tap
 * feeds in a press and a release at a given place. Opening and closing take a few frames, so
 * Frames follows before the next step.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class TipsPanelTests : GameTest
{
    enum Panels { WorldLayer = 5, Tip = 900, Other }

    sealed class Layer : AbstractPanel;

    static TipsPanelTests()
    {
        foreach (var name in (string[])["TipLayer", "TipTip", "TipOther"])
            Assets.Register(name, () => Make(name));
    }

    /// <summary>
    /// The canvas, caster and image let the panel receive taps over its 100 by 100 area. TipsPanel,
    /// the part under test, goes on the tip alone.
    /// </summary>
    static SceneObject Make(string name)
    {
        var panel = new SceneObject(name, new RectTransform(100, 100));
        panel.Add<Canvas>();
        panel.Add<TouchCaster>();
        panel.Add<Image>();
        panel.Add<Layer>();
        if (name == "TipTip")
            panel.Add<TipsPanel>();
        return panel;
    }

    public TipsPanelTests()
    {
        var root = new SceneObject("UIRoot", new RectTransform());
        root.Add<Canvas>();
        SceneObject Part(string name) => new(name, new RectTransform(), root);
        root.Add(new UIRoot { m_PanelRoot = Part("Panels").Transform,
            m_HideRoot = Part("Hidden").Transform, m_UICamera = Part("Eye").Add<Camera>() });
        // Whatever is put below the hidden root is switched off with it.
        root.Get<UIRoot>()!.m_HideRoot.Object.SetActive(false);
        UIDataTable.AddPanelData(Panels.WorldLayer, typeof(Layer), "TipLayer");
        UIDataTable.AddPanelData(Panels.Tip, typeof(Layer), "TipTip");
        UIDataTable.AddPanelData(Panels.Other, typeof(Layer), "TipOther");
    }

    static void Tap(float x)
    {
        // Press and release need a frame of their own, or the two would fall into one.
        foreach (var isDown in (bool[])[true, false])
        {
            Input.ReportPointer(Interface.ToScreen(new(x / 100, 0, 0)), 0, isDown);
            Frames(1);
        }
        Frames(2);
    }

    [Fact]
    public void A_tap_beside_it_closes_a_tip_that_lies_on_top()
    {
        UIMgr.S.OpenPanel(Panels.Tip);
        UIMgr.S.OpenTopPanel(Panels.WorldLayer, null);
        Frames(5);
        // The tip reaches 50 to each side of the middle, so 0 falls inside it and 300 beside it.
        Tap(0);
        Assert.NotNull(UIMgr.S.FindPanel(Panels.Tip));

        UIMgr.S.OpenPanel(Panels.Other);
        Frames(5);
        // Another panel now lies on top, so the same tap beside the tip must leave it open.
        Tap(300);
        Assert.NotNull(UIMgr.S.FindPanel(Panels.Tip));
        UIMgr.S.ClosePanelAsUIID(Panels.Other);
        Frames(5);

        var taps = 0;
        var tip = UIMgr.S.FindPanel(Panels.Tip)!.Object.Get<TipsPanel>()!;
        // A listener hears the tap. Closing is checked after the listener has been taken away
        // again.
        tip.SetOnClickEmptyListener(() => taps++);
        Tap(300);
        Assert.Equal(1, taps);
        tip.SetOnClickEmptyListener(null);
        Tap(300);
        Assert.Null(UIMgr.S.FindPanel(Panels.Tip));
        // WorldLayer was opened above the tip and did not keep it from closing, unlike Other, and
        // it stays open itself.
        Assert.NotNull(UIMgr.S.FindPanel(Panels.WorldLayer));
    }
}
