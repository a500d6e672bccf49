/*
 * Types, pastes, taps and composes text in a single input field and checks its value, its display
 * and its events. The constructor builds the field before each test; changes and ends then collect
 * the text at every change and at every end of editing. Most tests give the field the focus, send
 * keys through Player and compare. Input.Text is the value, while Marked is what stands on the
 * screen, with compositions or bullets.
 */
namespace Vantrel.Tests;

public class InputFieldTests : PressTest
{
    readonly InputField input;
    readonly List<string> changes = [], ends = [];

    public InputFieldTests()
    {
        input = PutImage<InputField>("field", Canvas, 0, 0, 300, 60);
        // The text is 280 wide in the middle of a 720 screen, so it starts at 360 - 140 = 220,
        // which the pointer tests rely on.
        input.Display = Put<PlainText>("text", input, 0, 0, 280, 40);
        input.Hint = Put<PlainText>("hint", input, 0, 0, 280, 40);
        input.ValueChanged.Add(changes.Add);
        input.EditEnded.Add(ends.Add);
        Step();
    }

    string Marked => input.Display!.Text;

    void Press(params ReadOnlySpan<Key> keys) => Player.Press(keys);

    [Fact]
    public void TypingNeedsTheFocusAndEndsWithIt()
    {
        Player.Type("a");
        Assert.Null(Input.TextArea);
        Player.Tap("field");
        Player.Type("なまえ");
        // Typed characters are told one at a time, unlike a paste, which is told once.
        Assert.Equal(["な", "なま", "なまえ"], changes);
        Assert.False(input.Hint!.Enabled);
        Assert.True(new Rect(210, 610, 300, 60).Contains(Input.TextArea!.Value.Center));
        Press(Key.Enter);
        Assert.Equal(["なまえ"], ends);
        // Enter has ended the editing, so the x goes nowhere. Clearing the text from code does
        // count, as the fourth change.
        Player.Type("x");
        input.Text = "";
        Assert.True(input.Hint.Enabled);
        Assert.Equal(4, changes.Count);

        input.Focus();
        Player.Type("b");
        Player.Tap(Vector2.One);
        Assert.Equal(["なまえ", "b"], ends);
        input.Focus();
        // Switching the events off ends the editing as well, with an end told and the text area
        // gone.
        Events.Enabled = false;
        Assert.Equal(3, ends.Count);
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void ItTakesInputOnceItIsAllowedTo()
    {
        var group = Canvas.Owner.Add<CanvasGroup>();
        group.Interactable = false;
        Player.Tap("field");
        Player.Type("a");
        group.Interactable = true;
        Player.Tap("field");
        Player.Type("b");
        // Blocking the group in the middle of editing ends it: "b" is told as the end, and the c
        // no longer arrives.
        group.Interactable = false;
        Player.Type("c");
        Assert.Equal(["b"], changes);
        Assert.Equal(["b"], ends);
    }

    /// <summary>
    /// A limit of 0 means none, and the limit counts UTF-16 units. Signs that go in no line fall
    /// away first, so "a\nb\tcdef" gives "abcd" at 4. A character of several units goes in whole or
    /// not at all: after "ab" one unit is free, the emoji needs two, and the c behind it is left
    /// out too.
    /// </summary>
    [Theory]
    [InlineData(InputContent.Standard, 4, "a\nb\tcdef", "abcd")]
    [InlineData(InputContent.Digits, 0, "1a２-３.4", "1234")]
    [InlineData(InputContent.Standard, 3, "ab😀c", "ab")]
    [InlineData(InputContent.Standard, 2, "ｱｶﾞ", "ｱ")]
    [InlineData(InputContent.Standard, 3, "か\u3099き\u3099", "か\u3099")]
    [InlineData(InputContent.Standard, 0, "one\r\ntwo\u2028three", "onetwothree")]
    [InlineData(InputContent.Standard, 0, "no 😀 yes", "no 😀 yes")]
    public void OnlyWhatFitsGoesIn(InputContent content, int limit, string pasted, string expected)
    {
        input.Content = content;
        input.CharacterLimit = limit;
        input.Focus();
        Clipboard.Write(pasted);
        Press(Key.LeftControl, Key.V);
        Assert.Equal(expected, input.Text);
        Assert.Single(changes);
    }

    [Fact]
    public void AHugePasteIsCutToTheRoomThatIsLeft()
    {
        var huge = new string('x', 1_000_000);
        input.Focus();
        Clipboard.Write(huge);
        Press(Key.LeftControl, Key.V);
        // Without a limit of its own the field still cuts a huge paste.
        Assert.InRange(input.Text.Length, 100, 2000);

        input.CharacterLimit = 5;
        input.Text = "abcd";
        Press(Key.Left);
        // Four of five are taken and the caret is before the d, so one x fits.
        Press(Key.LeftControl, Key.V);
        Assert.Equal("abcxd", input.Text);
        // Selects the four characters before the caret. They are replaced, so their room counts as
        // free and four x go in.
        Press(Key.LeftShift, Key.Home);
        Press(Key.LeftControl, Key.V);
        Assert.Equal("xxxxd", input.Text);

        // What stands there may be longer. It can only get shorter.
        input.Text = "abcdefg";
        Press(Key.LeftControl, Key.V);
        Press(Key.Backspace);
        Assert.Equal("abcdef", input.Text);
    }

    [Fact]
    public void FiltersRefuseHalvesOfACharacterAsAWhole()
    {
        // The filter sees one UTF-16 unit at a time and refuses with '\0'. It turns down only the
        // second half of the emoji, and the first must not stay behind alone.
        input.Filters.Add((_, _, added) => char.IsLowSurrogate(added) ? '\0' : char.ToUpperInvariant(added));
        input.Focus();
        Player.Type("a😀b");
        Assert.Equal("AB", input.Text);
    }

    [Fact]
    public void KeysMoveSelectAndDeleteAsOnADesktop()
    {
        input.Text = "one two 👍🏽x";
        input.Focus();
        Press(Key.Backspace);
        // The thumb and its skin tone are four UTF-16 units but one character, so one key removes
        // them.
        Press(Key.Backspace);
        Assert.Equal("one two ", input.Text);
        // Goes to the start of "two"; the next key then selects the space before it.
        Press(Key.LeftControl, Key.Left);
        Press(Key.LeftShift, Key.Left);
        Press(Key.Delete);
        Assert.Equal("onetwo ", input.Text);
        Press(Key.LeftShift, Key.Home);
        Press(Key.LeftControl, Key.X);
        Assert.Equal(("two ", "one"), (input.Text, Clipboard.Read()));
        Press(Key.End);
        Press(Key.LeftControl, Key.V);
        // Takes the word just pasted but leaves the space before it.
        Press(Key.LeftControl, Key.Backspace);
        Assert.Equal("two ", input.Text);
        Press(Key.LeftControl, Key.A);
        Player.Type("3");
        Assert.Equal("3", input.Text);
        Press(Key.LeftControl, Key.A);
        // With a selection, Right only drops it and puts the caret at its end, so the 4 follows
        // the 3.
        Press(Key.Right);
        Player.Type("4");
        Assert.Equal("34", input.Text);
    }

    [Fact]
    public void ThePointerPlacesTheCaretAndSelects()
    {
        input.Text = "WWWWWWWW";
        // Two units into the first letter, near enough to its left edge to mean the place before
        // it.
        var from = new Vector2(220 + 2, 640);
        var letter = input.Display!.MeasuredWidth / 8;
        Player.Tap(from + new Vector2(letter * 2, 0));
        Player.Type("i");
        Assert.Equal("WWiWWWWWW", input.Text);
        Player.Drag(from, from + new Vector2(letter * 2, 0), 4);
        Player.Type("o");
        Assert.Equal("oiWWWWWW", input.Text);
        // Lets time pass, so that the next taps don't count together with the earlier ones.
        Step(30);

        input.Text = "WWW WWW";
        Player.Tap(from + new Vector2(letter, 0));
        // The second tap at the same place selects the word, which the a then replaces.
        Player.Tap(from + new Vector2(letter, 0));
        Player.Type("a");
        Assert.Equal("a WWW", input.Text);
        Step(30);

        input.Text = "𠮟𠮟";
        // At 0.4 of the width the nearest gap is the one between the two characters. Each is a
        // surrogate pair, and the caret must not land inside one.
        Player.Tap(from + new Vector2(input.Display.MeasuredWidth * 0.4f, 0));
        Player.Type("x");
        Assert.Equal("𠮟x𠮟", input.Text);
    }

    [Fact]
    public void CompositionsShowAtTheCaretUntilTheyAreDone()
    {
        input.Text = "あう";
        input.CharacterLimit = 3;
        input.Focus();
        Press(Key.Left);
        Input.TextComposed("いいい", 1);
        // During a composition this key belongs to it and must not delete the あ before the caret.
        Input.KeyDown(Key.Backspace);
        Step();
        // What is being composed shows even beyond the limit of 3, and the value stays as it was.
        Assert.Equal(("あいいいう", "あう"), (Marked, input.Text));
        var marks = input.Display!.Owner.GetBelow<TextMarks>()!;
        // The underline and the caret.
        Assert.Equal(2 * 4, marks.Mesh.VertexCount);
        // Three full-width characters, each as wide as the font size, from the left to the right
        // end of the underline.
        Assert.Equal(3 * input.Display!.FontSize, marks.Mesh.Vertices[3].Position.X - marks.Mesh.Vertices[0].Position.X,
            0.1);

        // The composition is emptied first, then its result arrives as typed text at the caret.
        Input.TextComposed("", 0);
        Input.TextTyped("い");
        Step();
        Assert.Equal(("あいう", "あいう"), (Marked, input.Text));
        Input.TextComposed("え", 1);
        Step();
        // Leaving the field drops what was still being composed.
        Player.Tap(Vector2.One);
        Assert.Equal("あいう", Marked);
    }

    [Fact]
    public void ReadOnlyAndHiddenTextsStaySafe()
    {
        input.Text = "secret";
        input.Content = InputContent.Password;
        input.Focus();
        Clipboard.Write("old");
        Press(Key.LeftControl, Key.A);
        Press(Key.LeftControl, Key.C);
        // Hidden text can be selected, but copying it leaves the clipboard as it was.
        Assert.Equal(("••••••", "old"), (Marked, Clipboard.Read()));

        input.Content = InputContent.Standard;
        input.ReadOnly = true;
        // The selection is still there. Read-only text can be copied, while deleting and typing do
        // nothing.
        Press(Key.LeftControl, Key.C);
        Press(Key.Delete);
        Player.Type("x");
        Assert.Equal(("secret", "secret"), (input.Text, Clipboard.Read()));
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void LongTextsSlideUnderTheCaret()
    {
        input.Text = new string('W', 40);
        var place = input.Display!.Owner.Rect;
        Assert.Equal(Vector2.Zero, place.AnchoredPosition);
        input.Focus();
        // The focus puts the caret at the end, so the text slides left by what exceeds the 280
        // units, at once and without a frame.
        Assert.Equal(280 - input.Display.MeasuredWidth, place.AnchoredPosition.X, 0.1);
        Press(Key.Home);
        Assert.Equal(0, place.AnchoredPosition.X, 0.1);
        input.Text = "W";
        Assert.Equal(Vector2.Zero, place.AnchoredPosition);
    }

    [Fact]
    public void WhatIsTypedIsNoKeyForTheGame()
    {
        input.Focus();
        Input.KeyDown(Key.T);
        // Escape goes to the field and ends its editing, which is why the T pressed at the end
        // reaches the game.
        Input.KeyDown(Key.Escape);
        Step();
        Assert.False(Input.WasPressed(Key.T) || Input.IsHeld(Key.T) || Input.WasPressed(Key.Escape));
        Input.KeyUp(Key.T);
        Step();
        // The game never saw T go down, so it isn't told of the release either, even though the
        // focus is gone by then.
        Assert.False(Input.WasReleased(Key.T));
        Input.KeyDown(Key.T);
        Step();
        Assert.True(Input.WasPressed(Key.T));
    }
}
