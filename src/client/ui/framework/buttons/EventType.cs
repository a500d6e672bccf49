namespace Tessary.UI.Base;

/// <summary>What a proxy button reports.</summary>
public enum EventType
{
    Down = 0,
    /// <summary>Let go after a drag or a long press.</summary>
    Up = 1,
    Click = 2,
    Enter = 3,
    /// <summary>The finger left while it pressed.</summary>
    Exit = 4,
    BeginDrag = 5,
    Drag = 6,
    EndDrag = 7,
    LongPress = 8,
    /// <summary>The press was taken back.</summary>
    Reset = 9,
}
