/*
 * Decides which buffs of a unit age, end or run. UpdateMe counts lives down, and EvaluateEvery
 * compares the step's UnitTriggers with what ends and what wakes a buff; both report whether a
 * buff that edits the status has ended, so that the caller can compute it anew. The Evaluate
 * methods run waiting buffs on request, and others end, remove or prolong buffs. A buff that is
 * only deactivated stays in its bank and waits for its trigger.
 */
namespace Tessary.Battle.Unit;

/// <summary>The buffs of a unit in battle: they age with each step, and wake or end when the unit changes.</summary>
public sealed class BattleUnitBuff(BattleUnit unit, BattleManager? battle) : UnitBuffBase(unit, battle)
{
    /// <summary>
    /// Values of GetUnitCond; FitsOwner lets other values pass for the living and the dead alike.
    /// </summary>
    const int WhileAlive = 0, WhileDead = 1;

    /// <summary>One step. In a replay lives run down, but only the log removes buffs.</summary>
    /// <returns>The status is to be computed anew.</returns>
    public bool UpdateMe(bool isPlayback)
    {
        var changed = false;
        foreach (var bank in buffArray)
        {
            // Backwards, so that a removal doesn't shift the buffs still to be visited.
            for (var i = bank.Count - 1; i >= 0; i--)
            {
                var buff = bank[i];
                // buff.UpdateMe comes first in the test because it counts the life down, in
                // replays and for standing passives too.
                if (!buff.UpdateMe() || isPlayback || IsStandingPassive(buff)) continue;
                changed |= buff.forStatus;
                Remove(buff);
            }
        }
        return changed;
    }

    /// <summary>Ends the buffs that the changes of this step end, and runs those that they wake.</summary>
    /// <returns>The status is to be computed anew.</returns>
    public bool EvaluateEvery(in UnitTriggers triggers, bool timePaused)
    {
        var changed = false;
        foreach (var buff in All)
        {
            if (!buff.enabled) continue;
            // Read before the next line clears it: a buff that came in this step is spared the
            // endings below, except for being out of place. By-interval buffs stay new while time
            // is paused.
            var isNew = buff.keepThisFrame;
            buff.keepThisFrame &= timePaused && buff.Trigger == ProcTrigger.ByInterval;
            var endsAtInterval = false;
            if (buff.active && (IsOutOfPlace(buff) || (!isNew && HasEnded(buff, triggers, ref endsAtInterval))))
            {
                changed |= buff.forStatus;
                End(buff);
            }
            else if (!isNew && !IsStandingPassive(buff) && IsEndedByGiver(buff))
            {
                changed |= buff.forStatus;
                Remove(buff);
            }
            // A buff that End left in its bank is still enabled, so it can run again in this same
            // step.
            if (!buff.enabled || !FitsOwner(buff)) continue;
            if (!CheckStatusTrigger(triggers, buff.Trigger, out var byInterval))
            {
                // The timer only counts while time runs, as a pause cuts the test short before the
                // increment.
                if (!byInterval || timePaused || !ProcessUtils.CheckBuffInterval(buff, ++buff.Timer)) continue;
                buff.Timer = 0;
                // An effect that lasts for one interval ends right before the process runs anew.
                changed |= endsAtInterval && buff.forStatus;
                if (endsAtInterval) buff.Deactivate();
            }
            ProcessUtils.DoBuffProcess(buff, manager, owner);
        }
        return changed;
    }

    /// <summary>The trigger has fired in this step.</summary>
    /// <param name="byIntervalContinuous">It goes by the clock instead.</param>
    public bool CheckStatusTrigger(in UnitTriggers triggers, ProcTrigger ctrig, out bool byIntervalContinuous)
    {
        // ByInterval returns false together with this flag, so callers have to look at both.
        byIntervalContinuous = ctrig == ProcTrigger.ByInterval;
        return ctrig switch
        {
            ProcTrigger.WaveEvery => true,
            ProcTrigger.ChangeHP => triggers.Hp,
            ProcTrigger.ChangeSP => triggers.SpF != 0,
            ProcTrigger.ChangeMP => triggers.Mp,
            ProcTrigger.ChangeAtk => triggers.Atk,
            ProcTrigger.ChangeDef => triggers.Def,
            ProcTrigger.ChangeMag => triggers.Mag,
            ProcTrigger.ChangeMnd => triggers.Mdef,
            ProcTrigger.AddedStatus => triggers.AddedBadStatusF != 0,
            ProcTrigger.ChangeCharType => triggers.ChgCharTypes,
            ProcTrigger.ChangeBreak => triggers.EnterBreak,
            ProcTrigger.ChangeCastLv => triggers.PrevCastLv != triggers.NewCastLv,
            ProcTrigger.ChangeUnitStatus =>
                triggers.ForceChangeStatus || triggers.PrevUnitStatus != triggers.NewUnitStatus,
            ProcTrigger.ChangeSurvivors => battle != null && battle.Changes.Survivors,
            ProcTrigger.ChangeTerrainEffect => battle != null && battle.Changes.Terrain,
            ProcTrigger.ChangeBg => battle != null && battle.Changes.Background,
            _ => false,
        };
    }

    /// <summary>Runs each buff that waits for one of the triggers.</summary>
    public void Evaluate(ProcessWork work, ProcPassiveSituation situation, ProcTrigger[] triggers, bool pushDmgOrHeal)
    {
        foreach (var buff in All)
            if (buff.IsWaiting && FitsOwner(buff) && triggers.Contains(buff.Trigger))
                ProcessUtils.EvaluateBuffProcess(work, buff, owner, situation, pushDmgOrHeal);
    }

    public void EvaluateByAffiliation(
        ProcessWork work, ProcPassiveSituation situation, PassiveAffiliation affiliation, PassiveMethod method,
        bool pushDmgOrHeal)
    {
        // Goes by affiliation whatever the trigger is, and leaves the run to the caller's method.
        foreach (var buff in All)
            if (buff.IsWaiting && buff.Info.Affiliation == (int)affiliation)
                method(work, buff, owner, situation, pushDmgOrHeal);
    }

    /// <summary>Runs the first buff of each bank that waits for the trigger.</summary>
    public void EvaluateSimple(ProcessWork work, ProcTrigger trigger)
    {
        foreach (var bank in buffArray)
            if (bank.Find(buff => buff.IsWaiting && buff.Trigger == trigger) is { } first)
                ProcessUtils.EvaluateSimple(work, first, unit);
    }

    /// <summary>Ends the buffs that last until one of the triggers fires.</summary>
    public void DeactivateOnWaveStart(bool exceptTerrain, ProcTrigger[] triggers)
    {
        foreach (var buff in All)
        {
            // OnWaveStart sets the terrain just before, so exceptTerrain keeps the new ground's
            // buffs from being ended at once.
            if (!buff.IsAvailable || (exceptTerrain && IsTerrain(buff))) continue;
            if (IsOutOfPlace(buff) || buff.opes.Exists(entry => triggers.Contains(EndingOf(entry)))) End(buff);
        }
    }

    /// <summary>They wait for the next wave.</summary>
    public void DeactivateWaveStartBuffs()
    {
        // Deactivate instead of End, so that even a buff with RemoveOnDeactivated stays for the
        // next wave.
        foreach (var buff in buffArray[BattleBank])
            if (buff.Trigger == ProcTrigger.WaveStart && !IsTerrain(buff)) buff.Deactivate();
    }

    public void RemovePrecastBuffs() =>
        RemoveWhere(buff => buff.IsAvailable && buff.FindFlag(BuffFlag.PreCast) >= 0);

    public void RemoveBuffByAffiliation(PassiveAffiliation affiliation) =>
        RemoveWhere(buff => buff.Info.Affiliation == (int)affiliation, UnitBank, immediately: true);

    /// <param name="buffID">0 for all master buffs.</param>
    public void ExtendBuffTime(int frame, bool isBuff, bool isDebuff, int buffID, bool isRecording)
    {
        foreach (var buff in buffArray[BattleBank])
        {
            if (!IsNormal(buff, isBuff, isDebuff) || (buffID != 0 && buff.BuffID != buffID)) continue;
            // A life below 0 is endless and one of 0 is already over, so neither is changed. A
            // negative frame shortens: 30 with −50 gives 0, and the buff's next UpdateMe reports
            // it as over.
            if (!buff.enabled || buff.Info is not { LifeType: LifeType.Frame, Life: > 0 }) continue;
            // A life below 0 would never end.
            buff.Info.Life = Math.Max(buff.Info.Life + frame, 0);
            if (isRecording) battle!.LogMng.CreateExtendBuffTimeLog(unit, buff.Info.BuffUID, buff.Info.Life);
        }
    }

    /// <returns>The buff's place in its bank; −1 for none.</returns>
    public int FindByBuffMstID(int buffID, out int slot)
    {
        // On a miss slot is 0, which is also a valid bank, so test the returned index.
        for (slot = 0; slot < buffArray.Length; slot++)
            for (var i = 0; i < buffArray[slot].Count; i++)
                if (buffArray[slot][i].BuffID == buffID) return i;
        slot = 0;
        return -1;
    }

    static bool IsNormal(Buff buff, bool isBuff, bool isDebuff) =>
        buff.isExactlyBuff && buff.IsBuffOrDebuff(isBuff, isDebuff);

    static bool IsStandingPassive(Buff buff) => buff.isProtected && buff.isPassive;

    static bool IsTerrain(Buff buff) => buff.Info.Affiliation == (int)PassiveAffiliation.Terrain;

    /// <summary>
    /// With LifeType.Status the Life holds the number of a trigger, not a time.
    /// </summary>
    static ProcTrigger EndingOf(in BuffOpe entry) => entry.active && entry.ActiveParam.Info.LifeType == LifeType.Status
        ? (ProcTrigger)entry.ActiveParam.Info.Life
        : ProcTrigger.Undefined;

    bool FitsOwner(Buff buff) => buff.GetUnitCond() != (unit.Status.IsAlive ? WhileDead : WhileAlive);

    /// <summary>It is for the dead, and its owner lives.</summary>
    bool IsOutOfPlace(Buff buff) => unit.Status.IsAlive && buff.GetUnitCond() == WhileDead;

    bool HasEnded(Buff buff, in UnitTriggers triggers, ref bool endsAtInterval)
    {
        // One ended entry is enough to end the buff. One that goes by the clock is only noted, for
        // EvaluateEvery to end when the interval is up.
        foreach (ref var entry in buff.Entries)
        {
            if (CheckStatusTrigger(triggers, EndingOf(entry), out var byInterval)) return true;
            endsAtInterval |= byInterval;
        }
        return false;
    }

    bool IsEndedByGiver(Buff buff)
    {
        if (!buff.isExactlyBuff || buff.statusLife == ProcTrigger.Undefined) return false;
        var giver = buff.SubjUnit as BattleUnit;
        // The giver's changes count here, not the owner's. A giver that is gone has none, but
        // WaveEvery or a change in the battle itself can still end the buff.
        var triggers = giver != null && giver.IsValid() ? giver.Status.UnitTriggers : default;
        // A statusLife of ByInterval ends the buff at the first check, without waiting for a
        // timer.
        return CheckStatusTrigger(triggers, buff.statusLife, out var byInterval) || byInterval;
    }

    void End(Buff buff)
    {
        buff.Deactivate();
        if (buff.Info.RemoveOnDeactivated) Remove(buff);
    }
}
