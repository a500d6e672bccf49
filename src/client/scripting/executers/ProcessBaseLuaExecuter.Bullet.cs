/*
 * Answers scripts' questions about the running process's bullet from three sources that can
 * differ. Hit gives the outcome of the damage, the bullet itself gives its skill's row and the
 * status it carries, and the process's own works give values with what it has changed so far. When
 * adding a function, choose the source first: the same stat may read differently from the bullet
 * and from the process.
 */
using LuaNative;
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;

namespace Tessary.Battle.Process;

// What they may ask about the bullet and its hit.
public abstract partial class ProcessBaseLuaExecuter
{
    [Published] static bool BulletWasCritical(ProcessWork work) => Hit(work).flags.GetFlag(LogFlag.Critical);
    [Published] static bool BulletWasGuarded(ProcessWork work) => Hit(work).flags.GetFlag(LogFlag.Guarded);
    [Published] static bool BulletMadeBreak(ProcessWork work) => Hit(work).Break;
    [Published] static bool BulletWasLastAttack(BulletController bullet) => bullet.LastAttack;
    [Published] static bool BulletGetDeleteOnHit(BulletController bullet) => bullet.deleteOnHit;

    /// <summary>
    /// True if any unit in the process's work counters, not only the one that was hit.
    /// </summary>
    [Published]
    static bool BulletTargetUseCounter(ProcessWork work, BulletController _) =>
        work.unitWork.Values.Any(static unit => unit.counter);

    [Published]
    static (bool, int, int) BulletGetKnockBack(ProcessWork work)
    {
        // The casts cut fractions off toward zero, and the first answer is judged by the cut
        // values: a push of (0.6, -0.9) gives false, 0, 0, and one of (2.7, 0.4) gives true, 2, 0.
        var push = Hit(work).flags.KnockBack;
        return ((int)push.X != 0 || (int)push.Y != 0, (int)push.X, (int)push.Y);
    }

    /// <param name="asCarried">Without what the running process has changed.</param>
    [Published]
    static int BulletGetValue(
        ProcessWork work, BulletController bullet, StatusType value, bool asCarried = false, bool final = true) =>
        ValueOf(!asCarried && work.bulletWork is { } shooter ? shooter.stat : bullet.SubjStatus, value, final);

    /// <summary>
    /// This and the next four read the process's subject through OfSubject, not the status that the
    /// bullet carries; BulletGetValue can give that one.
    /// </summary>
    [Published] static int BulletGetAtk(ProcessWork work) => OfSubject(work, StatusType.Atk);
    [Published] static int BulletGetDef(ProcessWork work) => OfSubject(work, StatusType.Def);
    [Published] static int BulletGetMag(ProcessWork work) => OfSubject(work, StatusType.Mag);
    [Published] static int BulletGetMnd(ProcessWork work) => OfSubject(work, StatusType.Mdef);
    [Published] static int BulletGetCrt(ProcessWork work) => OfSubject(work, StatusType.Critical);

    /// <summary>
    /// Without a bullet the table is empty rather than nil, so a script can walk it unchecked.
    /// </summary>
    [Published]
    static Table BulletGetStatEdit(BulletController? bullet, StatusType type, bool isDebuff) =>
        bullet != null ? RetrieveAddMuls(bullet.SubjStatus, type, isDebuff) : [];

    [Published] static ILuaUnit? BulletGetOwner(ProcessWork work) => work.BulletOwner;
    /// <summary>
    /// Nil for a bullet without a skill row, whereas role, detail and range answer 0 there.
    /// </summary>
    [Published] static int? BulletGetSkillID(BulletController bullet) => bullet.SkillMst?.SkillId;
    [Published] static int BulletGetSkillTarget(BulletController bullet) => (int)bullet.TargetSide;
    [Published] static SkillRole BulletGetSkillRole(BulletController bullet) => bullet.SkillMst?.SkillRole ?? 0;
    [Published] static int BulletGetSkillRoleDetail(BulletController bullet) => bullet.SkillMst?.SkillRoleDetail ?? 0;
    [Published] static int BulletGetSkillRange(BulletController bullet) => bullet.SkillMst?.TargetType ?? 0;
    [Published] static int BulletGetSkillPUID(BulletController bullet) => bullet.GetFamilyPUID();
    /// <summary>
    /// -1 stands for no bullet, which keeps that case apart from an element numbered 0.
    /// </summary>
    [Published]
    static int BulletGetElement(BulletController? bullet) => bullet != null ? (int)bullet.GetSkillElement(0) : -1;

    /// <summary>
    /// Asks the root process, since a nested one may have another target. 0, the id for no unit,
    /// when the root has no bullet.
    /// </summary>
    [Published]
    static int BulletGetTarget(ProcessWork work) =>
        work.GetRootWork() is var root && root.bullet != null ? root.targUnitId : 0;

    /// <summary>And the skill's place among its owner's of that type, from 0.</summary>
    [Published]
    static (int?, int?) BulletGetSkillType(BulletController bullet) => (
        (int)bullet.SkillType,
        bullet.Owner is BattleUnit owner
            ? owner.Status.SkillIdToIndex((SkillType)bullet.SkillType, bullet.SkillMst?.SkillId ?? 0)
            : -1);

    /// <summary>The skill's gauge before and after it was used.</summary>
    [Published]
    static (float, float) BulletGetSp(BulletController bullet)
    {
        bullet.GetSkillSp(out var before, out var after);
        return (before, after);
    }

    /// <summary>
    /// A given puid wins over the bullet's family, even if it is 0 or less, which answers 0 without
    /// a look at the bullet. With neither puid nor bullet the family is 0, and so is the answer.
    /// </summary>
    [Published]
    static int BulletGetSkillTotalDamage(BattleManager battle, BulletController? bullet, int? puid) =>
        (puid ?? (bullet != null ? bullet.GetFamilyPUID() : 0)) is >= 1 and var family
            ? battle.SkillsUnderWay.GetDamage(family)
            : 0;

    /// <summary>The kinds of beings that the bullet hurts more; nil for none.</summary>
    [Published]
    static List<int>? BulletGetKiller(BulletController bullet)
    {
        // This is the list shared by all scripts' functions: the next NewList empties it, so
        // nothing called while it is being filled may use NewList, and no caller may keep it.
        var killers = NewList();
        if (bullet.SkillMst is { KillerValue: not 0 and var ofSkill }) killers.Add(ofSkill);
        // Only the first NumKillers places of the array are in use.
        foreach (var added in bullet.AddedKiller.AsSpan(0, bullet.NumKillers)) killers.Add(added.type);
        if (bullet.Owner is BattleUnit owner)
        {
            // Reads the buffs that the owner has now, not those at the time of the shot. The
            // search must come before FoundFlag, which is asked for its finds by place. Only a
            // buff's first value counts, and only if the list lacks it: with 3 and 5 listed, buffs
            // of 5 and 8 add just 8.
            var count = owner.GetBuff().FindAllFlags(BuffFlag.OfcKiller);
            for (var i = 0; i < count; i++)
                if (ProcessUtils.FoundFlag(owner, i).Values is [var type, ..] && !killers.Contains(type))
                    killers.Add(type);
        }
        return killers.Count > 0 ? killers : null;
    }

    static ProcDamage Hit(ProcessWork work) => work.GetBulletHit(heal: false);

    /// <summary>
    /// Includes what the running process has changed. Without a subject the answer is 0, which a
    /// script can't tell from a stat that is really 0.
    /// </summary>
    static int OfSubject(ProcessWork work, StatusType type) => work.subjWork?.stat.GetNowStatus(type, true) ?? 0;
}
