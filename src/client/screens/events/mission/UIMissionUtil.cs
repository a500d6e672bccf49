/*
 * Decides whether a mission's condition is met and holds the steps that the mission windows share.
 * CheckMissionClear splits the parameter into two numbers and sends the type either to Count, for
 * conditions with a progress, or to IsMet, for plain yes or no. The windows sort with the two
 * order functions, ask CheckRoom before they request a reward, and show it with OpenGetItemDialog.
 * It keeps no state of its own and reads the player's records anew at each call.
 */
using Goal = Tessary.Constants.Game.Mission;

namespace Tessary.UI.Mission;

/// <summary>Judges missions from the player's records, as the server will, and hands their rewards out.</summary>
public static class UIMissionUtil
{
    const int HardDifficulty = 1, AllDresses = -1;

    static DataManager Store => DataManager.Instance;
    static UserItem Items => Store.UserItem;

    /// <param name="param">Numbers joined by commas; what is missing or no number counts as 0.</param>
    /// <param name="progressCount">0, like the next one, for conditions that aren't counted.</param>
    public static bool CheckMissionClear(int missinoType, string param, out int progressCount, out int maxProgressCount)
    {
        // "12,5" gives 12 and 5, and "20" gives 20 and 0. Splitting yields at least one field even
        // for empty text, so fields[0] exists; param itself must not be null.
        var fields = param.Split(UtilityConst.Connma);
        var first = Number(fields[0]);
        var second = Number(fields.ElementAtOrDefault(1));
        var type = (Goal)missinoType;
        progressCount = 0;
        maxProgressCount = 0;
        if (!IsCounted(type)) return IsMet(type, first, second);

        // Null, for a missing record, shows as progress 0 but never clears the mission: comparing
        // null with >= is false even against a maximum of 0.
        var count = Count(type, first);
        progressCount = count ?? 0;
        // A rank needs no id, so its target comes first; the other counted types have the id first
        // and the target second.
        maxProgressCount = type == Goal.MPlayerRank ? first : second;
        return count >= maxProgressCount;
    }

    /// <summary>
    /// One spot of the type at the level is enough; levels of several aren't added up.
    /// </summary>
    public static bool IsReachSoulSpotLevel(Dictionary<int, SoulSpotInfo> soulSpotDic, int soulType, int targetLevel) =>
        soulSpotDic.Values.Any(spot =>
            spot.Lv >= targetLevel && MasterUtil.GetSoulSpotMst(spot.SoulSpotID).SOUL_TYPE == soulType);

    /// <param name="dressId">Below 0 for the sum of all outfits.</param>
    public static int DressInfoCheck(
        Dictionary<int, UnitDressInfo> dressDic, int dressId, Func<UnitDressInfo, int> getValueFunc) =>
        dressId < 0 ? dressDic.Values.Sum(getValueFunc)
        : dressDic.TryGetValue(dressId, out var dress) ? getValueFunc(dress) : 0;

    /// <summary>
    /// Lower order comes first.
    /// </summary>
    public static int SortListOrderFunc(UIMissionData x, UIMissionData y) => x.order - y.order;

    /// <summary>
    /// A cleared mission of order 5 comes before an open one of order 2; order decides only between
    /// two of the same state.
    /// </summary>
    public static int SortListOrderFuncPriorityClear(UIMissionData x, UIMissionData y) =>
        x.isClear == y.isClear ? SortListOrderFunc(x, y) : x.isClear ? -1 : 1;

    /// <summary>False, after telling why, when the reward wouldn't fit into the bags.</summary>
    public static bool CheckRoom(string? reward)
    {
        var item = ItemUtil.getItemParam(reward);
        if (!CommonUtil.CheckPossesionOverflow(item, -1)) return true;
        // Tells the player here, so that callers just return on false.
        OpenItemOverflowDialog(item.type, ItemUtil.GetTypicalId(item));
        return false;
    }

    public static void OpenItemOverflowDialog(CmnItemType type, int id) => MessageBox.Tell(EventMsg.BagsFull,
        $"{Wording.Of(EventMsg.CannotCarry)}\n\n{ItemUtil.GetTypicalName(type, id, false)}", LayerTypes.Top);

    public static void OpenGetItemDialog(string title, UIMissionData master, Action? callback) =>
        CommonUIManager.Instance.GetItem().EnterModalGetItem(
            new CmnItemParam { ItemInfo = master.reward!, IsShort = true, IsNotHolder = true }, title, callback, false);

    /// <summary>
    /// The last part is a range over the enum's values. A type added between its ends becomes
    /// counted and, without a case of its own in Count, is measured by outfit levels.
    /// </summary>
    static bool IsCounted(Goal type) => type is Goal.MArchive or Goal.MQuest or Goal.MItemMaterial
        or Goal.MItemUnitSoul or Goal.MPlayerRank or (>= Goal.MUnitLimitbreak and <= Goal.MUnitLvUp);

    /// <summary>Null where the player has no record of it.</summary>
    static int? Count(Goal type, int id) => type switch
    {
        Goal.MArchive => Store.UserArchiveInfoList.Where(entry => entry.ArchiveID == $"{id}")
            .Select(static entry => (int?)Number(entry.ArchiveValue)).FirstOrDefault(),
        Goal.MQuest => Store.UserQuestInfoList.TryGetValue(id, out var quest) ? quest.ClearCnt : null,
        Goal.MItemMaterial => Items.ItemMaterialInfoList.TryGetValue(id, out var item) ? item.TotalPossession : null,
        Goal.MItemUnitSoul => Items.ItemUnitSoulInfoList.TryGetValue(id, out var soul) ? soul.TotalPossession : null,
        Goal.MPlayerRank => Store.UserTeamInfo.Lv,
        Goal.MUnitLimitbreak => Gained(id, static dress => dress.LimitbreakLv - 1),
        Goal.MUnitAwakening => Gained(id, static dress => dress.AwakeLv - 1),
        _ => Gained(id, static dress => dress.Lv - 1),
    };

    /// <summary>
    /// An id of 0 in the parameter means all outfits together. Callers subtract 1 because a level
    /// of 1 is no gain yet: outfits at levels 1, 5 and 3 add up to 0 + 4 + 2 = 6. An outfit that
    /// the player lacks gives 0.
    /// </summary>
    static int Gained(int dressId, Func<UnitDressInfo, int> levels) =>
        DressInfoCheck(Store.UserUnit.PublicInfo.UnitDressInfoList, dressId == 0 ? AllDresses : dressId, levels);

    /// <summary>
    /// What the two numbers mean depends on the type. For skills the first picks the passive or the
    /// other list and the second is the skill sought, where a missing list counts as not learned.
    /// For spots the first is the level, for arks how many must be at full purity, and for shops 0
    /// stands for any shop. Types without a case are never met.
    /// </summary>
    static bool IsMet(Goal type, int first, int second) => type switch
    {
        Goal.MSwitch => first != 0 && Store.IsSwitch(first, false),
        Goal.MItemImportant => Items.ItemImportantInfoList.ContainsKey(first),
        Goal.MItemEquip => Items.ItemEquipInfoList.ContainsKey(first),
        Goal.MBeast => Items.BeastInfoList.ContainsKey(first),
        Goal.MArkSkill => Store.UserUnit.UnitLearningSkillInfoList.Values.Any(unit =>
            (first == (int)SkillType.SkillTypePassive ? unit.PassiveSkillInfoList : unit.SkillInfoList) is { } learned
            && learned.Contains(second)),
        Goal.MBlueSpotEnhance => IsReachSoulSpotLevel(Items.SoulSpotInfoList, (int)SoulType.SoulTypeBlue, first),
        Goal.MRedSpotEnhance => IsReachSoulSpotLevel(Items.SoulSpotInfoList, (int)SoulType.SoulTypeRed, first),
        Goal.MHardmodeQuest => MasterUtil.GetQuestMstList().Exists(static quest => quest.DIFFICULTY == HardDifficulty
            && Store.IsSwitch(quest.SWITCH_COMPValue(), true)),
        Goal.MArkEtherionMax => first <= Items.ArkInfoList.Values
            .Count(static ark => ark.Purity >= MasterUtil.GetArkMst(ark.ArkID).MAX_PURITY),
        Goal.MGacha => Store.UserGachaInfoList.Exists(draw => draw.GachaDetailId == first && draw.BuyCnt >= second),
        Goal.MShop => MasterUtil.GetDungeonShopMstAccessor() is var products && products.Any(product =>
            (first == 0 || product.DUNGEON_SHOP_ID == first)
            && Store.IsSwitch(product.SWITCH_COMPValue(products), false)),
        _ => false,
    };

    /// <summary>
    /// Null and text that is no whole number become 0, so a malformed field doesn't throw.
    /// </summary>
    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
