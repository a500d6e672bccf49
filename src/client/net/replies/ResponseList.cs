using System.Diagnostics.CodeAnalysis;
using Codes = Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>Which response takes which table of a reply, and how.</summary>
public sealed class ResponseList
{
    public readonly record struct Entry(Func<BaseResponse> Create, ReceiveMode Mode);

    readonly Dictionary<string, Entry> entries = [];

    public ResponseList()
    {
        Add<ABVersionDataMstResponse>(Codes.T_AB_VER_DATA_MST);
        Add<AssetBundleVersionMstResponse>(Codes.T_ASSETBUNDLE_VERSION_MST);
        Add<VersionMstResponse>(Codes.T_VERSION_MST);
        Add<UserInfoResponse>(Codes.T_USER_INFO);
        Add<OpeDeviceResponse>(Codes.T_OPE_DEVICE);
        Add<SignalKeyResponse>(Codes.T_SIGNAL_KEY);
        Add<VersionInfoResponse>(Codes.T_VERSION_INFO);
        Add<UnifiedVersionInfoRespponse>(Codes.T_UNIFIED_VERSION_INFO);
        Add<OperationSettingResponse>(Codes.T_OPERATION_SETTING);
        Add<BootResultResponse>(Codes.T_BOOT_RESULT);

        Add<MonsterMstResponse>(Codes.T_MONSTER_MST);
        Add<UserMonsterDictInfoResponse>(Codes.T_USER_MONSTER_DICT_INFO);
        Add<UserQuestInfoResponse>(Codes.T_USER_QUEST_INFO, Codes.T_USER_QUEST_INFO_UPDATE);
        Add<OpeQuestResponse>(Codes.T_OPE_QUEST);
        Add<WaveBattleInfoResponse>(Codes.T_WAVE_BATTLE_INFO);
        Add<QuestPhaseMstResponse>(Codes.T_QUEST_PHASE_MST);
        Add<QuestResultResponse>(Codes.T_QUEST_RESULT);
        Add<QuestResumeInfoResponse>(Codes.T_QUEST_RESUME_INFO);
        Add<UserQuestStartInfoResponse>(Codes.T_USER_QUEST_START_INFO);

        Add<UserSoulInfoResponse>(Codes.T_USER_SOUL_INFO);
        Add<UserSoulSpotInfoResponse>(Codes.T_USER_SOUL_SPOT_INFO, Codes.T_USER_SOUL_SPOT_INFO_UPDATE);
        Add<UserGoldMineInfoResponse>(Codes.T_USER_GOLD_MINE_INFO, Codes.T_USER_GOLD_MINE_INFO_UPDATE);
        Add<UserConquerQuestInfoResponse>(Codes.T_USER_CONQUER_QUEST_INFO);
        Add<UserOrbInfoResponse>(Codes.T_USER_ORB_INFO);
        Add<OpeCycleAreaUpdateResponse>(Codes.T_OPE_CYCLE_AREA_UPDATE);
        Add<OpeQuizResponse>(Codes.T_OPE_QUIZ);

        Add<UserArenaInfoResponse>(Codes.T_USER_ARENA_INFO);
        Add<UserArenaShieldInfoResponse>(Codes.T_USER_ARENA_SHIELD_INFO);
        Add<UserArenaDailyBonusInfoResponse>(Codes.T_USER_ARENA_DAILY_BONUS_INFO);
        Add<ArenaMatchingUserInfoResponse>(Codes.T_ARENA_MATCHING_USER_INFO);
        Add<ArenaEnemyInfoResponse>(Codes.T_ARENA_ENEMY_INFO);
        Add<ArenaBattleLogListResponse>(Codes.T_ARENA_BATTLE_LOG_LIST);
        Add<ArenaBattleEndResultResponse>(Codes.T_ARENA_BATTLE_END_RESULT);
        Add<OpeArenaBattleLogUploadResponse>(Codes.T_OPE_ARENA_BATTLE_LOG_UPLOAD);
        Add<OpeArenaDailyBonusReceiveResponse>(Codes.T_OPE_ARENA_DAILY_BONUS_RECEIVE);
        Add<ArenaBattleResultResponse>(Codes.T_ARENA_BATTLE_RESULT);

        Add<GachaScheduleMstResponse>(Codes.T_GACHA_SCHEDULE_MST);
        Add<GachaMstResponse>(Codes.T_GACHA_MST);
        Add<GachaDetailMstResponse>(Codes.T_GACHA_DETAIL_MST);
        Add<UserGachaInfoResponse>(Codes.T_USER_GACHA_INFO, Codes.T_USER_GACHA_INFO_UPDATE);
        Add<OpeCycleGachaUpdateResponse>(Codes.T_OPE_CYCLE_GACHA_UPDATE);
        Add<GachaLotResultResponse>(Codes.T_GACHA_LOT_RESULT);

        Add<UserTeamInfoResponse>(Codes.T_USER_TEAM_INFO);
        Add<UserDeckInfoResponse>(Codes.T_USER_DECK_INFO);
        Add<UserUnitDressInfoResponse>(Codes.T_USER_UNIT_DRESS_INFO, Codes.T_USER_UNIT_DRESS_INFO_UPDATE);
        Add<UserUnitDressEquipInfoResponse>(
            Codes.T_USER_UNIT_DRESS_EQUIP_INFO, Codes.T_USER_UNIT_DRESS_EQUIP_INFO_UPDATE);
        Add<UserUnitInfoResponse>(Codes.T_USER_UNIT_INFO, Codes.T_USER_UNIT_INFO_UPDATE);
        Add<UserUnitLearningSkillInfoResponse>(
            Codes.T_USER_UNIT_LEARNING_SKILL_INFO, Codes.T_USER_UNIT_LEARNING_SKILL_INFO_UPDATE);
        Add<UserUnitPassiveSkillInfoResponse>(
            Codes.T_USER_UNIT_PASSIVE_SKILL_INFO, Codes.T_USER_UNIT_PASSIVE_SKILL_INFO_UPDATE,
            Codes.T_USER_UNIT_PASSIVE_SKILL_INFO_DELETE);
        Add<UserUnitSkillInfoResponse>(
            Codes.T_USER_UNIT_SKILL_INFO, Codes.T_USER_UNIT_SKILL_INFO_UPDATE, Codes.T_USER_UNIT_SKILL_INFO_DELETE);
        Add<OpeUnitResponse>(Codes.T_OPE_UNIT);

        Add<UserBeastInfoResponse>(
            Codes.T_USER_BEAST_INFO, Codes.T_USER_BEAST_INFO_UPDATE);
        Add<UserArkInfoResponse>(Codes.T_USER_ARK_INFO, Codes.T_USER_ARK_INFO_UPDATE);
        Add<UserItemEquipInfoResponse>(
            Codes.T_USER_ITEM_EQUIP_INFO, Codes.T_USER_ITEM_EQUIP_INFO_UPDATE);
        Add<UserItemImportantInfoResponse>(
            Codes.T_USER_ITEM_IMPORTANT_INFO, Codes.T_USER_ITEM_IMPORTANT_INFO_UPDATE);
        Add<UserItemMaterialInfoResponse>(
            Codes.T_USER_ITEM_MATERIAL_INFO, Codes.T_USER_ITEM_MATERIAL_INFO_UPDATE);
        Add<UserItemUnitSoulInfoResponse>(
            Codes.T_USER_ITEM_UNIT_SOUL_INFO, Codes.T_USER_ITEM_UNIT_SOUL_INFO_UPDATE);
        Add<OpeArkResponse>(Codes.T_OPE_ARK);
        Add<OpeItemSellResponse>(Codes.T_OPE_ITEM_SELL);
        Add<ItemOverflowInfoResponse>(Codes.T_ITEM_OVERFLOW_INFO);

        Add<CampaignShopScheduleMstResponse>(Codes.T_CAMPAIGN_SHOP_SCHEDULE_MST);
        Add<CampaignSpShopScheduleMstResponse>(Codes.T_CAMPAIGN_SP_SHOP_SCHEDULE_MST);
        Add<RedCrystalShopScheduleMstResponse>(Codes.T_RED_CRYSTAL_SHOP_SCHEDULE_MST);
        Add<EventShopScheduleMstResponse>(Codes.T_EVENT_SHOP_SCHEDULE_MST);
        Add<FriendPointShopScheduleMstResponse>(Codes.T_FRIEND_POINT_SHOP_SCHEDULE_MST);
        Add<ZelShopScheduleMstResponse>(Codes.T_ZEL_SHOP_SCHEDULE_MST);
        Add<ArenaPointShopScheduleMstResponse>(Codes.T_ARENA_POINT_SHOP_SCHEDULE_MST);
        Add<UserCampaignShopInfoResponse>(Codes.T_USER_CAMPAIGN_SHOP_INFO, Codes.T_USER_CAMPAIGN_SHOP_INFO_UPDATE);
        Add<UserCampaignSpShopInfoResponse>(
            Codes.T_USER_CAMPAIGN_SP_SHOP_INFO, Codes.T_USER_CAMPAIGN_SP_SHOP_INFO_UPDATE);
        Add<UserEventShopInfoResponse>(Codes.T_USER_EVENT_SHOP_INFO, Codes.T_USER_EVENT_SHOP_INFO_UPDATE);
        Add<UserFriendPointShopInfoResponse>(
            Codes.T_USER_FRIEND_POINT_SHOP_INFO, Codes.T_USER_FRIEND_POINT_SHOP_INFO_UPDATE);
        Add<UserRedCrystalShopInfoResponse>(
            Codes.T_USER_RED_CRYSTAL_SHOP_INFO, Codes.T_USER_RED_CRYSTAL_SHOP_INFO_UPDATE);
        Add<UserZelShopInfoResponse>(Codes.T_USER_ZEL_SHOP_INFO, Codes.T_USER_ZEL_SHOP_INFO_UPDATE);
        Add<UserArenaPointShopInfoResponse>(
            Codes.T_USER_ARENA_POINT_SHOP_INFO, Codes.T_USER_ARENA_POINT_SHOP_INFO_UPDATE);
        Add<UserShopSwitchInfoResponse>(Codes.T_USER_SHOP_SWITCH_INFO, Codes.T_USER_SHOP_SWITCH_INFO_UPDATE);
        Add<OpeCycleShopUpdateResponse>(Codes.T_OPE_CYCLE_SHOP_UPDATE);
        Add<OpeShopBuyResponse>(Codes.T_OPE_SHOP_BUY);

        Add<UserActualInfoResponse>(Codes.T_USER_ACTUAL_INFO);
        Add<UserArchiveInfoResponse>(Codes.T_USER_ARCHIVE_INFO, Codes.T_USER_ARCHIVE_INFO_UPDATE);
        Add<UserDiamondInfoResponse>(Codes.T_USER_DIAMOND_INFO);
        Add<UserDiamondPayInfoResponse>(Codes.T_USER_DIAMOND_PAY_INFO);
        Add<UserDiamondFreeInfoResponse>(Codes.T_USER_DIAMOND_FREE_INFO);
        Add<UserSwitchTypeInfoResponse>(Codes.T_USER_SWITCH_TYPE_INFO, Codes.T_USER_SWITCH_TYPE_INFO_UPDATE);
        Add<UserPurchaseSettingInfoResponse>(Codes.T_USER_PURCHASE_SETTING_INFO);
        Add<OpeCycleHomeUpdateResponse>(Codes.T_OPE_CYCLE_HOME_UPDATE);

        Add<FriendLeadUnitInfoResponse>(Codes.T_FRIEND_LEAD_UNIT_INFO, delete: Codes.T_FRIEND_LEAD_UNIT_INFO_DEL);
        Add<FriendLeadUnitInfoResResponse>(Codes.T_FRIEND_LEAD_UNIT_INFO_RES);
        Add<FriendLeadUnitInfoReinResponse>(Codes.T_FRIEND_LEAD_UNIT_INFO_REIN);
        Add<FriendLeadUnitInfoReqResponce>(Codes.T_FRIEND_LEAD_UNIT_INFO_REQ);
        Add<FriendLeadUnitSearchInfoResponce>(Codes.T_FRIEND_LEAD_UNIT_INFO_SEARCH);
        Add<FriendLeadUnitInfoSugResponce>(Codes.T_FRIEND_LEAD_UNIT_INFO_SUGGEST);
        Add<FriendLeadUnitInfoResponseResume>(Codes.T_FRIEND_LEAD_UNIT_INFO_RESUME);
        Add<UserGiftInfoResponse>(Codes.T_USER_GIFT_INFO);
        Add<FriendUseInfoResponse>(Codes.T_FRIEND_USE_INFO);
        Add<OpeCycleFriendUpdateResponse>(Codes.T_OPE_CYCLE_FRIEND_UPDATE);

        Add<LoginBonusScheduleMstResponse>(Codes.T_LOGIN_BONUS_SCHEDULE_MST);
        Add<NoticeMstResponse>(Codes.T_NOTICE_MST);
        Add<UserMailInfoResponse>(Codes.T_USER_MAIL_INFO);
        Add<UserLoginBonusInfoResponse>(Codes.T_USER_LOGIN_BONUS_INFO, Codes.T_USER_LOGIN_BONUS_INFO_UPDATE);
        Add<UserNoticeSwitchInfoResponse>(Codes.T_USER_NOTICE_SWITCH_INFO, Codes.T_USER_NOTICE_SWITCH_INFO_UPDATE);
        Add<UserMissionInfoResponse>(Codes.T_USER_MISSION_INFO);
        Add<UserChallengeInfoResponse>(Codes.T_USER_CHALLENGE_INFO, Codes.T_USER_CHALLENGE_INFO_UPDATE);
        Add<OpeNoticeResponse>(Codes.T_OPE_NOTICE);

        Add<DungeonCampaignScheduleMstResponse>(Codes.T_DUNGEON_CAMPAIGN_SCHEDULE_MST);
        Add<DungeonEventScheduleMstResponse>(Codes.T_DUNGEON_EVENT_SCHEDULE_MST);
        Add<LimitedEventScheduleMstResponse>(Codes.T_LIMITED_EVENT_SCHEDULE_MST);
        Add<EventMissionScheduleMstResponse>(Codes.T_EVENT_MISSION_SCHEDULE_MST);
        Add<EventSettingMstResponse>(Codes.T_EVENT_SETTING_MST);
        Add<UserMonsCollectorResponse>(Codes.T_USER_MONS_COLLECTOR_INFO, Codes.T_USER_MONS_COLLECTOR_INFO_UPDATE);
        Add<UserDungeonEventInfoResponse>(Codes.T_USER_DUNGEON_EVENT_INFO, Codes.T_USER_DUNGEON_EVENT_INFO_UPDATE);
        Add<UserEventMissionInfoResponse>(Codes.T_USER_EVENT_MISSION_INFO);
        Add<UserLimitedEventInfoResponse>(Codes.T_USER_LIMITED_EVENT_INFO);
        Add<UserLimitedEventCumulativeRewardInfoResponse>(Codes.T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO);
        Add<OpeCycleEventDungeonUpdateResponse>(Codes.T_OPE_CYCLE_EVENT_DUNGEON_UPDATE);
        Add<LimitedEventQuestResultResponse>(Codes.T_LIMITED_EVENT_QUEST_RESULT);
    }

    public IReadOnlyDictionary<string, Entry> Entries => entries;

    /// <summary>A fresh response for a table; none when the client doesn't know the code.</summary>
    public bool TryCreate(string code, [NotNullWhen(true)] out BaseResponse? response)
    {
        response = null;
        if (!entries.TryGetValue(code, out var entry)) return false;
        response = entry.Create();
        response.SetReceiveMode(entry.Mode);
        return true;
    }

    void Add<T>(string table, string? update = null, string? delete = null)
        where T : BaseResponse, new()
    {
        entries.Add(table, new(() => new T(), ReceiveMode.Default));
        if (update is not null) entries.Add(update, new(() => new T(), ReceiveMode.Update));
        if (delete is not null) entries.Add(delete, new(() => new T(), ReceiveMode.Delete));
    }
}
