/*
 * Joins beast master rows with the player's BeastInfoList. GetData reads name, icon and skill
 * texts once for each id and keeps the record, while the level is taken from the player's data by
 * UpdateData, at first and on refreshes.
 */
namespace Tessary.UI.Data;

public class BeastDataHolder : DataHolder<UIBeastData>
{
    static Dictionary<int, BeastInfo> Owned => DataManager.Instance.UserItem.BeastInfoList;

    /// <summary>
    /// Only the level is registered for refreshing, as the other fields come from master rows.
    /// </summary>
    static BeastDataHolder() => KeepUpToDate(UpdateData);

    /// <summary>All beasts of the player.</summary>
    public static UIBeastData[] All => [.. Owned.Keys.Select(static beastId => GetData(beastId)!)];

    /// <summary>Null for 0.</summary>
    public static UIBeastData? GetData(int beastId)
    {
        if (beastId == 0) return null;
        // Precedes the lookup, because a kept record is returned as it is.
        DataHolders.Follow();
        if (datas.TryGetValue(beastId, out var beast)) return beast;
        beast = datas[beastId] = new() { id = beastId };
        // An id without a master row still gets a record, with its texts unset and its level read
        // as usual.
        if (MasterUtil.TryGetBeastMst(out var row, beastId))
        {
            beast.name = row.NAMEValue()!;
            beast.order = row.BEAST_ID;
            beast.serialNo = row.SERIAL_NUM;
            beast.bundleId = row.ICON_AB_ID;
            if (row.SKILL_ID != 0) ReadSkill(beast, row.SKILL_ID);
        }
        UpdateData(beast);
        return beast;
    }

    /// <summary>Reserved: there is no such list.</summary>
    public static List<UISkillData>? GetBeastMagicDatas(int beastId) => null;

    /// <summary>
    /// An id that the player doesn't have yields a default entry, and so level 0.
    /// </summary>
    static void UpdateData(UIBeastData data) => data.lv = Owned.GetValueOrDefault(data.id).Lv;

    static void ReadSkill(UIBeastData beast, int skillId)
    {
        // The explanation is the one for skill level 1, whatever the beast's level.
        var explain = MasterUtil.GetSkillExplainMst(skillId, 1);
        beast.skillName = MasterUtil.GetSkillMst(skillId).NAMEValue();
        beast.skillDetailShort = explain.EXPLAIN_SHORTValue();
        beast.skillDetailLong = explain.EXPLAIN_LONGValue();
    }
}

/// <summary>A summon beast as screens show it.</summary>
public class UIBeastData : UIData
{
    /// <summary>0 for a beast that the player doesn't have.</summary>
    public int lv;
    public string? skillName;
    public string? skillDetailShort;
    public string? skillDetailLong;
    public int serialNo;
    /// <summary>The archive of its icon.</summary>
    public int bundleId;

    public int beastId => id;
}
