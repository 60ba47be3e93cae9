/*
 * Edits one line of text with typed characters, the clipboard and keys, and shows it in a label
 * with a caret image. The focus is static, so one field at a time reads the input, once a frame.
 * An edit changes the text and the caret, an index from 0 to the length, then redraws both through
 * Show, and then tells the listeners. Losing the focus tells the final text.
 */
using System;

namespace Quillmar.Engine;

/// <summary>A line of text that the player writes. A tap gives it the keyboard, Enter or a tap elsewhere takes it away.</summary>
public class InputField : SceneComponent, IPointerClick
{
    /// <summary>A held key works again after the first time, then again and again.</summary>
    const float FirstRepeat = 0.4f, NextRepeat = 0.04f;

    [Authored] public Label Label = null!;

    /// <summary>Seen while nothing is written.</summary>
    [Authored] public Label? Hint;

    /// <summary>A thin upright image below the label: where the next letter goes.</summary>
    [Authored] public RectTransform? Caret;

    /// <summary>0: any number.</summary>
    [Authored] public int LongestText;
    [Authored] public bool IsInteractable = true;
    [Authored] public readonly Listeners<string> Changed = new();

    /// <summary>The player has pressed Enter or left the field.</summary>
    [Authored] public readonly Listeners<string> Finished = new();

    [Authored] string text = "";
    int caret;
    Key repeated;
    double nextRepeat, caretSince;

    static InputField() => Statics.OnReset(() => Focused = null);

    /// <summary>Has the keyboard. The window reports typed text only while there is one.</summary>
    public static InputField? Focused { get; private set; }

    public string Text
    {
        get => text;
        // Null counts as empty. An equal text tells nobody, so a listener may write it back
        // without a loop. LongestText is not applied here. A caret at 5 moves to 3 when "abc"
        // comes in.
        set
        {
            value ??= "";
            if (text == value)
                return;
            text = value;
            caret = Math.Clamp(caret, 0, text.Length);
            Show();
            Changed.Tell(text);
        }
    }

    protected internal override void OnCreated()
    {
        // What a player writes is no layout.
        (Label.HasTags, Label.Wraps) = (false, false);
        Show();
    }

    protected internal override void OnDisabled() => Leave();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsInteractable || !CanvasGroup.Allows(Transform))
            return;
        Focus();
        // The end counts unless the place lies left of the middle of a sign; the first such sign
        // wins. A tap on the right half of a letter thus puts the caret behind it.
        caret = text.Length;
        if (Label.RectTransform.FromScreen(pointer.Position, out var place))
            foreach (var (index, sign) in Label.Signs)
                if (place.X < sign.Middle.X)
                {
                    caret = index;
                    break;
                }
        Show();
    }

    public void Focus()
    {
        if (Focused == this)
            return;
        // The other field leaves first, so its listeners hear of the end before this one takes
        // over.
        Focused?.Leave();
        (Focused, caret) = (this, text.Length);
        Touches.Began += LeaveOutside;
        Show();
    }

    public void Leave()
    {
        if (Focused != this)
            return;
        // Cleared before the listeners are told, so that a listener may call Leave or Focus again.
        Focused = null;
        Touches.Began -= LeaveOutside;
        Show();
        Finished.Tell(text);
    }

    void LeaveOutside(PointerEvent pointer)
    {
        if (!this.RectTransform.Contains(pointer.Position))
            Leave();
    }

    protected internal override void OnFrame()
    {
        if (Focused != this)
            return;
        // Typed text comes before the keys: Backspace in the same frame removes the letter just
        // typed.
        Write(Input.Text);
        // Both together are AltGr, with which some keyboards write letters.
        var isCommand = Input.IsHeld(Key.Control) && !Input.IsHeld(Key.Alt);
        if (isCommand && Input.WentDown(Key.V))
            Write(App.Device.Clipboard);
        if (isCommand && (Input.WentDown(Key.C) || Input.WentDown(Key.X)))
            App.Device.Clipboard = text;
        if (isCommand && Input.WentDown(Key.X))
            Text = "";
        if (Works(Key.Backspace) && caret > 0)
            Remove(Step(-1));
        if (Works(Key.Delete) && caret < text.Length)
            Remove(Step(1));
        if (Works(Key.Left))
            Go(Step(-1));
        if (Works(Key.Right))
            Go(Step(1));
        if (Input.WentDown(Key.Home))
            Go(0);
        if (Input.WentDown(Key.End))
            Go(text.Length);
        // Leave has hidden the caret through Show; Blink would light it again.
        if (Input.WentDown(Key.Enter))
            Leave();
        else
            Blink();
    }

    void Write(string more)
    {
        var clean = string.Concat(more.ReplaceLineEndings(" ").Split('\t', '\0', '\b', '\u001b', '\u007f'));
        // With a limit of 5 and 3 characters present, 2 new ones stay, or 1 if the cut would split
        // a pair. A text already beyond the limit takes none.
        if (LongestText > 0 && text.Length + clean.Length > LongestText)
            clean = clean[..Cut(clean, Math.Max(0, LongestText - text.Length))];
        if (clean.Length == 0)
            return;
        var place = caret;
        caret += clean.Length;
        (text, var before) = (text.Insert(place, clean), text);
        if (text != before)
            Tell();
    }

    /// <summary>Signs of two characters are not torn apart.</summary>
    static int Cut(string text, int length) =>
        length > 0 && length < text.Length && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length;

    /// <summary>
    /// With a surrogate pair at 1 and 2, a caret at 3 going left meets the second half at 2 and
    /// goes on to 1. At the ends it stays.
    /// </summary>
    int Step(int way)
    {
        var place = Math.Clamp(caret + way, 0, text.Length);
        return place > 0 && place < text.Length && char.IsLowSurrogate(text[place]) ? place + way : place;
    }

    void Remove(int other)
    {
        var (from, to) = (Math.Min(caret, other), Math.Max(caret, other));
        (text, caret) = (text.Remove(from, to - from), from);
        Tell();
    }

    void Go(int place)
    {
        caret = place;
        Show();
    }

    void Tell()
    {
        Show();
        Changed.Tell(text);
    }

    /// <summary>
    /// True in the frame of the press, then at most once a frame while the repeat is due. A newly
    /// pressed key takes the repeat over from the one before.
    /// </summary>
    bool Works(Key key)
    {
        if (Input.WentDown(key))
        {
            (repeated, nextRepeat) = (key, Clock.UnscaledNow + FirstRepeat);
            return true;
        }
        if (repeated != key || !Input.IsHeld(key) || Clock.UnscaledNow < nextRepeat)
            return false;
        nextRepeat = Clock.UnscaledNow + NextRepeat;
        return true;
    }

    void Show()
    {
        Label.Text = text;
        Hint?.IsEnabled = text.Length == 0;
        caretSince = Clock.UnscaledNow;
        if (Caret == null)
            return;
        // This is the place for an empty text. Otherwise x follows the right edges of the signs
        // before the caret and takes the left edge of the sign at it; behind the last sign, its
        // right edge remains.
        var x = Label.RectTransform.Rect.At(Label.Alignment).X;
        foreach (var (index, sign) in Label.Signs)
        {
            if (index == caret)
                x = sign.Left;
            if (index >= caret)
                break;
            x = sign.Right;
        }
        Caret.Object.SetActive(Focused == this);
        Caret.LocalPosition = new(x, Caret.LocalPosition.Y, 0);
    }

    void Blink() => Caret?.Object.SetActive((Clock.UnscaledNow - caretSince) % 1 < 0.6);
}
