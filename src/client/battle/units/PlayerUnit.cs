/*
 * Adds a party unit's own share to the battle's unit events: its panel, its hurt voice, its chain
 * count and the usage statistics. Where an override extends BattleUnit's handling, the base runs
 * first. A paid continue fills the other pools at once but hands the HP to Revival. The chain
 * fields carry over from one skill to the next, so OnChainedSkill relies on being called in the
 * order of the skills.
 */
namespace Tessary.Battle.Unit;

/// <summary>A unit of the player's party, or of a rival's in the arena.</summary>
public sealed class PlayerUnit : BattleUnit
{
    const float DamageVoiceVolume = 0.8f;

    int chainCount;

    /// <summary>Its last skill was one that counts in a chain.</summary>
    bool isCurrentSkillNormal;

    public override bool IsBoss() => false;

    public override void UpdateStatus(bool timePaused)
    {
        base.UpdateStatus(timePaused);
        var (hasNewHp, hasNewMp) = BuffEffects.TakeNewMaximums();
        // Adding zero sends the value through the usual change call once its maximum is new,
        // without granting anything.
        if (hasNewHp) AddHp(0);
        if (hasNewMp) AddMp(0);
    }

    public override void OnActionStart(bool isFirstWave, List<ProcessParam>? terrainProcs,
        TerrainEffectType terrainEffType)
    {
        base.OnActionStart(isFirstWave, terrainProcs, terrainEffType);
        if (subUnitId == 0 && !Party.IsRival) Hud.SetupPlayerUI();
    }

    public override void OnWaveEnd(bool isWin)
    {
        base.OnWaveEnd(isWin);
        if (isWin) Status.OnWaveEnd();
    }

    /// <summary>The player pays to go on: all is filled now, and its HP when it rises.</summary>
    public void ResetStateForContinue()
    {
        Status.AddVit(Status.GetMaxStatus(StatusType.Vit, true));
        Status.AddMp(Status.GetMaxStatus(StatusType.Mp, true));
        Status.AddEther(Status.GetMaxStatus(StatusType.Ether, true));
        foreach (var skill in Status.SkillList)
            skill.RecoveryFull();
        Hud.PanelHeal();
        UpdatePanel();

        // Must be asked before the flag is cleared below, or a unit that was carried off would not
        // be shown again.
        if (Presence.IsExiled) Visibility.ComeIntoView();
        Presence.IsExiled = false;
        nextState = UnitState.Continue;
        Revival.ContinueWith(Status.GetMaxStatus(StatusType.Hp, true));
        Rindle.SetDimmedColor(Color.White);
        Rindle.SetBreakColor(Color.White);
        Rindle.SetDeathAlpha(0, 0);
    }

    public override void OnResurrected()
    {
        if (this == manager.OperationUnit && IsPlayers) manager.Hud.UpdateUnitUI(this);
        if (!Hud.HasPanel) return;
        Hud.PanelHeal();
        UpdatePanel();
        Hud.ApplyUnitSelectable(manager.OperationUnit);
    }

    internal override void OnReceivedDamage(bool critical) =>
        manager.Sounds.PlayVoiceWithPosition(this, critical ? VoiceTag.damage_l : VoiceTag.damage_s, position,
            DamageVoiceVolume);

    public override void OnChainedSkill()
    {
        base.OnChainedSkill();
        if (!Intent.Skill.IsValid) return;
        var counts = Intent.Skill.SkillType is SkillType.SkillTypeNorm or SkillType.SkillTypeSpecial;
        // Counts links, not skills: two normal skills in a chain give 0, then 1. A skill of
        // another type sets it back to 0, and a normal one chained to that still gives 0, as its
        // predecessor didn't count.
        chainCount = Intent.IsChained && isCurrentSkillNormal && counts ? chainCount + 1 : 0;
        isCurrentSkillNormal = counts;
        if (chainCount == 0) return;
        Status.TotalChainCount++;
        Status.MaxChainCount = Math.Max(Status.MaxChainCount, chainCount);
        Hud.DrawChain(chainCount, GetMuzzlePosition(BulletMuzzleAim.OwnerTop));
        Statistics.CollectChainCount(chainCount);
    }

    public override void OnUseSkill(int skillId)
    {
        // Performance calls this only after the skill's timeline is set up, so a skill without one
        // isn't collected.
        if (!IsNpc && !Party.IsRival && Status.GetSkillOrMagic(skillId) is { } skill)
            Statistics.CollectUseSkill(Status.UnitDressID, skill.Mst);
    }
}
