/*
 * Turns SDL's events into calls on Input and Engine, and tells SDL where text is being typed. Read
 * and WaitWhileAway both feed Take, which leaves whatever it doesn't know to TakePointer. Pointer
 * places pass through ToScreen, from SDL's window units with y downwards to the game's screen with
 * y upwards; ToWindow goes the other way for the text area. Between calls it remembers the fingers
 * that are down, the text area last handled and whether the window is away.
 */
using SDL;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>Hands on what the window system tells: fingers, mouse, keys, text and the window's own state.</summary>
sealed unsafe class WindowInput(GameWindow window)
{
    /// <summary>
    /// A finger's index here is its pointer number in Input. A lifted finger leaves default behind
    /// instead of being removed, so the others keep their numbers: with A at 0 and B at 1, lifting
    /// A leaves B at 1, and the next finger gets 0.
    /// </summary>
    readonly List<SDL_FingerID> fingers = [];
    Rect? textArea;

    /// <summary>The window is minimised or the system has sent the program to the background.</summary>
    public bool IsAway { get; private set; }

    public void Read()
    {
        SDL_Event told;
        while (SDL_PollEvent(&told)) Take(told);
    }

    /// <summary>While away there are no frames; sleeps until something happens.</summary>
    public void WaitWhileAway()
    {
        SDL_Event told;
        // Takes one event at most and returns after 200 ms without any, so the caller has to keep
        // calling until IsAway turns false.
        if (SDL_WaitEventTimeout(&told, 200)) Take(told);
    }

    void Take(in SDL_Event told)
    {
        switch (told.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Engine.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND:
                SetAway(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                SetAway(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.FocusLost();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                if (KeyNames.Of(told.key.key) is > Key.None and var pressed) Input.KeyDown(pressed);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                if (KeyNames.Of(told.key.key) is > Key.None and var released) Input.KeyUp(released);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.TextTyped(TextOf(told.text.text));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // SDL gives -1 as the start when it has none, which becomes 0 here.
                Input.TextComposed(TextOf(told.edit.text), Math.Max(0, told.edit.start));
                break;
            default:
                TakePointer(told);
                break;
        }
    }

    void TakePointer(in SDL_Event told)
    {
        switch (told.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.PointerMove(0, ToScreen(told.motion.x, told.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(told.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // A flipped wheel reports its amount with the opposite sign, so negating it gives
                // Input one direction for both settings.
                Input.Wheel(told.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED
                    ? -told.wheel.y
                    : told.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                // Reuses the first empty slot before the list grows; default can mark one because
                // SDL gives no finger the ID 0.
                var free = fingers.IndexOf(default);
                if (free < 0) fingers.Add(told.tfinger.fingerID);
                else fingers[free] = told.tfinger.fingerID;
                Input.PointerDown(fingers.IndexOf(told.tfinger.fingerID), ToScreen(told.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                if (fingers.IndexOf(told.tfinger.fingerID) is >= 0 and var moved)
                    Input.PointerMove(moved, ToScreen(told.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                // A finger without a slot is ignored. A cancelled one counts as lifted, or its
                // pointer would stay down.
                if (fingers.IndexOf(told.tfinger.fingerID) is not (>= 0 and var lifted)) break;
                fingers[lifted] = default;
                Input.PointerUp(lifted, ToScreen(told.tfinger));
                break;
        }
    }

    void TakeButton(in SDL_MouseButtonEvent told)
    {
        var place = ToScreen(told.x, told.y);
        // The left button acts as pointer 0, the number that the first finger has too. Right and
        // middle are buttons 1 and 2, without a place; others do nothing.
        switch (told.Button, (bool)told.down)
        {
            case (SDLButton.SDL_BUTTON_LEFT, true): Input.PointerDown(0, place); break;
            case (SDLButton.SDL_BUTTON_LEFT, false): Input.PointerUp(0, place); break;
            case (SDLButton.SDL_BUTTON_RIGHT, true): Input.ButtonDown(1); break;
            case (SDLButton.SDL_BUTTON_RIGHT, false): Input.ButtonUp(1); break;
            case (SDLButton.SDL_BUTTON_MIDDLE, true): Input.ButtonDown(2); break;
            case (SDLButton.SDL_BUTTON_MIDDLE, false): Input.ButtonUp(2); break;
        }
    }

    void SetAway(bool away)
    {
        // Minimising and going to the background can both be reported for one departure; the
        // engine hears only of a change.
        if (IsAway == away) return;
        IsAway = away;
        Engine.SetPaused(away);
    }

    /// <summary>
    /// Opens the system's text input, with its candidates beside the field, while something wants text.
    /// </summary>
    public void FollowTextArea()
    {
        if (textArea == Input.TextArea) return;
        textArea = Input.TextArea;
        if (textArea is not { } area)
        {
            SDL_StopTextInput(window.Handle);
            return;
        }
        // The screen's y runs upwards and the window's downwards, so Min ends up below Max: if
        // they land at y 500 and 460, the rectangle starts at 460 and is 40 high.
        var low = ToWindow(area.Min);
        var high = ToWindow(area.Max);
        var place = new SDL_Rect
        {
            x = (int)low.X, y = (int)high.Y, w = (int)(high.X - low.X), h = (int)(low.Y - high.Y),
        };
        SDL_SetTextInputArea(window.Handle, &place, 0);
        SDL_StartTextInput(window.Handle);
    }

    /// <summary>Fingers come as shares of the window.</summary>
    Vector2 ToScreen(in SDL_TouchFingerEvent finger)
    {
        // Only brings the share into the window units that mouse events use: 0.5 of 2000 pixels at
        // density 2 is 500. The other ToScreen multiplies by the density again.
        var (width, height) = window.PixelSize;
        return ToScreen(finger.x * width / window.PixelDensity, finger.y * height / window.PixelDensity);
    }

    Vector2 ToScreen(float x, float y)
    {
        var (width, height) = window.PixelSize;
        var picture = Letterbox.Fit(Screen.Width, Screen.Height, width, height);
        var pixel = new Vector2(x, y) * window.PixelDensity;
        // Flips y, takes off the bars and scales. For 2000 by 1200 pixels at density 2, a screen
        // 1000 wide and a picture 2000 wide from (0, 100), the point (500, 300) is pixel (1000,
        // 600) and comes out as (500, 250). Places on the bars aren't clamped and fall outside the
        // screen.
        return (new Vector2(pixel.X, height - pixel.Y) - picture.Min) * (Screen.Width / picture.Width);
    }

    Vector2 ToWindow(Vector2 screen)
    {
        // The steps of ToScreen undone in reverse order; a change to one has to be made in both.
        var (width, height) = window.PixelSize;
        var picture = Letterbox.Fit(Screen.Width, Screen.Height, width, height);
        var pixel = screen * (picture.Width / Screen.Width) + picture.Min;
        return new Vector2(pixel.X, height - pixel.Y) / window.PixelDensity;
    }

    static string TextOf(byte* text) => System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)text) ?? "";
}
