/*
 * Checks who hears of a touch, in what order, and when a touch counts as a tap, a drag or nothing.
 * Small components write each call they get into lists, and the tests compare these with the
 * expected lines. Diary shares one static list, so that the order between several controls can be
 * seen; a test that uses it calls Read first to empty it. The helpers of InterfaceTest play the
 * finger, with places in canvas units from the middle.
 */
using System;
using System.Collections.Generic;

namespace Quillmar.Engine.Tests;

public class TouchTests : InterfaceTest
{
    class Diary : SceneComponent, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public static readonly List<string> Lines = [];

        public void OnPointerDown(PointerEvent pointer) => Lines.Add($"{Object.Name} down");
        public void OnPointerUp(PointerEvent pointer) => Lines.Add($"{Object.Name} up");
        public void OnPointerClick(PointerEvent pointer) => Lines.Add($"{Object.Name} click");
        public void OnPointerEnter(PointerEvent pointer) => Lines.Add($"{Object.Name} enter");
        public void OnPointerExit(PointerEvent pointer) => Lines.Add($"{Object.Name} exit");
    }

    class DragDiary : SceneComponent, IBeginDrag, IDrag, IEndDrag
    {
        public readonly List<string> Lines = [];

        public void OnBeginDrag(PointerEvent pointer) => Lines.Add("begin");
        /// <summary>
        /// Delta comes in pixels; divided by the scale it is in units, like the places the tests
        /// give to Move.
        /// </summary>
        public void OnDrag(PointerEvent pointer) => Lines.Add($"{MathF.Round(pointer.Delta.X / Interface.Scale)}");
        public void OnEndDrag(PointerEvent pointer) => Lines.Add("end");
    }

    /// <summary>
    /// Hands out the lines since the last call and empties the list, so each Assert sees only what
    /// came after the one before.
    /// </summary>
    static string[] Read()
    {
        string[] lines = [.. Diary.Lines];
        Diary.Lines.Clear();
        return lines;
    }

    [Fact]
    public void Touches_go_to_the_topmost_control_and_up_to_the_nearest_that_wants_them()
    {
        Read();
        var card = MakeSeen<Diary>(Root, 200, 200, name: "card");
        var icon = Make<Image>(card.Object, 80, 80, name: "icon");
        MakeSeen<Diary>(card.Object, 40, 40, 60, 60, "cross");
        // The icon lies on top but does not listen, so the touch climbs to the card.
        Tap(0, 0);
        Assert.Equal(["card enter", "card down", "card up", "card click"], Read());
        Move(60, 60);
        Tap(60, 60);
        // No "card exit" appears: the cross is a child of the card, so the pointer is still within
        // the card.
        Assert.Equal(["cross enter", "cross down", "cross up", "cross click"], Read());
        // Let go elsewhere: no click, but whoever got the press is told.
        Down(0, 0);
        Up(500, 0);
        // The exit comes before the release, because the pointer has already left when the finger
        // is lifted. The release still goes to the card, which had the press.
        Assert.Equal(["cross exit", "card down", "card exit", "card up"], Read());
        // Without bubbling, and whatever lies above.
        Touches.SendClick(icon.Object);
        Touches.SendDown(card.Object);
        Assert.Equal(["card down"], Read());
    }

    [Fact]
    public void A_press_and_its_release_within_one_frame_still_tap()
    {
        Read();
        MakeSeen<Diary>(Root, 100, 100, name: "quick");
        Frames(1);
        // All three reports arrive before the next frame. Keeping only the last state would lose
        // the tap, so they must be worked off one after the other.
        Input.ReportPointer(Pixel(0, 0), 0, true);
        Input.ReportPointer(Pixel(0, 0), 0, false);
        Input.ReportPointer(Pixel(400, 0));
        Frames(3);
        Assert.Equal(["quick enter", "quick down", "quick up", "quick click", "quick exit"], Read());
    }

    [Fact]
    public void Whoever_wants_to_know_hears_of_every_touch_and_whether_it_met_a_control()
    {
        var heard = new List<string>();
        Touches.Began += pointer => heard.Add($"began {pointer.IsOverInterface}");
        Touches.Ended += pointer => heard.Add($"ended {pointer.IsOverInterface}");
        // A plain image listens to nothing and still counts as interface. It reaches 50 units to
        // each side, so the tap at 300 misses it.
        Make<Image>(Root, 100, 100);
        Tap(300, 0);
        Tap(0, 0);
        Assert.Equal(["began False", "ended False", "began True", "ended True"], heard);
    }

    [Fact]
    public void Buttons_click_when_they_are_let_go_inside()
    {
        var (button, clicks) = (MakeSeen<Button>(Root, 200, 100), 0);
        void Count() => clicks++;
        button.Clicked.Add(Count);
        Tap(0, 0);
        Assert.Equal(1, clicks);
        Down(0, 0);
        // The hand may wander, as long as it comes back.
        Move(400, 0);
        Assert.False(button.IsHeld);
        Move(50, 0);
        Assert.True(button.IsHeld);
        Up(50, 0);
        Assert.Equal(2, clicks);
        Down(0, 0);
        // The button ends 50 units above its middle, so 90 is outside and the release does not
        // click.
        Up(0, 90);
        Assert.Equal(2, clicks);

        button.IsInteractable = false;
        Tap(0, 0);
        (button.IsInteractable, button.LooksOff) = (true, true);
        Tap(0, 0);
        Assert.Equal(3, clicks);
        // The group sits on Root, above the button, and blocks it although the button itself is
        // interactable.
        var group = Root.Add<CanvasGroup>();
        group.IsInteractable = false;
        Tap(0, 0);
        group.IsInteractable = true;
        button.Clicked.Clear();
        button.Clicked.Add(Count);
        button.Clicked.Add(Count);
        // The same listener was added twice and Remove takes away one of them, so the tap counts
        // once, from 3 to 4.
        button.Clicked.Remove(Count);
        Tap(0, 0);
        Assert.Equal(4, clicks);

        // Without the window's focus a release means nothing.
        Down(0, 0);
        App.SetFocus(false);
        // The press is open when the focus goes. Releasing everything ends it, but must not count
        // as a click.
        Input.ReleaseAll();
        Frames(1);
        Assert.Equal((4, false), (clicks, Touches.IsHeld));
    }

    [Fact]
    public void A_button_shows_its_state()
    {
        // One pixel a unit.
        Device.Screen = (1080, 1920);
        var button = MakeSeen<Button>(Root, 200, 100);
        var (face, word) = (button.Object.Get<Image>()!, Make<Label>(button.Object, 200, 100));
        (face.Picture, button.Pressed, button.Off) = (Square("up"), Square("down"), Square("off"));
        word.Text = "I";
        word.Rim = Colors.Of(0x284A16);
        // The pair names a colour and what replaces it when the button is off: the rim of the
        // word, 0x284A16, becomes 0x555555.
        button.OffTone = (Colors.Of(0x284A16), Colors.Of(0x555555));
        Frames(20);
        var (rest, letter) = Look();
        Assert.Equal("up", rest);
        Down(0, 0);
        Play(0.1);
        // While the button is held its word sits 8 pixels lower; at a scale of 1 that is 8 units.
        Assert.Equal(("down", letter - 8), Look());
        Up(0, 0);
        Play(0.3);
        Assert.Equal(("up", letter), Look());
        button.IsInteractable = false;
        Assert.Equal("off", Look().Face);
        Assert.Equal(Colors.Of(0x555555), Interface.Quads[1].Color);
        // The other pictures are only drawn in its place; the image keeps its own, so the button
        // can return to it.
        Assert.Equal("up", face.Picture.Name);
        // It can be tapped for the reason, and stays grey under the finger.
        (button.IsInteractable, button.LooksOff, button.PressedOff) = (true, true, Square("off and down"));
        Down(0, 0);
        Assert.Equal("off and down", Look().Face);
        Up(0, 0);

        // The first quad drawn is the face of the button, the second belongs to the word on it.
        static (string Face, float Letter) Look() => (Interface.Quads[0].Picture!.Name, Interface.Quads[1].TopLeft.Y);
    }

    [Fact]
    public void Copies_of_a_button_click_for_themselves()
    {
        var template = Templates.Build(() =>
        {
            var root = new SceneObject("Row", new RectTransform(200, 100));
            root.Add<Image>();
            var label = new SceneObject("Name", new RectTransform(200, 100), root).Add<Label>();
            // The listener captures the label of the template. In a copy it must speak of the
            // copy's own label, or both rows would write into the same text.
            root.Add<Button>().Clicked.Add(() => label.Text += "x");
            return root;
        });
        var one = Templates.Instantiate(template, Root.Transform);
        var other = Templates.Instantiate(template, Root.Transform);
        other.RectTransform.AnchoredPosition = new(300, 0);
        Tap(300, 0);
        Assert.Equal(("", "x"), (one.GetBelow<Label>()!.Text, other.GetBelow<Label>()!.Text));
    }

    [Fact]
    public void Small_trembling_is_a_tap_and_more_is_a_drag()
    {
        Read();
        var list = MakeSeen<DragDiary>(Root, 400, 400);
        MakeSeen<Diary>(list.Object, 100, 100, name: "row");
        Down(0, 0);
        // Ten units are still trembling, and the row keeps its click. The 30 units further below
        // are a drag, which goes to the list, as the row takes no drags.
        Move(10, 0);
        Up(10, 0);
        Assert.Equal(["row enter", "row down", "row up", "row click"], Read());
        Assert.Empty(list.Lines);
        Down(0, 0);
        Move(30, 0);
        Move(40, 0);
        Up(40, 0);
        Assert.Equal(["row down", "row up"], Read());
        // The first step carries the whole way from the press, 30, and the next only the 10 since
        // then. The row hears the release but no click.
        Assert.Equal(["begin", "30", "10", "end"], list.Lines);
    }
}
