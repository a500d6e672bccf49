/*
 * Gathers what the master tables say about an item into one record. ReadParamFromMaster first
 * fills a UIItemData through ItemDataHolder for the texts and the rarity, which it takes for every
 * kind, then adds by a copy what the item's own kind has; kinds without a case keep the shared
 * part.
 */
namespace Tessary.UI;

/// <summary>What an important item opens as.</summary>
public enum DetailSystemType
{
    /// <summary>
    /// The numbers are cast straight from the master column DETAIL_SYSTEM_TYPE, so they must not be
    /// renumbered. The book types 6 to 8 must also stay together, as the window opens them by
    /// range.
    /// </summary>
    None = 0,
    DetailSystemTypeImg = 1,
    DetailSystemTypeScore = 2,
    DetailSystemTypeQuiz = 3,
    DetailSystemType3d = 4,
    DetailSystemTypeUnlock = 5,
    /// <summary>A novel, written downwards.</summary>
    DetailSystemTypeBookV = 6,
    /// <summary>A memo, written across.</summary>
    DetailSystemTypeBookH = 7,
    /// <summary>A comic.</summary>
    DetailSystemTypeBookC = 8,
    DetailSystemTypeSame = 9,
    DetailSystemTypeTreasure = 10,
}

/// <summary>What the master tables tell about an item. Whatever a kind lacks, or a missing row, stays empty.</summary>
sealed record ItemFacts(string? itemName = null, string? descriptionMessage = null)
{
    /// <summary>The short text; for equipment, what its passive skill does.</summary>
    public string? specialityMessage { get; init; }
    public string? beastMagicMessage { get; init; }
    public int itemRarity { get; init; }
    public int sellType { get; init; }
    public int sellValue { get; init; }
    public int enchantElement { get; init; }
    /// <summary>
    /// Empty by default and not null, so kinds without these values can be read like the others.
    /// </summary>
    public int[] statusParams { get; init; } = [];
    public int[] resistElements { get; init; } = [];
    public int[] resistBadStatus { get; init; } = [];
    public DetailSystemType detailSystemType { get; init; }
    /// <summary>The quiz, book or resource that it opens.</summary>
    public int itemParamNum { get; init; }

    public static ItemFacts ReadParamFromMaster(CmnItemType type, int id)
    {
        var item = new UIItemData { id = id, itemType = type };
        ItemDataHolder.InitFromMaster(ref item);
        var facts = new ItemFacts(item.name,
            item.longExplain) { specialityMessage = item.shortExplain, itemRarity = item.rarity };
        switch (type)
        {
            case CmnItemType.CmnItemTypeItemEquip:
                // Only the first passive counts. A list that starts with 120 gives the text of
                // skill 120; null, an empty list or a first id of 0 gives null, and the item's
                // short text is not used in its place.
                var passives = Equipping.PassivesOf(
                    MasterUtil.GetItemEquipMst(id), MasterUtil.GetItemEquipMstAccessor());
                return facts with
                {
                    specialityMessage = passives is [> 0 and var passive, ..]
                        ? ExplainPassive(passive)
                        : null,
                    enchantElement = item.enchantElemType, statusParams = item.equipParams ?? [],
                    resistElements = item.resistElms ?? [], resistBadStatus = item.resistStats ?? [],
                };
            case CmnItemType.CmnItemTypeItemMaterial:
                var material = MasterUtil.GetItemMaterialMst(id);
                return facts with { sellType = material.SELL_TYPE, sellValue = material.ZEL_SELL };
            case CmnItemType.CmnItemTypeItemImportant:
                var important = MasterUtil.GetItemImportantMst(id);
                // PARAM is text and is parsed below: "12" gives 12, while null or a text that is
                // no number gives 0.
                var param = important.PARAMValue();
                return facts with
                {
                    detailSystemType = (DetailSystemType)important.DETAIL_SYSTEM_TYPE,
                    itemParamNum = int.TryParse(param, CultureInfo.InvariantCulture, out var number) ? number : 0,
                };
            case CmnItemType.CmnItemTypeBeast:
                var beast = BeastDataHolder.GetData(id);
                // If the beast is not found, both texts become null, and the short text read above
                // is dropped too.
                return facts with { beastMagicMessage = beast?.skillName, specialityMessage = beast?.skillDetailShort };
            default:
                return facts;
        }
    }

    public static string? ExplainPassive(int skillId)
    {
        var row = MasterUtil.GetPassiveSkillMst(skillId);
        var texts = MasterUtil.GetPassiveSkillMstAccessor();
        return UiMsgUtil.GetSubstitutProcessExplain(UiMsgUtil.ProcessType.PassiveSkill, row.PROCESS_EXPLAINValue(texts),
            row.PROCESS_EXPLAIN_QUOTEValue(texts), row.PROCESS_INFOValue(texts));
    }
}
