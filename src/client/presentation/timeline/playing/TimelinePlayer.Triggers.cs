/*
 * Runs one player's triggers as small state machines kept in triggerEvents. OnMoveEvent only notes
 * what moves have done; CheckTriggerEvent then decides the open triggers, settles those that
 * depend on others and counts down the windows. Each trigger ends as treated, and succeeded then
 * tells dependents how it went. CheckTriggerCondition tests the condition and either acts at once
 * or leaves the action to the end of the window.
 */
using static Ovrane.Timeline.TLGeneralClip;

namespace Ovrane.Timeline;

// A trigger watches a bullet, a move or the parties for the length of its clip. When what it waits for has happened
// and its condition holds, it starts a conditional layer or stops the timeline.
public sealed partial class TimelinePlayer
{
    struct TriggerInfo(TLGeneralClip trigger)
    {
        public readonly TLGeneralClip trigger = trigger;
        /// <summary>Left of the window.</summary>
        public int frame = trigger.len;
        /// <summary>The picked unit, where it is the action's target.</summary>
        public ITLUnit? hitUnit;
        public bool moveArrived, moveFinished, moveGround;
        /// <summary>
        /// Bullet and move have turned out as wanted; a dependent trigger then waits for the other one.
        /// </summary>
        public bool decided;
        /// <summary>The action waits for the end of the window.</summary>
        public bool delayed;
        /// <summary>
        /// Stays false when a trigger is turned down or its window runs out, so dependents see a
        /// failure.
        /// </summary>
        public bool succeeded;
        public bool treated;

        /// <summary>
        /// A delayed trigger is no longer open, but its window still counts down.
        /// </summary>
        public readonly bool IsOpen => !treated && !delayed;

        public readonly bool Has(TriggerFlags flag) => trigger.HasFlag(flag);
    }

    readonly List<TriggerInfo> triggerEvents = [];

    /// <summary>
    /// The span points into the list's own storage, so changes by ref reach the entries. Don't add
    /// or remove entries while a loop holds it.
    /// </summary>
    Span<TriggerInfo> Triggers => CollectionsMarshal.AsSpan(triggerEvents);

    internal void OnMoveEvent(in TimelineProcessor.MoveEventEntry move)
    {
        foreach (ref var info in Triggers)
        {
            if (info.trigger.targMoveID != move.uid) continue;
            // Marks only accumulate, so a later report without arrival doesn't undo an earlier
            // one.
            info.moveArrived |= move.arrived;
            info.moveFinished |= move.finished;
            info.moveGround |= move.ground;
        }
        foreach (var child in children)
            if (child.IsPlaying()) child.OnMoveEvent(move);
    }

    void CheckTriggerEvent()
    {
        foreach (ref var info in Triggers)
            if (info.IsOpen && !info.decided) Decide(ref info);
        CheckTriggerDependency();
        foreach (ref var info in Triggers)
        {
            // Treated triggers stop counting. With a length of 3, the third check closes the
            // window, and without a delayed action that is a failure.
            if (info.treated || --info.frame != 0) continue;
            info.treated = true;
            if (info.delayed) processor.DoTriggerAction(iid, info.trigger, info.hitUnit);
        }
        // Windows that have just closed may settle triggers that depend on them; without this pass
        // those would wait for the next check.
        CheckTriggerDependency();
    }

    void Decide(ref TriggerInfo info)
    {
        // The flag turns the wanted outcome round, and a source that isn't watched counts as
        // wanted so that it can't block. With OnHit and the flag, a bullet killed without a hit
        // gives false, which is then what is wanted.
        var wanted = !info.Has(TriggerFlags.TrueIfCondFail);
        var watchesBullet = info.Has(TriggerFlags.Bullet);
        var watchesMove = info.Has(TriggerFlags.Move);
        var bullet = watchesBullet ? BulletOutcome(info.trigger) : wanted;
        var move = watchesMove ? MoveOutcome(info) : wanted;
        if (bullet == null || move == null) return;
        var picks = !watchesBullet && !watchesMove && info.trigger.preCondType > PreCondType.None;
        // Pick comes last because it may store the unit, and it runs only if bullet and move have
        // turned out as wanted.
        if (bullet != wanted || move != wanted || picks && Pick(ref info) != wanted) info.treated = true;
        else if (info.Has(TriggerFlags.Dependent)) info.decided = true;
        else CheckTriggerCondition(ref info);
    }

    /// <summary>None while that is still open, as for the next.</summary>
    bool? BulletOutcome(TLGeneralClip trigger) =>
        !processor.GetBulletState(trigger.targBulletID, out var hit, out var killed) ? null : trigger.bulletCond switch
        {
            BulletCond.OnHit when hit || killed => hit,
            BulletCond.OnMiss when hit || killed => !hit,
            BulletCond.OnActive => !killed,
            BulletCond.OnKill when killed => true,
            _ => null,
        };

    /// <summary>
    /// Finishing without arrival settles both arrival conditions, while the ground condition can
    /// only come true or stay open.
    /// </summary>
    static bool? MoveOutcome(in TriggerInfo info) => info.trigger.moveCond switch
    {
        MoveCond.OnArrived when info.moveArrived || info.moveFinished => info.moveArrived,
        MoveCond.OnMiss when info.moveArrived || info.moveFinished => !info.moveArrived,
        MoveCond.OnGround when info.moveGround => true,
        _ => null,
    };

    bool Pick(ref TriggerInfo info)
    {
        var picked = processor.PickupPrecondUnit(info.trigger.preCondType, info.trigger.condIndex,
            info.Has(TriggerFlags.OwnerToFirst), info.trigger.pickupOrder);
        if (info.Has(TriggerFlags.CondToTarg)) info.hitUnit = picked;
        return picked != null;
    }

    void CheckTriggerCondition(ref TriggerInfo info)
    {
        var target = info.hitUnit;
        info.succeeded = processor.CheckCondition(info.trigger, ref target);
        // A delayed success stays untreated, so its dependents also wait until the window ends.
        info.delayed = info.succeeded && info.Has(TriggerFlags.DelayUntilThis);
        info.treated = !info.delayed;
        if (info.succeeded && !info.delayed) processor.DoTriggerAction(iid, info.trigger, target);
    }

    void CheckTriggerDependency()
    {
        // Repeats because a trigger settled late in the list can release an earlier one. If the
        // first depends on the second and the second on a treated third, pass one settles the
        // second and pass two the first. Each change closes a trigger, so the loop ends.
        for (var changed = true; changed;)
        {
            changed = false;
            for (var i = 0; i < Triggers.Length; i++)
            {
                ref var info = ref Triggers[i];
                if (!info.IsOpen || !info.decided || DependencyOutcome(i) is not { } succeeded) continue;
                // Goes on after a success without the flag or a failure with it; otherwise the
                // trigger ends as failed.
                if (succeeded != info.Has(TriggerFlags.TrueIfDependFail)) CheckTriggerCondition(ref info);
                else info.treated = true;
                changed = true;
            }
        }
    }

    /// <summary>
    /// Null means that the other trigger is still running or that none has the id, so the dependent
    /// keeps waiting until its own window ends.
    /// </summary>
    bool? DependencyOutcome(int dependent)
    {
        var triggers = Triggers;
        for (var i = 0; i < triggers.Length; i++)
            if (i != dependent && triggers[i].trigger.id == triggers[dependent].trigger.dependentTrigID)
                return triggers[i].treated ? triggers[i].succeeded : null;
        return null;
    }
}
