/*
 * Builds a skill record from its master row for GetSkillMst, which stores and shares it.
 * ParseSkillMst copies the plain columns and unpacks the texts, then SetRange works out the reach
 * and SetSkillDescription adds the short explanation. Both need the record filled in before, the
 * latter for SkillType and SkillId. The lists of bullets, effects and sounds are read just for
 * skills in index mode.
 */
namespace Tessary.Battle.Data;

public sealed partial class MstManager
{
    const int ShotMargin = 100;
    const int ShotDepth = 300;
    const int Boundless = 100000;

    static SkillMst ParseSkillMst(int skillId)
    {
        var row = MasterUtil.GetSkillMst(skillId);
        var killer = new PackedText(row.KILLER_INFOValue());
        var target = new PackedText(row.TARGET_INFOValue());
        var skill = new SkillMst
        {
            SkillId = row.SKILL_ID,
            SkillName = row.NAMEValue(),
            SkillNameML = row.NAME_MLValue(),
            SkillType = row.SKILL_TYPE,
            SkillRole = (SkillRole)row.SKILL_ROLE,
            SkillRoleDetail = Number(row.SKILL_ROLE_DETAILValue()),
            Element = row.ELEM,
            ElementFromWeapon = row.INHERIT_WEAPON_ELEM != 0,
            Killer = killer.Number(0),
            KillerValue = killer.Number(1),
            Sp = row.INVOKE_COST * 1000,
            SpStack = row.USE_CNT,
            DispType = Number(row.SKILL_PARAMValue()),
            AbsoluteLv = row.ABSOLUTE_LV,
            TargetSide = target.Number(0),
            TargetType = target.Number(1),
            TargetCond = target.Number(2),
            TargetRange = target.Number(3),
            AfterAction = Number(row.SHOT_AFTER_INFOValue()),
            TLCameraCtrl = row.TIMELINE_CAMERA,
            Standby = MotionOf(row.MAIN_STANDBY_RESOURCE_ID, row.MAIN_STANDBY_SUPERARMOR),
            Main = MotionOf(row.MAIN_RESOURCE_ID, row.MAIN_SUPERARMOR),
            IndexMode = row.INDEX_FIXED != 0,
            SerialNo = row.SERIAL_NUM,
            BundleId = row.ICON_AB_ID,
            MovieResourceID = row.MAIN_MOVIE_RESOURCE_ID,
        };
        SetRange(skill, new PackedText(row.SHOT_RANGE_INFOValue()));
        // Without index mode the lists stay null, which GetBulletIdByIndex takes as a sign that it
        // was given an id and not a place.
        if (skill.IndexMode)
        {
            skill.BulletIds = new PackedText(row.BULLET_INFOValue()).Numbers();
            skill.EffectIds = EffectPairs(row.EFFECT_INFOValue());
            skill.SoundIds = new PackedText(row.SOUND_INFOValue()).Numbers();
        }
        SetSkillDescription(skill);
        return skill;
    }

    /// <summary>Summons have none.</summary>
    static void SetSkillDescription(SkillMst skill)
    {
        if (skill.SkillType == (int)SkillType.SkillTypeSummon) return;
        // The explanation is the one for level 1, whatever level the skill has.
        skill.Description = MasterUtil.GetSkillExplainMst(skill.SkillId, 1)
            .EXPLAIN_SHORTValue();
    }

    /// <summary>"type:range" reaches as far as the range and a little, longer texts say how far.</summary>
    static void SetRange(SkillMst skill, PackedText range)
    {
        skill.AccessType = range.Number(0);
        skill.AccessRange = range.Number(1);
        var exact = range.Count > 2;
        // The text 1:500 gives 400 to 600. With more than two pieces the margin is dropped, and a
        // missing limit falls back to the range itself: 1:500:200 gives 200 to 500.
        skill.AccessRangeMin = exact ? range.Number(2, skill.AccessRange) : skill.AccessRange - ShotMargin;
        skill.AccessRangeMax = exact ? range.Number(3, skill.AccessRange) : skill.AccessRange + ShotMargin;
        // A negative limit in a longer text means no limit: 1:500:200:-1 reaches from 200 to
        // 100000.
        if (exact && skill.AccessRangeMax < 0) skill.AccessRangeMax = Boundless;
        skill.AccessRangeZ = range.Number(4, ShotDepth);
        skill.AccessWarpFrame = range.Number(5, -1);
    }

    static SkillMst.Motion MotionOf(int resourceId, int superArmor)
    {
        // Resource 0 stands for no motion; the default has no asset name, so IsValid is false.
        if (resourceId == 0) return default;
        MasterUtil.GetResourceFile(resourceId, out var assetName, out var bundleName);
        return new SkillMst.Motion { AssetName = assetName, Bundlename = bundleName, SuperArmor = superArmor };
    }

    /// <summary>
    /// Entry i fills places 2i and 2i + 1, so the entries 12:3 and 40 become 12, 3, 40, -1. The -1
    /// marks an entry without a colour trigger.
    /// </summary>
    static int[] EffectPairs(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var entries = text.Split(UtilityConst.Connma);
        var pairs = new int[entries.Length * 2];
        for (var i = 0; i < entries.Length; i++)
        {
            var entry = new PackedText(entries[i]);
            pairs[i * 2] = entry.Number(0);
            pairs[i * 2 + 1] = entry.Number(1, -1);
        }
        return pairs;
    }

    /// <summary>
    /// Null, empty or unreadable text gives 0, and the invariant culture keeps the result
    /// independent of the device's language.
    /// </summary>
    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
