/*
 * Draws the rows of the magic menu and the button for a magic that raises the next one's level. A
 * row needs its owner set before SetData, because the owner's MP and status decide whether the
 * magic can be picked. The static helpers hold the rules for sorting, casting and cost, so that
 * other code can apply the same ones. The cast button is wired once through Init and then redrawn
 * by Setup with its current skill, grade and remaining time.
 */
namespace Tessary.Battle.UI;

/// <summary>A magic in the list, in the colour of what it is good for.</summary>
public sealed class BtlMagicMenuItemRenderer : UIItemRenderer
{
    const int CostMessage = 60035121;
    const string costFormat = "{0}{1}<size=+6><color=#{2}>{3}</color></size>";

    public enum SortGroup
    {
        SortGroupAttack = 1,
        SortGroupHeal = 2,
        SortGroupSupport = 3,
    }

    static readonly Color SkillRoleAttackColor = new Color32(255, 40, 40),
        SkillRoleHealColor = new Color32(90, 255, 202),
        SkillRoleSupportColor = new Color32(255, 211, 0), SkillRoleInvalidColor = new Color32(59, 59, 59);

    [Authored] Image bg, icon;
    [Authored] Label nameText, descText, costText;

    public BattleUnit? owner;

    /// <summary>
    /// Any role other than attack and heal, including one added later, counts as support.
    /// </summary>
    public static SortGroup GetSortGroup(BattleSkill magic) => magic.Mst.SkillRole switch
    {
        SkillRole.SkillRoleAttack => SortGroup.SortGroupAttack,
        SkillRole.SkillRoleHeal => SortGroup.SortGroupHeal,
        _ => SortGroup.SortGroupSupport,
    };

    public static bool MayCast(BattleUnit unit) =>
        !unit.Status.IsDisabledMagic() && !unit.Status.IsDisabledAction(false);

    /// <summary>In thousandths; what costs anything costs a whole point.</summary>
    public static int CostOf(int currentCost) => currentCost > 0 ? Math.Max(currentCost, BattleUnitStatus.MpUnit) : 0;

    public static void SetMpCostText(Label text, int cost, bool enoughCost)
    {
        // Integer division drops the fraction, so a cost of one and a half points reads 1,
        // although affordability is judged on the full cost. A single digit gets a leading space
        // to line up with two.
        var shown = cost / BattleUnitStatus.MpUnit;
        var color = enoughCost ? UIConst.PositiveColorStr : UIConst.NegativeColorStr;
        text.Text =
            string.Format(CultureInfo.InvariantCulture, costFormat, Wording.Of(CostMessage),
                shown < 10 ? " " : "", color, shown);
    }

    public override void SetData(int index, object? data)
    {
        UserData = data;
        // Without an owner or a magic, the row keeps its former look, but UserData has already
        // changed.
        if (owner == null || data is not BattleSkill magic) return;
        nameText.SetFitted(magic.Mst.ShownName);
        descText.Text = magic.Mst.Description ?? "";
        var cost = CostOf(magic.CurrentCost);
        var enoughCost = owner.Status.GetMp() >= cost;
        SetMpCostText(costText, cost, enoughCost);

        // Paying for the magic isn't enough: it must be enabled, full auto must be off, and the
        // owner must be able to cast.
        var isActive = enoughCost && !magic.IsDisabled && !BattleManager.Instance.Steering.IsFullAutoNow
            && MayCast(owner);
        var color = GetSortGroup(magic) switch
        {
            SortGroup.SortGroupAttack => SkillRoleAttackColor,
            SortGroup.SortGroupHeal => SkillRoleHealColor,
            _ => SkillRoleSupportColor,
        };
        // An inactive row is mixed half and half with dark grey, so it still hints at its group:
        // red 255 becomes 157.
        bg.Color = isActive ? color : Color.Lerp(color, SkillRoleInvalidColor, 0.5f);
        grayedOut = !isActive;
        selectable = isActive;
        if (Get<UIProxyButton>() is { } button) button.SetSelectable(isActive, false);
        UIPageManager.Instance.LoadIcon(IconCollectionType.magic, magic.Mst.SerialNo, magic.Mst.BundleId,
            icon.Expect());
    }
}

/// <summary>A magic that raises the level of the next one, and how long it lasts.</summary>
public sealed class BtlCastButton : UIButtonBase
{
    const int gaugeWidth = 147, LowerGrade = 2, LowerGradeMessage = 60035001, HigherGradeMessage = 60035002;

    static readonly Color Lv2GaugeColor = new Color32(21, 232, 235), Lv3GaugeColor = new Color32(235, 0, 0);
    static readonly Color Lv2GlowColorHigh = Lv2GaugeColor, Lv3GlowColorHigh = Color.Red;

    [Authored] UIProxyButton button;
    [Authored("of grade 2, then of the other")] ChangeSpriteImage offImage;
    [Authored] UIRect onGroup;
    [Authored] Image timeGauge, glow;
    [Authored] Label nameText;

    BattleSkill? skill;

    /// <summary>
    /// The lambda reads the field when clicked, so it passes the skill of the latest Setup, or null
    /// before the first.
    /// </summary>
    public void Init(Action<BattleSkill?> callback) => button.SetClickCallback(() => callback(skill));

    public void Setup(BattleSkill skill, int grade, bool isAvailable, bool isActive, int remainFrame, int maxFrame)
    {
        // Any grade other than 2 takes the wording, sprite and colours of the higher one.
        var isLower = grade == LowerGrade;
        this.skill = skill;
        offImage.Owner.Active = !isActive;
        onGroup.Owner.Active = isActive;
        nameText.Text = Wording.Of(isLower ? LowerGradeMessage : HigherGradeMessage);
        offImage.SetImageSprite(isLower ? 0 : 1);
        // The gauge is 147 wide at a ratio of 1 and shrinks in proportion.
        timeGauge.Owner.Rect.SetSize(0, HudUtil.Ratio(remainFrame, maxFrame) * gaugeWidth);
        timeGauge.Color = isLower ? Lv2GaugeColor : Lv3GaugeColor;
        glow.Color = isLower ? Lv2GlowColorHigh : Lv3GlowColorHigh;
        selectable = isAvailable;
        grayedOut = !isAvailable;
        button.SetSelectable(isAvailable, false);
    }
}
