namespace Vantrel;

/// <summary>What the window and tests tell. It takes effect in the next frame, in order.</summary>
public static partial class Input
{
    static readonly List<InputEvent> waiting = [];

    public static void PointerDown(int finger, Vector2 position) => Tell(new(InputKind.PointerDown, finger, position));

    /// <summary>Finger 0 also moves without being down: that is the mouse.</summary>
    public static void PointerMove(int finger, Vector2 position) => Tell(new(InputKind.PointerMove, finger, position));

    public static void PointerUp(int finger, Vector2 position) => Tell(new(InputKind.PointerUp, finger, position));

    /// <summary>For the right (1) and the middle (2) mouse button; the left one is finger 0.</summary>
    public static void ButtonDown(int button) => Tell(new(InputKind.ButtonDown, button));

    public static void ButtonUp(int button) => Tell(new(InputKind.ButtonUp, button));

    /// <summary>Called again for every repeat of a held key.</summary>
    public static void KeyDown(Key key) => Tell(new(InputKind.KeyDown, (int)key));

    public static void KeyUp(Key key) => Tell(new(InputKind.KeyUp, (int)key));

    public static void TextTyped(string text) => Tell(new(InputKind.Text, Text: text));

    /// <summary>The text an input method is still working on; empty when it is done or given up.</summary>
    /// <param name="cursor">Its caret, in characters from the start of the text.</param>
    public static void TextComposed(string text, int cursor) => Tell(new(InputKind.Composition, cursor, Text: text));

    /// <summary>Steps, up positive.</summary>
    public static void Wheel(float steps) => Tell(new(InputKind.Wheel, Position: new Vector2(0, steps)));

    /// <summary>Another program has the keyboard now: keys go up, touches end without a tap.</summary>
    public static void FocusLost() => Tell(new(InputKind.FocusLost));

    static void Tell(in InputEvent input) => waiting.Add(input);
}
