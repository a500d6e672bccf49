/*
 * Fills one row with a skill or a passive from the master data, or shows it as empty. Setup picks
 * the way: an id below 1 goes to SetEmpty, a passive to ShowPassive, anything else to ShowSkill.
 * ShowLearned and SetupSpecial only build a SkillInfo and pass it to Setup. Each way calls
 * ShowKind first, which switches the images on or off, and then sets the texts; the last picture
 * asked for is remembered, so that it isn't loaded twice in a row.
 */
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>A skill or a passive that an outfit has: its picture, kind, name and what it does.</summary>
public sealed class UIUnitDetailAbilityItem : UIItemRenderer
{
    /// <param name="actualSkillId">The one that has taken its place, or itself.</param>
    public record struct SkillInfo(int skillId, int skillLv, int actualSkillId, bool isPassive);

    /// <summary>Among the skills of an outfit.</summary>
    const int SpecialSlot = 3;

    [Authored(Optional = true)] UIProxyButton? proxyButton;
    [Authored("plain, and for a special", Optional = true)] ChangeSpriteImage? BackgroundImage;
    [Authored("skill, passive, special, magic", Optional = true)] ChangeSpriteImage? AbilityCategoryImage;
    [Authored] Image AbilityIconImage;
    [Authored(Optional = true)] Image? EmptyIconImage;
    [Authored(Optional = true)] Label? AbilityName, DescriptionText;

    (IconCollectionType Collection, int SerialNo) shownIcon;

    public SkillInfo Skill { get; private set; }

    public void Setup(SkillInfo info)
    {
        Skill = info;
        // The requested id decides whether the row is empty, while texts and picture come from
        // actualSkillId.
        if (info.skillId < 1)
        {
            SetEmpty();
            return;
        }
        // A passive has no use for the level. For a skill, level 0 is raised to 1, so that there
        // is a level to look the explanation up with.
        if (info.isPassive) ShowPassive(info.actualSkillId);
        else ShowSkill(info.actualSkillId, Math.Max(info.skillLv, 1));
    }

    /// <summary>Hidden without a skill.</summary>
    public void ShowLearned(UIUnitDressEnhanceParameter.Skill? learned, bool isPassive)
    {
        Owner.Active = learned is not null;
        // The pattern matches only a value, so with null the hidden row keeps its last content and
        // its last Skill.
        if (learned is var (id, level, actualId)) Setup(new(id, level, actualId, isPassive));
    }

    /// <summary>The skill that awakenings raise.</summary>
    public void SetupSpecial(int unitDressId, int level)
    {
        // An outfit with three skills or fewer yields 0 here, which Setup shows as an empty row.
        var id = UnitUtil.GetUnitDressActiveSkillIDs(unitDressId).ElementAtOrDefault(SpecialSlot);
        Setup(new(id, level, id, false));
    }

    public void SetEmpty()
    {
        ShowKind(null);
        SetAbilityName(null);
        SetAbilityDescription(null);
    }

    public void SetAbilityName(string? text) => AbilityName.ShowText(text);
    public void SetAbilityDescription(string? text) => DescriptionText.ShowText(text);

    public void SetAbilityIcon(int serialNo, int bundleId, IconCollectionType collection = IconCollectionType.ability)
    {
        // The same serial number in another collection counts as another picture. SetEmpty leaves
        // this key alone, so a skill that returns after an empty state gets its hidden picture
        // back without a load.
        if (shownIcon == (collection, serialNo)) return;
        shownIcon = (collection, serialNo);
        UIPageManager.Instance.LoadIcon(collection, serialNo, bundleId, AbilityIconImage.Expect());
    }

    public void SetSelectable(bool enable) => proxyButton.IfExists?.SetSelectable0(enable);

    void ShowPassive(int id)
    {
        var row = MasterUtil.GetPassiveSkillMst(id);
        var texts = MasterUtil.GetPassiveSkillMstAccessor();
        ShowKind(SkillType.SkillTypePassive);
        SetAbilityName(row.NAMEValue(texts));
        SetAbilityDescription(ItemFacts.ExplainPassive(id));
        SetAbilityIcon(row.SERIAL_NUM, row.ICON_AB_ID, IconCollectionType.passive);
    }

    void ShowSkill(int id, int level)
    {
        var row = MasterUtil.GetSkillMst(id);
        ShowKind((SkillType)row.SKILL_TYPE);
        SetAbilityName(row.NAMEValue());
        // A level without a text of its own, null or empty, falls back to the text of level 1.
        SetAbilityDescription(MasterUtil.GetSkillExplainMst(id, level).EXPLAIN_SHORTValue() is { Length: > 0 } text
            ? text
            : MasterUtil.GetSkillExplainMst(id, 1).EXPLAIN_SHORTValue());
        SetAbilityIcon(row.SERIAL_NUM, row.ICON_AB_ID);
    }

    /// <param name="type">Null for an empty row.</param>
    void ShowKind(SkillType? type)
    {
        AbilityIconImage.SetShown(type is not null);
        EmptyIconImage.SetShown(type is null);
        AbilityCategoryImage.SetShown(type is not null);
        BackgroundImage.IfExists?.SetImageSprite(type == SkillType.SkillTypeSpecial ? 1 : 0);
        AbilityCategoryImage.IfExists?.SetImageSprite(SkillTypeToCategoryIndex(type));
    }

    /// <summary>
    /// An empty row gets 0 as well, but ShowKind has already hidden the image by then.
    /// </summary>
    static int SkillTypeToCategoryIndex(SkillType? type) => type switch
    {
        SkillType.SkillTypePassive => 1,
        SkillType.SkillTypeSpecial => 2,
        SkillType.SkillTypeMagic or SkillType.SkillTypeCast => 3,
        _ => 0,
    };
}
