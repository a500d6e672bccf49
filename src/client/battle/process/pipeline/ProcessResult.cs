using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>Turns what an operation has brought about into buffs, edits and records of the log.</summary>
public delegate void ProcCallback(
    ProcessWork work, ProcUnitWork? subjWork, ProcUnitWork targWork, ProcTargStat targType, ProcessResult result,
    ProcMethod method);

/// <summary>The outcome of one operation, as the log takes it.</summary>
public struct ProcessResult
{
    public BtlLogType Command;
    /// <summary>Frames until it takes effect.</summary>
    public int Delay;
    /// <summary>Frames until its number appears.</summary>
    public int PopDelay;
    /// <summary>Which hit in a row it is on the target, so that numbers don't cover each other.</summary>
    public int HitCount;
    public int Value;
    public LogEditParam Edit;
    public int ProcessID;
    public int TimelineID;
    public int TimelineSeg;
    public ProcFlags Flags;
    public int WeakType;
    /// <summary>To the break gauge.</summary>
    public int VitDamage;
    /// <summary>To the guard shield.</summary>
    public int GSDamage;
    public int HitEffectId;
    public int ColorTrig;
    public int Se;
    public BuffFlag BuffFlag;
    /// <summary>A flag's values, or the command's record.</summary>
    public object? option;
    public bool NoBullet;
    public int ActionID;

    public void SetupForDamage(in ProcDmgHeal src, in ProcFlags flags, int actionID)
    {
        SetupForSimpleDamage(src, actionID);
        Flags = flags;
        WeakType = src.WeakType;
    }

    public void SetupForSimpleDamage(in ProcDmgHeal src, int actionID)
    {
        Command = BtlLogType.Damage;
        Value = src.Value;
        ActionID = actionID;
        HitEffectId = src.HitEffectId;
        ColorTrig = src.ColorTrig;
        Se = src.Se;
        SetupDelay(src.Delay);
    }

    public void SetupForHeal(in ProcDmgHeal src, int actionID)
    {
        SetupForSimpleDamage(src, actionID);
        Command = BtlLogType.Heal;
    }

    public void SetupDelay(int delay) => Delay = PopDelay = delay;
}
