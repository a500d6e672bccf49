using Tessary.Constants.Game;
using Tessary.Master;
using Tessary.Util;

namespace Tessary.UI.Data;

/// <summary>The active skills. Passive ones may have the same ids, so each kind has its own cache.</summary>
public class SkillDataHolder : DataHolder<UISkillData>
{
    static readonly Dictionary<int, UISkillData> localDatas = [];
    static SkillSwitches? switches;

    static SkillSwitches Switches
    {
        get
        {
            PrepareSwitchTable();
            return switches!;
        }
    }

    /// <summary>Null for 0. A skill that doesn't exist gives a blank record, or null with <paramref name="safeGet"/>.</summary>
    public static UISkillData? GetData(int skillId, bool safeGet)
    {
        if (skillId == 0)
            return null;
        if (FindByIDLocal(skillId, out var data))
            return data;
        if (!GetSkillMst(skillId, out var mst) && safeGet)
            return null;
        var explain = MasterUtil.GetSkillExplainMst(skillId, 1);
        var texts = MasterUtil.GetSkillExplainMstAccessor();
        return localDatas[skillId] = new UISkillData
        {
            id = skillId,
            SkillMst = mst,
            name = mst.NAMEValue(MasterUtil.GetSkillMstAccessor())!,
            flavorText = explain.EXPLAIN_LONGValue(texts),
            flavorTextShort = explain.EXPLAIN_SHORTValue(texts),
            cost = mst.COST,
            skillType = (SkillType)mst.SKILL_TYPE,
        };
    }

    public static bool FindByIDLocal(int id, out UISkillData? data) => localDatas.TryGetValue(id, out data);

    public static bool GetSkillMst(int skillId, out SkillMst mst) => MasterUtil.TryGetSkillMst(out mst, skillId);

    /// <summary>−1 for none.</summary>
    public static int SkillIdToSwitchIndex(int skillID) => Switches.SwitchOf(skillID);

    /// <summary>−1 for none.</summary>
    public static int SwitchIndexToSkillId(int switchIndex) => Switches.SkillOf(switchIndex);

    public static bool GetSkillMstBySwitchIndex(int switchIndex, out SkillMst mst) =>
        GetSkillMst(SwitchIndexToSkillId(switchIndex), out mst);

    public static void PrepareSwitchTable()
    {
        if (switches is not null)
            return;
        switches = new();
        foreach (var row in MasterUtil.GetSkillMstAccessor())
            switches.Add(row.SKILL_ID, row.SWITCH_INDEX);
    }

    /// <summary>Forgets passive skills, too: all of them go with the master tables.</summary>
    public static new void Clear()
    {
        localDatas.Clear();
        switches = null;
        PassiveSkillDataHolder.Clear();
    }
}
