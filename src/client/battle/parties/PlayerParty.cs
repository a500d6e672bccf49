/*
 * Holds what a player's party does beyond the base party: it makes the beast's summon skill,
 * readies loaded units for the stage and keeps the summon gauge in step with the points.
 * CreateUnit calls CreateSummonSkill once the units exist. ParseUnitSkills and CompletedCreateUnit
 * both walk LoadingUnits and use IsAwake to tell newcomers from units already in play.
 */
using Tessary.Master;

namespace Tessary.Battle.Unit;

/// <summary>The party of one player: the own deck with its helpers, or the opponent's in the arena.</summary>
public sealed partial class PlayerParty(BattleManager manager, PartyType partyType)
    : BaseBattleParty(manager, partyType)
{
    public BeastMst BeastMst;
    public BattleSkill? SummonSkill;

    public void CreateSummonSkill(int beastID, int beastLv)
    {
        // Without a beast, or without a row for its skill, SummonSkill is left as it was.
        if (beastID == 0) return;
        BeastMst = MasterUtil.GetBeastMst(beastID);
        if (!MasterUtil.TryGetSkillMst(out _, BeastMst.SKILL_ID)) return;
        // The record is shared with units that use the skill themselves.
        var row = MstManager.Instance.GetSkillMst(BeastMst.SKILL_ID).Clone();
        // Changes the clone only. The level below is at least 1, so a beastLv of 0 gives 1.
        row.SkillType = (int)SkillType.SkillTypeSummon;
        SummonSkill = new(row, Math.Max(beastLv, 1), 0);
        manager.SkillIds.Register(0, SummonSkill, (int)PartyType);
        AssetManager.Instance.LoadRegistTimeLine(row);
    }

    public override void ParseUnitSkills()
    {
        AssetManager.Instance.AnalysisTimeLine(SummonSkill);
        foreach (var unit in LoadingUnits)
            if (!unit.IsAwake && unit.subUnitId == 0) ParseSkills(unit, unit.Operatable);
    }

    /// <param name="restart">A replay begins anew with the units that it has.</param>
    public override void CompletedCreateUnit(bool init, bool restart)
    {
        foreach (var unit in LoadingUnits)
        {
            // The reset comes before the placing. On a replay units that are awake are placed and
            // readied again, but not woken twice; otherwise they are only fitted to the stage.
            if (restart) unit.ResetForReplay();
            FitToStage(unit, IsRival ? DirectionType.Right : DirectionType.Left);
            if (unit.IsAwake && !restart) continue;
            if (!unit.IsAwake) Wake(unit);
            unit.SetPosition(GetInitialPosition(unit.DeckIndex));
            unit.SetReady();
        }
    }

    public override void SetUnitMoveCurve() => SetMoveCurves(manager.CameraMoves.GetUnitMoveSpeedCurve);

    /// <summary>There is only one of each.</summary>
    public override BattleUnit CloneUnit(BattleUnit srcUnit) => srcUnit;

    public override void IncSummonPoint(int val)
    {
        // Points change first, so that the gauge is drawn from the new count.
        base.IncSummonPoint(val);
        manager.Hud.UpdateSummonGauge(false);
    }

    public override void DecSummonPoint(int val)
    {
        base.DecSummonPoint(val);
        manager.Hud.UpdateSummonGauge(false);
    }

    public void OnLastAttack()
    {
        foreach (var unit in UnitList) unit.Status.AllRecoveryBadStatus();
    }

    public override void ResetStateForContinue(int waitFrame)
    {
        // The cast holds because CreateNpc and CreateMember enlist PlayerUnits; another kind of
        // unit in the list would throw here.
        foreach (var unit in UnitList) ((PlayerUnit)unit).ResetStateForContinue();
    }
}
