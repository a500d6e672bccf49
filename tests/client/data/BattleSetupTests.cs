/*
 * Checks how Store turns a stored deck, a quest's characters and waves and a chosen helper into
 * the setup of a battle, and what it notes of the party before one. The constructor, which xUnit
 * runs anew for each test, provides units 101 to 103, one deck and one ark. A test then adds its
 * own rows or entries, has Store build the party, setup or save, and compares the result. The
 * helper has to be chosen through QuestRequest before the setup is created, because
 * CreateBattleSetupInfo takes no arguments.
 */
using SkillMst = Tessary.Master.SkillMst;

namespace Vantrel.Tests;

public class BattleSetupTests : RulesTest
{
    public BattleSetupTests()
    {
        Tables.Load();
        // Starts with no helper chosen, which the empty FriendUserUnitList in the quest test
        // relies on.
        QuestRequest.SetRainforceFriendData(0, false);
        foreach (var id in (int[])[101, 102, 103])
        {
            // Outfit ids are ten times the unit's id and outfit levels equal it, so a number in a
            // result shows which unit it came from.
            Store.UserUnit.PublicInfo.UnitInfoList[id] = new() { UnitID = id, UnitDressID = id * 10, ArkLv = 9 };
            Store.UserUnit.PublicInfo.UnitDressInfoList[id * 10] = new() { UnitDressID = id * 10, Lv = id, Exp = 1 };
        }
        // Both lists hold slot:id pairs. Unit 999 is not owned, slot 1 is empty and ark id x is
        // unreadable, so only slots 0 and 2 reach the party.
        Store.UserUnit.DeckInfoList.Add(new(1, 2, "", "0:101-1:0-2:103-4:999", "2:55-0:0-3:x", 6));
        Store.UserActualInfo.DeckNo = 2;
        Store.UserItem.ArkInfoList[55] = new() { ArkID = 55, Lv = 7 };
    }

    [Fact]
    public void ADeckBecomesAParty()
    {
        var party = Store.DeckToPartyInfo(2, out var beast, out var beastLv, UIDeckData.DeckType.Quest);
        Assert.Equal([(0, 101, 0, 9), (2, 103, 55, 7)],
            party.Select(unit => (unit.Key, unit.Value.UnitID, unit.Value.ArkID, unit.Value.ArkLv)));
        Assert.Equal((6, 1), (beast, beastLv));

        // An ark in the deck that the player no longer has counts as level 1, not as the 9 stored
        // on the unit; that 9 shows only in slot 0, which has no ark.
        Store.UserItem.ArkInfoList.Clear();
        Store.UserItem.BeastInfoList[6] = new() { BeastID = 6, Lv = 3 };
        Assert.Equal(1, Store.DeckToPartyInfo(2, out _, out beastLv, UIDeckData.DeckType.Quest)[2].ArkLv);
        Assert.Equal(3, beastLv);
        Assert.Empty(Store.DeckToPartyInfo(2, out _, out _, UIDeckData.DeckType.ArenaAttack));
    }

    [Fact]
    public void AQuestBringsItsCharactersAndWaves()
    {
        // Entries start with slot and character id. Character 900 takes slot 2 from unit 103, 901
        // adds slot 4, and the entries with id 0 or too few fields are dropped.
        Tables.Add(sheet => new QuestMst { QUEST_ID = 1, NPC_INFO = sheet.Text("2:900:1@4:901:0@1:0:1@5") }).Load();
        Store.SetNpcInfo(1, Store.BattleDataInfo.NpcList);
        // Phases keep the order in which they first arrive, 2 before 1, while the waves inside
        // phase 2 are sorted by MonsterIndex.
        foreach (var (phase, monster) in ((int, int)[])[(2, 1), (1, 1), (2, 0)])
            Store.BattleDataInfo.SetWaveBattleInfo(new() { PhaseNo = phase, PhaseType = 2, MonsterIndex = monster });
        var setup = Store.CreateBattleSetupInfo();

        var player = Assert.Single(setup.UserInfo);
        Assert.Equal([(0, 101, false, true), (2, 900, true, true), (4, 901, true, false)],
            player.UserUnit.UnitInfoList.Select(unit =>
                (unit.Key, unit.Value.UnitID, unit.Value.IsNpc, unit.Value.Visible)));
        Assert.True(player.UserUnit.UnitInfoList[2].Operatable);
        Assert.Equal([2, 1], setup.PhaseList.Keys);
        Assert.Equal([0, 1], setup.PhaseList[2].Wave!.Select(wave => wave.MonsterIndex));
        Assert.Empty(setup.FriendUserUnitList);
    }

    [Fact]
    public void AFriendStandsInTheLastSlot()
    {
        Store.FriendLeadUnitInfoReinList[77] =
            new() { FriendID = 77, HandleName = "Ann", UnitDressID = 1020, UnitDressLV = 50, SkillInfo = "4" };
        QuestRequest.SetRainforceFriendData(77, true);
        var setup = Store.CreateBattleSetupInfo();

        // A friend's unit carries the friend's id, 77, as its UnitID, and FriendUserUnitList uses
        // the same key.
        var unit = setup.UserInfo[0].UserUnit.UnitInfoList[3];
        Assert.Equal((77, 1020, 50, true, false, 3),
            (unit.UnitID, unit.UnitDressID, unit.Level, unit.IsSupport, unit.IsNpc, unit.UnitIndex));
        Assert.Equal(("Ann", "4"),
            (setup.FriendUserUnitList[77].HandleName, setup.FriendUserUnitList[77].UnitDressEquipInfo.MagicInfo));
    }

    [Fact]
    public void ACharacterBringsItsOwnOutfit()
    {
        Tables.Add(sheet =>
            new NpcMst { NPC_ID = 9, NAME = sheet.Text("Guest"), LV = 21, HP = 70, UNIT_DRESS_ID = 1020 }).Load();
        QuestRequest.SetRainforceNpcData(9, true);
        var setup = Store.CreateBattleSetupInfo();

        Assert.True(setup.UserInfo[0].UserUnit.UnitInfoList[3].IsNpc);
        Assert.Equal(70, setup.FriendUserUnitList[9].UnitDressInfo.Hp);
    }

    [Fact]
    public void TheArenaHasOnePhase()
    {
        // This phase must be gone after InitArenaStage, which replaces the list instead of adding
        // to it.
        Store.BattleDataInfo.SetQuestPhaseMst(new() { PhaseNo = 5 }, false);
        Store.InitArenaStage();
        var phase = Assert.Single(Store.BattleDataInfo.QuestPhaseMstList);
        Assert.Equal((1, 2, 11000, 10203), (phase.PhaseNo, phase.PhaseType, phase.BattleBgID, phase.SoundId));

        var setup = Store.CreateArenaBattleSetupInfo();
        Assert.Equal((BattleType.Arena, 2), (setup.BattleType, setup.PhaseList[1].PhaseType));
        Assert.Null(setup.PhaseList[1].Wave);
    }

    [Fact]
    public void ThePartyIsNotedBeforeTheQuest()
    {
        Tables.Add(_ => new SkillMst { SKILL_ID = 10, SWITCH_INDEX = 1 },
            _ => new SkillMst { SKILL_ID = 11, SWITCH_INDEX = 2 }).Load();
        var learned = new UnitLearningSkillInfo();
        learned.SetSkillInfo("7"); // Flags 1, 2 and 3, which is no skill's.
        Store.UserUnit.UnitLearningSkillInfoList[103] = learned;
        // Skill 10 is mastered through flag 1. Skill 11 has flag 2 set too, but its entry with 4
        // AP wins and it counts as unmastered. Skill 12 is kept without a table row, and the entry
        // of unit 101 must not leak into unit 103.
        Store.UserUnit.UnitSkillInfoList.AddRange([new() { UnitID = 103, SkillID = 11, Ap = 4 },
            new() { UnitID = 103, SkillID = 12, Ap = 5 }, new() { UnitID = 101, SkillID = 10 }]);
        Store.BattleDataInfo.NpcList.Add(new() { Index = 1, NpcID = 900 });
        Store.UserTeamInfo.Lv = 30;
        Store.BattleSetupInfo = Store.CreateBattleSetupInfo();

        var save = Store.CreateBattleSaveInfo();
        Assert.Equal(30, save.UserTeamInfo.Lv);
        Assert.Equal([(101, 0, 0, 101), (103, 55, 7, 103)],
            save.UnitList.Select(unit => (unit.unitID, unit.arkID, unit.arkLv, unit.lv)));
        Assert.Equal([new(10, 0, true), new(11, 4, false), new(12, 5, false)], save.UnitList[1].skills!);

        // Same level, one more Exp. The first save must keep its old numbers for the comparison to
        // see a rise.
        Store.UserUnit.PublicInfo.UnitDressInfoList[1030] = new() { Lv = 103, Exp = 2 };
        var diff = BattleSaveInfo.CompareUnitSaveInfo(save.UnitList[1], Store.CreateBattleSaveInfo().UnitList[1]);
        Assert.Equal((true, false), (diff.expUp, diff.levelUp));
    }
}
