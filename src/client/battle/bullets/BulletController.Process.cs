using Ovrane.Timeline;

namespace Tessary.Battle.Bullet;

/// <summary>A buff's flag that holds for one hit only.</summary>
public struct TransientFlag
{
    /// <summary>Who has the buff.</summary>
    public ILuaUnit? unit;
    public BuffFlag flag;
    public Buff? buff;
    public int[]? values;
    public int timelineID;
    public int timelineSeg;
}

// What a bullet carries to the processing of its hits, and what that notes on it.
public partial class BulletController
{
    /// <param name="mode">Only 0 counts for damage; 1 is never changed again.</param>
    public record struct KillerInfo(int type, int mode, int passiveID, int timelineID, int segment);

    public record struct ProcessSucceed(int operation, bool succeeded);

    public const int MaxKillers = 10;
    const int FinalKillerMode = 1;

    public readonly KillerInfo[] AddedKiller = new KillerInfo[MaxKillers];
    public readonly List<TransientFlag> transientFlags = [];
    public readonly List<ProcessSucceed> ProcessSucceeds = [];
    /// <summary>The attacker's status when it was fired, with what passives did to it then.</summary>
    public ProcStatus SavedStatus;
    public int SkillType;
    public TargetSide TargetSide;
    /// <summary>Of a counter attack; else 0.</summary>
    public int atkRatio;
    /// <summary>It knocks nobody back.</summary>
    public bool AntiKB;
    public bool useKbScale;
    public float kbScale = 1;
    public int NumKillers;
    public int HitRateAdd;
    /// <summary>-1 for none.</summary>
    public int OverrideElement = -1;
    public bool LastAttack;
    public bool CanKnockBack;
    public bool Steal;
    public int StealPassiveID;
    public int StealTimelineID;

    readonly List<LogEditParam> savedEdits = new(4);
    readonly List<LogEditParam> subjEdits = new(4);
    ProcStatus subjStatus;

    public SkillMst? SkillMst { get; set; }
    public BulletMst? BulletMst { get; set; }
    public BulletLvMst? BulletLvMst { get; set; }

    /// <summary>The attacker's status in its hits.</summary>
    public ProcStatus SubjStatus
    {
        get => subjStatus;
        set => subjStatus.CopyFrom(value, subjEdits);
    }

    public bool IsNoDamage() => BulletLvMst?.Time > 0;

    /// <param name="index">Which of the owner's weapons, where the skill takes its element from there.</param>
    public int GetSkillElement(int index) =>
        OverrideElement >= 0 ? OverrideElement
        : SkillMst == null ? 0
        : SkillMst.ElementFromWeapon && Owner != null ? (int)Owner.GetStatus().GetNormalAttackElement(index)
        : SkillMst.Element;

    /// <summary>Before each hit.</summary>
    public void ClearForProcess()
    {
        LastAttack = CanKnockBack = Steal = false;
        NumKillers = 0;
        OverrideElement = -1;
        HitRateAdd = 0;
        ClearTransientFlag();
    }

    public void ClearTransientFlag() => transientFlags.Clear();

    public void AddTransientFlag(ILuaUnit? unit, Buff? buff, in ProcessResult result) => transientFlags.Add(new()
    {
        unit = unit,
        flag = result.BuffFlag,
        buff = buff,
        values = result.option as int[],
        timelineID = result.TimelineID,
        timelineSeg = result.TimelineSeg,
    });

    public void AddKiller(in LogEditParam edit, int killerType, int mode, bool addPassive, int timelineId, int segment)
    {
        if (mode == 0 && killerType == SkillMst?.KillerValue) return;
        foreach (ref var known in AddedKiller.AsSpan(0, NumKillers))
        {
            if (known.type != killerType) continue;
            if (known.mode != FinalKillerMode) known.mode = mode;
            return;
        }
        if (NumKillers < MaxKillers)
            AddedKiller[NumKillers++] = new(killerType, mode, addPassive ? edit.Info.PassiveID : 0, timelineId,
                segment);
    }

    void TakeSkill(ITLUnit? target, SkillMst? skill, BulletMst? bulletMst, BulletLvMst? lvMst,
        in BulletCreateParam param)
    {
        TargetUnit = target;
        SkillMst = skill;
        BulletMst = bulletMst;
        BulletLvMst = lvMst;
        AntiKB = param.antiKB;
        SkillType = skill?.SkillType ?? 0;
        TargetSide = (TargetSide)(skill?.TargetSide ?? 0);
        ClearForProcess();
        ProcessSucceeds.Clear();
        SavedStatus.CopyFrom(Owner!.GetStatus().GetStatusParam(), savedEdits);
    }

    void RunCreatePassives()
    {
        if (BulletManager.Instance.Battle is { Exists: true } battle)
            ProcessUtils.DoBeforeCreateBullet(battle, this, ref SavedStatus);
    }
}
