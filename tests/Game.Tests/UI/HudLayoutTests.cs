/*
 * Builds the layout of each listed panel and lets PanelBinder match its named boxes with the
 * fields in code, so a name changed on one side alone turns up in Problems.
 */
using Quillmar.Engine;

namespace Quillmar.Content.Tests;

public class HudLayoutTests : ContentTest
{
    /// <summary>Every field has its box, and every named box a field.</summary>
    [Theory]
    [InlineData("LogoPanel")]
    [InlineData("LoadingPanel")]
    [InlineData("CrossPanel")]
    [InlineData("GamingPanel")]
    [InlineData("BottomBarPanel")]
    [InlineData("WorldNormalUIPanel")]
    [InlineData("WorldTopUIPanel")]
    public void Layout_and_code_know_the_same_controls(string panel)
    {
        var binder = Templates.Build(() =>
        {
            var layout = PanelTemplates.Layout(panel);
            var binder = new PanelBinder(PanelBuilder.Build(layout));
            // Binding needs the objects that Build has made, so it comes second.
            binder.Bind(layout);
            return binder;
        });
        Assert.Empty(binder.Problems);
    }
}
