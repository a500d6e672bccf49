/*
 * Checks the running record of a battle: phases, money, skill use, damage and what is reported of
 * them. Counts are gathered in WaveBattleInfo and merged into TotalBattleInfo, while
 * BattleDataInfo answers from both and turns them into mission seeds. Each test gets a fresh
 * BattleDataInfo, so expected numbers start from zero.
 */
using static Tessary.Data.BattleInfo;
using SkillMst = Tessary.Battle.Data.SkillMst;

namespace Vantrel.Tests;

public class BattleDataTests
{
    readonly BattleDataInfo battle = new();

    /// <summary>
    /// Only phases 2 and 3 are of the type that forBattle accepts, so asking from 1 finds 2. Phase
    /// 0 means the current one, here 3. Past the last phase comes an object numbered 0, not null.
    /// </summary>
    [Theory]
    [InlineData(1, true, 2)]
    [InlineData(1, false, 1)]
    [InlineData(2, false, 2)]
    [InlineData(4, false, 0)]
    [InlineData(0, true, 3)]
    public void TheNextPhaseThatFitsIsFound(int phaseNo, bool forBattle, int found)
    {
        for (var no = 1; no <= 3; no++)
            battle.SetQuestPhaseMst(new() { PhaseNo = no, PhaseType = no == 1 ? 1 : 2 }, false);
        battle.PhaseNo = 3;

        Assert.Equal(found, battle.GetPhaseMst(phaseNo, forBattle).PhaseNo);
    }

    [Fact]
    public void SkillsNeverGiveMoreMoneyThanWasDropped()
    {
        battle.AddGotZel(100);
        // The amount is capped at the 100 dropped. The later 80 replaces it, and 50 more gives
        // 130, while the original total ignores the changes and reaches 150.
        Assert.Equal(100, battle.ModifyGotZel(150));
        Assert.Equal(80, battle.ModifyGotZel(80));
        battle.AddGotZel(50);
        Assert.Equal((130, 150), (battle.TotalGotZel, battle.TotalOrigGotZel));
    }

    [Fact]
    public void SkillsAreCountedByKindAndUnit()
    {
        var wave = battle.WaveBattleInfo;
        var magic = new SkillMst { SkillId = 10, SkillType = 2, AbsoluteLv = 3 };
        wave.CollectUseSkill(501, magic);
        wave.CollectUseSkill(502, magic);
        wave.CollectUseSkill(501, new() { SkillId = 11, SkillType = 3, AbsoluteLv = 3 });
        wave.CollectUseSkill(501, new() { SkillId = 12, SkillType = 5 });
        wave.CollectUseSkill(501, new() { SkillId = 13, SkillType = 4 });

        // With true the level is a minimum, so asking for 2 finds the uses at level 3; with false
        // it must match exactly. The wave's counts show up here before any merge.
        Assert.Equal((2, 2, 0), (battle.GetMagicLevelCount(3, false), battle.GetMagicLevelCount(2, true),
            battle.GetMagicLevelCount(2, false)));
        Assert.Equal(new Dictionary<int, int> { [10] = 2, [11] = 1 }, wave.UsedMagics);
        Assert.Equal(new Dictionary<int, int> { [501] = 2, [502] = 1 }, wave.UnitUsedMagics);
        Assert.Equal((1, 1), (wave.UnitUsedSpecials[501], battle.GetCombinedCounter(CounterID.NumSpecials)));
    }

    [Fact]
    public void WavesAddUp()
    {
        var total = battle.TotalBattleInfo;
        var wave = battle.WaveBattleInfo;
        total.CollectComboCount(30);
        wave.CollectComboCount(12);
        total.Counter[(int)CounterID.NumBreaks] = 2;
        wave.Counter[(int)CounterID.NumBreaks] = 3;
        total.SetBadStatus(BadStatusType.Poison);
        wave.SetBadStatus(BadStatusType.Seal);
        total.CollectDamage(7, 90, true, false, false);
        wave.CollectDamage(7, 80, true, true, true);
        wave.CollectDamage(null, 999, false, false, false);
        total.AddKnockDownMonsterId(5, 1);
        wave.AddKnockDownMonsterId(5, 2);
        total.SetStoleFromMonster(2, 5);
        wave.SetStoleFromMonster(2, 1);
        wave.SetStoleFromMonster(3, 0);
        wave.AddCapturedSpirit(SpiritType.SpiritTypeIce);
        // Merging twice separates what adds up from what does not: breaks give 2 + 3 + 3 = 8 and
        // weak hits 1 + 1 + 1 = 3, but the longest combo stays 30 and the spirit is listed once.
        total.Merge(wave);
        total.Merge(wave);

        Assert.Equal((30, 8, 3), (total.GetCounter(CounterID.MaxHits), total.GetCounter(CounterID.NumBreaks),
            total.GetCounter(CounterID.NumWeaks)));
        Assert.Equal(1 << 0 | 1 << 6, total.GetCounter(CounterID.BadStatuses));
        // The hit of 999 has no unit, so it is left out, and for unit 7 the larger of 90 and 80
        // stays.
        Assert.Equal(new Dictionary<int, int> { [7] = 90 }, total.UnitMaxDamages);
        Assert.Equal([(5, 5)], total.KnockDownMonsterIds);
        // The first number is the index and the second a bit: bits 5 and 1 at index 2 make 32 + 2
        // = 34. Asking beyond the end gives false.
        Assert.Equal([0, 0, 34, 1], total.StoleFlag);
        Assert.Equal([SpiritType.SpiritTypeIce], total.CapturedSpirits);
        Assert.True(total.IsStoleFromMonster(2, 5));
        Assert.False(total.IsStoleFromMonster(4, 0));
    }

    [Fact]
    public void TheServerHearsOnlyOfWhatHappened()
    {
        // Seed 1 is sent even for an untouched battle; the others appear only once they have
        // something to tell.
        Assert.Equal([(1, "0")], battle.CollectMissionSeedArray().Select(seed => (seed.id, seed.value)));

        battle.TotalBattleInfo.UsedMagics = new() { [10] = 2, [11] = 1 };
        battle.TotalBattleInfo.CollectPassives(7);
        battle.TotalBattleInfo.CollectHeal(3, 50);
        battle.TotalBattleInfo.IncrementCounter(CounterID.NumGuards);
        battle.MaxDamages[0] = 999;
        // Dictionaries are sent as key:value pairs joined by commas. The one heal shows up twice,
        // as the figure 50 and by unit as 3:50.
        Assert.Equal(
            [(1, "0"), (6, "999"), (7, "1"), (11, "1"), (12, "2"), (13, "10:2,11:1"), (17, "50"), (24, "3:50")],
            battle.CollectMissionSeedArray().Select(seed => (seed.id, seed.value)));

        battle.ClearPhase();
        Assert.Single(battle.CollectMissionSeedArray());
    }

    [Fact]
    public void SkillsAreComparedWithThoseBefore()
    {
        List<BattleSaveInfo.SkillSaveInfo> before = [new(1, 10, false), new(2, 10, false), new(3, 0, true)];
        List<BattleSaveInfo.SkillSaveInfo> after =
            [new(1, 10, false), new(2, 0, true), new(3, 0, true), new(4, 5, false)];

        // Skills 1 and 3 are unchanged and get no mark. Skill 4 is missing from the earlier list,
        // which sets its only mark.
        Assert.Equal(
            [new(1, false, false, false), new(2, true, false, true), new(3, false, false, false),
                new(4, false, true, false)],
            BattleSaveInfo.CompareSkillSaveInfo(before, after));
        // Without an earlier list every skill counts as learned.
        Assert.All(BattleSaveInfo.CompareSkillSaveInfo(null, after), diff => Assert.True(diff.learned));
    }
}
