/*
 * Checks that the rows written in a layout serve as the template for a list of 10,000 entries. The
 * layout is built and bound to ListPanel, then the list of the instantiated copy gets a cell
 * renderer and a count, and one frame later its cells are read back.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;
using static Quillmar.Content.Kit;

namespace Quillmar.Content.Tests;

public class PanelListTests : ContentTest
{
    sealed class ListPanel : SceneComponent
    {
        [Authored] public USimpleListView m_ListView = null!;
    }

    [Fact]
    public void The_rows_of_a_layout_are_the_template_of_a_long_list()
    {
        var root = new SceneObject("Canvas", new RectTransform());
        root.Add<Canvas>();
        var template = Templates.Build(() =>
        {
            var layout = Panel("ListPanel",
                ScrollList(912, 600, 20, Copies(word => Card(912, 140, Label(word, TextStyle.Heading)), "one", "two")).As("m_ListView"));
            var parts = PanelBuilder.Build(layout);
            var binder = new PanelBinder(parts, name => name == nameof(ListPanel) ? typeof(ListPanel) : null);
            binder.Bind(layout);
            Assert.Empty(binder.Problems);
            return parts[layout];
        });
        var list = Templates.Instantiate(template, root.Transform).Get<ListPanel>()!.m_ListView;
        list.SetCellRenderer((cell, index) => cell.Object.GetBelow<Label>()!.Text = $"{index}");
        list.SetDataCount(10_000);
        Frames(1);
        var cells = list.Object.GetAllBelow<Label>()
            .Select(label => (int.Parse(label.Text), list.RectTransform.ToLocal(label.Transform.Position).Y)).ToArray();
        // Five cells exist for all 10,000 entries; the sample rows "one" and "two" must be gone.
        Assert.Equal(Enumerable.Range(0, 5), cells.Select(cell => cell.Item1));
        // Rows are 140 high with gaps of 20, hence steps of 160: the first middles lie at 226, 66
        // and -94.
        for (var i = 0; i < cells.Length; i++)
            Assert.Equal(300 - 4 - 70 - i * 160, cells[i].Y, 0.1);
    }
}
