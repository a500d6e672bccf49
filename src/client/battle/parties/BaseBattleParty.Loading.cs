using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

// The steps that the units of both kinds of party take from their making to their first appearance.
public abstract partial class BaseBattleParty
{
    protected static string? GetAuraText(int characterId) =>
        MasterUtil.GetCharacterMst(characterId).AURA_INFOValue();

    /// <returns>Null without a skill, for a kind that units don't hold, and when the slot is taken.</returns>
    protected BattleSkill? AddSkill(BattleUnitStatus status, int slot, int skillId, int level)
    {
        if (skillId == 0 || status.SkillSlot.ContainsKey(slot)) return null;
        if (status.AddSkillByMst(MstManager.Instance.GetSkillMst(skillId), level, slot) is not { } skill) return null;
        status.SkillSlot[slot] = skill;
        manager.SkillIds.Register(status.UniqueID, skill, 0);
        AssetManager.Instance.LoadRegistTimeLine(skill.Mst);
        return skill;
    }

    protected void Add(BattleUnit unit)
    {
        UnitList.Add(unit);
        LoadingUnits.Add(unit);
        shouldBeLoadUnit = true;
    }

    protected void ParseSkills(BattleUnit unit, bool loadIcon)
    {
        AnalysisTimeLine(unit, loadIcon);
        foreach (var effect in (ReadOnlySpan<int>)[unit.Aura.BaseEffectID, unit.Aura.ParticleEffectID])
            if (effect != 0) AssetManager.Instance.LoadEffect(effect);
    }

    protected void FitToStage(BattleUnit unit, DirectionType facing)
    {
        unit.Size.Apply();
        if (manager.BgMng.ActiveBg is { } stage) unit.Visibility.ShadowType = stage.ShadowType;
        if (unit.HideFlg) unit.Visibility.GoAway();
        unit.ChangeDirection(facing, true);
    }

    /// <summary>Its figure is there: it gets its size, and its script starts.</summary>
    protected static void Wake(BattleUnit unit)
    {
        unit.IsAwake = true;
        unit.Rindle.InitScale(unit.UnitScale, unit.IsPlayers);
        // A second body looks as the first one does.
        var main = unit.MainUnit != null ? unit.MainUnit : unit;
        // Nobody takes a boss for anything else, and its rim would cost as much as all others.
        if (!main.IsBoss()) unit.Rindle.ShowRim(unit.IsPlayers);
        if (unit is EnemyUnit) unit.Rindle.TintAsTwin(CountTwinsBefore(main));
        else if (unit.Party.IsRival && unit.Status.CharacterIndex == 0) unit.Rindle.TintAsRival();
        if (unit.MainUnit != null)
        {
            unit.Movement.moveCurveID = unit.MainUnit.Movement.moveCurveID;
            unit.Visibility.Apply();
        }
        unit.Mind.Prepare();
    }

    static int CountTwinsBefore(BattleUnit unit) => unit.Party.UnitList.TakeWhile(other => other != unit)
        .Count(other => other.GetCharacterID() == unit.GetCharacterID());

    protected void SetMoveCurves(Func<int, TLFloatCurve?> find) => ForAll(unit =>
    {
        if (unit.Movement.moveCurveID != 0) unit.Movement.SetMoveCurve(find(unit.Movement.moveCurveID));
    });
}
