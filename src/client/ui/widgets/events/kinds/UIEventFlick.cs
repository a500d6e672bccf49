/*
 * Carries a flick's Velocity under UIEventType.Flick, with a Name text that differs from the
 * type's.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventFlick : UIEvent
{
    public const string Name = "UIEventFlickRight";
    public const uint ID = (uint)UIEventType.Flick;

    public Vector2 Velocity { get; set; }

    public override uint GetID() => ID;
}
