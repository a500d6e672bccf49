/*
 * Lets players live through many days, or come back to a world that has lost some of its content.
 * PassDay moves the clock, signs on and asks for the home update, in that order, so that the
 * sign-on already falls on the new day. The last test edits the saved player file directly, which
 * requires the server to be stopped first and started again afterwards.
 */
namespace Vantrel.Tests;

/// <summary>Players who come for months are neither locked out nor slowed down.</summary>
public sealed class LongLifeTests : ServerTest
{
    const int FirstApplicant = 200000028, KeptBattles = 20;

    [Fact]
    public void WhoOnceLookedIntoTheArenaStillGetsHome()
    {
        SignUp();
        Send(new ArenaInitializeRequest());
        // Runs from 0 to 20 inclusive, so 21 days pass, one more than the battles kept. The player
        // fights nobody here; the entries come from the passing days, and the list must stop at
        // 20.
        for (var day = 0; day <= KeptBattles; day++) PassDay();
        Send(new ArenaGetBattleLogListRequest());
        Assert.Equal(KeptBattles, Store.ArenaBattleLogListList.Count);
    }

    [Fact]
    public void ABusyPlayersFileStopsGrowing()
    {
        SignUp();
        Send(new ArenaInitializeRequest());
        Send(new FriendAgreeRequest(FirstApplicant));
        var file = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        Live(days: 35);
        var size = new FileInfo(file).Length;
        Live(days: 35);
        // A new FileInfo is needed, since one that was read before keeps its old length. The
        // second 35 days may add a quarter at most: 1000 bytes may become 1250.
        Assert.InRange(new FileInfo(file).Length, 0, size * 5 / 4);

        void Live(int days)
        {
            for (var day = 0; day < days; day++)
            {
                PassDay();
                Send(new UpdateLoginBonus());
                Send(new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveMulti, null));
                Send(new FriendGiftSendRequest([FirstApplicant]));
                Send(new FriendListRequest(0));
                // The IDs are copied from the list that the request before has just refreshed.
                Send(new FriendGiftReceiveRequest([.. Store.UserGiftInfoList.Select(static gift => gift.GiftSendID)]));
            }
        }
    }

    /// <summary>An author has tried something, and thrown it away again.</summary>
    [Fact]
    public void WhatTheWorldHasLostIsNeitherWornNorWaitedFor()
    {
        const int Lost = 950, Ren = 101, Hina = 102;
        SignUp();
        // Stops the server before its file is read and rewritten, so that it can't write over the
        // edit.
        Server.Dispose();
        var file = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        var player = new Vantrel.Server.Players.Player(File.ReadAllBytes(file));
        // Remembered before it is overwritten: this is the outfit that Ren must fall back to.
        var outfit = player.Units[Ren].UnitDressID;
        player.Units[Ren].UnitDressID = player.Dresses[Lost].UnitDressID;
        player.Units[Lost].UnitDressID = player.Choice.Value.LeadUnitID = player.Choice.Value.LeadArkID = Lost;
        player.Equipment[outfit].EquipInfo = $"1:{Lost}-2:0-3:0-4:0";
        player.Running.Value.Quest.QuestId = Lost;
        var deck = player.Decks.All[0];
        player.Decks.All[0] = new(deck.DeckType, deck.DeckNo, "", $"0:{Lost}-2:{Hina}", $"0:{Lost}", Lost);
        File.WriteAllBytes(file, player.FindChanges().File!);
        RestartServer();
        SignOn();

        var unit = Store.UserUnit.PublicInfo;
        var party = Store.UserUnit.DeckInfoList[0];
        Assert.Equal((outfit, "1:0-2:0-3:0-4:0"),
            (unit.UnitInfoList[Ren].UnitDressID, unit.UnitDressEquipInfoList[outfit].EquipInfo));
        // The lost unit leaves its place and Hina moves up from 2 to 0; the lost ark and beast
        // become empty and 0.
        Assert.Equal(($"0:{Hina}", "", 0), (party.UnitInfo, party.ArkInfo, party.BeastID));
        Assert.Equal((Ren, 0), (Store.UserActualInfo.LeadUnitID, Store.UserActualInfo.LeadArkID));
        Assert.False(TrySend(new QuestRequest.Restart()));
        // It is there when the world has it again.
        Assert.Contains(Lost, unit.UnitInfoList.Keys);
    }

    void PassDay()
    {
        Machine.Clock.Advance(86400);
        SignOn();
        Send(new CycleHomeUpdate());
    }
}
