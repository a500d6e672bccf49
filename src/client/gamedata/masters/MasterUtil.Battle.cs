/*
 * Gives typed access to the master tables that battles draw on, such as skills, monsters, bullets,
 * processes and buffs. For each table one method gets the accessor through Table, by the table's
 * constant, and another passes that accessor and the key to RowOf for a single row. The TryGet
 * methods call GetMst instead and also tell whether the row was found. The accessor is asked for
 * anew on each call and nothing is kept here. Accessors are public too, because GetString on them
 * resolves the texts that rows refer to.
 */
using Tessary.Master;
using static Tessary.Master.MasterConst;
using BuffMst = Tessary.Master.BuffMst;
using BulletMst = Tessary.Master.BulletMst;
using CollisionMst = Tessary.Master.CollisionMst;
using EffectMst = Tessary.Master.EffectMst;
using MonsterMst = Tessary.Master.MonsterMst;
using ProcessCondMst = Tessary.Master.ProcessCondMst;
using ProcessMst = Tessary.Master.ProcessMst;
using SkillMst = Tessary.Master.SkillMst;
using VibrationMst = Tessary.Master.VibrationMst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <summary>
    /// The row type and the constant must name the same table. Both are written out by hand in each
    /// accessor method, so change them together when copying one.
    /// </summary>
    public static Accessor<SkillMst> GetSkillMstAccessor() => Table<SkillMst>(SkillMstCrc32);
    /// <summary>
    /// Returns the row alone, with no sign of whether the id exists; use TryGetSkillMst where that
    /// matters.
    /// </summary>
    public static SkillMst GetSkillMst(int skillId) => RowOf(GetSkillMstAccessor(), skillId);
    /// <summary>
    /// The out parameter comes first here but last in GetMst.
    /// </summary>
    public static bool TryGetSkillMst(out SkillMst outData, int skillId) =>
        GetMst(GetSkillMstAccessor(), skillId, out outData);

    public static Accessor<SkillExplainMst> GetSkillExplainMstAccessor() =>
        Table<SkillExplainMst>(SkillExplainMstCrc32);
    /// <summary>
    /// Explanations differ by level, so the key is the skill id together with the level.
    /// </summary>
    public static SkillExplainMst GetSkillExplainMst(int skillId, int lv) =>
        RowOf(GetSkillExplainMstAccessor(), skillId, lv);

    /// <summary>
    /// Apart from the table of other skills: a skill id can be looked up only when its type is
    /// known, as ArkUtil does by comparing with SkillTypePassive.
    /// </summary>
    public static Accessor<PassiveSkillMst> GetPassiveSkillMstAccessor() =>
        Table<PassiveSkillMst>(PassiveSkillMstCrc32);
    public static PassiveSkillMst GetPassiveSkillMst(int skillId) => RowOf(GetPassiveSkillMstAccessor(), skillId);
    public static bool TryGetPassiveSkillMst(out PassiveSkillMst outData, int skillId) =>
        GetMst(GetPassiveSkillMstAccessor(), skillId, out outData);

    public static Accessor<PassiveSkillExplainMst> GetPassiveSkillExplainMstAccessor() =>
        Table<PassiveSkillExplainMst>(PassiveSkillExplainMstCrc32);
    /// <summary>
    /// Takes no level, unlike GetSkillExplainMst: a passive skill is looked up by its id alone.
    /// </summary>
    public static PassiveSkillExplainMst GetPassiveSkillExplainMst(int skillId) =>
        RowOf(GetPassiveSkillExplainMstAccessor(), skillId);

    /// <summary>
    /// Passive skills of monsters have their own table, so their ids belong here and not in
    /// GetPassiveSkillMst.
    /// </summary>
    public static Accessor<MonsterPassiveSkillMst> GetMonsterPassiveSkillMstAccessor() =>
        Table<MonsterPassiveSkillMst>(MonsterPassiveSkillMstCrc32);
    public static MonsterPassiveSkillMst GetMonsterPassiveSkillMst(int skillId) =>
        RowOf(GetMonsterPassiveSkillMstAccessor(), skillId);

    public static Accessor<MonsterMst> GetMonsterMstAccessor() => Table<MonsterMst>(MonsterMstCrc32);
    /// <param name="accessor">Is not used: the row comes from the current load.</param>
    public static MonsterMst GetMonsterMst(Accessor<MonsterMst>? accessor, int monsterId) =>
        RowOf(GetMonsterMstAccessor(), monsterId);

    public static Accessor<MonsterDictMst> GetMonsterDictMstAccessor() => Table<MonsterDictMst>(MonsterDictMstCrc32);
    /// <summary>
    /// The key is the dictionary's id, which is a different parameter from the monsterId that
    /// GetMonsterMst takes.
    /// </summary>
    public static MonsterDictMst GetMonsterDictMst(int monsterDicId) =>
        RowOf(GetMonsterDictMstAccessor(), monsterDicId);

    public static Accessor<AiMst> GetAiMstAccessor() => Table<AiMst>(AiMstCrc32);
    public static AiMst GetAiMst(int aiID) => RowOf(GetAiMstAccessor(), aiID);

    public static Accessor<BattleBgMst> GetBattleBgMstAccessor() => Table<BattleBgMst>(BattleBgMstCrc32);
    public static BattleBgMst GetBattleBgMst(int battleBgID) => RowOf(GetBattleBgMstAccessor(), battleBgID);

    public static Accessor<TerrainEffectMst> GetTerrainEffectMstAccessor() =>
        Table<TerrainEffectMst>(TerrainEffectMstCrc32);
    /// <summary>
    /// Looked up by the terrain's id, not by an id from GetEffectMst's table.
    /// </summary>
    public static TerrainEffectMst GetTerrainEffectMst(int terrainID) =>
        RowOf(GetTerrainEffectMstAccessor(), terrainID);

    public static Accessor<EffectMst> GetEffectMstAccessor() => Table<EffectMst>(EffectMstCrc32);
    public static EffectMst GetEffectMst(int effectID) => RowOf(GetEffectMstAccessor(), effectID);

    public static Accessor<BulletMst> GetBulletMstAccessor() => Table<BulletMst>(BulletMstCrc32);
    /// <summary>
    /// Calls GetMst directly because RowOf is given no silently flag elsewhere here. Whether the
    /// row was found is dropped, so a caller that passes true must judge by the row itself.
    /// </summary>
    public static BulletMst GetBulletMst(int bulletID, bool silently = false)
    {
        GetMst(GetBulletMstAccessor(), bulletID, out var row, silently);
        return row;
    }

    public static Accessor<BulletLvInfoMst> GetBulletLvInfoMstAccessor() =>
        Table<BulletLvInfoMst>(BulletLvInfoMstCrc32);
    /// <summary>
    /// Holds what changes with a bullet's level, so it needs the level as a second key;
    /// GetBulletMst takes the bullet id alone.
    /// </summary>
    public static BulletLvInfoMst GetBulletLvInfoMst(int bulletID, int lv) =>
        RowOf(GetBulletLvInfoMstAccessor(), bulletID, lv);

    public static Accessor<CollisionMst> GetCollisionMstAccessor() => Table<CollisionMst>(CollisionMstCrc32);
    public static CollisionMst GetCollisionMst(int collisionID) => RowOf(GetCollisionMstAccessor(), collisionID);

    public static Accessor<VibrationMst> GetVibrationMstAccessor() => Table<VibrationMst>(VibrationMstCrc32);
    public static VibrationMst GetVibrationMst(int vibrationID) => RowOf(GetVibrationMstAccessor(), vibrationID);

    public static Accessor<ProcessMst> GetProcessMstAccessor() => Table<ProcessMst>(ProcessMstCrc32);
    public static ProcessMst GetProcessMst(int processID) => RowOf(GetProcessMstAccessor(), processID);

    public static Accessor<ProcessTypeMst> GetProcessTypeMstAccessor() => Table<ProcessTypeMst>(ProcessTypeMstCrc32);
    /// <summary>
    /// The key is a type of process and not the id of a single one, which GetProcessMst takes.
    /// </summary>
    public static ProcessTypeMst GetProcessTypeMst(int type) => RowOf(GetProcessTypeMstAccessor(), type);

    public static Accessor<ProcessGroupMst> GetProcessGroupMstAccessor() =>
        Table<ProcessGroupMst>(ProcessGroupMstCrc32);
    /// <summary>
    /// Takes a group's id; processes, their types, groups and conditions are four tables with
    /// separate keys.
    /// </summary>
    public static ProcessGroupMst GetProcessGroupMst(int groupId) => RowOf(GetProcessGroupMstAccessor(), groupId);

    public static Accessor<ProcessCondMst> GetProcessCondMstAccessor() => Table<ProcessCondMst>(ProcessCondMstCrc32);
    public static ProcessCondMst GetProcessCondMst(int condID) => RowOf(GetProcessCondMstAccessor(), condID);

    public static Accessor<BuffMst> GetBuffMstAccessor() => Table<BuffMst>(BuffMstCrc32);
    public static BuffMst GetBuffMst(int buffID) => RowOf(GetBuffMstAccessor(), buffID);

    public static Accessor<BuffExplainMst> GetBuffExplainMstAccessor() => Table<BuffExplainMst>(BuffExplainMstCrc32);
    /// <summary>
    /// Uses the same buff id as GetBuffMst, so one id leads to both the buff and its explanation.
    /// </summary>
    public static BuffExplainMst GetBuffExplainMst(int buffID) => RowOf(GetBuffExplainMstAccessor(), buffID);

    public static Accessor<BadStatusMst> GetBadStatusMstAccessor() => Table<BadStatusMst>(BadStatusMstCrc32);
    /// <summary>
    /// Bad statuses are kept apart from buffs, and a buff id is no key here.
    /// </summary>
    public static BadStatusMst GetBadStatusMst(int badStatusID) => RowOf(GetBadStatusMstAccessor(), badStatusID);
}
