using Tessary.Master;
using SkillMst = Tessary.Master.SkillMst;

namespace Tessary.UI.Data;

/// <summary>A skill as screens show it.</summary>
public class UISkillData : UIData
{
    /// <summary>Blank for a passive skill, as the next one is for an active one.</summary>
    public SkillMst SkillMst;
    public PassiveSkillMst AutoSkillMst;
    public string? flavorText;
    /// <summary>Only active skills have one.</summary>
    public string? flavorTextShort;
    public int cost;
    public SkillType skillType;
    /// <summary>It is a passive skill.</summary>
    public bool isAutoSkill;
    public int level;
}
