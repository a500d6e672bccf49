/*
 * Fills one row of a scrolling list with a name and a flavor text, which it fetches by the row's
 * index through the function from SetUp.
 */
namespace Tessary.UI;

/// <summary>An ability in the list of a unit's details.</summary>
public class UnitDetailAbilityinfoItem : LimitedScrollItem
{
    [Authored] PlainText abilityName;
    [Authored] PlainText detailText;

    Func<int, UISkillDataEx>? getSkillData;

    public void SetUp(Func<int, UISkillDataEx> getSkillData) => this.getSkillData = getSkillData;

    public override void UpdateItem(int index)
    {
        base.UpdateItem(index);
        // Until SetUp has run, or while the row is inactive, the old texts stay.
        if (Owner.Active && getSkillData is not null) SetSkillData(getSkillData(index));
    }

    public void SetSkillData(UISkillDataEx data)
    {
        abilityName.Text = data.name;
        detailText.Text = data.flavorText ?? "";
    }
}
