/*
 * One phase of a quest, with an optional story, a list of battle groups, and optional cameras and
 * sound.
 */
using Tessary.Constants.Game;

namespace Tessary.Master;

[Table]
public partial struct QuestPhaseMst
{
    public ulong COMPOSITE_KEY;
    /// <summary>
    /// Both this and PHASE_NO are keys, since the group id repeats across the phases of one quest.
    /// </summary>
    [Key] public int QUEST_PHASE_GROUP_ID;
    [Key] public int PHASE_NO;
    [Choice<QuestPhaseType>] public int PHASE_TYPE;
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    [Rows<BattleGroupMst>(',')] public uint BATTLE_GROUP_INFO;
    [YesNo] public int IGNORE_LOSE;
    /// <summary>
    /// May be none, as may the same column in QuestMst and DungeonMst.
    /// </summary>
    [Row<BattleBgMst>, OrNone] public int BATTLE_BG_ID;
    [Row<TerrainEffectMst>, OrNone] public int TERRAIN_EFFECT_ID;
    [Row<ResourceMst>, OrNone] public int BOSS_APPEAR_CAMERA;
    [Row<ResourceMst>, OrNone] public int BOSS_DEAD_CAMERA;
    [Number] public int WAVESTART_ANIM_TYPE;
    [Row<SoundMst>, OrNone] public int SOUND_ID;
    [Unused] public uint SWITCH_NEED;
    [Unused] public uint SWITCH_FORBIDDEN;
    public uint crc32;
}
