/*
 * Checks how MstManager turns raw master rows into the records that battles use: packed texts are
 * split into numbers, gaps get defaults and ids are followed into other tables. A test adds rows
 * to its own MasterTables, calls Load and then asks the manager for records. The tests of buff
 * kinds and formations need no tables.
 */
using Tessary.Battle.Data;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

public class MstManagerTests
{
    readonly MasterTables tables = new();
    /// <summary>
    /// One instance serves all tests, which reuse ids such as 1 and 7 with different rows.
    /// </summary>
    readonly MstManager records = MstManager.Instance;

    /// <summary>
    /// Init comes after the tables are in place, and has to drop records of earlier tests, as the
    /// manager keeps those it has built.
    /// </summary>
    void Load()
    {
        tables.Load();
        records.Init();
    }

    /// <summary>
    /// The numbers are type, range, nearest, farthest, depth and warp. When left out, nearest and
    /// farthest become 400 and 600 for a range of 500; an unreadable nearest becomes the range
    /// itself, and a farthest of -1 becomes 100000.
    /// </summary>
    [Theory]
    [InlineData("2:500", 400, 600, 300, -1)]
    [InlineData("2:500:x:-1:y:z", 500, 100000, 300, -1)]
    [InlineData("2:500:10:20:30:40", 10, 20, 30, 40)]
    public void ASkillsRangeFillsItsGaps(string text, int nearest, int farthest, int depth, int warp)
    {
        tables.Add(sheet => new Tessary.Master.SkillMst { SKILL_ID = 1, SHOT_RANGE_INFO = sheet.Text(text) });
        Load();
        var skill = records.GetSkillMst(1);
        Assert.Equal((2, 500), (skill.AccessType, skill.AccessRange));
        Assert.Equal((nearest, farthest, depth, warp),
            (skill.AccessRangeMin, skill.AccessRangeMax, skill.AccessRangeZ, skill.AccessWarpFrame));
    }

    [Fact]
    public void OnlyIndexedSkillsListWhatTheyUse()
    {
        // Both rows carry the same texts and costs, so differences in the records come from the
        // id, the type and INDEX_FIXED.
        Tessary.Master.SkillMst Row(SheetWriter sheet, int id, int indexed) => new()
        {
            SKILL_ID = id,
            SKILL_TYPE = id,
            INDEX_FIXED = indexed,
            INVOKE_COST = 3,
            EFFECT_INFO = sheet.Text("3001:2,,3002:x"),
            BULLET_INFO = sheet.Text("701:702"),
            MAIN_RESOURCE_ID = 8,
            MAIN_SUPERARMOR = 5,
        };
        tables.Add(sheet => Row(sheet, 1, 1), sheet => Row(sheet, 4, 0));
        tables.Add(sheet => new SkillExplainMst { SKILL_ID = 1, LV = 1, EXPLAIN_SHORT = sheet.Text("hits") },
            sheet => new SkillExplainMst { SKILL_ID = 4, LV = 1, EXPLAIN_SHORT = sheet.Text("calls") });
        tables.Add(sheet => new ResourceMst { RESOURCE_ID = 8, FILE_NAME = sheet.Text("slash") });
        Load();

        var indexed = records.GetSkillMst(1);
        // Each entry between commas gives a pair. The empty one becomes 0 and -1, and the
        // unreadable "x" becomes -1.
        Assert.Equal([3001, 2, 0, -1, 3002, -1], indexed.EffectIds!);
        // An indexed skill without sounds has an empty list, while the skill that is not indexed
        // has null for its lists.
        Assert.Empty(indexed.SoundIds!);
        // The asset name comes from resource 8, the description from SkillExplainMst, and the cost
        // of 3 is held in thousandths as 3000.
        Assert.Equal(("slash", 5, 3000, "hits"),
            (indexed.Main.AssetName, indexed.Main.SuperArmor, indexed.Sp, indexed.Description));
        Assert.Equal((true, false), (indexed.Main.IsValid(), indexed.Standby.IsValid()));
        // The argument is an index going in and a bullet id coming out: 1 picks 702 from
        // "701:702", while 2 is past the end and stays unchanged.
        int first = 1, beyond = 2;
        Assert.Equal((true, false), (indexed.GetBulletIdByIndex(ref first), indexed.GetBulletIdByIndex(ref beyond)));
        Assert.Equal((702, 2), (first, beyond));

        // The explanation row for skill 4 exists, yet its description stays null.
        var summon = records.GetSkillMst(4);
        Assert.Equal((null, null, null), (summon.EffectIds, summon.BulletIds, summon.Description));
        Assert.True(summon.GetBulletIdByIndex(ref beyond));
        // A found record is built once and returned again; an unknown id gives a record with id 0,
        // not null.
        Assert.Same(summon, records.GetSkillMst(4));
        Assert.Equal(0, records.GetSkillMst(9).SkillId);
    }

    [Fact]
    public void BulletsGatherWhatTheyHitWith()
    {
        // Entries of HIT_EFFECT are split at "@". "0:9001:1" is delay, effect and colour trigger;
        // "x:9002" is dropped for its unreadable delay; "4::" is kept without an effect.
        tables.Add(sheet => new Tessary.Master.BulletMst
        {
            BULLET_ID = 7,
            PARAM = sheet.Text("1:2:30:-40:1"),
            BULLET_COLLISION = sheet.Text("3"),
            HIT_DAMAGE = sheet.Text("6:0"),
            HIT_EFFECT = sheet.Text("0:9001:1@x:9002@4::"),
            HIT_SE = sheet.Text("0:"),
        });
        tables.Add(sheet => new Tessary.Master.CollisionMst { COLLISION_ID = 3, PARAM = sheet.Text("50:0") });
        // A scale is stored in hundredths, so 150 becomes 1.5.
        tables.Add(_ => new Tessary.Master.EffectMst { EFFECT_ID = 9001, SCALE = 150 });
        Load();

        var bullet = records.GetBulletMst(7);
        Assert.Equal(new IntVector(30, -40, 0), bullet.KnockBack);
        Assert.Equal((1, 2, true, 6, 0),
            (bullet.HitType, bullet.KnockBackType, bullet.EnableKnockBackZ, bullet.PopDelay, bullet.HitSe));
        Assert.Equal([50, 0], bullet.Collision!.Param);
        Assert.Equal([(0, 1.5f, 1), (4, null, 0)],
            bullet.Effects!.Select(effect => (effect.EffDelay, effect.HitEffect?.Scale, effect.ColorTrigger)));

        // An unknown bullet gives an empty record that is new on each call and is not kept.
        Assert.Equal(0, records.GetBulletMst(8, silently: true).BulletId);
        Assert.NotSame(records.GetBulletMst(8, silently: true), records.GetBulletMst(8, silently: true));
    }

    /// <summary>
    /// With seven numbers, the cast super armor takes over the super armor, 10, and the later
    /// numbers move up by one place. With eight, the third number, 15, is used.
    /// </summary>
    [Theory]
    [InlineData("1:10:60:5:20:3:7", 10)]
    [InlineData("1:10:15:60:5:20:3:7", 15)]
    public void BulletLevelsMayLeaveOutTheirThirdNumber(string param, int castSuperArmor)
    {
        tables.Add(sheet => new BulletLvInfoMst
        {
            BULLET_ID = 7,
            LV = 2,
            BULLET_PARAM = sheet.Text(param),
            PROCESS_INFO = sheet.Text("501:x:top:-3@:5@502:100"),
        });
        tables.Add(_ => new Tessary.Master.BulletMst { BULLET_ID = 7 });
        tables.Add(sheet => new Tessary.Master.VibrationMst { VIBRATION_ID = 7, PARAM = sheet.Text("1:250:30:1500") });
        Load();

        var level = records.GetBulletLvMst(7, 2);
        Assert.Same(records.GetBulletMst(7), level.Bullet);
        Assert.Equal((true, 10, castSuperArmor, 60, 5, 20, 3), (level.Guard, level.SuperArmor, level.CastSuperArmor,
            level.Time, level.VitDamage, level.Ether, level.HitStop));
        // Width and speed are stored in thousandths: 250 gives 0.25 and 1500 gives 1.5.
        Assert.Equal((0.25f, 30, 1.5f), (level.Vibration!.Width, level.Vibration.Time, level.Vibration.Speed));
        // The unreadable probability "x" becomes 10000, and ":5" is dropped because it has no
        // process id.
        Assert.Equal([(501, 10000), (502, 100)], level.ProcessInfos.Select(info => (info.ProcessID, info.Probability)));
        // A parameter may be a word: "top" stands for 350.
        Assert.Equal([350, -3], level.ProcessInfos[0].Parameters);
        // Unlike skills and bullets, a missing vibration is null.
        Assert.Null(records.GetVibrationMst(0));
    }

    [Fact]
    public void ProcessesAndBuffsFollowTheirConditions()
    {
        tables.Add(_ => new Tessary.Master.ProcessCondMst { PROCESS_COND_ID = 100, HAPPEN_COND = 44 },
            sheet => new() { PROCESS_COND_ID = 2, HAPPEN_COND = 22, LUA_FUNC_NAME = sheet.Text("IsNight") });
        tables.Add(
            sheet => new Tessary.Master.ProcessMst
            {
                PROCESS_ID = 1,
                PROCESS_COND = 100,
                PROCESS_CATEGORY = sheet.Text("3:0:3:5"),
                PARAM_BEHAVIOR = sheet.Text("1:0:2:0:0"),
            },
            sheet => new() { PROCESS_ID = 2, PROCESS_COND = 2, PROCESS_CATEGORY = sheet.Text("0:0") });
        tables.Add(sheet => new Tessary.Master.BuffMst
        {
            BUFF_ID = 1,
            PROCESS_COND = 2,
            PROCESS_COND_PARAM = sheet.Text("60:x"),
        });
        Load();

        var always = records.GetProcessMst(1);
        // Condition 100 gives trigger 1 although its row says 44, whereas condition 2 passes on
        // its 22.
        Assert.Equal((1, false), (always.Trigger, always.AllValues));
        // Without a parameter text there is still one parameter, 0.
        Assert.Equal([0], always.CondParam);
        // "3:0:3:5" loses its zero and the repeated 3; in "1:0:2:0:0" only the zeros at the end
        // go, as positions matter there. If nothing is left, the list is null.
        Assert.Equal([3, 5], always.Categories!);
        Assert.Equal([1, 0, 2], always.ParamBehaviour!);
        var scripted = records.GetProcessMst(2);
        Assert.Equal((22, true, null, null),
            (scripted.Trigger, scripted.AllValues, scripted.Categories, scripted.ParamBehaviour));
        var buff = records.GetBuffMst(1);
        Assert.Equal((22, true), (buff.Trigger, buff.AllValues));
        // The unreadable "x" becomes 0 and keeps its place.
        Assert.Equal([60, 0], buff.CondParam);
    }

    /// <summary>
    /// The kind is a set of bits: 1 for debuff, 8 for status, 16 and 32 both for protected. Ever
    /// needs 32 without 16, so 48 is protected only.
    /// </summary>
    [Theory]
    [InlineData(1, "debuff"), InlineData(8, "status"), InlineData(9, "debuff status"), InlineData(16, "protected")]
    [InlineData(32, "protected ever"), InlineData(48, "protected"), InlineData(0, "")]
    public void TheKindOfABuffTellsWhatItIs(int kind, string expected)
    {
        var buff = new Tessary.Battle.Data.BuffMst { IsDebuff = kind };
        (bool, string)[] marks =
        [
            (buff.isDebuff, "debuff"),
            (buff.isStatusType, "status"),
            (buff.isProtected, "protected"),
            (buff.isEver, "ever"),
        ];
        Assert.Equal(expected, string.Join(' ', marks.Where(mark => mark.Item1).Select(mark => mark.Item2)));
    }

    [Fact]
    public void MotionsAreNames()
    {
        tables.Add(sheet => new MotionMst { MOTION_ID = 3, MOTION_NAME = sheet.Text("atk") });
        Load();
        // An unknown motion gives an empty name, not null.
        Assert.Equal(("atk", ""), (records.GetMotionMst(3), records.GetMotionMst(4)));
    }

    [Fact]
    public void FormationsAreAssets()
    {
        // The "asset" entry names the class to create, and each inner list of three numbers
        // becomes one Vector3.
        var json = """{ "asset": "FormationData", "PositionList": [[1, 0, 2], [-1.5, 0, 0]] }"""u8;
        var formation = Assert.IsType<FormationData>(DataAsset.Read(json, "formation", null));
        Assert.Equal([new Vector3(1, 0, 2), new Vector3(-1.5f, 0, 0)], formation.PositionList);
    }
}
