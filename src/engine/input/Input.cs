using System.Runtime.InteropServices;

namespace Vantrel;

/// <summary>
/// Fingers, mouse and keys as they stand in this frame. Positions are screen pixels from the bottom left; the left
/// mouse button is finger 0.
/// </summary>
public static partial class Input
{
    static readonly Switches keys = new(Enum.GetValues<Key>().Length), buttons = new(3);
    static readonly TouchList touches = new();
    static readonly List<InputEvent> typed = [];

    /// <summary>In the order they landed; a lifted finger is listed for one more frame.</summary>
    public static ReadOnlySpan<Touch> Touches => touches.All;

    /// <summary>Where finger 0 or the mouse was seen last, pressed or not.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Steps of the mouse wheel in this frame, up positive.</summary>
    public static float WheelDelta { get; private set; }

    public static bool IsHeld(Key key) => keys.IsHeld((int)key);
    public static bool WasPressed(Key key) => keys.WasPressed((int)key);
    public static bool WasReleased(Key key) => keys.WasReleased((int)key);

    public static bool IsShiftHeld => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);
    public static bool IsControlHeld => IsHeld(Key.LeftControl) || IsHeld(Key.RightControl);

    /// <summary>Mouse buttons: 0 left, 1 right, 2 middle.</summary>
    public static bool IsButtonHeld(int button) => buttons.IsHeld(button);
    public static bool WasButtonPressed(int button) => buttons.WasPressed(button);
    public static bool WasButtonReleased(int button) => buttons.WasReleased(button);

    /// <summary>
    /// Where text is being entered, in screen pixels; null while nothing wants text. The window opens its text input
    /// there.
    /// </summary>
    public static Rect? TextArea { get; internal set; }

    /// <summary>Keys, text and compositions of this frame in their order, for what has the focus.</summary>
    internal static ReadOnlySpan<InputEvent> Typed => CollectionsMarshal.AsSpan(typed);

    /// <summary>What a text field took as typing is no key press for the rest of the game.</summary>
    internal static void Swallow(Key key)
    {
        if (key is < Key.LeftShift or > Key.RightAlt) keys.Forget((int)key);
    }

    internal static void Step()
    {
        keys.BeginFrame();
        buttons.BeginFrame();
        touches.BeginFrame();
        typed.Clear();
        WheelDelta = 0;
        var done = 0;
        while (done < waiting.Count && !MustWait(waiting[done])) Apply(waiting[done++]);
        waiting.RemoveRange(0, done);
    }

    /// <summary>Lets no tap within one slow frame get lost, and keeps typing and taps in their order.</summary>
    static bool MustWait(in InputEvent input) => input.Kind switch
    {
        InputKind.PointerDown => typed.Count > 0 || !touches.CanChange(input.Code),
        InputKind.PointerMove or InputKind.PointerUp => !touches.CanChange(input.Code),
        InputKind.FocusLost => touches.AnyNew,
        _ => false,
    };

    static void Apply(in InputEvent input)
    {
        if (input.IsTyping) typed.Add(input with { Shift = IsShiftHeld, Control = IsControlHeld });
        switch (input.Kind)
        {
            case InputKind.PointerDown:
                touches.Land(input.Code, input.Position);
                break;
            case InputKind.PointerMove:
                touches.Move(input.Code, input.Position, TouchPhase.Moved);
                break;
            case InputKind.PointerUp:
                touches.Move(input.Code, input.Position, TouchPhase.Ended);
                break;
            case InputKind.ButtonDown or InputKind.ButtonUp:
                buttons.Set(input.Code, input.Kind == InputKind.ButtonDown);
                break;
            case InputKind.KeyDown or InputKind.KeyUp:
                keys.Set(input.Code, input.Kind == InputKind.KeyDown);
                break;
            case InputKind.Wheel:
                WheelDelta += input.Position.Y;
                break;
            case InputKind.FocusLost:
                touches.CancelAll();
                buttons.ReleaseAll();
                keys.ReleaseAll();
                break;
        }
        if (input.Code != 0 || input.Kind > InputKind.PointerUp) return;
        PointerPosition = input.Position;
        if (input.Kind != InputKind.PointerMove) buttons.Set(0, input.Kind == InputKind.PointerDown);
    }

    internal static void Reset()
    {
        waiting.Clear();
        typed.Clear();
        touches.Clear();
        keys.ReleaseAll();
        buttons.ReleaseAll();
        PointerPosition = Vector2.Zero;
        WheelDelta = 0;
        TextArea = null;
    }
}

enum InputKind
{
    PointerDown, PointerMove, PointerUp, ButtonDown, ButtonUp, KeyDown, KeyUp, Text, Composition, Wheel, FocusLost,
}

/// <summary>Something the window told.</summary>
/// <param name="Code">The finger, button, key or cursor.</param>
readonly record struct InputEvent(InputKind Kind, int Code = 0, Vector2 Position = default, string Text = "")
{
    /// <summary>For keys: what was held with them.</summary>
    public bool Shift { get; init; }
    public bool Control { get; init; }

    public bool IsTyping => Kind is InputKind.KeyDown or InputKind.Text or InputKind.Composition;
}

/// <summary>Keys by their meaning, not by their place on the keyboard.</summary>
public enum Key
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Left, Up, Right, Down, Home, End, PageUp, PageDown,
    /// <summary>Also the device's back key.</summary>
    Escape,
    Enter, Tab, Space, Backspace, Delete, Insert,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt,
}
