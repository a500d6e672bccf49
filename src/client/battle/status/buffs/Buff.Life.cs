/*
 * Switches a buff and its entries on and off. ActivateFlag and ActivateParam find or add an entry,
 * fill it and finish in Activated, which tells the owner if something was idle before; Deactivate
 * undoes this and cuts the buff down to its first entry. UpdateMe ends lives by steps, Cleanup by
 * the kind of process that has run, and ReduceAmount by using an amount up. UpdateMe only reports
 * that the buff is over, and its caller removes it.
 */
namespace Tessary.Battle.Unit;

/// <summary>How a buff becomes active, and how that ends.</summary>
public sealed partial class Buff
{
    /// <summary>How much is cleared away after a process; each level takes those before it along.</summary>
    public enum CleanLevel
    {
        Process = 0,
        Transient = 1,
        Simulate = 2,
    }

    /// <summary>Not all of it is active.</summary>
    bool IsIdle
    {
        get
        {
            // One inactive entry is enough, so the owner can also be told of a further activation
            // on a running buff.
            foreach (ref var entry in Entries[FirstEntry..])
                if (!entry.active) return true;
            return !active;
        }
    }

    public void SetStatusLife(ProcTrigger trigger, bool noKeepFrame)
    {
        // Life itself isn't touched. The buff now also ends when statusLife fires for its giver,
        // which EvaluateEvery checks; keepThisFrame spares it in its first step.
        Info.LifeType = LifeType.Frame;
        statusLife = trigger;
        keepThisFrame = !noKeepFrame;
    }

    public void SetProcOpe(ProcOpe procOpe, BuffFlag flag, int[]? values)
    {
        ref var entry = ref Entries[0];
        entry.BuffFlag = flag;
        entry.procOpe = procOpe;
        entry.CopyProcParams(values);
    }

    public void SetDefaultActiveParam(in LogEditParam edit, int[]? values)
    {
        ref var entry = ref Entries[0];
        entry.ActiveParam = edit;
        entry.active = true;
        entry.CopyProcParams(values);
    }

    /// <summary>The owner isn't told.</summary>
    public void ActivateDefaultParam(BuffCombineInfo combine)
    {
        Entries[0].active = true;
        Entries[0].combineInfo = combine;
        active = true;
    }

    public void SetActive() => active = forStatus = true;

    public void SetActiveByAddedBuff() => active = true;

    /// <param name="typeValueIndex">Where the values begin that tell a script's entries of one flag apart.</param>
    /// <param name="numChkValues">How many those are.</param>
    public void ActivateFlag(
        BuffFlag flag, BuffCombineInfo combine, LifeType lifeType, int typeValueIndex, int[]? values, int numChkValues)
    {
        // Read before EntryFor and the lines below, which change the entries.
        var wasIdle = IsIdle;
        var runsOnce = isExactlyBuff && BuffMst?.Trigger == (int)ProcTrigger.OnAddedBuff;
        // CheckStatusTrigger has no case for OnAddedBuff, so EvaluateEvery wouldn't run the buff
        // again after a shorter life.
        if (runsOnce && lifeType is not (LifeType.Amount or LifeType.Status)) lifeType = LifeType.Ever;
        ref var entry = ref EntryFor(flag, values, typeValueIndex, numChkValues);
        if (byScript) entry.CopyProcParams(values);
        entry.BuffFlag = flag;
        entry.active = true;
        entry.combineInfo = combine;
        entry.ActiveParam.Info.LifeType = lifeType;
        if (lifeType == LifeType.Amount) entry.ActiveParam.Info.Life = values is [var amount, ..] ? amount : 0;
        else if (lifeType == LifeType.Status) entry.ActiveParam.Info.Life = (int)Trigger;
        Activated(wasIdle);
    }

    /// <summary>Makes it edit a status value.</summary>
    public void ActivateParam(in LogEditParam edit)
    {
        var wasIdle = IsIdle;
        var flag = ProcessWork.StatTypeToBuffFlag(edit.StatType);
        // Without values the flag alone decides which entry of a script is used.
        ref var entry = ref EntryFor(flag, null, -1, 0);
        if (byScript) entry.BuffFlag = flag;
        entry.active = true;
        entry.ActiveParam = edit;
        entry.combineInfo.type = BuffCombineType.AddMul;
        forStatus = true;
        Activated(wasIdle);
    }

    /// <returns>The script's entry with that flag and those values, else a free one, else −1.</returns>
    public int FindInsertOpePos(BuffFlag flag, int[]? values, int typeValueIndex, int numChkValues)
    {
        var free = -1;
        // Entry 0 is left out. A free place is only remembered, since a matching entry further on
        // wins.
        for (var i = 1; i < opes.Count; i++)
        {
            if (!IsActiveOpe(i)) free = free < 0 ? i : free;
            else if (GetFlag(i) == flag && HasKey(GetValues(i))) return i;
        }
        return free;

        bool HasKey(int[] own)
        {
            if (values is null || typeValueIndex < 0 || numChkValues < 1) return true;
            var key = typeValueIndex..(typeValueIndex + numChkValues);
            // The length is checked first, because AsSpan throws beyond the end. With
            // typeValueIndex 1 and numChkValues 2 both arrays need at least three values, and
            // those at 1 and 2 must agree.
            return key.End.Value <= Math.Min(own.Length, values.Length)
                && own.AsSpan(key).SequenceEqual(values.AsSpan(key));
        }
    }

    public void CheckCanCoexist()
    {
        if (isExactlyBuff && BuffMst is { } row)
        {
            CanCoexist = row.isStatusType;
            isProtected |= row.isProtected;
            isEver |= row.isEver;
            return;
        }
        CanCoexist = false;
        foreach (ref var entry in Entries[FirstEntry..])
            CanCoexist |= entry.active && BuffFlagUtil.CheckCanCoexist(entry.BuffFlag);
    }

    public void OnActivate() => TellOwner(true);

    /// <summary>It waits for its trigger again.</summary>
    public void Deactivate()
    {
        active = false;
        Preview = null;
        // The owner hears of it while the entries are still there.
        TellOwner(false);
        // Entry 0 keeps its flag and values for the next activation.
        opes.RemoveRange(1, opes.Count - 1);
        Entries[0].active = false;
    }

    /// <summary>One step.</summary>
    /// <returns>Its life is over.</returns>
    public bool UpdateMe()
    {
        // Checked before counting, so a life of 1 drops to 0 in this step and is over in the next.
        // A life below 0 doesn't run down.
        if (Info.Life == 0 || Info.LifeType == LifeType.Transient) return true;
        if (Info.LifeType == LifeType.Frame && Info.Life > 0) Info.Life--;
        foreach (ref var entry in Entries[FirstEntry..])
        {
            if (!entry.active || !EndsWithStep(entry.ActiveParam.Info)) continue;
            Deactivate();
            // Deactivate has cut the entries that the loop walks over, so it can't go on.
            break;
        }
        return false;
    }

    /// <summary>Ends what was only meant for the process that has run.</summary>
    public void Cleanup(CleanLevel level)
    {
        var ends = EndsAt(Info.LifeType, level);
        // A buff that is itself transient or simulated goes by its own type alone; for others one
        // ended entry switches the whole buff off.
        if (Info.LifeType is not (LifeType.Transient or LifeType.Simulate))
            foreach (ref var entry in Entries)
                ends |= entry.active && EndsAt(entry.ActiveParam.Info.LifeType, level);
        if (ends) Deactivate();
    }

    /// <summary>What is left of a barrier.</summary>
    public int GetAmount()
    {
        if (Info.LifeType == LifeType.Amount) return Info.Life;
        foreach (ref var entry in Entries)
            if (entry.active) return entry.ActiveParam.Info.Life;
        return 0;
    }

    /// <returns>The part that the buff doesn't absorb.</returns>
    public int ReduceAmount(int value, bool simulated)
    {
        if (Info.LifeType == LifeType.Amount) return Absorb(ref Info.Life);
        foreach (ref var entry in Entries)
            if (entry.active && entry.ActiveParam.Info.LifeType == LifeType.Amount)
                return Absorb(ref entry.ActiveParam.Info.Life);
        return value;

        int Absorb(ref int amount)
        {
            // An amount of 100 against 30 leaves 70 and returns 0; 20 against 30 leaves nothing
            // and returns 10.
            var rest = amount - value;
            if (!simulated) amount = rest;
            if (!simulated && rest < 1)
            {
                // Replaces a negative rest, which UpdateMe wouldn't take as over; at 0 its next
                // call reports the end.
                Info.Life = 0;
                Deactivate();
            }
            return Math.Max(-rest, 0);
        }
    }

    /// <summary>
    /// The triggers listed here end an entry with the step itself; others are left to
    /// BattleUnitBuff.HasEnded.
    /// </summary>
    static bool EndsWithStep(in BuffInfo info) => info.LifeType switch
    {
        LifeType.Transient => true,
        LifeType.Frame => info.Life == 0,
        LifeType.Status => (ProcTrigger)info.Life is ProcTrigger.Undefined or ProcTrigger.WaveEvery
            or (>= ProcTrigger.BulletProcess and <= ProcTrigger.AfterCalcDamage),
        _ => false,
    };

    static bool EndsAt(LifeType type, CleanLevel level) => type switch
    {
        LifeType.Process => true,
        LifeType.Transient => level >= CleanLevel.Transient,
        LifeType.Simulate => level == CleanLevel.Simulate,
        _ => false,
    };

    ref BuffOpe EntryFor(BuffFlag flag, int[]? values, int typeValueIndex, int numChkValues)
    {
        // Only scripts use further entries; otherwise entry 0 is overwritten. The returned ref
        // points into the list's storage, so don't hold it while another entry is added.
        var index = byScript ? FindInsertOpePos(flag, values, typeValueIndex, numChkValues) : 0;
        if (index >= 0) return ref Entries[index];
        opes.Add(default);
        return ref Entries[^1];
    }

    void Activated(bool wasIdle)
    {
        // Only the change from inactive to active sets the preview; a further entry leaves it
        // alone.
        if (!active) Preview = ProcessWork.current?.simulation;
        active = true;
        CheckCanCoexist();
        if (wasIdle) OnActivate();
    }

    void TellOwner(bool activate)
    {
        var unit = OwnerUnit as BattleUnit;
        unit.IfExists?.BuffEffects.OnActivateBuff(this, activate);
    }
}
