/*
 * Tells whether a gain would push the player over the limit for a kind of item. The overloads for
 * a packed text and for an ItemParam reduce their input to kind, id and amount, and the last
 * overload compares these with what OwnedAndLimit finds in the player's data and the master
 * tables. Nothing is changed, so a caller can ask before granting.
 */
namespace Tessary.Util;

public static partial class CommonUtil
{
    public static bool CheckPossesionOverflow(string? itemInfo, int nowCnt)
    {
        // Kind, id and amount in this order, as in "41:1001:5".
        var item = new PackedText(itemInfo);
        return CheckPossesionOverflow((CmnItemType)item.Number(0), item.Number(1), item.Number(2), nowCnt);
    }

    /// <summary>
    /// GetTypicalId matters for souls, whose colour is kept in extType and not in itemID.
    /// </summary>
    public static bool CheckPossesionOverflow(ItemParam itemParam, int nowCnt) =>
        CheckPossesionOverflow(itemParam.type, ItemUtil.GetTypicalId(itemParam), itemParam.amount, nowCnt);

    /// <summary>Whether the player has no room for so many more.</summary>
    /// <param name="nowCnt">Negative to go by what the player has.</param>
    public static bool CheckPossesionOverflow(CmnItemType type, int id, int addCnt, int nowCnt)
    {
        // These kinds have no limit here and must leave early, since OwnedAndLimit would give them
        // a limit of 0.
        if (type is CmnItemType.CmnItemTypeUnitDress or CmnItemType.CmnItemTypeArk
            or CmnItemType.CmnItemTypeItemEquip or CmnItemType.CmnItemTypeBeast)
            return false;
        var (owned, limit) = OwnedAndLimit(type, id);
        // Reaching the limit exactly is allowed: with 95 of 100, adding 5 fits and 6 doesn't. The
        // sum is made in long because it could wrap in int when the limit is int.MaxValue.
        return limit < (long)addCnt + (nowCnt < 0 ? owned : nowCnt);
    }

    static (int Owned, int Limit) OwnedAndLimit(CmnItemType type, int id)
    {
        var store = DataManager.Instance;
        var items = store.UserItem;
        switch (type)
        {
            case CmnItemType.CmnItemTypeDia:
                return (store.TotalDia, DefinedLimit(DefineMstConst.DEFINE_DIAMOND_POSSESSION_LIMIT));
            case CmnItemType.CmnItemTypeZel:
                return (store.TotalZel, DefinedLimit(DefineMstConst.DEFINE_ZEL_POSSESSION_LIMIT));
            case CmnItemType.CmnItemTypeFriendPoint:
                return (store.UserTeamInfo.FriendPoint,
                    DefinedLimit(DefineMstConst.DEFINE_FRIEND_POINT_POSSESSION_LIMIT));
            case CmnItemType.CmnItemTypeItemMaterial:
                return (items.ItemMaterialInfoList.GetValueOrDefault(id).Possession,
                    MasterUtil.GetItemMaterialMst(id).MAX_POSSESSION);
            case CmnItemType.CmnItemTypeItemImportant:
                return (items.ItemImportantInfoList.GetValueOrDefault(id).Possession,
                    MasterUtil.GetItemImportantMst(id).MAX_POSSESSION);
            case CmnItemType.CmnItemTypeItemUnitSoul:
                return (items.ItemUnitSoulInfoList.GetValueOrDefault(id).Possession,
                    MasterUtil.GetItemUnitSoulMst(id).MAX_POSSESSION);
            case CmnItemType.CmnItemTypeSoul:
                var souls = items.SoulInfo;
                // The limit for souls depends on the level of that colour's tank. Every id but
                // blue takes the red amount and level.
                var isBlue = id == (int)SoulType.SoulTypeBlue;
                var (owned, tankLv) = isBlue ? (souls.Blue, souls.BlueTankLv) : (souls.Red, souls.RedTankLv);
                return (owned, MasterUtil.GetSoulTankLvMst(id, tankLv).TANK_MAX);
            default:
                // With a limit of 0, any positive amount of an unlisted kind overflows.
                return (0, 0);
        }
    }

    /// <summary>
    /// Without a defined limit the largest int stands in, which amounts to no limit.
    /// </summary>
    static int DefinedLimit(string key) =>
        MasterUtil.GetDefineNumber(key) ?? int.MaxValue;
}
