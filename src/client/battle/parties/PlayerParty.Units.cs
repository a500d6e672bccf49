using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

/// <summary>From the slots of a deck to units on the stage.</summary>
public sealed partial class PlayerParty
{
    /// <summary>What the rows of outfits and of non-player characters both tell.</summary>
    readonly record struct Body(int Scale, int ForcedMove, string? Attack, string? SubUnits, int AiResource);

    PublicUserUnit Record => manager.BattleInfo.UserInfo[UserIndex].UserUnit;

    /// <param name="userIndex">Its place among the sides of the set-up.</param>
    /// <param name="isDebug">Own units come without their abilities, and the quest forces nobody.</param>
    public void CreateUnit(PublicUserInfo userInfo, int userIndex, bool isDebug)
    {
        UserIndex = userIndex;
        IsRival = manager.IsArena && userIndex != 0;
        foreach (var (slot, info) in userInfo.UserUnit.UnitInfoList) CreatePlayerUnit(slot, info, isDebug);
        if (!manager.IsArena && !isDebug) ForceMembers();
        if (UserIndex == 0 && UnitList.Find(unit => unit.Operatable) is PlayerUnit first)
        {
            first.IsOperationUnit = true;
            manager.Leadership.Unit = first;
        }
        CreateSummonSkill(userInfo.BeastID, userInfo.BeastLv);
    }

    /// <summary>A unit joins while the battle runs.</summary>
    /// <returns>Its id; 0 when none was made.</returns>
    public int AddPlayerUnit(int slot, UnitInfo info)
    {
        var unit = CreatePlayerUnit(slot, info, false);
        return unit != null ? unit.GetUniqueID() : 0;
    }

    /// <returns>Null for one that isn't to be seen, and for one that is there already: that one stays.</returns>
    public PlayerUnit? CreatePlayerUnit(int slot, UnitInfo info, bool isDebug)
    {
        if (!info.Visible) return null;
        if (Find(info) is not { } present) return info.IsNpc ? CreateNpc(info) : CreateMember(slot, info, isDebug);
        present.Presence.IsLeaving = false;
        Admit(present);
        return null;
    }

    /// <summary>The slot's unit, which may stand at another place than the slot's.</summary>
    public BattleUnit? Find(in UnitInfo info) =>
        FindUnitListIndex(info.UnitID, info.IsNpc, info.IsSupport && !info.IsNpc) is >= 0 and var index
            ? UnitList[index]
            : null;

    /// <param name="id">The friend's for a support unit.</param>
    /// <returns>−1 for none.</returns>
    public int FindUnitListIndex(int id, bool isNpc, bool isSupport) => UnitList.FindIndex(unit =>
        unit.IsNpc == isNpc && (isNpc || unit.IsSupport == isSupport)
        && (isSupport ? unit.Status.UserID : unit.Status.UnitID) == id);

    /// <summary>Some quests are fought by certain outfits: the others only help.</summary>
    void ForceMembers()
    {
        var quest = MasterUtil.GetQuestMst(QuestRequest.QuestID);
        var required = UnitUtil.ParseForceJoinInfo(quest.REQUIRE_UNIT_DRESS_INFOValue());
        if (required.Count == 0) return;
        foreach (var unit in UnitList)
            unit.Operatable = unit.IsMember = !unit.IsNpc && !unit.IsSupport
                && required.Exists(entry => entry.UnitDressID == unit.Status.UnitDressID);
    }

    PlayerUnit CreateNpc(UnitInfo info)
    {
        var row = MasterUtil.GetNpcMst(info.UnitID);
        var texts = MasterUtil.GetNpcMstAccessor();
        var unit = CommonCreateUnit<PlayerUnit>(row.CHARACTER_ID, out var player);
        unit.IsNpc = true;
        unit.IsSupport = info.IsSupport;
        unit.Operatable = unit.IsMember = info.Operatable;
        var place = FreePlace(info.UnitIndex);
        var status = CreateStatus(unit, row, place);
        var body = new Body(row.SCALE, row.FORCED_MOVE, row.PRESET_SKILLValue(texts),
            row.CHARACTER_SUB_INFOValue(texts), row.AI_RESOURCE_ID);
        SetUpUnit(unit, status, player, place, info, body);
        Admit(unit);
        SetUpNpcSkill(status, row);
        return Enlist(unit, body);
    }

    /// <summary>Ids go by the places, so that two can't share one.</summary>
    int FreePlace(int place)
    {
        while (UnitList.Exists(unit => unit.DeckIndex == place)) place++;
        return place;
    }

    /// <summary>One that comes in the middle of a wave waits for its entrance.</summary>
    void Admit(BattleUnit unit)
    {
        if (manager.waveStarted) unit.Visibility.GoAway();
        else unit.Presence.IsAway = false;
        unit.NpcAdded = unit.IsNpc;
    }

    PlayerUnit CreateMember(int slot, UnitInfo info, bool isDebug)
    {
        var row = MasterUtil.GetUnitDressMst(info.UnitDressID);
        var texts = MasterUtil.GetUnitDressMstAccessor();
        var (dress, equip) = FindDress(info);
        UnitUtil.DecodeEquipMasterIds(ref equip);
        var looks = UnitUtil.GetCharacterIndex(equip.EquippedId);
        var unit = CommonCreateUnit<PlayerUnit>(UnitUtil.GetCharacterId(row, looks), out var player);
        unit.IsSupport = info.IsSupport;
        unit.IsFriend = info.IsFriend;
        unit.Operatable = unit.IsMember = true;
        var status = CreateStatus(unit, row, info, slot, looks, ref dress, equip);
        var body = new Body(row.SCALE, row.FORCED_MOVE, row.PRESET_SKILLValue(texts),
            row.CHARACTER_SUB_INFOValue(texts), row.AI_RESOURCE_ID);
        SetUpUnit(unit, status, player, slot, info, body);
        if (info.IsSupport || !isDebug)
        {
            SetUpAbility(status, dress);
            SetupLearningSkill(status, dress);
        }
        return Enlist(unit, body);
    }

    /// <summary>An outfit that the set-up doesn't tell of has the slot's level and wears nothing.</summary>
    (UnitDressInfo, UnitDressEquipInfo) FindDress(UnitInfo info)
    {
        if (info.IsSupport && manager.BattleInfo.FriendUserUnitList.TryGetValue(info.UnitID, out var lent))
            return (lent.UnitDressInfo, lent.UnitDressEquipInfo);
        if (!Record.UnitDressInfoList.TryGetValue(info.UnitDressID, out var dress))
            dress = new() { UnitDressID = info.UnitDressID, Lv = Math.Max(info.Level, 1) };
        if (!Record.UnitDressEquipInfoList.TryGetValue(info.UnitDressID, out var equip)) equip.CreateEmpty();
        return (dress, equip);
    }

    void SetUpUnit(PlayerUnit unit, BattleUnitStatus status, RindlePlayer player, int slot, UnitInfo info, Body body)
    {
        unit.Initializing = true;
        status.Index = UnitList.Count;
        status.logUnit.idx = info.UnitIndex;
        if (status.UnitDressID != 0)
        {
            unit.Movement.moveCurveID = MasterUtil.GetUnitDressMst(status.UnitDressID).MOVE_CURVE_TYPE;
            status.WinTimelineID = BattleLoading.LoadWinTimeline(status.UnitDressID);
        }
        unit.Init(manager, this);
        unit.SetMstData(body.Scale, (ForcedMoveType)body.ForcedMove, 1);
        unit.SetUp(status, player, slot);
        _ = int.TryParse(body.Attack, out var attack);
        SetNormalAttack(status, attack);
        status.SkillSlot[0] = status.NormalAttack!;
    }

    PlayerUnit Enlist(PlayerUnit unit, Body body)
    {
        unit.Hud.SetupPlate(showName: false, showHpBar: manager.IsArena);
        unit.InitAsMainUnit();
        LoadSubUnits(unit, body.SubUnits, new() { aiResourceID = body.AiResource, unitScale = body.Scale });
        LoadAI(unit, body.AiResource, null);
        Add(unit);
        return unit;
    }
}
