using Tessary.Battle;

namespace Tessary.Data;

public sealed partial class DataManager
{
    public BattleDataInfo BattleDataInfo;
    /// <summary>The next battle; null before the first one.</summary>
    public BattleSetupInfo? BattleSetupInfo;
    /// <summary>The party before the quest, to show what grew.</summary>
    public BattleSaveInfo BattleSaveInfo;
    public ArenaSaveInfo ArenaSaveInfo;
    /// <summary>The character that supports the next quest.</summary>
    public UIUnitData RainNpcUnitData;

    /// <summary>Chooses a friend, or one of the players on offer, as the next quest's support.</summary>
    public void SetRainforceFriendData(int id)
    {
        if (FriendLeadUnitInfoList.TryGetValue(id, out var friend)) RainUserInfo = friend;
        else if (FriendLeadUnitInfoReinList.TryGetValue(id, out var offered)) RainUserInfo = offered;
    }

    public void SetRainforceFriendData(FreindLeadUnitInfo rainUserInfo) => RainUserInfo = rainUserInfo;

    /// <summary>Chooses a non-player character as the next quest's support.</summary>
    public void SetRainforceNpcData(int id)
    {
        if (id == 0) return;
        var lead = UnitDataHolder.GetNpcFriendData(MasterUtil.GetNpcMst(id));
        RainNpcUnitData = UnitDataHolder.GetSupportUnitData(id, true, ref lead);
        RainUserInfo = lead;
    }

    /// <summary>Lists the characters that join the party for a quest.</summary>
    public void SetNpcInfo(int questID, List<QuestNpcInfo> list)
    {
        list.Clear();
        var text = MasterUtil.GetQuestMst(questID).NPC_INFOValue();
        foreach (var piece in text?.Split(UtilityConst.Atmark) ?? [])
        {
            var entry = new PackedText(piece);
            if (entry.Number(1) > 0)
                list.Add(new() { Index = entry.Number(0), NpcID = entry.Number(1), Operatable = entry.Number(2) == 1 });
        }
    }

    /// <summary>A deck as the units of a battle, by slot.</summary>
    public Dictionary<int, UnitInfo> DeckToPartyInfo(
        int deckNo, out int beastID, out int beastLv, UIDeckData.DeckType deckType)
    {
        var deck = UserUnit.GetDeckInfo(deckNo, deckType);
        var arks = DeckSlots.Read(deck.ArkInfo);
        var party = new Dictionary<int, UnitInfo>();
        foreach (var (slot, unitId) in DeckSlots.Read(deck.UnitInfo))
        {
            if (!UserUnit.PublicInfo.UnitInfoList.TryGetValue(unitId, out var unit)) continue;
            unit.ArkID = arks.At(slot);
            unit.Visible = true;
            unit.UnitIndex = slot;
            if (unit.ArkID > 0) unit.ArkLv = UserItem.ArkInfoList.TryGetValue(unit.ArkID, out var ark) ? ark.Lv : 1;
            party[slot] = unit;
        }
        beastID = deck.BeastID;
        beastLv = UserItem.BeastInfoList.TryGetValue(beastID, out var beast) ? beast.Lv : 1;
        return party;
    }

    /// <summary>Puts the quest together whose phases and waves the server has sent.</summary>
    public BattleSetupInfo CreateBattleSetupInfo()
    {
        var party = DeckToPartyInfo(UserActualInfo.DeckNo, out var beastId, out var beastLv, UIDeckData.DeckType.Quest);
        foreach (var npc in BattleDataInfo.NpcList)
        {
            party[npc.Index] = new()
            {
                UnitID = npc.NpcID,
                IsNpc = true,
                Operatable = npc.Operatable,
                Visible = npc.Index < 4,
                UnitIndex = npc.Index,
            };
        }
        var phases = BattleDataInfo.WaveBattleInfoList.GroupBy(wave => wave.PhaseNo).ToDictionary(
            phase => phase.Key,
            phase => new QuestPhaseInfo
            {
                PhaseType = phase.First().PhaseType,
                Wave = [.. phase.OrderBy(wave => wave.MonsterIndex)],
            });

        var setup = new BattleSetupInfo();
        setup.InitForQuest(party, phases, beastId, beastLv, false);
        if (QuestRequest.RainforceFriendID != 0) setup.AddSupport(RainUserInfo);
        else if (QuestRequest.RainforceNpcID != 0) setup.AddNpcSupport(RainNpcUnitData, RainUserInfo);
        return setup;
    }

    public BattleSetupInfo CreateArenaBattleSetupInfo()
    {
        var party = DeckToPartyInfo(0, out var beastId, out var beastLv, UIDeckData.DeckType.ArenaAttack);
        var setup = new BattleSetupInfo();
        setup.InitForArena(party, beastId, beastLv);
        return setup;
    }

    /// <summary>Null when the log can't be read.</summary>
    public BattleSetupInfo? CreateArenaWatchSetupInfo(byte[] binary, uint crc, out Battle.Log.BtlLogData.Result result)
    {
        var setup = new BattleSetupInfo();
        result = setup.InitForArenaWatch(binary, crc);
        return setup.loadedData is null ? null : setup;
    }

    /// <summary>Gives the battle the arena's one phase.</summary>
    public void InitArenaStage() => BattleDataInfo.SetQuestPhaseMst(new()
    {
        QuestPhaseGroupId = 1,
        PhaseNo = 1,
        PhaseType = (int)QuestPhaseType.Battle,
        BattleBgID = BattleConstants.ArenaBgID,
        SoundId = BattleConstants.ArenaBgmID,
    }, true);

    /// <summary>Notes how the player's own units of the battle are now.</summary>
    public BattleSaveInfo CreateBattleSaveInfo()
    {
        var save = new BattleSaveInfo();
        if (BattleSetupInfo?.UserInfo is [var player, ..])
        {
            foreach (var unit in player.UserUnit.UnitInfoList.Values)
            {
                if (!unit.IsSupport && !unit.IsNpc)
                    save.UnitList.Add(new() { unitID = unit.UnitID, unitDressID = unit.UnitDressID });
            }
        }
        save.CollectInfo();
        return save;
    }

    void InitializeBattle()
    {
        BattleDataInfo = new();
        BattleSetupInfo = null;
        ArenaSaveInfo = new();
    }
}
