/*
 * Carries the screen position of a pointer event, which receivers recognise by the POINTERUP value
 * from GetID.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventPointerUp : UIEvent
{
    public const string Name = "UIEventPointerUp";
    public const uint ID = (uint)UIEventType.POINTERUP;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
