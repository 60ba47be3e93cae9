using System.Collections.Generic;

namespace Quillmar.Engine.Tests;

public class ControlTests : InterfaceTest
{
    [Fact]
    public void Of_a_group_of_toggles_one_is_on()
    {
        var group = Root.Add<ToggleGroup>();
        var changes = new List<string>();
        var toggles = new Toggle[3];
        for (var i = 0; i < 3; i++)
        {
            var name = $"{i}";
            var card = Make<Image>(Root, 100, 100, i * 200).Object;
            toggles[i] = (Toggle)card.Add(new Toggle { Group = group, Mark = Make<Image>(card, 20, 20).Object });
            toggles[i].Changed.Add(isOn => changes.Add($"{name} {isOn}"));
        }
        Assert.Null(group.Chosen);
        Tap(200, 0);
        Tap(400, 0);
        Tap(400, 0);
        Assert.Equal(["1 True", "1 False", "2 True"], changes);
        Assert.Same(toggles[2], group.Chosen);
        Assert.Equal((false, true), (toggles[1].Mark!.IsSelfActive, toggles[2].Mark!.IsSelfActive));
        toggles[0].SetSilently(true);
        Assert.Equal(3, changes.Count);
    }

    [Fact]
    public void A_slider_shows_its_value_and_follows_the_finger_if_it_may()
    {
        var trough = Make<Image>(Root, 400, 50).Object;
        var filling = Make<Image>(trough, 400, 50);
        var slider = (Slider)trough.Add(new Slider { Filling = filling, Knob = Make<Image>(trough, 20, 20).RectTransform });
        Assert.Equal(0, filling.FillAmount);
        slider.Value = 3;
        Assert.Equal((1f, 1f), (slider.Value, filling.FillAmount));
        Tap(-100, 0);
        Assert.Equal(1, slider.Value);
        slider.IsInteractable = true;
        Drag(new(-100, 0), new(0, 90));
        Assert.Equal(0.5f, slider.Value, 0.01);
        Assert.Equal(0, slider.Knob!.Position.X, 0.01);
    }

    [Fact]
    public void A_drop_down_offers_its_texts_until_one_is_chosen()
    {
        var box = Make<Image>(Root, 300, 80).Object;
        var list = Make<ListLayout>(Root, 300, 0, 0, -200);
        var item = MakeSeen<Toggle>(list.Object, 300, 60);
        Make<Label>(item.Object, 300, 60);
        var choice = (DropDown)box.Add(new DropDown { Caption = Make<Label>(box, 300, 80), List = list.RectTransform, Item = item });
        var chosen = new List<int>();
        choice.Changed.Add(chosen.Add);
        choice.SetOptions(["English", "Danish", "German"]);
        Frames(1);
        Assert.Equal("English", choice.Caption.Text);
        Tap(0, -200);
        Assert.Empty(chosen);
        Tap(0, 0);
        Frames(1);
        Tap(0, -260);
        Assert.Equal([2], chosen);
        Assert.Equal(("German", false), (choice.Caption.Text, choice.IsOpen));
        Tap(0, 0);
        Frames(1);
        Assert.Equal(4, list.Transform.ChildCount);
        Tap(600, 0);
        Assert.False(choice.IsOpen);
        Assert.Equal(1, list.Transform.ChildCount);
    }

    [Fact]
    public void A_field_takes_what_is_typed_and_pasted_while_it_has_the_keyboard()
    {
        var paper = Make<Image>(Root, 400, 80).Object;
        var field = (InputField)paper.Add(
            new InputField { Label = Make<Label>(paper, 400, 80), Hint = Make<Label>(paper, 400, 80), LongestText = 8 });
        var finished = new List<string>();
        field.Finished.Add(finished.Add);
        Input.ReportText("lost");
        Frames(1);
        Tap(0, 0);
        Input.ReportText("a(coin)");
        Frames(1);
        Assert.Equal(("a(coin)", "a(coin)", false), (field.Text, field.Label.Text, field.Hint!.IsEnabled));
        Press(Key.Home);
        Press(Key.Right);
        Press(Key.Delete);
        Press(Key.Backspace);
        Assert.Equal("coin)", field.Text);
        Device.Clipboard = "1\n2345";
        Input.ReportKey(Key.Control, true);
        Press(Key.V);
        Assert.Equal("1 2coin)", field.Text);
        Press(Key.C);
        Assert.Equal("1 2coin)", Device.Clipboard);
        // AltGr writes a letter on a Polish keyboard, and cuts nothing.
        Input.ReportKey(Key.Alt, true);
        Press(Key.X);
        Assert.Equal("1 2coin)", field.Text);
        Input.ReportKey(Key.Alt, false);
        Input.ReportKey(Key.Control, false);
        // A held key goes on.
        Press(Key.End);
        Press(Key.Backspace, 1.5);
        Assert.Equal("", field.Text);
        Assert.True(field.Hint.IsEnabled);
        Input.ReportText("x\U0001F600");
        Frames(1);
        Press(Key.Backspace);
        Assert.Equal("x", field.Text);
        Tap(600, 0);
        Assert.Null(InputField.Focused);
        Assert.Equal(["x"], finished);
    }
}
