using System;

namespace Quillmar.Engine.Tests;

public class JoystickTests : InterfaceTest
{
    readonly Joystick stick;

    public JoystickTests()
    {
        var ring = Make<Image>(Root, 380, 380, name: "Movement");
        ring.TakesTouches = false;
        var knob = Make<Image>(ring.Object, 148, 148);
        knob.TakesTouches = false;
        stick = (Joystick)ring.Object.Add(new Joystick { Knob = knob.RectTransform });
        Frames(1);
    }

    void Check(bool isHeld, float x = 0, float y = 0)
    {
        Assert.Equal(isHeld, stick.IsHeld);
        Assert.True(Vector2.Distance(new(x, y), new(stick.Horizontal, stick.Vertical)) < 0.01f, $"{stick.Horizontal}, {stick.Vertical}");
    }

    [Fact]
    public void It_appears_under_the_pointer_and_follows_within_its_reach()
    {
        Assert.Equal(0, Interface.Quads.Length);
        Down(300, -200);
        Check(true);
        Assert.Equal(2, Interface.Quads.Length);
        Assert.Equal(new Vector2(3, -2), new(MathF.Round(stick.Transform.Position.X, 3), MathF.Round(stick.Transform.Position.Y, 3)));
        Move(305, -200);
        Check(true);
        Move(360, -200);
        Check(true, 0.5f);
        Move(300, 400);
        Check(true, 0, 1);
        Assert.Equal(120, stick.Knob.AnchoredPosition.Y, 0.01);
        Up(300, 400);
        Check(false);
        Assert.Equal(0, Interface.Quads.Length);
    }

    [Fact]
    public void It_does_not_mind_touches_on_controls()
    {
        MakeSeen<Button>(Root, 200, 200);
        Down(0, 0);
        Move(300, 0);
        Check(false);
    }

    [Fact]
    public void Switched_off_by_name_it_lets_go_until_the_finger_comes_down_again()
    {
        Down(300, 0);
        Move(500, 0);
        Check(true, 1);
        Joystick.Disable("Movement");
        Check(false);
        Move(510, 0);
        Joystick.Enable("Movement");
        Move(520, 0);
        Check(false);
        Up(520, 0);
        Down(300, 0);
        Move(300, -200);
        Check(true, 0, -1);
        Assert.Null(Joystick.Find("Camera"));
    }

    [Fact]
    public void Keys_move_it_unless_somebody_writes()
    {
        Input.ReportKey(Key.W, true);
        Input.ReportKey(Key.Left, true);
        Frames(1);
        Check(true, -0.7071f, 0.7071f);
        Input.ReportKey(Key.W, false);
        Frames(1);
        Check(true, -1);
        var paper = Make<Image>(Root, 100, 100, 600).Object;
        ((InputField)paper.Add(new InputField { Label = Make<Label>(paper, 100, 100) })).Focus();
        Frames(1);
        Check(false);
    }
}
