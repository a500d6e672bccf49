/*
 * Declares event types for dragging, dropping, hovering, flicking, long presses, clicks and
 * scrolling. Each has a constant Name and a constant ID, the numeric value of its UIEventType
 * member, so both can be read without an instance. The types differ in what they carry: drags,
 * drops and clicks have a Position, UIEventDrag also a Delta, flicks a Velocity and scrolls a
 * ScrollDelta, while hovers and long presses carry no values of their own.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventBeginDrag : UIEvent
{
    public const string Name = "UIEventBeginDrag";
    /// <summary>
    /// A constant made by casting the enum member, so it follows UIEventType if the numbering
    /// changes and can serve as a case label.
    /// </summary>
    public const uint ID = (uint)UIEventType.BEGINDRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventBeginHover : UIEvent
{
    public const string Name = "UIEventBeginHover";
    public const uint ID = (uint)UIEventType.BEGINHOVER;

    public override uint GetID() => ID;
}

public sealed class UIEventDrag : UIEvent
{
    public const string Name = "UIEventDrag";
    public const uint ID = (uint)UIEventType.DRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }
    /// <summary>
    /// Kept apart from Position, so a receiver can move something without remembering the previous
    /// point.
    /// </summary>
    public Vector2 Delta { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventDrop : UIEvent
{
    public const string Name = "UIEventDrop";
    public const uint ID = (uint)UIEventType.DROP;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventEndDrag : UIEvent
{
    public const string Name = "UIEventEndDrag";
    public const uint ID = (uint)UIEventType.ENDDRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventEndHover : UIEvent
{
    public const string Name = "UIEventEndHover";
    public const uint ID = (uint)UIEventType.ENDHOVER;

    public override uint GetID() => ID;
}

public sealed class UIEventFlick : UIEvent
{
    /// <summary>
    /// Not the type's own name: code that matches on Name has to use exactly this text.
    /// </summary>
    public const string Name = "UIEventFlickRight";
    public const uint ID = (uint)UIEventType.Flick;

    public Vector2 Velocity { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventHover : UIEvent
{
    public const string Name = "UIEventHover";
    public const uint ID = (uint)UIEventType.HOVER;

    public override uint GetID() => ID;
}

public sealed class UIEventLongPress : UIEvent
{
    /// <summary>
    /// Spelled differently from the type, so a lookup by Name needs this very spelling.
    /// </summary>
    public const string Name = "UIEvenetLongPress";
    public const uint ID = (uint)UIEventType.LONGPRESS;

    public override uint GetID() => ID;
}

public sealed class UIEventPointerClick : UIEvent
{
    public const string Name = "UIEventPointerClick";
    public const uint ID = (uint)UIEventType.POINTERCLICK;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventScroll : UIEvent
{
    public const string Name = "UIEventScroll";
    public const uint ID = (uint)UIEventType.SCROLL;

    /// <summary>
    /// A vector, so that both axes can be reported in one event.
    /// </summary>
    public Vector2 ScrollDelta { get; set; }

    public override uint GetID() => ID;
}
