using System.Globalization;
using Tessary.Constants.Game;
using Tessary.UI.Data;
using Tessary.Util;

namespace Tessary.UI;

/// <summary>What an important item opens as.</summary>
public enum DetailSystemType
{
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
sealed record ItemFacts(string? Name = null, string? Description = null)
{
    /// <summary>The short text; for equipment, what its passive skill does.</summary>
    public string? Speciality { get; init; }
    public string? BeastMagic { get; init; }
    public int Rarity { get; init; }
    public int SellType { get; init; }
    public int SellValue { get; init; }
    public int Element { get; init; }
    public int[] Status { get; init; } = [];
    public int[] ResistElements { get; init; } = [];
    public int[] ResistBadStatus { get; init; } = [];
    public DetailSystemType System { get; init; }
    /// <summary>The quiz, book or resource that it opens.</summary>
    public int SystemId { get; init; }

    public static ItemFacts ReadParamFromMaster(CmnItemType type, int id)
    {
        var item = new UIItemData { id = id, itemType = type, modified = true };
        ItemDataHolder.InitFromMaster(ref item);
        var facts = new ItemFacts(item.name, item.longExplain) { Speciality = item.shortExplain, Rarity = item.rarity };
        switch (type)
        {
            case CmnItemType.CmnItemTypeItemEquip:
                return facts with
                {
                    Speciality = item.passiveSkills is [> 0 and var passive, ..] ? ExplainPassive(passive) : null,
                    Element = item.enchantElemType, Status = item.equipParams ?? [],
                    ResistElements = item.resistElms ?? [], ResistBadStatus = item.resistStats ?? [],
                };
            case CmnItemType.CmnItemTypeItemMaterial:
                var material = MasterUtil.GetItemMaterialMst(id);
                return facts with { SellType = material.SELL_TYPE, SellValue = material.ZEL_SELL };
            case CmnItemType.CmnItemTypeItemImportant:
                var important = MasterUtil.GetItemImportantMst(id);
                var param = important.PARAMValue(MasterUtil.GetItemImportantMstAccessor());
                return facts with
                {
                    System = (DetailSystemType)important.DETAIL_SYSTEM_TYPE,
                    SystemId = int.TryParse(param, CultureInfo.InvariantCulture, out var number) ? number : 0,
                };
            case CmnItemType.CmnItemTypeBeast:
                var beast = BeastDataHolder.GetData(id);
                return facts with { BeastMagic = beast?.skillName, Speciality = beast?.skillDetailShort };
            default:
                return facts;
        }
    }

    public static string? ExplainPassive(int skillId)
    {
        var (row, texts) = (MasterUtil.GetPassiveSkillMst(skillId), MasterUtil.GetPassiveSkillMstAccessor());
        return UiMsgUtil.GetSubstitutProcessExplain(UiMsgUtil.ProcessType.PassiveSkill, row.PROCESS_EXPLAINValue(texts),
            row.PROCESS_EXPLAIN_QUOTEValue(texts), row.PROCESS_INFOValue(texts));
    }
}
