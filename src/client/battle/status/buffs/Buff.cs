namespace Tessary.Battle.Unit;

/// <summary>What ends a buff, and what its life counts.</summary>
public enum LifeType
{
    /// <summary>The end of the step, or of the process that others ran in.</summary>
    Transient = 0,
    Frame = 1,
    Wave = 2,
    Ever = 3,
    /// <summary>Damage uses it up.</summary>
    Amount = 4,
    /// <summary>The life is the <see cref="ProcTrigger"/> that ends it.</summary>
    Status = 5,
    Process = 6,
    Simulate = 7,
}

/// <summary>Where a buff comes from and how long it lives.</summary>
public struct BuffInfo
{
    /// <summary>A <see cref="PassiveAffiliation"/>.</summary>
    public int Affiliation;
    public int LocalID;
    public int PassiveID;
    public LifeType LifeType;
    public int Life;
    public bool IsDebuff;
    public bool RemoveOnDeactivated;
    /// <summary>0 until the buff is registered.</summary>
    public int BuffUID;
}

/// <summary>One effect of a buff.</summary>
public struct BuffOpe
{
    public BuffFlag BuffFlag;
    public bool active;
    public ProcOpe? procOpe;
    public int[]? values;
    /// <summary>The entry's own life, and what it does to a status value.</summary>
    public LogEditParam ActiveParam;
    public BuffCombineInfo combineInfo;

    /// <summary>Keeps the values that it has when none are given.</summary>
    public void CopyProcParams(int[]? src)
    {
        if (src is not { Length: > 0 }) return;
        if (values is null || !values.AsSpan().SequenceEqual(src)) values = [.. src];
    }
}

/// <summary>
/// Something that sits on a unit for a while: a buff or debuff of the master table, a passive, a terrain's effect or
/// the flags that a script raised. It waits until its trigger fires, and is active then.
/// </summary>
public sealed partial class Buff
{
    const int LongLife = 99999;

    /// <summary>A script's buff has any number of entries from 1 on; entry 0 only holds the script.</summary>
    public bool byScript;
    public readonly List<BuffOpe> opes = [default];
    public BuffInfo Info;
    /// <summary>The life that it began with.</summary>
    public int Length;
    public bool enabled = true;
    public bool active;
    /// <summary>Of whose question it is active; null for the fight itself.</summary>
    public DamageSimulationInfo? Preview;
    /// <summary>The owner's status is to be computed anew when it changes.</summary>
    public bool forStatus;
    /// <summary>It comes from the buff table, and shows as an icon.</summary>
    public bool isExactlyBuff;
    public bool CanCoexist;
    /// <summary>What happened in the step that added it doesn't end it.</summary>
    public bool keepThisFrame;
    public BuffMst? BuffMst;
    public ProcTrigger Trigger;
    /// <summary>What ends it when it happens to the unit that gave it.</summary>
    public ProcTrigger statusLife;
    /// <summary>Tells the passives of the unit (0), its ark (1) and the terrain (2) apart.</summary>
    public int MagicNumber;
    /// <summary>The run of a process that touched it last.</summary>
    public int ProcOpeUID;
    /// <summary>Frames since it last ran, if it runs at intervals.</summary>
    public int Timer;
    /// <summary>Outlasts death and the end of a wave.</summary>
    public bool isProtected;
    /// <summary>Outlasts everything.</summary>
    public bool isEver;
    public bool isPassive;
    public int EffTimelineID;
    public int[] BuffWork = new int[ScriptWork.Count];
    public int BuffWorkFlag;
    /// <summary>How giver and owner stood when it was added.</summary>
    public ProcStatus subjStatus, ownerStatus;
    public ILuaUnit? SubjUnit;
    public ILuaUnit? OwnerUnit;


    public bool IsActive => active;

    public bool IsAvailable => enabled && active;

    public bool IsWaiting => enabled && !active;

    public int numFlags => opes.Count;

    public int BuffID => isExactlyBuff ? BuffMst?.BuffId ?? 0 : 0;

    public int BuffGroup => isExactlyBuff ? BuffMst?.BuffGroup ?? 0 : Entries[0].ActiveParam.BuffGroup;

    public int BuffCategory => isExactlyBuff ? BuffMst?.BuffCategory ?? 0 : Entries[0].ActiveParam.BuffCategory;

    internal Span<BuffOpe> Entries => CollectionsMarshal.AsSpan(opes);

    int FirstEntry => byScript ? 1 : 0;

    ProcessMst? Process => Entries[0].procOpe?.ProcessMst;

    /// <summary>A process that is still running may hold on to it, and finds it disabled and blank.</summary>
    public void Dispose()
    {
        enabled = false;
        BuffMst = null;
        subjStatus.Dispose();
        ownerStatus.Dispose();
        SubjUnit = OwnerUnit = null;
        opes.Clear();
        opes.Add(default);
    }

    public BuffFlag GetFlag(int index) => Entries[index].BuffFlag;

    public bool IsActiveOpe(int index) => Entries[index].active;

    public bool IsActiveFlag(int index, BuffFlag flag) => IsActiveOpe(index) && GetFlag(index) == flag;

    public int[] GetValues(int index) => Entries[index].values ?? [];

    /// <summary>0 beyond the values that the entry has.</summary>
    public int GetValue(int index, int place) =>
        GetValues(index) is var values && place < values.Length ? values[place] : 0;

    public ProcOpe? ProcOpe => Entries[0].procOpe;

    public LogEditParam GetActiveParam(int index) => Entries[index].ActiveParam;

    /// <returns>The first active entry with the flag; −1 for none.</returns>
    public int FindFlag(BuffFlag flag)
    {
        for (var i = FirstEntry; i < opes.Count; i++)
            if (IsActiveFlag(i, flag)) return i;
        return -1;
    }

    /// <summary>Asking for neither kind is asking for both.</summary>
    public bool IsBuffOrDebuff(bool isBuff, bool isDebuff) => isBuff == isDebuff || isDebuff == Info.IsDebuff;

    public int SafeGetBuffGroup(out bool isAvailable)
    {
        isAvailable = !isExactlyBuff || BuffMst is not null;
        return isAvailable ? BuffGroup : -1;
    }

    /// <summary>0 works only while the owner lives, 1 only while it is dead, all others always.</summary>
    public int GetUnitCond() => (isExactlyBuff ? BuffMst?.UnitCond : Process?.UnitCond) ?? 0;

    public int GetPriority() => (isExactlyBuff ? BuffMst?.Priority : Process?.Priority) ?? 0;

    public bool HasLife() => Info.LifeType is LifeType.Transient or LifeType.Frame;

    public int GetRemainFrame() => Info.LifeType switch
    {
        LifeType.Transient => 1,
        LifeType.Frame => Info.Life,
        _ => LongLife,
    };

    public static int MakeEffTimelineID(int timelineID, bool isDebuff) =>
        timelineID < 1 ? 0 : timelineID * 2 + (isDebuff ? 1 : 0);

    public int GetWork(int index, out bool isNil) => ScriptWork.Get(BuffWork, BuffWorkFlag, index, out isNil);

    public void SetWork(int index, int value) => ScriptWork.Set(BuffWork, ref BuffWorkFlag, index, value);

    public int MakeSaveFlag() =>
        Bits.Pack(byScript, enabled, active, forStatus, isExactlyBuff, CanCoexist, isProtected, isEver, isPassive);

    public void FromSaveFlag(int f)
    {
        var bits = new Bits(f);
        byScript = bits[0];
        enabled = bits[1];
        active = bits[2];
        forStatus = bits[3];
        isExactlyBuff = bits[4];
        CanCoexist = bits[5];
        isProtected = bits[6];
        isEver = bits[7];
        isPassive = bits[8];
    }
}
