using System.Linq;

namespace Quillmar.Engine.Tests;

public class HoverTests : InterfaceTest
{
    /// <summary>The shape of the mouse, and how many things are lit.</summary>
    static (Cursor, int) Rest(Vector2? mouse)
    {
        var cursor = Cursor.Arrow;
        for (var i = 0; i < 10; i++)
        {
            Frames(1);
            cursor = Hover.Follow(mouse);
        }
        return (cursor, Interface.Quads.ToArray().Count(quad => quad.Light > 0));
    }

    [Fact]
    public void Only_what_a_click_would_use_lights_up()
    {
        var beside = Make<TouchArea>(Root, 0, 0);
        beside.RectTransform.Fill().Object.Add<Button>();
        var button = MakeSeen<Button>(Root, 200, 100);
        Make<Image>(button.Object, 20, 20);
        Assert.Equal((Cursor.Hand, 2), Rest(Pixel(50, 0)));
        Assert.Equal((Cursor.Arrow, 0), Rest(null));
        Assert.Equal((Cursor.Arrow, 0), Rest(Pixel(500, 0)));

        Down(500, 0);
        Assert.Equal((Cursor.Arrow, 0), Rest(Pixel(50, 0)));
        Up(500, 0);
        button.IsInteractable = false;
        Assert.Equal((Cursor.Arrow, 0), Rest(Pixel(50, 0)));
    }

    [Fact]
    public void An_unseen_button_over_a_card_lights_the_card_and_presses_it()
    {
        var card = Make<Image>(Root, 400, 200);
        Make<TouchArea>(card.Object, 0, 0).RectTransform.Fill().Object.Add<Button>();
        Assert.Equal((Cursor.Hand, 1), Rest(Pixel(0, 0)));
        var left = Interface.Quads[0].TopLeft.X;
        Down(0, 0);
        Play(0.2);
        Assert.True(Interface.Quads[0].TopLeft.X > left + 3);
    }
}
