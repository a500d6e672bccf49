namespace Tessary.UI;

/// <summary>What arks can be sorted by.</summary>
public class UIArkSortDialog : UISortDialogBase
{
    public enum SortFactor
    {
        ID = 0, Level = 1, Rarity = 2, HP = 3, MP = 4, STR = 5, DEF = 6, INT = 7, MND = 8, Soul = 9, Receive = 10,
    }

    /// <summary>Rarities ascend from the rarest; costs go by colour first, and arks without one lead.</summary>
    internal static readonly SortFactors<UIArkData> Factors = new(
        (50000201, static ark => ark.id), (50000202, static ark => ark.lv), (50000203, static ark => -(int)ark.rare),
        (50000204, Status(0)), (50000205, Status(1)), (50000206, Status(2)), (50000207, Status(3)),
        (50000208, Status(4)), (50000209, Status(5)),
        (50000210, static ark => ((long)ark.soulType << 32) + ark.soulCost), (50000211, static ark => ark.createDate));

    static Func<UIArkData, long> Status(int index) => ark => ArkLevels.Status(ark, ark.lv)[index];
}

/// <summary>Which arks a list shows. What has no switch, such as the empty entry, always stays.</summary>
public class UIArkFilterDialog : UIFilterDialogBase
{
    static readonly int[] FilterButtonMsgIDsForRarity = [51000206, 51000207, 51000208];
    static readonly int[] FilterButtonMsgIDsForConsumeSoul = [51000209, 51000210];

    internal static readonly FilterGroups<UIArkData> Groups =
        new((FilterButtonMsgIDsForRarity, FilterByRarity), (FilterButtonMsgIDsForConsumeSoul, FilterByConsumeSoul));

    static bool FilterByRarity(UIArkData ark, bool[] pattern) =>
        !ArkUtil.RarityToImageIndex.TryGetValue(ark.rare, out var index) || pattern[index];

    static bool FilterByConsumeSoul(UIArkData ark, bool[] pattern) =>
        !ArkUtil.SoulTypeToIndex.TryGetValue(ark.soulType, out var index) || pattern[index];
}
