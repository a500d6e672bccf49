/*
 * Checks the server's limits on equipping, feeding and liberating units, on a server whose debug
 * commands hand out the goods, and then two calculations that need no request. Equip and Feed each
 * wrap one request and report whether it was accepted.
 */
using Tessary.UI.Calc;
using Tessary.UI.Unit;

namespace Vantrel.Tests;

/// <summary>What the server refuses when units grow and dress, and the rules that need no page.</summary>
public sealed class UnitRulesTests : ServerTest
{
    const int Ren = 101001, Hina = 102001, Raincoat = 101002, Stamp = 101, Cake = 400030;

    [Fact]
    public void AnItemIsWornOnceAndOnlyWhereItMay()
    {
        RestartServer(debugCommands: true);
        SignUp();
        Send(new DebugToolRequest("21"));
        Assert.False(Equip((Ren, "3:3001")));
        Assert.False(Equip((Ren, "5:1002")));
        Assert.False(Equip((Hina, "1:1002")));
        Assert.False(Equip((Ren, "1:1002-2:1001")));
        Assert.True(Equip((Ren, "1:1002-2:2101-3:0-4:0")));
        Send(new DebugToolRequest("55"));
        Assert.False(Equip((Ren, "3:3001"), (Hina, "3:3001")));
        Assert.True(Equip((Ren, "3:3001")));
        Assert.False(Equip((Hina, "3:3001")));
        // The rows of a request count together: Ren's row no longer names 3:3001, which frees the
        // item for Hina at the same moment. Sent alone, Hina's row was refused.
        Assert.True(Equip((Hina, "3:3001"), (Ren, "1:0")));
    }

    [Fact]
    public void OnlyFoodFeedsAndOnlyBelowTheCap()
    {
        RestartServer(debugCommands: true);
        SignUp();
        Send(new DebugToolRequest("22"));
        Assert.False(Feed(Stamp, 1));
        Assert.True(Feed(Cake, 50));
        Assert.False(Feed(Cake, 1));
        Assert.Equal(49, Store.UserItem.ItemMaterialInfoList[Cake].Possession);
    }

    [Fact]
    public void ALiberationCostsSoulsOnceAndRaisesTheRank()
    {
        RestartServer(debugCommands: true);
        SignUp();
        Assert.False(TrySend(new UnitDressLiberationRequest(Raincoat)));
        Send(new DebugToolRequest("26"));
        var before = (Store.UserTeamInfo.Lv, Store.UserTeamInfo.Exp);
        Send(new UnitDressLiberationRequest(Raincoat));
        // Compared as a pair, since a rise in level may leave Exp lower or unchanged.
        Assert.NotEqual(before, (Store.UserTeamInfo.Lv, Store.UserTeamInfo.Exp));
        Assert.False(TrySend(new UnitDressLiberationRequest(Raincoat)));
    }

    /// <summary>
    /// Level 1 takes 10 to fill and level 2 takes 20, so a gain of 29 makes level 2 with 19 over.
    /// 1000 stops at level 3, and the remaining 970 are dropped.
    /// </summary>
    [Theory]
    [InlineData(9, 1, 9)]
    [InlineData(10, 2, 0)]
    [InlineData(29, 2, 19)]
    [InlineData(1000, 3, 0)]
    public void ExperienceFillsLevelsUpToTheCap(int gain, int level, int exp) =>
        Assert.Equal(new(level, exp), new UnitLevel(1, 0).Gain(gain, [10, 20, 30, 40], maxLevel: 3));

    [Fact]
    public void AMergedSkillKeepsItsHigherLevelAndTakesTheNewerFace()
    {
        var sum = new UIUnitDressEnhanceParameter { Skills = [new(7, 2, 7)] };
        sum.Add(new() { Skills = [new(7, 1, 8), new(9, 1, 9)] });
        // Rows with the same first number are merged: of 2 and 1 the higher stays, while the last
        // number comes from the added row. Row 9 is new and goes to the end.
        Assert.Equal([new(7, 2, 8), new(9, 1, 9)], sum.Skills);
        Assert.Null(sum.Magics);
    }

    bool Equip(params (int Dress, string Worn)[] rows) => TrySend(new UnitEquipRequest(
        [.. rows.Select(static row => new EquipEditParam { unitDressId = row.Dress, equipInfo = row.Worn })]));

    bool Feed(int material, int amount) => TrySend(new UnitTuneRequest(Ren,
        [new() { type = CmnItemType.CmnItemTypeItemMaterial, itemID = material, amount = amount }]));
}
