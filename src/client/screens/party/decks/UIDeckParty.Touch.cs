/*
 * Turns pointer events on the unit and ark buttons into Tapped, Held and Dragged, each naming
 * places by their index in groups. OnStart binds the buttons to OnTouch, which lifts a piece when
 * a drag begins, moves it with the finger and puts it down at the end. The lifted field carries
 * that state between events and is null while nothing hangs on the finger.
 */
namespace Tessary.UI;

/// <summary>Taps, long presses and drags on the cards. What comes of them is the editor's business.</summary>
public sealed partial class UIDeckParty
{
    public enum Part { Unit, Ark }

    const float LiftedScale = 1.06f;

    /// <summary>What hangs on the finger, where it lay, and where the finger took it.</summary>
    (Transform Piece, Vector3 Home, Vector2 Grip)? lifted;

    /// <summary>Both are told the place.</summary>
    public event Action<Part, int>? Tapped, Held;
    /// <summary>From one place onto another.</summary>
    public event Action<Part, int, int>? Dragged;

    protected override void OnStart()
    {
        foreach (var (place, card) in groups.Index())
        {
            card.unitButton.callback = (type, _, e) => OnTouch(Part.Unit, place, type, e);
            card.arkButton.callback = (type, _, e) => OnTouch(Part.Ark, place, type, e);
        }
    }

    protected override void OnDisabled() => PutDown();

    bool OnTouch(Part part, int place, EventType type, PointerEvent? e)
    {
        if (data is null or { isReadOnly: true }) return type == EventType.Down;
        switch (type)
        {
            case EventType.Click:
                Tapped?.Invoke(part, place);
                break;
            case EventType.LongPress:
                Held?.Invoke(part, place);
                break;
            case EventType.BeginDrag:
                Lift(part, place, e!.Position);
                return true;
            case EventType.Drag when lifted is var (piece, home, grip):
                // Finger and grip are both in the owner's coordinates, so the piece keeps its
                // distance to the finger: home x 10, grip x 100 and finger x 130 give 40.
                piece.LocalPosition = home + new Vector3(UIBase.ScreenPosToLocal(Owner.Rect, e!.Position) - grip, 0);
                return true;
            case EventType.Exit:
                // A quick finger leaves the card before its drag begins.
                return true;
            case EventType.Up when lifted is not null:
                PutDown();
                // The finger's position decides, not the piece's. Hidden cards don't count, and a
                // drop outside the cards (-1) or on the starting place raises nothing.
                var target = Array.FindIndex(groups, card => card.Owner.Active && UIBase.IsInRect(e!.Position, card));
                if (target >= 0 && target != place) Dragged?.Invoke(part, place, target);
                break;
            case EventType.Reset:
                PutDown();
                break;
        }
        return false;
    }

    void Lift(Part part, int place, Vector2 finger)
    {
        var slot = SlotAt(place);
        var card = groups[place];
        // Only the player's own pieces move. A unit forced to join stays put, though its ark may
        // still be dragged.
        if (!slot.IsOwn || (part == Part.Unit ? slot.IsEmptyUnit || slot.IsForceJoin : slot.IsEmptyArk)) return;
        var piece = part == Part.Unit ? card.Transform.Children[0] : card.arkButton.Transform.Parent!;
        lifted = (piece, piece.LocalPosition, UIBase.ScreenPosToLocal(Owner.Rect, finger));
        piece.LocalScale = new(LiftedScale);
        // Keeps neighbouring cards from covering the lifted piece. Places come from groups, so the
        // new sibling order doesn't renumber them.
        card.Transform.SetAsLastSibling();
    }

    /// <summary>
    /// Does no harm when nothing is lifted, so disabling and Reset can call it at any time.
    /// </summary>
    void PutDown()
    {
        if (lifted is var (piece, home, _))
        {
            piece.LocalPosition = home;
            piece.LocalScale = Vector3.One;
        }
        lifted = null;
    }
}
