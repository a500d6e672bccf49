using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>A damage or a heal while it is being worked out.</summary>
public struct ProcDamage
{
    public ProcDmgHeal body;
    public ProcFlags flags;
    public bool isHeal;
    /// <summary>The hit starts a break.</summary>
    public bool Break;
    public int guardDamage;
    /// <summary>0 for the main hit, 1 for that of the second hand.</summary>
    public int weaponIndex;

    public void Clear()
    {
        body.Clear();
        flags.Clear();
        Break = false;
        guardDamage = 0;
    }
}

/// <summary>The amount of a hit.</summary>
public struct ProcDmgHeal
{
    public const int Weak = 1;
    public const int Resists = 2;

    public bool available;
    /// <summary>It has gone to the log.</summary>
    public bool treated;
    public ProcTrigger trigger;
    public int Delay;
    public int OrgTmpValue;
    /// <summary>What the formula gave, for passives to change before it joins <see cref="Value"/>.</summary>
    public int TmpValue;
    public int Value;
    /// <summary>0, <see cref="Weak"/> or <see cref="Resists"/>.</summary>
    public int WeakType;
    public int HitEffectId;
    public int ColorTrig;
    public int Se;
    public int subjId;

    public void Clear() => this = new() { treated = treated, trigger = trigger, subjId = subjId };

    public void SetTmpValue(int value) => OrgTmpValue = TmpValue = value;

    public void SetValue(int value) => Value = value;
}

/// <summary>How a hit went.</summary>
public struct ProcFlags
{
    public LogFlag Flg;
    public int Atk;
    public ElementType Element;
    /// <summary>The share of the damage that a guard takes away.</summary>
    public float guardRatio;
    public Vector2 KnockBack;
    /// <summary>An amount of 0 stays 0; otherwise it is raised to 1.</summary>
    public bool noClampDmgLow;

    public void Clear() => this = new() { guardRatio = guardRatio, noClampDmgLow = noClampDmgLow };

    public readonly bool GetFlag(LogFlag flag) => (Flg & flag) != 0;

    public void SetFlag(LogFlag flag, bool on) => Flg = on ? Flg | flag : Flg & ~flag;
}
