/*
 * Looks up arks, items, soul tanks and beasts, each in a table picked by its Crc32 constant.
 * Accessors are asked for anew on each call, so rows come from the load that is current then, or
 * from an empty accessor when there is none. The single-row getters go through RowOf and can't
 * tell a miss from a hit, while the TryGet forms answer false. The ark lists go through
 * GetSomeoneMstList, which keeps an index per crc until ClearCache runs on a change of masters.
 */
using Tessary.Master;
using static Tessary.Master.MasterConst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <summary>
    /// The crc picks the table and the type argument says how its rows are read, so the two have to
    /// be changed together.
    /// </summary>
    public static Accessor<ArkMst> GetArkMstAccessor() => Table<ArkMst>(ArkMstCrc32);
    public static ArkMst GetArkMst(int arkId) => RowOf(GetArkMstAccessor(), arkId);

    public static Accessor<ArkLvMst> GetArkLvMstAccessor() => Table<ArkLvMst>(ArkLvMstCrc32);
    /// <summary>
    /// Ark and level form one composite key. RowOf keeps only 16 bits of the level, so 65537 would
    /// look up level 1.
    /// </summary>
    public static ArkLvMst GetArkLvMst(int arkId, int level) => RowOf(GetArkLvMstAccessor(), arkId, level);
    /// <summary>
    /// Passes the level as a full uint, without the cut to 16 bits that GetArkLvMst makes. A result
    /// of 0 is a hit too; only a negative one is a miss.
    /// </summary>
    public static bool TryGetArkLvMst(out ArkLvMst mst, int id, int lv) =>
        GetArkLvMstAccessor().FindCompositeKey((uint)id, (uint)lv, out mst) >= 0;

    public static Accessor<ArkPurityMst> GetArkPurityMstAccessor() => Table<ArkPurityMst>(ArkPurityMstCrc32);
    public static ArkPurityMst GetArkPurityMst(int arkId, int disporder) =>
        RowOf(GetArkPurityMstAccessor(), arkId, disporder);
    /// <summary>
    /// The rows come in table order, not sorted by DISPORDER: rows with 2 and then 1 are returned
    /// as 2, 1. That column is only stored in the index entries, and RowsAt doesn't read it.
    /// </summary>
    public static List<ArkPurityMst> GetArkPurityMstList(int arkId) => GetSomeoneMstList(
        arkId, ArkPurityMstCrc32, GetArkPurityMstAccessor,
        GetArkPurityMstPrimaryID, GetArkPurityMstSecondaryID);
    /// <summary>
    /// Groups the rows when the index is built. The cache knows an index by its crc alone, so
    /// whichever call builds it first decides the grouping for later ones.
    /// </summary>
    public static int GetArkPurityMstPrimaryID(ArkPurityMst row) => row.ARK_ID;
    public static int GetArkPurityMstSecondaryID(ArkPurityMst row) => row.DISPORDER;

    public static Accessor<ArkExplainMst> GetArkExplainMstAccessor() => Table<ArkExplainMst>(ArkExplainMstCrc32);
    public static ArkExplainMst GetArkExplainMst(int arkId, int disporder) =>
        RowOf(GetArkExplainMstAccessor(), arkId, disporder);
    public static List<ArkExplainMst> GetArkExplainMstList(int arkId) => GetSomeoneMstList(
        arkId, ArkExplainMstCrc32, GetArkExplainMstAccessor,
        GetArkExplainMstPrimaryID, GetArkExplainMstSecondaryID);
    public static int GetArkExplainMstPrimaryID(ArkExplainMst row) => row.ARK_ID;
    public static int GetArkExplainMstSecondaryID(ArkExplainMst row) => row.DISPORDER;

    public static Accessor<ArkExplainDetailMst> GetArkExplainDetailMstAccessor() =>
        Table<ArkExplainDetailMst>(ArkExplainDetailMstCrc32);
    /// <summary>
    /// An ark without rows gives a new empty list, not null. While the table itself is empty the
    /// index stays empty too, so each call builds it again.
    /// </summary>
    public static List<ArkExplainDetailMst> GetArkExplainDetailMstList(int arkID) => GetSomeoneMstList(
        arkID, ArkExplainDetailMstCrc32, GetArkExplainDetailMstAccessor,
        GetArkExplainDetailMstPrimaryID, GetArkExplainDetailMstSecondaryID);
    public static int GetArkExplainDetailMstPrimaryID(ArkExplainDetailMst row) => row.ARK_ID;
    public static int GetArkExplainDetailMstSecondaryID(ArkExplainDetailMst row) => row.DISPORDER;

    public static Accessor<ArkFragmentMst> GetArkFragmentMstAccessor() => Table<ArkFragmentMst>(ArkFragmentMstCrc32);
    public static ArkFragmentMst GetArkFragmentMst(int arkId, int fragmentNo) =>
        RowOf(GetArkFragmentMstAccessor(), arkId, fragmentNo);

    public static Accessor<ItemEquipMst> GetItemEquipMstAccessor() => Table<ItemEquipMst>(ItemEquipMstCrc32);
    public static ItemEquipMst GetItemEquipMst(int id) => RowOf(GetItemEquipMstAccessor(), id);
    /// <summary>
    /// Use this where a missing id matters: GetItemEquipMst returns the zero row for it without
    /// saying so.
    /// </summary>
    public static bool TryGetItemEquipMst(out ItemEquipMst outData, int id) =>
        GetMst(GetItemEquipMstAccessor(), id, out outData);

    public static Accessor<ItemEquipExplainMst> GetItemEquipExplainMstAccessor() =>
        Table<ItemEquipExplainMst>(ItemEquipExplainMstCrc32);
    public static ItemEquipExplainMst GetItemEquipExplainMst(int id) => RowOf(GetItemEquipExplainMstAccessor(), id);

    public static Accessor<ItemMaterialMst> GetItemMaterialMstAccessor() =>
        Table<ItemMaterialMst>(ItemMaterialMstCrc32);
    public static ItemMaterialMst GetItemMaterialMst(int id) => RowOf(GetItemMaterialMstAccessor(), id);
    public static bool TryGetItemMaterialMst(out ItemMaterialMst outData, int id) =>
        GetMst(GetItemMaterialMstAccessor(), id, out outData);

    public static Accessor<ItemMaterialExplainMst> GetItemMaterialExplainMstAccessor() =>
        Table<ItemMaterialExplainMst>(ItemMaterialExplainMstCrc32);
    public static ItemMaterialExplainMst GetItemMaterialExplainMst(int id) =>
        RowOf(GetItemMaterialExplainMstAccessor(), id);

    public static Accessor<ItemImportantMst> GetItemImportantMstAccessor() =>
        Table<ItemImportantMst>(ItemImportantMstCrc32);
    public static ItemImportantMst GetItemImportantMst(int id) => RowOf(GetItemImportantMstAccessor(), id);
    public static bool TryGetItemImportantMst(out ItemImportantMst outData, int id) =>
        GetMst(GetItemImportantMstAccessor(), id, out outData);

    public static Accessor<ItemImportantExplainMst> GetItemImportantExplainMstAccessor() =>
        Table<ItemImportantExplainMst>(ItemImportantExplainMstCrc32);
    public static ItemImportantExplainMst GetItemImportantExplainMst(int id) =>
        RowOf(GetItemImportantExplainMstAccessor(), id);

    public static Accessor<ItemUnitSoulMst> GetItemUnitSoulMstAccessor() =>
        Table<ItemUnitSoulMst>(ItemUnitSoulMstCrc32);
    public static ItemUnitSoulMst GetItemUnitSoulMst(int id) => RowOf(GetItemUnitSoulMstAccessor(), id);
    public static bool TryGetItemUnitSoulMst(out ItemUnitSoulMst outData, int id) =>
        GetMst(GetItemUnitSoulMstAccessor(), id, out outData);

    public static Accessor<SoulTankLvMst> GetSoulTankLvMstAccessor() => Table<SoulTankLvMst>(SoulTankLvMstCrc32);
    /// <summary>
    /// The type comes first in the key and the level second; swapping 3 and 10 would ask for type
    /// 10 at level 3.
    /// </summary>
    public static SoulTankLvMst GetSoulTankLvMst(int soulType, int lv) =>
        RowOf(GetSoulTankLvMstAccessor(), soulType, lv);

    public static Accessor<BeastMst> GetBeastMstAccessor() => Table<BeastMst>(BeastMstCrc32);
    /// <summary>
    /// An unknown id and a table that isn't loaded look the same here: both give the zero row.
    /// </summary>
    public static BeastMst GetBeastMst(int beastID) => RowOf(GetBeastMstAccessor(), beastID);
    public static bool TryGetBeastMst(out BeastMst outData, int beastID) =>
        GetMst(GetBeastMstAccessor(), beastID, out outData);
}
