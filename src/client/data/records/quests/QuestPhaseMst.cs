namespace Tessary.Data;

/// <summary>One stretch of the quest that the player is on: a story scene or a battle.</summary>
public struct QuestPhaseMst
{
    public int QuestPhaseGroupId;
    public int PhaseNo;
    public int PhaseType;
    public int AdventureID;
    public int IgnoreLose;
    public string? StageName;
    public int BattleBgID;
    public int TerrainEffectID;
    public int BossAppearCamera;
    public int BossDeadCamera;
    public int SoundId;
    public int WaveStartAnimType;
    public string SwitchNeed;
    public string SwitchForbidden;
}
