namespace Tessary.Battle;

/// <summary>How skills make way for each other, and how all of them end.</summary>
public sealed partial class BattleManager
{
    public SkillIds SkillIds => field ??= new(this);
    public SkillsUnderWay SkillsUnderWay { get; } = new();
    public SkillTurns SkillTurns { get; } = new();

    public bool IsPlayTimeStopSkill() => PauseByTimeline || SpecialUseUnit != null || SkillTurns.IsAnyWaiting;

    public void CancelSkillMain(BattleUnit unit)
    {
        SkillTurns.GiveUp(unit);
        ReservedSpecialUnits.Remove(unit);
    }

    /// <summary>No skill of a wave holds up the next.</summary>
    void ClearSkills()
    {
        SkillTurns.Clear();
        ClearSpecialQueue();
        SkillsUnderWay.ClearDamages();
        SkillsUnderWay.Clear();
        foreach (var puid in timeStopPuids.ToArray()) EndTimeStop(puid, null);
        if (SpecialUseUnit != null) CheckSpecial(SpecialUseUnit);
        (SpecialUseUnit, film) = (null, null);
        HitStop.End();
        SkillTurns.EnableAllAction();
    }
}
