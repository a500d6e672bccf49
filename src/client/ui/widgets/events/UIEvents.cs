/*
 * Defines the concrete events, each passing its UIEventType to UIEvent, which makes the ID of it.
 * The base class decides the payload: UIPointerEvent adds a position, UIFadeEvent a time span and
 * a callback, and UIEvent itself only ID, Name and Timestamp. UIButton creates and raises some of
 * them, and FlipButton tells them apart by type.
 */
namespace Tessary.UI;

public sealed class UIEventEnable() : UIEvent(UIEventType.ENABLE);
public sealed class UIEventDisable() : UIEvent(UIEventType.DISABLE);
public sealed class UIEventOnline() : UIEvent(UIEventType.ONLINE);
public sealed class UIEventOffline() : UIEvent(UIEventType.OFFLINE);
public sealed class UIEventOpen() : UIEvent(UIEventType.OPEN);
public sealed class UIEventClose() : UIEvent(UIEventType.CLOSE);
public sealed class UIEventVisible() : UIEvent(UIEventType.VISIBLE);
public sealed class UIEventInvisible() : UIEvent(UIEventType.INVISIBLE);
/// <summary>
/// FlipButton passes the Callback of either fade to startAnime as the end callback.
/// </summary>
public sealed class UIEventFadeIn() : UIFadeEvent(UIEventType.FADEIN);
public sealed class UIEventFadeOut() : UIFadeEvent(UIEventType.FADEOUT);
public sealed class UIEventSelect() : UIEvent(UIEventType.SELECT);
public sealed class UIEventDeselect() : UIEvent(UIEventType.DESELECT);
/// <summary>
/// UIButton.Raise sets Position on this and the next four before handing them on.
/// </summary>
public sealed class UIEventPointerClick() : UIPointerEvent(UIEventType.POINTERCLICK);
public sealed class UIEventPointerDown() : UIPointerEvent(UIEventType.POINTERDOWN);
public sealed class UIEventPointerUp() : UIPointerEvent(UIEventType.POINTERUP);
public sealed class UIEventPointerEnter() : UIPointerEvent(UIEventType.POINTERENTER);
public sealed class UIEventPointerExit() : UIPointerEvent(UIEventType.POINTEREXIT);
public sealed class UIEventBeginDrag() : UIPointerEvent(UIEventType.BEGINDRAG);
public sealed class UIEventEndDrag() : UIPointerEvent(UIEventType.ENDDRAG);
public sealed class UIEventDrop() : UIPointerEvent(UIEventType.DROP);
public sealed class UIEventBeginHover() : UIEvent(UIEventType.BEGINHOVER);
public sealed class UIEventHover() : UIEvent(UIEventType.HOVER);
public sealed class UIEventEndHover() : UIEvent(UIEventType.ENDHOVER);
public sealed class UIEventGetItem() : UIEvent(UIEventType.GETITEM);

/// <summary>
/// Not a UIPointerEvent, so it carries no position.
/// </summary>
public sealed class UIEventScroll() : UIEvent(UIEventType.SCROLL)
{
    public Vector2 ScrollDelta { get; set; }
}

/// <summary>
/// UIButton.OnMove fills both properties from one direction, so they agree: Up comes with (0, 1).
/// </summary>
public sealed class UIEventMove() : UIEvent(UIEventType.MOVE)
{
    public MoveDirection MoveDir { get; set; }
    public Vector2 MoveVector { get; set; }
}

public sealed class UIEventDrag() : UIPointerEvent(UIEventType.DRAG)
{
    public Vector2 Delta { get; set; }
}

public sealed class UIEventLongPress() : UIEvent(UIEventType.LONGPRESS)
{
    /// <summary>
    /// The inherited Name would give UIEventLongPress. Anything that matches on Name has to use
    /// this text instead.
    /// </summary>
    public override string Name => "UIEvenetLongPress";
}

public sealed class UIEventFlick() : UIEvent(UIEventType.Flick)
{
    /// <summary>
    /// Here, too, the text isn't the type's name, which would be UIEventFlick.
    /// </summary>
    public override string Name => "UIEventFlickRight";
    public Vector2 Velocity { get; set; }
}
