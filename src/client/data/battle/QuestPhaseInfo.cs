namespace Tessary.Data;

/// <summary>A phase of a quest as the battle takes it.</summary>
public struct QuestPhaseInfo
{
    /// <summary>A <see cref="Constants.Game.QuestPhaseType"/>.</summary>
    public int PhaseType;
    /// <summary>None in the arena.</summary>
    public List<WaveBattleInfo>? Wave;
}
