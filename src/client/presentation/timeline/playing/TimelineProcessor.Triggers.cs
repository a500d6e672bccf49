/*
 * Keeps the state that a run's triggers share. A trigger that fires reports through the internal
 * DoTriggerAction to the host, whose answer arrives at the public one and stops the run or starts
 * a layer. PickupPrecondUnit chooses from a candidate list that lasts across triggers. WatchMove
 * hands out the callback through which OnMoveEvent gathers a move's progress and passes it to the
 * players. ClearRun calls ClearTriggers, so neither candidates nor watched moves reach the next
 * run.
 */
using Tessary.Battle;
using static Ovrane.Timeline.TLGeneralClip;

namespace Ovrane.Timeline;

// What triggers ask of the whole run: units to pick, moves to watch, conditions and their actions.
public sealed partial class TimelineProcessor
{
    /// <summary>
    /// uid is the id of the move, not of a unit. The flags only ever go from false to true while
    /// the entry lives.
    /// </summary>
    internal record struct MoveEventEntry(int uid, bool arrived = false, bool ground = false, bool finished = false);

    record struct Candidate(ITLUnit unit, bool taken = false);

    readonly List<MoveEventEntry> moveEvents = [];
    readonly List<Candidate> trigUnits = [];
    /// <summary>
    /// Scratch space that CheckCondition refills on each call that reaches the host, so its values
    /// last only until the next one.
    /// </summary>
    readonly int[] tmpParams = new int[NumCondParams];
    (PreCondType Type, bool OwnerToFirst)? lastPickup;
    TLUnitCallback? moveCallback;

    /// <summary>The host's answer to a trigger: carries out its action.</summary>
    public void DoTriggerAction(int iid, int clipGuid, ITLUnit? targUnit)
    {
        if (FindPlayerByIID(iid) is not { } source || source.FindClipByGUID(clipGuid) is not TLGeneralClip trigger)
            return;
        // Both calls pass on that they are not from the log, so in a replay neither has an effect.
        if (trigger.action == TLGeneralClip.Action.StopTimeline)
            StopTimeline(trigger.HasFlag(TriggerFlags.WaitForMotion), false);
        else if (trigger.action == TLGeneralClip.Action.StartLayer)
            StartConditionalLayer(source, trigger.layerName, trigger.HasFlag(TriggerFlags.ResetFrame), targUnit, 0);
    }

    internal void DoTriggerAction(int iid, TLGeneralClip trigger, ITLUnit? targUnit)
    {
        if (!IsPlayback()) manager?.OnTriggerAction(puid, iid, trigger.guid, targUnit);
    }

    /// <summary>Asks the trigger's condition function, which may name another target.</summary>
    internal bool CheckCondition(TLGeneralClip trigger, ref ITLUnit? target)
    {
        // Without a condition the trigger holds, and TrueIfCondFail is not looked at.
        if (trigger.conditionID == 0)
        {
            target ??= Target;
            return true;
        }
        var bullet = trigger.HasFlag(TriggerFlags.Bullet) ? GetBullet(trigger.targBulletID) : null;
        // The caller's target comes first, then the unit the bullet hit, then the run's target.
        target ??= (bullet != null ? bullet.HitUnit : null) ?? Target;
        var unitId = trigger.target == TLGeneralClip.Target.Owner ? GetOwnerID() : UniqueIdOf(target);
        for (var i = 0; i < tmpParams.Length; i++)
            tmpParams[i] = trigger.HasFlag(TriggerFlags.CondParam) ? trigger.GetCondParam(i) : 0;

        var answer = 0;
        var holds = manager != null
            && manager.CheckCondition(trigger.conditionID, unitId, Owner, target, bullet, tmpParams, out answer);
        if (holds && trigger.condFuncRetType == CondFuncRetType.AsTargetID)
        {
            target = FindUnit(answer);
            holds = target != null;
        }
        // The flag turns the result round, also when there is no host or the answer names no unit.
        // In that last case the result is true and target is null.
        return holds != trigger.HasFlag(TriggerFlags.TrueIfCondFail);
    }

    /// <summary>The candidates stay those of the first pick as long as the triggers ask alike.</summary>
    /// <param name="condIndex">From 1; 0 takes one at random that was not taken yet.</param>
    internal ITLUnit? PickupPrecondUnit(PreCondType preCondType, int condIndex, bool ownerToFirst, PickupOrder order)
    {
        // The order counts only when the list is built; a different one alone does not rebuild it.
        if (lastPickup != (preCondType, ownerToFirst)) ListCandidates(preCondType, ownerToFirst, order);
        // A pick by index neither heeds nor sets the taken mark. An index out of range gives null.
        if (condIndex != 0) return (uint)(condIndex - 1) < trigUnits.Count ? trigUnits[condIndex - 1].unit : null;

        var free = 0;
        foreach (var candidate in trigUnits) free += candidate.taken ? 0 : 1;
        if (free == 0) return null;
        var skipped = BattleUtils.RandomRange(MakeRand(), 0, free);
        // The ref makes the mark stick in the list instead of in a copy. With A taken, B and C
        // free and skipped at 1, A costs nothing, B uses up the 1 and C is picked.
        foreach (ref var candidate in CollectionsMarshal.AsSpan(trigUnits))
        {
            if (candidate.taken || skipped-- > 0) continue;
            candidate.taken = true;
            return candidate.unit;
        }
        return null;
    }

    void ListCandidates(PreCondType type, bool ownerToFirst, PickupOrder order)
    {
        // Set before the early return, so that a request without candidates is remembered as an
        // empty list.
        lastPickup = (type, ownerToFirst);
        trigUnits.Clear();
        if (Owner == null || type > PreCondType.Both) return;
        // Ranks rise along the list: ScreenLeft puts small x first, ScreenRight large x. With 0
        // the units keep their given order, allies before opponents.
        var sign = order switch { PickupOrder.ScreenLeft => 1, PickupOrder.ScreenRight => -1, _ => 0 };
        if ((type & PreCondType.Allies) != 0) Add(Owner.GetAllyUnits());
        if ((type & PreCondType.Opponents) != 0) Add(Owner.GetOpponentUnits());

        // Each goes behind those of the same rank.
        void Add(IReadOnlyList<ITLUnit> units)
        {
            for (var i = 0; i < units.Count; i++)
            {
                // Checked only here; a unit that dies later stays a candidate.
                if (!units[i].GetStatus().IsAlive) continue;
                var place = trigUnits.Count;
                while (place > 0 && Rank(trigUnits[place - 1].unit) > Rank(units[i])) place--;
                trigUnits.Insert(place, new Candidate(units[i]));
            }
        }

        int Rank(ITLUnit unit) => ownerToFirst && unit == Owner ? int.MinValue : sign * unit.GetPosition().x;
    }

    TLUnitCallback WatchMove(int moveId)
    {
        // A move id that is used again starts with fresh flags. Going backwards keeps the
        // remaining indices valid.
        for (var i = moveEvents.Count - 1; i >= 0; i--)
            if (moveEvents[i].uid == moveId) moveEvents.RemoveAt(i);
        moveEvents.Add(new MoveEventEntry(moveId));
        return moveCallback ??= OnMoveEvent;
    }

    void OnMoveEvent(ITLUnit unit, int eventId, TLUnitEvent evt)
    {
        // The flags are written through the span, so no entry may be added or removed during the
        // loop.
        foreach (ref var entry in CollectionsMarshal.AsSpan(moveEvents))
        {
            if (entry.uid != eventId) continue;
            // End sets both arrived and finished, Arrived only the first and EndNotArrived only
            // the second.
            entry.arrived |= evt is TLUnitEvent.Arrived or TLUnitEvent.End;
            entry.ground |= evt is TLUnitEvent.Ground;
            entry.finished |= evt is TLUnitEvent.EndNotArrived or TLUnitEvent.End;
            player?.OnMoveEvent(entry);
            foreach (var layer in runningLayers)
                if (layer.IsPlaying()) layer.OnMoveEvent(entry);
        }
    }

    void ClearTriggers()
    {
        moveEvents.Clear();
        trigUnits.Clear();
        // Without this, a like request in the next run would take the emptied list for a valid
        // one.
        lastPickup = null;
    }
}
