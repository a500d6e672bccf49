/*
 * Pairs moves that the server must refuse with moves that it must accept, often the same one
 * before and after something was granted. Begin gives each test a newly started server, a player
 * and the goods it names; Open, Raise and Set report whether the server agreed, so a test reads as
 * a list of moves whose order matters.
 */
namespace Vantrel.Tests;

/// <summary>What the server refuses of skills, boards and conquests, whatever the game sends.</summary>
public sealed class SkillRulesTests : ServerTest
{
    const int Ren = 101001, Hina = 102001, SkillCap = 2;
    const int EmberPiece = 7, BeforeCapPiece = 12, CapPiece = 24;
    const string Ember = "20101", Frost = "20102", Mend = "20105";
    const string Materials = "22", Souls = "26", Magics = "50";

    [Fact]
    public void SkillsMustBeKnownAndFitUnlessTheBoardGrantsThem()
    {
        Begin(Materials);
        Assert.False(Set(Ember));
        Send(new DebugToolRequest(Magics));
        Assert.False(Set(Ember, Frost, Mend));
        Assert.True(Open(EmberPiece));
        Assert.True(Set(Ember, Frost, Mend));
    }

    [Fact]
    public void WhatIsLearnedIsSetWhileThereIsRoom()
    {
        Begin(Materials, Magics);
        Assert.True(Set(Frost, Mend));
        // Opening the piece teaches Ember, which goes into the free place by itself: two skills
        // were set, three are found.
        Assert.True(Open(EmberPiece));
        var set = CommonUtil.FlagDecryptor(Store.UserUnit.PublicInfo.UnitDressEquipInfoList[Ren].MagicInfo);
        Assert.Equal(3, set?.Length);
    }

    [Fact]
    public void AProfileCountsUnitsAndWhatTheyHaveMastered()
    {
        const string Outfits = "27";
        Begin(Outfits, Magics);
        Send(new CycleHomeUpdate());
        var units = Store.UserUnit.PublicInfo.UnitInfoList.Count;
        Assert.Equal((units, units * 6), (Entry("1005"), Entry("1009")));

        static int Entry(string id) =>
            int.Parse(Store.UserArchiveInfoList.Find(entry => entry.ArchiveID == id).ArchiveValue);
    }

    [Fact]
    public void PiecesGoInOrderAndRaiseTheHighestCap()
    {
        Begin(Materials, Souls);
        Assert.False(Open(CapPiece));
        Assert.False(Raise(11));
        // The three run from left to right, so the order counts. The cap piece opens twice, not
        // three times, and afterwards 12 steps are allowed where 11 were too many before.
        Assert.True(Open(BeforeCapPiece) && Open(CapPiece) && Open(CapPiece));
        Assert.False(Open(CapPiece));
        Assert.False(Raise(13));
        Assert.True(Raise(12));
    }

    [Fact]
    public void NobodyIsOutTwiceOrPaidEarly()
    {
        Begin();
        Assert.False(TrySend(new ConquerQuestStartRequest(2, Hina, 1)));
        Send(new ConquerQuestOpenRequest(2));
        Send(new ConquerQuestStartRequest(1, Ren, 1));
        Assert.False(TrySend(new ConquerQuestStartRequest(2, Ren, 1)));
        Assert.False(TrySend(new ConquerQuestRewardReceiveRequest(1)));
        // Sending Hina into the first conquest takes Ren out of it, which is why Ren may then
        // start the second.
        Send(new ConquerQuestStartRequest(1, Hina, 2));
        Send(new ConquerQuestStartRequest(2, Ren, 1));
    }

    void Begin(params string[] goods)
    {
        RestartServer(debugCommands: true);
        SignUp();
        foreach (var id in goods) Send(new DebugToolRequest(id));
    }

    bool Open(int pieceNo) => TrySend(new UnitDressAbilityPieceOpenRequest(Ren, pieceNo));
    bool Raise(int steps) => TrySend(new UnitCostTuneRequest(Ren, SkillCap, steps));

    bool Set(params string[] magics) => TrySend(new UnitSkillEditRequest(
        [new() { unitDressID = Ren, magicInfo = string.Join(',', magics), passiveSkillInfo = "" }]));
}
