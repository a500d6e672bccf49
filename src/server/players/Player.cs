/*
 * Holds a player's state as table objects that the server changes directly, along with some row
 * and table types of its own. How a table is reached depends on its rows: Record has one row at
 * all times, Records looks rows up by id, and Rows is a plain list. Write and Read turn a table
 * into protocol form and back. Changes count for players touched on the Exchange: Finish saves
 * them through PlayerStore.Save and adds the asking player's changes to the reply, whereas Undo
 * has the store restore them.
 */
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

/// <summary>All that belongs to one player: a table a line, in the records that the game has for it.</summary>
public sealed partial class Player
{
    /// <summary>
    /// PlayerStore.Create fills in UserID and FriendID as text: player 1001 gets "1001" and
    /// "100001001". Exchange.Player compares DeviceID with the session's, so writing another device
    /// here makes the old one sign on again.
    /// </summary>
    public readonly Record<T_USER_INFO, UserInfo> Account = new();
    /// <summary>The password with which another device may take the account over, as a hash.</summary>
    public readonly Record<T_OPE_DEVICE, OpeDevice> Transfer = new() { IsSecret = true };
    /// <summary>
    /// Exp counts from the start of the present level, since Progress.AddExperience takes off what
    /// a level cost: with 80 in hand and 50 more, a level that costs 100 leaves 30 in the next. Go
    /// through that method, as it also turns on the new level's switch.
    /// </summary>
    public readonly Record<T_USER_TEAM_INFO, UserTeamInfo> Team = new();
    public readonly Record<T_USER_ACTUAL_INFO, UserActualInfo> Choice = new();
    /// <summary>
    /// One row holds the flags of a whole switch type, packed into SwitchInfo, where Progress reads
    /// and writes them by SWITCH_INDEX. A type without a row counts as off, and Progress asks Has
    /// first because the indexer would add the row.
    /// </summary>
    public readonly Records<T_USER_SWITCH_TYPE_INFO, UserSwitchTypeInfo> Switches = new((ref r) => ref r.SwitchType);
    public readonly Rows<T_USER_ARCHIVE_INFO, UserArchiveInfo> Archive = new();

    /// <summary>
    /// Keyed by UnitID, so Acquire refuses a unit that the player has already, and Owned refuses
    /// one that they lack.
    /// </summary>
    public readonly Records<T_USER_UNIT_INFO, UnitInfo> Units = new((ref r) => ref r.UnitID);
    public readonly Records<T_USER_UNIT_DRESS_INFO, UnitDressInfo> Dresses = new((ref r) => ref r.UnitDressID);
    public readonly Records<T_USER_UNIT_DRESS_EQUIP_INFO, UnitDressEquipInfo> Equipment =
        new((ref r) => ref r.UnitDressID);
    /// <summary>
    /// Shares its key with Units but is a table of its own: adding or removing a unit there leaves
    /// this one as it was.
    /// </summary>
    public readonly Records<T_USER_UNIT_LEARNING_SKILL_INFO, UnitLearningSkillInfo> LearnedSkills =
        new((ref r) => ref r.UnitID);
    /// <summary>
    /// Has no id to look up by, so a row must be searched for in All, and nothing here stops the
    /// same skill from being added twice.
    /// </summary>
    public readonly Rows<T_USER_UNIT_SKILL_INFO, UnitSkillInfo> Skills = new();
    public readonly Rows<T_USER_UNIT_PASSIVE_SKILL_INFO, UnitPassiveSkillInfo> PassiveSkills = new();
    public readonly Rows<T_USER_DECK_INFO, DeckInfo> Decks = new();

    /// <summary>
    /// Paid and free diamonds are separate tables, so a sum or a payment that spans both has to
    /// handle two records.
    /// </summary>
    public readonly Record<T_USER_DIAMOND_PAY_INFO, UserDiamondPayInfo> PaidDiamonds = new();
    public readonly Record<T_USER_DIAMOND_FREE_INFO, UserDiamondFreeInfo> FreeDiamonds = new();
    public readonly Rows<T_USER_PURCHASE_SETTING_INFO, UserPurchaseSettingInfo> PurchaseSetting = new();
    public readonly Records<T_USER_ITEM_EQUIP_INFO, ItemEquipInfo> Equips = new((ref r) => ref r.ItemEquipID);
    public readonly Records<T_USER_ITEM_MATERIAL_INFO, ItemMaterialInfo> Materials =
        new((ref r) => ref r.ItemMaterialID);
    public readonly Records<T_USER_ITEM_IMPORTANT_INFO, ItemImportantInfo> Importants =
        new((ref r) => ref r.ItemImportantID);
    public readonly Records<T_USER_ITEM_UNIT_SOUL_INFO, ItemUnitSoulInfo> UnitSouls =
        new((ref r) => ref r.ItemUnitSoulID);
    public readonly Records<T_USER_ARK_INFO, ArkInfo> Arks = new((ref r) => ref r.ArkID);
    public readonly Records<T_USER_BEAST_INFO, BeastInfo> Beasts = new((ref r) => ref r.BeastID);

    public readonly Record<T_USER_SOUL_INFO, SoulInfo> Souls = new();
    public readonly Records<T_USER_SOUL_SPOT_INFO, SoulSpotInfo> SoulSpots = new((ref r) => ref r.SoulSpotID);
    public readonly Records<T_USER_GOLD_MINE_INFO, GoldMineInfo> GoldMines = new((ref r) => ref r.GoldMineID);
    public readonly Records<T_USER_ORB_INFO, UserOrbInfo> Orbs = new((ref r) => ref r.OrbId);
    public readonly Records<T_USER_CONQUER_QUEST_INFO, UserConquerQuestInfo> Conquests =
        new((ref r) => ref r.ConquerQuestId);

    public readonly Records<T_USER_QUEST_INFO, UserQuestInfo> Quests = new((ref r) => ref r.QuestID);
    public readonly Record<T_USER_MONSTER_DICT_INFO, UserMonsterDictInfo> MonsterBook = new();
    /// <summary>The quest that the player is on, and the enemies that it was started with.</summary>
    public readonly Record<T_QUEST_RESUME_INFO, (QuestResumeInfo Quest, int StartTime)> Running = new();
    /// <summary>
    /// Stands beside Running because that table is told to the game and this one isn't.
    /// </summary>
    public readonly Record<T_QUEST_RUN, QuestRun> QuestRun = new() { IsSecret = true };
    /// <summary>
    /// Saved with the player, so the enemies of a running quest outlast a restart of the server.
    /// </summary>
    public readonly Rows<T_WAVE_BATTLE_INFO, WaveBattleInfo> Enemies = new() { IsSecret = true };

    public readonly Record<T_USER_ARENA_INFO, UserArenaInfo> Arena = new();
    public readonly Records<T_USER_ARENA_SHIELD_INFO, UserArenaShieldInfo> ArenaShields =
        new((ref r) => ref r.ArenaShieldShopId);
    public readonly Records<T_USER_ARENA_DAILY_BONUS_INFO, UserArenaDailyBonusInfo> ArenaBonuses =
        new((ref r) => ref r.ArenaDailyBonusId);

    /// <summary>Whom the player was matched with last.</summary>
    public readonly Record<T_ARENA_MATCHING_USER_INFO, ArenaMatchingUserInfo> Opponent = new() { IsSecret = true };
    public readonly Rows<T_ARENA_ENEMY_INFO, ArenaEnemyInfo> OpponentUnits = new() { IsSecret = true };
    /// <summary>The newest comes first.</summary>
    public readonly Rows<T_ARENA_BATTLE_LOG_LIST, ArenaBattleLogList> ArenaLogs = new() { IsSecret = true };

    public readonly Records<T_USER_GACHA_INFO, UserGachaInfo> Draws = new((ref r) => ref r.GachaDetailId);
    public readonly Records<T_USER_CAMPAIGN_SHOP_INFO, UserCampaignShopInfo> CampaignShop =
        new((ref r) => ref r.CampaignShopId);
    /// <summary>
    /// Has the same row type as CampaignShop but another table type, which gives it its own Code. A
    /// CampaignShopId here is independent of the same number there.
    /// </summary>
    public readonly Records<T_USER_CAMPAIGN_SP_SHOP_INFO, UserCampaignShopInfo> CampaignSpShop =
        new((ref r) => ref r.CampaignShopId);
    /// <summary>
    /// This and the four shops below share UserShopInfo and differ by table type. The same ShopId
    /// can stand in several of them, so a row must be looked up in the right shop's table.
    /// </summary>
    public readonly Records<T_USER_RED_CRYSTAL_SHOP_INFO, UserShopInfo> RedCrystalShop = new((ref r) => ref r.ShopId);
    public readonly Records<T_USER_EVENT_SHOP_INFO, UserShopInfo> EventShop = new((ref r) => ref r.ShopId);
    public readonly Records<T_USER_FRIEND_POINT_SHOP_INFO, UserShopInfo> FriendPointShop = new((ref r) => ref r.ShopId);
    public readonly Records<T_USER_ZEL_SHOP_INFO, UserShopInfo> ZelShop = new((ref r) => ref r.ShopId);
    public readonly Records<T_USER_ARENA_POINT_SHOP_INFO, UserShopInfo> ArenaPointShop = new((ref r) => ref r.ShopId);
    public readonly Rows<T_USER_SHOP_SWITCH_INFO, UserShopSwitchInfo> SeenShops = new();

    public readonly Records<T_USER_MAIL_INFO, UserMailInfo> Mails = new((ref r) => ref r.MailId);
    /// <summary>
    /// The key is a year, so whatever is noted for one TargetYear shares a single row.
    /// </summary>
    public readonly Records<T_USER_NOTICE_SWITCH_INFO, UserNoticeSwitchInfo> ReadNotices =
        new((ref r) => ref r.TargetYear);
    public readonly Records<T_USER_LOGIN_BONUS_INFO, UserLoginBonusInfo> LoginBonuses =
        new((ref r) => ref r.LoginBonusScheduleId);
    public readonly Record<T_USER_MISSION_INFO, UserMissionInfo> Missions = new();
    public readonly Record<T_USER_EVENT_MISSION_INFO, UserEventMissionInfo> EventMissions = new();
    public readonly Rows<T_USER_CHALLENGE_INFO, UserChallengeInfo> Challenges = new();
    public readonly Records<T_USER_DUNGEON_EVENT_INFO, UserDungeonEventInfo> DungeonEvents =
        new((ref r) => ref r.DungeonEventScheduleId);
    public readonly Records<T_USER_LIMITED_EVENT_INFO, UserLimitedEventInfo> LimitedEvents =
        new((ref r) => ref r.EventId);
    public readonly Records<T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO, UserLimitedEventCumulativeRewardInfo>
        LimitedEventRewards = new((ref r) => ref r.EventId);

    /// <summary>
    /// Describes one side only. When a step changes both players' rows, touch both on the Exchange,
    /// so that PlayerStore.Save writes both or neither.
    /// </summary>
    public readonly Records<T_FRIENDSHIP, Friendship> Friendships = new((ref r) => ref r.FriendId) { IsSecret = true };
    public readonly Record<T_LAST_ACCESS, Access> LastAccess = new() { IsSecret = true };
    public readonly Rows<T_USER_GIFT_INFO, UserGiftInfo> Gifts = new();
    /// <summary>
    /// Keyed by UseYmd and not by friend: a second use under the same value finds the same row.
    /// </summary>
    public readonly Records<T_FRIEND_USE_INFO, FriendUseInfo> FriendUse = new((ref r) => ref r.UseYmd);
}

/// <summary>Only in the player's file.</summary>
public sealed class T_FRIENDSHIP() : RecordTable<T_FRIENDSHIP, Friendship>(
    Column(P_FRIEND_ID, (ref r) => ref r.FriendId),
    Column(P_STATE, (ref r) => ref r.State),
    Column(P_FAVORITE, (ref r) => ref r.IsFavorite));

/// <summary>Only in the player's file.</summary>
public sealed class T_QUEST_RUN() : RecordTable<T_QUEST_RUN, QuestRun>(
    Column(P_REIN_FRIEND_ID, (ref r) => ref r.SupportFriendId),
    Column(P_RESET_CNT, (ref r) => ref r.ContinueCnt));

/// <summary>Only in the player's file.</summary>
public sealed class T_LAST_ACCESS() : RecordTable<T_LAST_ACCESS, Access>(
    Column(P_LAST_ACCESS_DATE, (ref r) => ref r.Date));

/// <summary>When the player last signed on or was at home.</summary>
public struct Access
{
    public string Date;
}

/// <summary>Where the player stands with another one.</summary>
public struct Friendship
{
    public enum States
    {
        /// <summary>
        /// No state is 0, so a Friendship whose State was never set is in none of these three.
        /// </summary>
        Friends = 1,
        /// <summary>The player has asked.</summary>
        Asked = 2,
        /// <summary>The other one has asked.</summary>
        WasAsked = 3,
    }

    /// <summary>
    /// The key of Player.Friendships; changing it in a row that is in the table makes the row
    /// answer to another id.
    /// </summary>
    public int FriendId;
    /// <summary>
    /// Seen from the player who holds the row: one and the same request is Asked for the asker and
    /// WasAsked for the other.
    /// </summary>
    public States State;
    public bool IsFavorite;
}

/// <summary>What the server needs to remember of a running quest besides its enemies.</summary>
public struct QuestRun
{
    /// <summary>The supporting player; 0 for none.</summary>
    public int SupportFriendId;
    /// <summary>How often the player went on after a defeat.</summary>
    public int ContinueCnt;
}

/// <summary>A table of a single row.</summary>
public sealed class Record<TTable, TRow>() : PlayerTable(RecordTable<TTable, TRow>.ClassName())
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    /// <summary>
    /// A field and not a property, so that cells can be set in place, as in player.Team.Value.Exp
    /// += 5, and Read can pass it by reference. A property would hand out a copy of a struct row.
    /// </summary>
    public TRow Value = RecordTable<TTable, TRow>.Blank();

    public override JsonKeyValue Write() => RecordTable<TTable, TRow>.Write([Value]);

    public override void Read(JsonKeyValue table)
    {
        // Checked before Value is touched: without rows there is nothing at index 0, and a second
        // row would be lost unnoticed. Thrown while a Player is built from its file, this makes
        // PlayerStore.TryRead give null, and Load turns to the former state.
        if (table.P_VALUES.Length != 1) throw new WireFormatException($"{Code} has {table.P_VALUES.Length} rows");
        RecordTable<TTable, TRow>.ReadInto(table, 0, ref Value);
    }
}

/// <summary>A table whose rows come in any number.</summary>
public sealed class Rows<TTable, TRow>() : PlayerTable(RecordTable<TTable, TRow>.ClassName())
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    /// <summary>
    /// The list itself can't be exchanged, but callers add, remove and reorder its rows freely.
    /// Order can matter: ArenaLogs keeps the newest first.
    /// </summary>
    public readonly List<TRow> All = [];

    public override JsonKeyValue Write() => RecordTable<TTable, TRow>.Write(All);

    public override void Read(JsonKeyValue table)
    {
        // Reading replaces and doesn't append: a table of three rows read over two leaves three,
        // not five.
        All.Clear();
        All.AddRange(RecordTable<TTable, TRow>.Read(table));
    }
}
