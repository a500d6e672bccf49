/*
 * Gathers what a battle needs before it starts. One of the Init methods comes first: it sets the
 * type and phases and adds the player's side as the first entry of UserInfo. AddOpponent then
 * appends the other side of an arena battle, and the AddSupport methods put a helper into the
 * first side. The methods only add to the lists, so an object serves for one battle.
 */
namespace Tessary.Battle;

/// <summary>A battle before it starts: of which kind it is, who takes part, and its phases.</summary>
public sealed partial class BattleSetupInfo
{
    /// <summary>
    /// Serves both as the key in the unit list and as the unit's own index. A deck unit in slot 3
    /// is replaced when support is added.
    /// </summary>
    const int SupportSlot = 3;

    public BattleType BattleType;
    /// <summary>The sides, the player's first.</summary>
    public readonly List<PublicUserInfo> UserInfo = [];
    /// <summary>By the id of the friend or character.</summary>
    public readonly Dictionary<int, SupportUserUnit> FriendUserUnitList = [];
    /// <summary>
    /// By phase number; the arena's only phase has the key 1.
    /// </summary>
    public Dictionary<int, QuestPhaseInfo> PhaseList = [];
    /// <summary>What a win in the arena may loot.</summary>
    public UIArenaMatchingData.Soul[] LootRewardSouls = [];
    /// <summary>
    /// The caller chooses it for a quest; a debug battle sets it itself.
    /// </summary>
    public bool IsDebugView;

    /// <param name="deck">By party slot.</param>
    public void InitForQuest(
        Dictionary<int, UnitInfo> deck, Dictionary<int, QuestPhaseInfo> phaseList, int beastID, int beastLv,
        bool isDebug)
    {
        IsDebugView = isDebug;
        BattleType = BattleType.Quest;
        PhaseList = phaseList;
        UserInfo.Add(CreateOurPublicUserInfo(deck, beastID, beastLv));
    }

    /// <param name="deck">By party slot.</param>
    public void InitForArena(Dictionary<int, UnitInfo> deck, int beastID, int beastLv)
    {
        BattleType = BattleType.Arena;
        UserInfo.Add(CreateOurPublicUserInfo(deck, beastID, beastLv));
        PhaseList = ArenaPhases();
    }

    /// <summary>A battle that asks nothing of the player's data, and tells nobody of its end.</summary>
    public void InitForDebugBattle(
        Dictionary<int, UnitInfo> deck, Dictionary<int, QuestPhaseInfo> phaseList, int beastID, int beastLv)
    {
        BattleType = BattleType.Quest;
        PhaseList = phaseList;
        IsDebugView = true;
        var units = new PublicUserUnit();
        units.CopyUnitInfoList(deck);
        // Only the deck and the beast are filled in. User, league, dress and gear entries keep
        // their defaults, since the player's stored data isn't read.
        UserInfo.Add(new() { UserUnit = units, BeastID = beastID, BeastLv = beastLv });
    }

    /// <summary>
    /// Builds a new dictionary for each call, so no two setups share one.
    /// </summary>
    static Dictionary<int, QuestPhaseInfo> ArenaPhases() =>
        new() { [1] = new() { PhaseType = (int)QuestPhaseType.Battle } };

    /// <summary>The other side of an arena battle, as the matching has found it.</summary>
    public void AddOpponent(UIArenaMatchingData matching)
    {
        var units = new PublicUserUnit();
        // A dress id of 0 marks an entry without a unit, which gets no slot at all.
        foreach (var unit in matching.Units.Where(static unit => unit.UnitDressId != 0))
        {
            var dress = unit.UnitDressId;
            // TryAdd keeps the first entry where a slot or dress comes twice; a plain Add would
            // throw.
            units.UnitInfoList.TryAdd(unit.DeckNo, new()
            {
                UnitID = dress, UnitDressID = dress, Level = unit.UnitDressLv, ArkID = unit.ArkId, ArkLv = unit.ArkLv,
                Visible = true, UnitIndex = unit.DeckNo,
            });
            units.UnitDressInfoList.TryAdd(dress, new()
            {
                UnitDressID = dress, Lv = unit.UnitDressLv, LimitbreakLv = unit.LimitbreakLv, AwakeLv = unit.AwakeLv,
                AbilityPieceInfo = unit.AbilityPieceInfo,
            });
            units.UnitDressEquipInfoList.TryAdd(dress, new()
            {
                UnitDressID = dress, EquipInfo = unit.EquipInfo, PassiveSkillInfo = unit.PassiveSkillInfo,
                MagicInfo = unit.MagicInfo,
            });
        }
        var user = matching.User;
        LootRewardSouls = user.LootRewardSouls;
        // Appended, so the player's own side must have been added before, or the opponent would
        // come first. No beast is set for this side.
        UserInfo.Add(new()
        {
            UserID = user.UserId, HandleName = user.HandleName, LeagueID = user.ArenaLeagueId,
            NumTrophies = user.Trophy,
            UserUnit = units,
        });
    }

    /// <summary>
    /// A friend's dress data is put together from the friend's own record, not from the player's
    /// store.
    /// </summary>
    public void AddSupport(FreindLeadUnitInfo friendInfo) => AddSupport(friendInfo, false, new()
    {
        UnitDressID = friendInfo.UnitDressID,
        Lv = friendInfo.UnitDressLV,
        LimitbreakLv = friendInfo.LimitbreakLV,
        AwakeLv = friendInfo.AwakeLV,
        AbilityPieceOpenInfo = friendInfo.AbilityPieceOpenInfo,
        AbilityPieceInfo = friendInfo.AbilityPieceInfo,
    });

    /// <summary>
    /// Here the dress comes from the unit data, while ark, gear and name still come from
    /// friendInfo.
    /// </summary>
    public void AddNpcSupport(UIUnitData unitData, FreindLeadUnitInfo friendInfo) =>
        AddSupport(friendInfo, true, unitData.GetNowDressInfo());

    /// <summary>
    /// The deck says who fights; levels and gear come from the player's stored public info, so that
    /// must be loaded by now.
    /// </summary>
    static PublicUserInfo CreateOurPublicUserInfo(Dictionary<int, UnitInfo> deck, int beastID, int beastLv)
    {
        var store = DataManager.Instance;
        var own = store.UserUnit.PublicInfo;
        var units = new PublicUserUnit();
        units.CopyUnitInfoList(deck);
        units.CopyUnitDressInfo(own.UnitDressInfoList, true);
        units.CopyUnitEquipInfo(own.UnitDressEquipInfoList, true);
        return new()
        {
            UserID = store.UserInfo.UserIDInt,
            HandleName = store.UserInfo.HandleName,
            LeagueID = store.UserArenaInfo.arena_league_id,
            NumTrophies = store.UserArenaInfo.trophy,
            UserUnit = units,
            BeastID = beastID,
            BeastLv = beastLv,
        };
    }

    /// <summary>
    /// Needs the player's side: UserInfo[0] throws if no Init method has run. A second call
    /// replaces the unit in the support slot.
    /// </summary>
    void AddSupport(FreindLeadUnitInfo lead, bool isNpc, UnitDressInfo dress)
    {
        UserInfo[0].UserUnit.UnitInfoList[SupportSlot] = new()
        {
            UnitID = lead.FriendID,
            UnitDressID = lead.UnitDressID,
            Level = lead.UnitDressLV,
            ArkID = lead.ArkID,
            ArkLv = lead.ArkLV,
            IsNpc = isNpc,
            IsSupport = true,
            Operatable = true,
            Visible = true,
            UnitIndex = SupportSlot,
        };
        // The key equals the UnitID given to the slot above, which is how the two are matched. The
        // side's own dress and gear lists stay untouched, so a player's unit in the same dress
        // keeps its own levels.
        FriendUserUnitList[lead.FriendID] = new()
        {
            HandleName = lead.HandleName,
            UnitDressInfo = dress,
            UnitDressEquipInfo = new()
            {
                EquipInfo = lead.EquipInfo,
                PassiveSkillInfo = lead.PassiveInfo,
                MagicInfo = lead.SkillInfo,
            },
        };
    }
}
