/*
 * Checks the real panels in bulk: where their boxes stand, whether their words fit, whether
 * classes and layouts match, and whether drawings are cut off. Panels are taken by name from
 * PanelTemplates and built by PanelBuilder, mostly inside Templates.Build. Two further tests feed
 * damaged or partial language files to TDLanguageTable. That table is shared, so a language has to
 * be parsed before the texts that depend on it are built or read.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading.Tasks;
using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Content.Tests;

public class PanelLayoutTests : ContentTest
{
    static IEnumerable<Box> All(Box box) => box.Children.SelectMany(All).Prepend(box);

    [Theory]
    [InlineData(2560, 1080, true)]
    [InlineData(1080, 2340, false)]
    public void Every_box_stands_where_its_layout_says(int width, int height, bool isWide)
    {
        App.Device = new NoDevice { Screen = (width, height) };
        var root = new SceneObject("Canvas", new RectTransform());
        root.Add<Canvas>();
        var wrong = new List<string>();
        foreach (var name in PanelTemplates.Names)
        {
            var layout = PanelTemplates.Layout(name, isWide);
            var parts = Templates.Build(() => PanelBuilder.Build(layout, withExamples: true));
            var panel = parts[layout];
            panel.Transform.SetParent(root.Transform, keepPlace: false);
            // Two frames without any time passing run before the measuring.
            Frames(2, 0);
            Compare(layout, parts, root.RectTransform, name);
            panel.DestroyNow();
        }
        Assert.Empty(wrong);

        void Compare(Box box, Parts parts, RectTransform parent, string path)
        {
            // Works out size and place anew from the anchors. With a parent 1000 wide, anchors
            // from 0 to 1, a box size of -100, both pivots at 0.5 and position 0, the width is
            // 1000 * 1 - 100 = 900 and the place 1000 * (0 + 0.5 - 0.5) = 0.
            var (thing, room, reach) = (parts.Place(box), parent.Size, box.AnchorMax - box.AnchorMin);
            var place = room * (box.AnchorMin + reach * box.Pivot - parent.Pivot) + box.Position;
            // Things that are not active are not measured, though their children are still
            // visited. Half a unit of difference is allowed.
            if (thing.Object.IsActive && (Vector2.Distance(thing.Size, room * reach + box.Size) > 0.5f
                || Vector2.Distance(new(thing.LocalPosition.X, thing.LocalPosition.Y), place) > 0.5f))
                wrong.Add($"{path}: {thing.LocalPosition} {thing.Size} instead of {place} {room * reach + box.Size}");
            foreach (var child in box.Children)
                Compare(child, parts, thing, $"{path}/{child.Name}");
        }
    }

    [Fact]
    public void No_language_has_words_too_long_to_be_read_in_their_place()
    {
        const float Smallest = 22;
        var small = new List<string>();
        foreach (var path in Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "language*.txt"))
        {
            // Parsing comes first, so that the panels built below take their words from this file.
            TDLanguageTable.Parse(File.ReadAllBytes(path));
            foreach (var name in PanelTemplates.Names)
                foreach (var (box, thing) in Templates.Build(() => PanelBuilder.Build(PanelTemplates.Layout(name))).All)
                    if (box.Look is Writing writing && Words.AreIn(writing.Text) && thing.Get<Label>() is { ShownSize: < Smallest } label)
                        small.Add($"{Path.GetFileName(path)}, {name}: {label.Text} has size {label.ShownSize:0}");
        }
        Assert.Empty(small.Distinct());
    }

    [Fact]
    public void A_damaged_line_of_texts_costs_its_own_at_most()
    {
        // There may be no file at all.
        Assert.Equal("5/min", TDLanguageTable.GetFormat("Map_areainfo_yield", 5));

        // Three kinds of damage: one row is missing, one loses the tab between key and text, and
        // one has a broken placeholder.
        var texts = File.ReadAllText(Path.Combine(DataFolder.Shipped, "config", "language.txt"));
        TDLanguageTable.Parse(Encoding.UTF8.GetBytes(texts.Replace("Map_worldname1\tGreen Valley\n", "")
            .Replace("Map_worldname2\t", "Map_worldname2 ").Replace("{0}/min", "{0/min")));
        ExpectLog("the row ends before it and is left out");
        // The missing and the broken row fall back to the game's own words, the text that cannot
        // be filled is shown as it stands, and the row after them is unharmed.
        Assert.Equal("Green Valley, Amber Hills, {0/min, Redwood Coast", Kit.Read(
            $"{Kit.Say("Map_worldname1")}, {Kit.Say("Map_worldname2")}, {Kit.Say("Map_areainfo_yield", 5)}, {Kit.Say("Map_worldname3")}"));
        ExpectLog("cannot be filled");

        // An empty file brings back the built-in texts, even for the row that was damaged before.
        TDLanguageTable.Parse([]);
        ExpectLog("there are no column names");
        Assert.Equal("5/min", Kit.Read(Kit.Say("Map_areainfo_yield", 5)));
    }

    /// <summary>It may be older than the game.</summary>
    [Fact]
    public void A_file_of_the_player_s_own_texts_replaces_no_others()
    {
        // Three heading lines, then a single text. The language is chosen before the table's data
        // is asked for, and the settings title, which this file lacks, must still come out in
        // German.
        File.WriteAllText(FilePath.GetPersistentPath("Res/config/") + "language_de.txt",
            "Key\tText\nstring\tstring\nId\tKey\nMap_worldname1\tMein Tal\n");
        I18Mgr.S.UseLanguageOf("de");
        var texts = TDLanguageTable.GetLanguageMetaData();
        TableReadThreadWork.ReadSync(texts.onParse!, texts.tableName);
        Assert.Equal(("Mein Tal", "Einstellungen"), (TDLanguageTable.Get("Map_worldname1"), TDLanguageTable.Get("Title_Settings")));
    }

    /// <summary>No name without a field, no field without a box.</summary>
    [Fact]
    public void Classes_and_layouts_know_each_other()
    {
        var problems = PanelTemplates.Names.SelectMany(static name =>
        {
            // Set inside the builder below, which has run by the time Problems is read.
            PanelBinder binder = null!;
            Templates.Build(() =>
            {
                var layout = PanelTemplates.Layout(name);
                (binder = new(PanelBuilder.Build(layout))).Bind(layout);
                return binder;
            });
            return binder.Problems;
        });
        Assert.Empty(problems);
    }

    /// <summary>Ink and shadows that reach farther than the drawing says.</summary>
    [Fact]
    public void No_drawing_is_cut_off()
    {
        const float Scale = 0.1f, Room = 300;
        // Several threads add to this list, so each takes its lock first.
        var cut = new List<string>();
        Parallel.ForEach(PanelTemplates.Names, name =>
        {
            var parts = Templates.Build(() => PanelBuilder.Build(PanelTemplates.Layout(name), withExamples: true));
            foreach (var (box, thing) in parts.All)
            {
                if (box.Look is not Drawing { Outside: not 0 } || thing.Get<Image>()?.Picture is not { } picture)
                    continue;
                // The same drawing with 300 more units around it, so ink beyond the usual edge
                // becomes visible. At a scale of 0.1 that border is 30 pixels wide.
                using var whole = new Picture(picture.Name, picture.Width,
                    picture.Height, picture.Paint) { Outside = picture.Outside + Room }.Paint(Scale);
                // Shrinks the whole by 29 pixels on each side, one less than the border, so ink
                // may pass the edge by one pixel.
                var kept = SKRectI.Inflate(SKRectI.Create(whole.Width, whole.Height), -(int)(Room * Scale) + 1, -(int)(Room * Scale) + 1);
                // Pixels lie row by row: at a width of 70, index 145 is column 5 in row 2.
                if (whole.Pixels.Index()
                    .Any(pixel => pixel.Item.Alpha > 24 && !kept.Contains(pixel.Index % whole.Width, pixel.Index / whole.Width)))
                    lock (cut)
                        cut.Add($"{name}: {box.Name}");
            }
        });
        Assert.Empty(cut.Distinct());
    }
}
