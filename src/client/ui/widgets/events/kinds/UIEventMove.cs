/*
 * Carries a move both as a MoveDirection and as a vector, under the value of UIEventType.MOVE.
 */
using System.Numerics;
using Vantrel.UI;

namespace Tessary.UI;

public sealed class UIEventMove : UIEvent
{
    public const string Name = "UIEventMove";
    public const uint ID = (uint)UIEventType.MOVE;

    public MoveDirection MoveDir { get; set; }
    public Vector2 MoveVector { get; set; }

    public override uint GetID() => ID;
}
