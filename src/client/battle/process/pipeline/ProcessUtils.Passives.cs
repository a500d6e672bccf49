/*
 * Evaluates the waiting buffs of units for a trigger or an affiliation, and keeps the note of
 * which passives took part. The DoEvaluatePassive methods begin a work in which the unit is
 * subject, target and self at once, then let its buffs run in it. Notes collect in the unit's
 * FiredPassives and reach the log when they are flushed; Shows keeps previews out of both steps.
 * PassiveEvaluator serves a hit instead: it gathers the buffs of both units first and only then
 * runs them, in one common order.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.Battle.Common;

// Runs over a unit's waiting buffs, and the note of which passives took part.
public static partial class ProcessUtils
{
    /// <summary>While the unit's status is being put together, and at a wave's start.</summary>
    public static void DoEvaluatePassive(
        BattleManager? manager, BattleUnit unit, in ProcStatus status, ProcPassiveSituation situation,
        ProcCallback callback, object? data, ProcTrigger[] triggers)
    {
        // The given status is used instead of the unit's own, which may still be in the making.
        // The last argument of Evaluate is false here, unlike in the overload for a single
        // trigger.
        using var work = BeginOwnPassives(manager, unit, status, callback, data);
        unit.Status.Buff.Evaluate(work, situation, triggers, false);
    }

    /// <summary>At a wave's end; these may damage and heal.</summary>
    public static void DoEvaluatePassive(
        BattleManager? manager, BattleUnit unit, in ProcStatus status, ProcPassiveSituation situation,
        ProcCallback callback, object? data, ProcTrigger trigger)
    {
        using var work = BeginOwnPassives(manager, unit, status, callback, data);
        unit.GetBuff().Evaluate(work, situation, trigger, EvaluateBuffProcess, true);
    }

    public static void DoEvaluatePassiveByAffiliation(
        BattleManager? manager, BattleUnit unit, in ProcStatus status, ProcPassiveSituation situation,
        ProcCallback callback, object? data, PassiveAffiliation affiliation)
    {
        using var work = BeginOwnPassives(manager, unit, status, callback, data);
        unit.Status.Buff.EvaluateByAffiliation(work, situation, affiliation, EvaluateBuffProcess, true);
    }

    public static void DoEvaluatePassiveForUI(
        ILuaUnitManager manager, ILuaUnit unit, in StatusParam status, ProcCallback callback, object? data)
    {
        // Wraps the bare parameters in a ProcStatus marked dirty, because the shared start takes
        // nothing else.
        using var work = BeginOwnPassives(manager, unit, new() { Status = status, dirty = true }, callback, data);
        unit.EvaluatePassiveProcess(work, EvaluateBuffProcess);
    }

    /// <summary>Asks the passives of the player's living units about something that others do.</summary>
    public static void DoEvaluatePassiveWithSubject(
        BattleManager manager, BattleUnit target, in ProcStatus status, BattleUnit? subj, ProcTrigger trigger)
    {
        using var work = BeginPassives(manager, BulletProcCallback, null);
        work.SetSubjUnit(subj);
        // The target enters with the status that was handed in, and all units asked below share
        // this one work.
        work.targUnitId = work.SetUnitWithStatus(target, status).stat.UniqueID;
        foreach (var unit in manager.PlayerParty.UnitList)
            if (StandsOnItsFeet(unit)) unit.Status.Buff.EvaluateSimple(work, trigger);
        // Without a subject nobody could have dealt the damage or heal, so nothing is pushed.
        if (subj != null) PushDamageOrHealSimple(work);
    }

    public static void AddUnitPassiveId(BattleUnit? unit, Buff? buff, int actionID)
    {
        // Callers may pass the result of a search straight in: a null buff or unit is simply not
        // noted.
        if (buff != null && Shows(unit)) unit.FiredPassives.Add(buff, actionID);
    }

    public static void AddUnitPassiveId(BattleUnit? unit, int passiveID, int actionID, int timelineID, int segment)
    {
        if (Shows(unit)) unit.FiredPassives.Add(passiveID, actionID, timelineID, segment);
    }

    /// <summary>Notes the passives that the last combination of the unit's buffs found.</summary>
    public static void RetrieveUnitPassiveIds(BattleUnit? unit, int actionID)
    {
        // Must follow the combination directly. The ids lie in static arrays that the next one
        // reuses, for whichever unit it runs.
        if (UnitBuffBase.PassiveIdIndex > 0 && Shows(unit))
            unit.FiredPassives.Add(UnitBuffBase.BuffPassiveIDs.AsSpan(0, UnitBuffBase.PassiveIdIndex), actionID);
    }

    /// <summary>Sends what is noted to the log.</summary>
    static void FlushPassiveIds(BattleUnit? unit)
    {
        if (Shows(unit)) unit.FiredPassives.Show();
    }

    /// <summary>
    /// Without a running work notes are allowed; only a current work that isn't real blocks them.
    /// </summary>
    static bool Shows([NotNullWhen(true)] BattleUnit? unit) =>
        unit != null && ProcessWork.current is not { IsReal: false };

    /// <summary>
    /// Takes a null entry of a unit list as not standing, so the loops over parties need no check
    /// of their own.
    /// </summary>
    static bool StandsOnItsFeet(BattleUnit unit) => unit != null && unit.Status.IsAlive && unit.IsAliveEx(false);

    static ProcessWork BeginPassives(ILuaUnitManager? manager, ProcCallback callback, object? data)
    {
        var work = ProcessWork.Begin(manager, callback, ProcPassiveSituation.Passive);
        work.data = data;
        return work;
    }

    static ProcessWork BeginOwnPassives(
        ILuaUnitManager? manager, ILuaUnit unit, in ProcStatus status, ProcCallback callback, object? data)
    {
        var work = BeginPassives(manager, callback, data);
        // Subject and target are the same unit work, so a change made through one is seen through
        // the other.
        work.subjWork = work.SetUnitWithStatus(unit, status);
        // The id is also written into the status, since the one handed in needn't carry this
        // unit's id.
        work.selfUnitId = work.targUnitId = work.subjWork.stat.Status.UniqueID = unit.GetUniqueID();
        return work;
    }
}

/// <summary>Runs the passives of both sides of a hit together, the highest priority first.</summary>
public sealed class PassiveEvaluator
{
    readonly record struct ReserveProcEvalInfo(Buff buff, ILuaUnit unit, int priority);

    /// <summary>
    /// Filled and emptied within one Evaluate; between calls it is empty.
    /// </summary>
    readonly List<ReserveProcEvalInfo> entries = [];
    readonly ProcessWork parentWork;
    /// <summary>
    /// Held as a delegate so that gathering doesn't create a new one on each call.
    /// </summary>
    readonly PassiveMethod reserve;

    internal PassiveEvaluator(ProcessWork work)
    {
        parentWork = work;
        reserve = Reserve;
    }

    public void Evaluate(BattleUnit? attacker, ProcTrigger attack, BattleUnit? defender, ProcTrigger defence)
    {
        // Both sides are gathered before any buff runs, so the attacker's buffs can't run ahead of
        // a defender's with higher priority. Attacker priorities 5 and 1 with defender priorities
        // 5 and 3 run as attacker 5, defender 5, defender 3, attacker 1.
        Gather(attacker, attack);
        Gather(defender, defence);
        try
        {
            // Passes false for the push: the damage and heals stay in the parent work until Strike
            // pushes them.
            foreach (var (buff, unit, _) in entries)
                ProcessUtils.EvaluateBuffProcess(parentWork, buff, unit, ProcPassiveSituation.Bullet, false);
        }
        finally
        {
            // Also runs when a buff throws, or its entries would be run again at the next trigger.
            entries.Clear();
        }
    }

    void Gather(BattleUnit? unit, ProcTrigger trigger)
    {
        if (unit != null)
            unit.Status.Buff.Evaluate(parentWork, ProcPassiveSituation.Bullet, trigger, reserve, pushDmgOrHeal: false);
    }

    /// <summary>Equals stay in the order in which they came.</summary>
    void Reserve(ProcessWork work, Buff buff, ILuaUnit unit, ProcPassiveSituation situation, bool pushDamageOrHeal)
    {
        // Stands in for the real run during gathering: it only records the buff, so the situation
        // and push flag it receives go unused. The priority is read once here, and a change while
        // the buffs run doesn't reorder them.
        var entry = new ReserveProcEvalInfo(buff, unit, buff.GetPriority());
        var place = entries.Count;
        while (place > 0 && entries[place - 1].priority < entry.priority) place--;
        entries.Insert(place, entry);
    }
}
