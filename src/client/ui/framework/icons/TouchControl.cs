using Vantrel.Platform;

namespace Tessary.UI.Base;

/// <summary>Follows a single finger, for widgets that read touches by themselves.</summary>
public static class TouchControl
{
    const int None = -1;

    /// <summary>A mouse held this long drags.</summary>
    const float MouseDragTime = 0.2f;

    /// <summary>The finger that is followed.</summary>
    public static int TouchId { get; private set; }

    public static bool HasTouch() => SystemFacts.Platform is PlayerPlatform.Android or PlayerPlatform.IOS;

    /// <summary>
    /// The followed finger's place in <see cref="Input.Touches"/>, or −1. A first finger that lands is taken up.
    /// </summary>
    public static int GetTouch()
    {
        var touches = Input.Touches;
        for (var i = 0; i < touches.Length; i++)
            if (touches[i].Finger == TouchId) return i;
        if (touches.Length == 0 || touches[0].Phase != TouchPhase.Began) return None;
        TouchId = touches[0].Finger;
        return 0;
    }

    /// <summary>Reads a frame; false when there is nothing to tell.</summary>
    public static bool Update(GestureInfo info) => HasTouch() ? UpdateTouch(info) : UpdateMouse(info);

    static bool UpdateTouch(GestureInfo info)
    {
        var index = GetTouch();
        if (index < 0) return false;
        var touch = Input.Touches[index];
        if (touch.Phase == TouchPhase.Began)
        {
            Begin(info, touch.Position);
            return true;
        }
        Follow(info, touch.Position);
        if (touch.IsOver)
        {
            info.IsUp = true;
            TouchId = None;
        }
        else info.IsDrag = true;
        return true;
    }

    static bool UpdateMouse(GestureInfo info)
    {
        if (Input.WasButtonPressed(0))
        {
            Begin(info, Input.PointerPosition);
            return true;
        }
        var isOver = Input.WasButtonReleased(0);
        if (!isOver && !Input.IsButtonHeld(0)) return false;
        Follow(info, Input.PointerPosition);
        if (isOver) info.IsUp = true;
        else if (info.DeltaTime >= MouseDragTime || info.DeltaPosition != Vector2.Zero) info.IsDrag = true;
        return true;
    }

    static void Begin(GestureInfo info, Vector2 position)
    {
        info.CurrentPosition = info.FirstPosition = position;
        info.DeltaPosition = Vector2.Zero;
        info.IsDown = true;
        info.IsDrag = false;
        info.IsUp = false;
        info.DeltaTime = 0;
    }

    static void Follow(GestureInfo info, Vector2 position)
    {
        info.DeltaPosition = position - info.CurrentPosition;
        info.CurrentPosition = position;
        info.DeltaTime += Time.UnscaledDelta;
    }
}
