/*
 * Provides the panels, the root and the helpers that panel tests share. Templates are registered
 * once for the whole run, while panel data and the log are set up anew for each test. A test opens
 * a screen by its enum value; the manager builds it from the template of the same name, and the
 * TestPanel on it writes each step of its life into one static list. Tests then compare that list,
 * or the order of the open panels, with what they expect.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>
/// The name of a value is also the name of its template, and its number is the uiID that Shown
/// turns back into a Screen.
/// </summary>
public enum Screen { Street = 1, House, Shop, Veil, Broken, Page, Talk }

/// <summary>Says all that happens to it.</summary>
public class TestPanel : AbstractPanel
{
    [Authored] public int BackKey;

    /// <summary>
    /// One list for all panels, so that the order of steps between different panels can be seen
    /// too.
    /// </summary>
    public static List<string> News { get; } = [];

    protected void Say(string what) => News.Add($"{uiName} {what}");

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        Say("made");
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        Say("opens");
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        Say($"for {string.Join(", ", args)}");
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        Say("closes");
    }

    protected internal override void BeforDestroy()
    {
        base.BeforDestroy();
        Say("ends");
    }

    protected internal override int OnBackKeyDown()
    {
        Say("hears");
        return BackKey;
    }
}

/// <summary>Panels of all kinds, ready to be opened.</summary>
public abstract class PanelTest : InterfaceTest
{
    /// <summary>
    /// Read through a lambda when the template is built, not when it is registered. So Mend can
    /// change it after the static constructor has run.
    /// </summary>
    static Func<SceneObject> broken = () => new("Broken");

    static PanelTest()
    {
        Assets.Register("UI/UIRoot", MakeRoot);
        foreach (var screen in Enum.GetValues<Screen>())
            if (screen != Screen.Broken)
                Assets.Register($"{screen}", () => MakePanel(screen));
        Assets.Register("Broken", () => broken());
    }

    protected PanelTest()
    {
        UIDataTable.SetABMode(true);
        // Shop alone may be kept after closing; the others have a cache count of 0.
        foreach (var screen in Enum.GetValues<Screen>())
            UIDataTable.AddPanelData(screen, typeof(TestPanel), $"{screen}", cacheCount: screen == Screen.Shop ? 1 : 0);
        TestPanel.News.Clear();
    }

    protected static UIMgr Panels => UIMgr.S;

    static SceneObject MakeRoot()
    {
        var thing = new SceneObject("UIRoot");
        var canvas = new SceneObject("Canvas", new RectTransform(), thing);
        canvas.Add<Canvas>();
        canvas.Add<TouchCaster>();
        var root = thing.Add<UIRoot>();
        root.m_PanelRoot = new SceneObject("Panels", new RectTransform().Fill(), canvas).Transform;
        root.m_HideRoot = new SceneObject("New", new RectTransform().Fill(), canvas).Transform;
        // Inactive from the start, unlike the root for open panels, which Shown searches.
        root.m_HideRoot.Object.SetActive(false);
        root.m_UICamera = thing.Add<Camera>();
        return thing;
    }

    static SceneObject MakePanel(Screen screen)
    {
        var panel = new SceneObject($"{screen}", new RectTransform().Fill());
        panel.Add<Canvas>();
        panel.Add<TouchCaster>();
        panel.Add<TouchArea>();
        panel.Add<TestPanel>();
        return panel;
    }

    /// <summary>What is made of the broken template from now on.</summary>
    protected static void Mend(Func<SceneObject> make) => broken = make;

    protected static AbstractPanel Open(Screen screen, params object[] args)
    {
        Panels.OpenPanel(screen, args);
        // Loading is spread over frames, so the panel is not there right after the call.
        Frames(3);
        return Find(screen);
    }

    /// <summary>
    /// May well give null, for a panel that is closed or whose template failed; the mark only
    /// quiets the compiler. Tests compare the result with null.
    /// </summary>
    protected static AbstractPanel Find(Screen screen) => Panels.FindPanel(screen)!;

    protected static void Close(Screen screen)
    {
        // The frame lets the manager finish the closing, so that callers see the state after it.
        Panels.ClosePanelAsUIID(screen);
        Frames(1);
    }

    /// <summary>From the lowest to the highest.</summary>
    protected static Screen[] Shown() =>
        [.. Panels.uiRoot.panelRoot.Object.GetAllBelow<AbstractPanel>().Where(panel => panel.hasOpen)
            .OrderBy(panel => panel.Transform.SiblingIndex).Select(panel => (Screen)panel.uiID)];

    /// <summary>Since the last question.</summary>
    protected static string News()
    {
        var news = string.Join("; ", TestPanel.News);
        TestPanel.News.Clear();
        return news;
    }
}
