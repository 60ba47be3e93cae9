/*
 * Shows the lines kept by DebugLogger. Open creates the overlay, hands it the logger and lets
 * Build put the window, the scrolling list and the buttons together. After that OnFrame asks the
 * logger for its lines and lays them out again only if they changed, so the buttons just alter the
 * logger and the display follows.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The last errors in a window that can be pulled about, behind a small button.</summary>
sealed class DebugConsole : SceneComponent
{
    DebugLogger logger = null!;
    SceneObject window = null!;
    Label lines = null!;
    /// <summary>
    /// The text laid out last; OnFrame compares with it.
    /// </summary>
    string shown = "";

    public static DebugConsole Open(DebugLogger logger)
    {
        var console = DebugOverlay.Open("DebugConsole", logger.Object).Add<DebugConsole>();
        console.logger = logger;
        // Needs the logger set, because the buttons are tied to its methods.
        console.Build();
        return console;
    }

    void Build()
    {
        window = DebugOverlay.AddBox(Object, "Logger", 20, 100, 1040, 900).Object;
        window.Add<DebugWindow>();
        var title = DebugOverlay.AddText((RectTransform)window.Transform, "Logger");
        title.Alignment = new(0.5f, 1);

        var list = DebugOverlay.AddBox(window, "Lines", 0, 40, 1040, 810);
        list.Object.Add<Mask>();
        // Held at the upper left corner, so the text grows downwards as its height increases.
        var content = new RectTransform().Fill();
        (content.AnchorMin, content.Pivot) = (new(0, 1), new(0, 1));
        lines = new SceneObject("Text", content, list.Object).Add<Label>();
        (lines.FontSize, lines.HasTags, lines.Alignment) = (32, false, new(0, 1));
        list.Object.Add<ScrollView>().Content = content;

        DebugOverlay.AddButton(window, "清空 Clear", 0, 855, 230, logger.ClearLines);
        DebugOverlay.AddButton(window, "合并信息 Collapse", 240, 855, 360, () => logger.collapse = !logger.collapse);
        DebugOverlay.AddButton(window, "复制 Copy", 610, 855, 220, logger.CopyLogsToClipboard);
        window.SetActive(false);
        // Belongs to the overlay and not to the window, so it stays in reach while the window is
        // hidden.
        DebugOverlay.AddButton(Object, "开关 Log", 50, 50, 200, () => window.SetActive(!window.IsSelfActive));
    }

    protected override void OnFrame()
    {
        var text = string.Join("\n", logger.ShownLines());
        if (!window.IsSelfActive || text == shown)
            return;
        // The text must be set before the height is read, as the height depends on it.
        lines.Text = shown = text;
        lines.RectTransform.SizeDelta = new(0, lines.PreferredHeight);
    }
}

/// <summary>Follows the pointer that pulls it.</summary>
sealed class DebugWindow : SceneComponent, IDrag
{
    /// <summary>
    /// The pointer moves in screen units, the window in scaled ones: 30 at a scale of 1.5 moves it
    /// by 20.
    /// </summary>
    public void OnDrag(PointerEvent pointer) => this.RectTransform.AnchoredPosition += pointer.Delta / Interface.Scale;
}
