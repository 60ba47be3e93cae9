/*
 * Binds small layouts to two panel classes and checks which fields are filled and which mismatches
 * are told. Make builds the parts of a layout, lets PanelBinder fill the authored fields by box
 * name, and instantiates the result under a canvas. Tests then look at the copy's fields or at the
 * binder's problems.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using static Quillmar.Content.Kit;

namespace Quillmar.Content.Tests;

/// <summary>How a panel's class gets hold of what its layout shows.</summary>
public class PanelBindingTests : ContentTest
{
    public sealed class StallPanel : SceneComponent
    {
        [Authored] public Label m_TxtTitle = null!;
        [Authored] public Button m_BtnBuy = null!;
        [Authored] public Slider m_Share = null!;
        [Authored] public Image[] m_Stars = [];
        [Authored] public List<StallItem> m_Items = null!;
        /// <summary>
        /// May be null, so a layout without such a box is no problem.
        /// </summary>
        [Authored] public SceneObject? m_Extra;
    }

    public sealed class StallItem : SceneComponent
    {
        [Authored] public int number;
        [Authored] public bool isFree;
        [Authored] public Label m_TxtPrice = null!;
    }

    static Box Item(string price, string name) => Card(200, 200, Label(price, TextStyle.Heading).As("m_TxtPrice")).As(name);

    /// <summary>Answers a copy of the panel, as the game would open it.</summary>
    static StallPanel Make(out IReadOnlyList<string> problems, params Box[] content)
    {
        // A lambda cannot capture an out parameter, so the problems pass through this local.
        IReadOnlyList<string> found = [];
        var template = Templates.Build(() =>
        {
            var layout = Panel(nameof(StallPanel), content);
            // The parts must exist before the binder can fill fields with them, and Problems is
            // read after Bind. The name lookup answers null for unknown classes, which the binder
            // reports.
            var parts = PanelBuilder.Build(layout);
            var binder = new PanelBinder(parts, static name =>
                new[] { typeof(StallPanel), typeof(StallItem) }.FirstOrDefault(type => type.Name == name));
            binder.Bind(layout);
            found = binder.Problems;
            return parts[layout];
        });
        problems = found;
        var root = new SceneObject("Canvas", new RectTransform());
        root.Add<Canvas>();
        return Templates.Instantiate(template, root.Transform).Get<StallPanel>()!;
    }

    [Fact]
    public void Fields_take_the_boxes_of_their_names()
    {
        var panel = Make(out var problems, Label("Timber", TextStyle.Heading).As("m_TxtTitle"),
            Button("Buy").As("m_BtnBuy"), Progress(400, 0.3f).As("m_Share"),
            Row(10, Picture("star", 60).As("m_Stars"), Picture("star", 60).As("m_Stars")),
            Row(10, Item("10", "StallItem 7"), Item("20", "StallItem 8 free")));
        // The words after a class name in a box's name are values for its fields: "StallItem 8
        // free" sets number to 8 and isFree to true, while "StallItem 7" leaves isFree false. Two
        // boxes named m_Stars fill one array.
        Assert.Empty(problems);
        Assert.Equal("Timber", panel.m_TxtTitle.Text);
        Assert.Equal("Buy", panel.m_BtnBuy.Object.GetBelow<Label>()!.Text);
        panel.m_Share.Value = 0.5f;
        Assert.Equal(0.5f, panel.m_Share.Filling!.FillAmount);
        Assert.Equal(2, panel.m_Stars.Distinct().Count());
        Assert.Equal([(7, false, "10"), (8, true, "20")], panel.m_Items.Select(item => (item.number, item.isFree, item.m_TxtPrice.Text)));
        Assert.Null(panel.m_Extra);
    }

    [Fact]
    public void What_does_not_fit_is_told()
    {
        Make(out var problems, Label("Timber", TextStyle.Heading).As("m_TxtTitel"),
            Button("Buy").As("m_BtnBuy"), Button("Sell").As("m_BtnBuy"), Item("10", "StallItem 7 free 3"),
            Picture("star", 60).As("StalItem"));
        // One misspelt title gives two problems, a field without a box and a box without a field.
        // In "StallItem 7 free 3" the 7 and free find fields, but the 3 is left over. The ordinal
        // sort keeps the expected order the same under any culture.
        Assert.Equal(["StalItem: no class of that name", "StallItem on StallItem_7_free_3: no field for the value 3",
            "StallPanel on StallPanel: 2 boxes are called m_BtnBuy", "StallPanel on StallPanel: m_Share has no box", "StallPanel on StallPanel: m_TxtTitle has no box",
            "StallPanel on StallPanel: no field for m_TxtTitel"], problems.Order(StringComparer.Ordinal));
    }
}
