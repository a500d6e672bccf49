/*
 * Describes a battle character with parameters of its own, as MonsterMst does, but dressed and
 * equipped like a unit. Its lists do not share one separator: equipment and sub characters are
 * joined by ":", magic, passives and skill slots by ",".
 */
namespace Tessary.Master;

[Table]
public partial struct NpcMst
{
    [Key] public int NPC_ID;
    [Text] public uint NAME;
    [Number(1)] public int LV;
    [Number(1)] public int HP;
    [Number] public int MP;
    [Number] public int ATK;
    [Number] public int DEF;
    [Number] public int MATK;
    [Number] public int MDEF;
    [Numbers(1, 6), OrNone] public uint RESIST_ELEM_INFO;
    [Numbers(1, 20), OrNone] public uint RESIST_STATUS_INFO;
    [Unused] public int ETHER_DROP_REGIST;
    [Number(0, 3)] public int FORCED_MOVE;
    [Number(0, 3)] public int SEX;
    [Row<CharacterTypeMst>] public int CHARACTER_TYPE;
    [Number] public int VIT;
    [Number] public int MOVE_SPEED;
    [Number] public int CRITICAL_RATE;
    [Number(1)] public int SCALE;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Row<CharacterMst>] public int CHARACTER_ID;
    [Rows<CharacterMst>(':')] public uint CHARACTER_SUB_INFO; // as in UnitDressMst
    [Row<ResourceMst>, OrNone] public int AI_RESOURCE_ID;
    [Row<SkillMst>] public uint PRESET_SKILL;
    /// <summary>
    /// Ids and levels alternate, so the list is read in pairs: "205:3:310:1" is skill 205 at level
    /// 3 and skill 310 at level 1.
    /// </summary>
    [Numbers(2, int.MaxValue), OrNone] public uint SKILL_INFO; // "skill id:level:skill id:level"
    [Rows<SkillMst>(',')] public uint MAGIC_INFO;
    [Rows<ItemEquipMst>(':')] public uint EQUIP_INFO;
    /// <summary>
    /// Two numbers or nothing, and only the first is an ark's id; the level must not be looked up
    /// as a row.
    /// </summary>
    [Row<ArkMst>(Of = 2), OrNone] public uint ARK_INFO; // "ark id:level"
    [Rows<PassiveSkillMst>(',')] public uint PASSIVE_SKILL_INFO;
    [Rows<SkillMst>(',')] public uint SKILL_SLOT_INFO;
    public uint crc32;
}
