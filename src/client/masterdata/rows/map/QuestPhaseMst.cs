namespace Tessary.Master;

[Table]
public partial struct QuestPhaseMst
{
    public ulong COMPOSITE_KEY;
    public int QUEST_PHASE_GROUP_ID;
    public int PHASE_NO;
    public int PHASE_TYPE; // 1 story, 2 battle
    public int ADVENTURE_ID;
    public uint BATTLE_GROUP_INFO;
    public int IGNORE_LOSE;
    public int BATTLE_BG_ID;
    public int TERRAIN_EFFECT_ID;
    public int BOSS_APPEAR_CAMERA;
    public int BOSS_DEAD_CAMERA;
    public int WAVESTART_ANIM_TYPE;
    public int SOUND_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_FORBIDDEN; // switch list
    public uint crc32;
}
