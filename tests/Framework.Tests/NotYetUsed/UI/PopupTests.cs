/*
 * Follows pop-up menus and sliding things through opening, turning back halfway and closing.
 * NewMenu builds a menu with three button slots and a separate controller button, and Seen turns
 * the slots into a short text of heights that the tests compare. PopupMenu shows just the slots
 * that were filled by AddSubButton, while its base class shows all children. Movements take time,
 * so Play lets them run before the places are read.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class PopupTests : GameTest
{
    static Button NewButton(SceneObject? parent = null)
    {
        var button = new SceneObject("Button", new RectTransform(100, 80));
        if (parent != null)
            button.Transform.SetParent(parent.Transform, keepPlace: false);
        new SceneObject("Text", new RectTransform(), button).Add<Label>();
        return button.Add<Button>();
    }

    /// <summary>With three slots.</summary>
    static T NewMenu<T>() where T : CustomPopopMeau, new()
    {
        var root = new SceneObject("Slots", new RectTransform());
        for (var i = 0; i < 3; i++)
            NewButton(root);
        // The slots and the controller are handed over before the menu is added to its object, so
        // it has them from its start.
        var menu = new T { m_ContextRoot = root.Transform, m_ControllerButton = NewButton() };
        new SceneObject("Menu", new RectTransform()).Add(menu);
        return menu;
    }

    /// <summary>
    /// Lists the slots in child order: a rounded height for an active one, a dash for an inactive
    /// one.
    /// </summary>
    static string Seen(CustomPopopMeau menu) => string.Join(" ", Enumerable.Range(0, 3).Select(i => menu.m_ContextRoot!.GetChild(i))
        .Select(slot => slot.Object.IsSelfActive ? System.MathF.Round(slot.LocalPosition.Y).ToString() : "-"));

    [Fact]
    public void A_menu_fans_out_what_was_put_in()
    {
        var menu = NewMenu<PopupMenu>();
        menu.m_DirImage = new SceneObject("Arrow", new RectTransform()).Add<Image>();
        Assert.Equal("- - -", Seen(menu));
        var clicks = 0;
        Assert.True(menu.AddSubButton("first", () => clicks++));
        Assert.True(menu.AddSubButton("second", null));
        menu.m_ControllerButton.Clicked.Tell();
        Play(1);
        // Slots are filled from the last child backwards, so "first" sits in child 2, nearest to
        // the controller, and child 0 stays hidden. The two lie 80 apart, the height of a button.
        Assert.Equal("- 165 85", Seen(menu));
        // A half turn may be told as 180 or -180, hence the absolute value.
        Assert.Equal(180, System.Math.Abs(menu.m_DirImage.Transform.LocalAngles.Z), 0.1f);
        menu.m_ContextRoot!.GetChild(2).Object.Get<Button>()!.Clicked.Tell();
        Assert.Equal((1, "first"), (clicks, menu.m_ContextRoot.GetChild(2).Object.GetBelow<Label>()!.Text));

        menu.m_ControllerButton.Clicked.Tell();
        Play(0.2);
        // Closing is caught halfway, both slots 40 lower. The next click has to turn the movement
        // round from there and still reach the full heights.
        Assert.Equal("- 125 45", Seen(menu));
        menu.m_ControllerButton.Clicked.Tell();
        Play(1);
        Assert.Equal("- 165 85", Seen(menu));
        menu.Pull();
        Play(1);
        Assert.Equal("- - -", Seen(menu));

        Assert.True(menu.AddSubButton("third", null));
        // With the three slots taken, a further button is refused with false rather than an
        // exception.
        Assert.False(menu.AddSubButton("fourth", null));
        menu.ResetSubButtons();
        // After the reset, filling begins again at the last child.
        Assert.Equal(menu.m_ContextRoot.GetChild(2), menu.AddCustomSubButton(null));
    }

    [Fact]
    public void A_plain_menu_uses_all_its_children()
    {
        var menu = NewMenu<CustomPopopMeau>();
        // No button was added here, yet all three slots open.
        menu.OnClickSelf();
        Play(2);
        Assert.Equal("244 164 84", Seen(menu));
    }

    [Fact]
    public void Things_slide_between_their_places()
    {
        var thing = new SceneObject("Thing", new RectTransform()).Transform;
        var action =
            new PopupAction { m_PopItemArray = [new() { m_ContextRoot = thing, m_StartPos = new(100, 0, 0), m_EndPos = new(0, 50, 0) }] };
        new SceneObject("Action", new RectTransform()).Add(action);
        Play(1);
        // The action puts the thing at its start place by itself, and a click then sends it to its
        // end place.
        Assert.Equal(new(100, 0, 0), thing.LocalPosition);
        action.OnClickSelf();
        Play(1);
        Assert.Equal(new(0, 50, 0), thing.LocalPosition);
    }
}
