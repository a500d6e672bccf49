using System.Numerics;
using Vantrel.UI;

namespace Tessary.UI;

public sealed class UIEventClose : UIEvent
{
    public const string Name = "UIEventClose";
    public const uint ID = (uint)UIEventType.CLOSE;

    public override uint GetID() => ID;
}

public sealed class UIEventDeselect : UIEvent
{
    public const string Name = "UIEventDeselect";
    public const uint ID = (uint)UIEventType.DESELECT;

    public override uint GetID() => ID;
}

public sealed class UIEventDisable : UIEvent
{
    public const string Name = "UIEventDisable";
    public const uint ID = (uint)UIEventType.DISABLE;

    public override uint GetID() => ID;
}

public sealed class UIEventEnable : UIEvent
{
    public const string Name = "UIEventEnable";
    public const uint ID = (uint)UIEventType.ENABLE;

    public override uint GetID() => ID;
}

public sealed class UIEventFadeIn : UIEvent
{
    public const string Name = "UIEventFadeIn";
    public const uint ID = (uint)UIEventType.FADEIN;

    /// <summary>In seconds.</summary>
    public float Timespan { get; set; }
    /// <summary>Called when the animation has ended.</summary>
    public Action? Callback { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventFadeOut : UIEvent
{
    public const string Name = "UIEventFadeOut";
    public const uint ID = (uint)UIEventType.FADEOUT;

    /// <summary>In seconds.</summary>
    public float Timespan { get; set; }
    /// <summary>Called when the animation has ended.</summary>
    public Action? Callback { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventGetItem : UIEvent
{
    public const string Name = "UIEventGetItem";
    public const uint ID = (uint)UIEventType.GETITEM;

    public override uint GetID() => ID;
}

public sealed class UIEventInvisible : UIEvent
{
    public const string Name = "UIEventInvisible";
    public const uint ID = (uint)UIEventType.INVISIBLE;

    public override uint GetID() => ID;
}

public sealed class UIEventMove : UIEvent
{
    public const string Name = "UIEventMove";
    public const uint ID = (uint)UIEventType.MOVE;

    public MoveDirection MoveDir { get; set; }
    public Vector2 MoveVector { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventOffline : UIEvent
{
    public const string Name = "UIEventOffline";
    public const uint ID = (uint)UIEventType.OFFLINE;

    public override uint GetID() => ID;
}

public sealed class UIEventOnline : UIEvent
{
    public const string Name = "UIEventOnline";
    public const uint ID = (uint)UIEventType.ONLINE;

    public override uint GetID() => ID;
}

public sealed class UIEventOpen : UIEvent
{
    public const string Name = "UIEventOpen";
    public const uint ID = (uint)UIEventType.OPEN;

    public override uint GetID() => ID;
}

public sealed class UIEventPointerDown : UIEvent
{
    public const string Name = "UIEventPointerDown";
    public const uint ID = (uint)UIEventType.POINTERDOWN;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventPointerEnter : UIEvent
{
    public const string Name = "UIEventPointerEnter";
    public const uint ID = (uint)UIEventType.POINTERENTER;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventPointerExit : UIEvent
{
    public const string Name = "UIEventPointerExit";
    public const uint ID = (uint)UIEventType.POINTEREXIT;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventPointerUp : UIEvent
{
    public const string Name = "UIEventPointerUp";
    public const uint ID = (uint)UIEventType.POINTERUP;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}

public sealed class UIEventSelect : UIEvent
{
    public const string Name = "UIEventSelect";
    public const uint ID = (uint)UIEventType.SELECT;

    public override uint GetID() => ID;
}

public sealed class UIEventVisible : UIEvent
{
    public const string Name = "UIEventVisible";
    public const uint ID = (uint)UIEventType.VISIBLE;

    public override uint GetID() => ID;
}
