/*
 * Forwards other names to the getters called after the tables, so both names give the same rows
 * and the same answer on a miss. It holds no state of its own. Where a look-up takes an extra
 * parameter, that is dropped before the call is passed on. TryGetArkLvMst is the exception, as it
 * searches its table directly.
 */
using Tessary.Master;
using BulletMst = Tessary.Master.BulletMst;
using MonsterMst = Tessary.Master.MonsterMst;

namespace Tessary.Util;

/// <remarks>Look-ups that aren't called like their table, or take more than its key.</remarks>
public static partial class MasterUtil
{
    public static Accessor<AreaMst> GetAreaMapAccessor() => GetAreaMstAccessor();
    public static AreaMst GetAreaMapMst(int areaId) => GetAreaMst(areaId);
    public static AreaFacilityExplainMst GetAreaFacilitytExplainMst(int id) => GetAreaFacilityExplainMst(id);

    /// <summary>
    /// Conquest look-ups read the ConquerQuest table, so a change to that table's getters reaches
    /// callers of both names.
    /// </summary>
    public static Accessor<ConquerQuestMst> GetConquestMstAccessor() => GetConquerQuestMstAccessor();
    public static ConquerQuestMst GetConquestMst(int conquestId) => GetConquerQuestMst(conquestId);
    public static List<ConquerQuestMst> GetConquestMstList() => GetConquerQuestMstList();

    public static Accessor<EventMissionMst> GetEventMissionMstsAccessor() => GetEventMissionMstAccessor();
    public static Accessor<EventMissionGroupMst> GetEventMissionGrouopMstsAccessor() =>
        GetEventMissionGroupMstAccessor();

    public static Accessor<ChallengeMst> GetChallengeMstsAccessor() => GetChallengeMstAccessor();
    public static List<ChallengeMst> GetChallengeMstsList() => GetChallengeMstList();
    public static Accessor<ChallengeDetailMst> GetChallengeDetailMstsAccessor() => GetChallengeDetailMstAccessor();

    public static Accessor<TreasureHouseRewardMst> GetTreasureRewardMstAccessor() =>
        GetTreasureHouseRewardMstAccessor();
    public static List<TreasureHouseRewardMst> GetTreasureRewardMstList() => GetTreasureHouseRewardMstList();
    public static Accessor<TreasureHouseEventMst> GetTreasureEventMstAccessor() => GetTreasureHouseEventMstAccessor();
    public static List<TreasureHouseEventMst> GetTreasureEventMstList() => GetTreasureHouseEventMstList();

    public static Accessor<GachaEffectMst> GetGachaEffectAccessor() => GetGachaEffectMstAccessor();
    /// <summary>
    /// Takes no id and returns a list, although its name reads like that of a single-row getter.
    /// </summary>
    public static List<MusicCorpsMst> GetMusicCorpsMst() => GetMusicCorpsMstList();

    /// <param name="accessor">Is not used: the row comes from the current load.</param>
    public static MonsterMst GetMonsterMst(Accessor<MonsterMst>? accessor, int monsterId) => GetMonsterMst(monsterId);

    /// <param name="silently">Has no effect.</param>
    public static BulletMst GetBulletMst(int bulletID, bool silently) => GetBulletMst(bulletID);

    /// <summary>
    /// A negative level isn't rejected but wraps: -1 is searched as 4294967295 here, while
    /// GetArkLvMst would search 65535.
    /// </summary>
    public static bool TryGetArkLvMst(out ArkLvMst mst, int id, int lv) =>
        GetArkLvMstAccessor().FindCompositeKey((uint)id, (uint)lv, out mst) >= 0;
}
