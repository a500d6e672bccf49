using Tessary.Constants.Game;
using Tessary.Master;
using Tessary.Util;

namespace Tessary.UI.Data;

/// <summary>The passive skills.</summary>
public class PassiveSkillDataHolder : DataHolder<UISkillData>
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
        if (!GetPassiveSkillMst(skillId, out var mst) && safeGet)
            return null;
        var texts = MasterUtil.GetPassiveSkillMstAccessor();
        return localDatas[skillId] = new UISkillData
        {
            id = skillId,
            AutoSkillMst = mst,
            name = mst.NAMEValue(texts)!,
            flavorText = UiMsgUtil.GetSubstitutProcessExplain(
                UiMsgUtil.ProcessType.PassiveSkill, mst.PROCESS_EXPLAINValue(texts),
                mst.PROCESS_EXPLAIN_QUOTEValue(texts), mst.PROCESS_INFOValue(texts)),
            cost = mst.COST,
            skillType = SkillType.SkillTypePassive,
            isAutoSkill = true,
        };
    }

    public static bool FindByIDLocal(int id, out UISkillData? data) => localDatas.TryGetValue(id, out data);

    public static bool GetPassiveSkillMst(int skillId, out PassiveSkillMst mst) =>
        MasterUtil.TryGetPassiveSkillMst(out mst, skillId);

    /// <summary>−1 for none.</summary>
    public static int SkillIdToSwitchIndex(int skillID) => Switches.SwitchOf(skillID);

    /// <summary>−1 for none.</summary>
    public static int SwitchIndexToSkillId(int switchIndex) => Switches.SkillOf(switchIndex);

    public static bool GetSkillMstBySwitchIndex(int switchIndex, out PassiveSkillMst mst) =>
        GetPassiveSkillMst(SwitchIndexToSkillId(switchIndex), out mst);

    public static void PrepareSwitchTable()
    {
        if (switches is not null)
            return;
        switches = new();
        foreach (var row in MasterUtil.GetPassiveSkillMstAccessor())
            switches.Add(row.PASSIVE_SKILL_ID, row.SWITCH_INDEX);
    }

    public static new void Clear()
    {
        localDatas.Clear();
        switches = null;
    }
}
