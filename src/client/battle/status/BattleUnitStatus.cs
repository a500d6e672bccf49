using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

public enum OwnerType
{
    Player = 1,
    Support = 2,
    Enemy = 3,
    Npc = 4,
}

/// <summary>
/// All numbers of one unit in battle: who it is, what it brings along, what buffs and bad statuses make of that, and
/// what is left of its gauges. Its sub-units share it.
/// </summary>
public sealed partial class BattleUnitStatus : BattleSkillHolder
{
    /// <summary>MP are counted in thousandths of the points that players see.</summary>
    public const int MpUnit = 1000;

    /// <summary>What counts as having changed when a wave starts.</summary>
    static readonly ProcTrigger[] WaveStartTriggers =
    [
        ProcTrigger.WaveStart, ProcTrigger.AddedStatus, ProcTrigger.ChangeBreak, ProcTrigger.ChangeTerrainEffect,
        ProcTrigger.ChangeBg, ProcTrigger.ChangeCharType, ProcTrigger.ChangeSurvivors,
    ];

    static readonly ProcTrigger[] StatusTriggers = [ProcTrigger.Status];

    public string UnitDressName = "";
    /// <summary>The unit's place in its party's list.</summary>
    public int Index;
    public OwnerType Owner;
    /// <summary>The friend who lends the unit.</summary>
    public int UserID;
    public int UnitID;
    public int CharacterID;
    public int CharacterIndex;
    public int SwitchID;
    public int SerialNo;
    public int AssetBundleID;
    public int WinTimelineID;
    /// <summary>What has changed in this step.</summary>
    public UnitTriggers UnitTriggers;
    public int EtherDropResist;
    /// <summary>The unit as the arena's record holds it.</summary>
    public BtlLogUnit logUnit;
    public readonly BattleUnitBuff Buff;
    public readonly BattleUnitBadStatus BadStatus;

    /// <summary>Of the whole battle.</summary>
    public int TotalChainCount, MaxChainCount;

    public GuardShield Guard { get; } = new();
    public WaveMemory Memory { get; } = new();

    readonly BattleUnit owner;
    readonly BattleManager manager;
    TerrainEffectType lastTerrainEffType;

    public BattleUnitStatus(BattleUnit unit, int uniqueID)
    {
        owner = unit;
        manager = BattleManager.Instance;
        UniqueID = uniqueID;
        Gender = UnitSex.UnitSexUnknown;
        BadStatus = new(unit, manager);
        Buff = new(unit, manager);
    }

    public int UniqueID
    {
        get => logUnit.uid;
        set => logUnit.uid = logUnit.nakedSt.UniqueID = UnitStatus.UniqueID = BattleStatus.Status.UniqueID = value;
    }

    public int UnitDressID { get => logUnit.dress; set => logUnit.dress = value; }

    public int Level { get => logUnit.lv; set => logUnit.lv = value; }

    public int AwakeLevel { set => logUnit.awkLv = value; }

    public override void Dispose()
    {
        base.Dispose();
        Buff.RemoveAllBuffs(keepProtected: false, immediately: true);
        Buff.Dispose();
    }

    /// <summary>The ether gauge is as long as the special skill's cost.</summary>
    public override void SetSpecialSkill(BattleSkill? skill)
    {
        base.SetSpecialSkill(skill);
        if (skill is null) return;
        logUnit.nakedSt.Ether = UnitStatus.Ether = BattleStatus.Status.Ether = skill.Cost;
        BattleStatus.dirty = true;
    }

    /// <summary>One step of time.</summary>
    public void UpdateMe(bool isPlayback)
    {
        battleDirty |= Buff.UpdateMe(isPlayback);
        if (isPlayback) return;
        BadStatus.UpdateMe(Buff);
        if (IsDisabledSkill()) return;
        foreach (var skill in SkillList) skill.UpdateMe();
    }

    public void UpdateEveryPassives(bool timePaused)
    {
        if (Buff.EvaluateEvery(UnitTriggers, timePaused)) battleDirty = true;
    }

    public void OnWaveStart(bool isFirstWave, List<ProcessParam>? terrainProcs, TerrainEffectType terrainEffType)
    {
        if (isFirstWave) TotalChainCount = MaxChainCount = 0;
        Guard.ForgetHit();
        Memory.Clear();
        battleDirty |= BattleStatusAddMuls.Count > 0;
        BattleStatusAddMuls.Clear();
        if (!manager.IsPlayback)
        {
            SetTerrainEffect(terrainProcs, terrainEffType);
            Buff.DeactivateOnWaveStart(true, WaveStartTriggers);
            ProcessUtils.DoEvaluatePassive(
                manager, owner, BattleStatus, ProcPassiveSituation.Passive, ProcessUtils.BulletProcCallback, null,
                WaveStartTriggers);
            ProcOwnLog();
        }
        if (isFresh) CalcBattleStatus(manager.IsPlayback);
        isFresh = false;
        UnitTriggers.Clear();
        UnitTriggers.InitForFirstWave();
    }

    /// <summary>After a wave that was won. What the ground forbids it still forbids in the next.</summary>
    public void OnWaveEnd()
    {
        ClearToDisableMagicAndSkill(false);
        BadStatus.RecoveryAllBadStatuses(true);
    }

    public void RemoveAllBuffsByWaveEnd()
    {
        Buff.RemoveAllBuffs(keepProtected: true, immediately: true);
        Buff.DeactivateWaveStartBuffs();
        if (owner == null) return;
        ProcessUtils.DoEvaluatePassive(
            manager, owner, BattleStatus, ProcPassiveSituation.Passive, ProcControlUnit, LaterPassives,
            ProcTrigger.WaveEnd);
        ProcOwnLog();
    }

    /// <returns>It is another terrain than before.</returns>
    public bool SetTerrainEffect(List<ProcessParam>? terrainProcs, TerrainEffectType terrainEffType)
    {
        if (terrainEffType == lastTerrainEffType) return false;
        lastTerrainEffType = terrainEffType;
        Buff.RemoveBuffByAffiliation(PassiveAffiliation.Terrain);
        if (terrainProcs is not null) ProcessUtils.DoAutoActivateProcess(owner, terrainProcs, LaterPassives);
        ProcOwnLog();
        return true;
    }

    public void DoEvaluatePassive(PassiveAffiliation affiliation) => ProcessUtils.DoEvaluatePassiveByAffiliation(
        manager, owner, BattleStatus, ProcPassiveSituation.Passive, ProcessUtils.BulletProcCallback, null, affiliation);

    /// <summary>Has the timelines loaded that the unit's passives play.</summary>
    public void AnalysisProcessTimelines()
    {
        foreach (var passives in (List<ProcessParam>[])[NakedPassives, EquipPassives, ArkPassives])
            AssetManager.Instance.CheckProcess(passives);
    }

    /// <summary>Protected buffs stay.</summary>
    public void OnDead()
    {
        BadStatus.RecoveryAllBadStatuses(false);
        Buff.RemoveAllBuffs(keepProtected: true, immediately: false);
    }

    void ProcOwnLog() => manager.LogMng.ProcLogForUnit(owner, owner.subUnitId);
}
