/*
 * Lists the skills that an ark teaches, opens a dialog with them, and names the skill that a given
 * level teaches. Both Setup methods go through Take, which stores the ark and its skills, then
 * look up the AP rates for a purity and hand them to ShowRows. That fills the row elements by one
 * index shared by skills, rates and rows. The smaller classes at the end serve the level view: one
 * finds the skill, the other shows it or an ornament.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>The skills that an ark teaches, and how far a unit has come with them.</summary>
public class UIArkDetailSkills : UIBase
{
    [Authored("of the unit that carries the ark", Optional = true)] Image? UnitPortrait;
    [Authored] UIArkDetailSkillElement[] skillElements = [];
    [Authored(Optional = true)] UIProxyButton? skillInfoButton;
    [Authored(Optional = true)] SceneObject? skillInfoDialogTemplate;

    ArkUtil.LearnSkillInfo[] learnSkillInfos = [];
    /// <summary>
    /// Matches learnSkillInfos by index. Only the Setup that takes a unit writes it; the comparison
    /// of two purities leaves it alone.
    /// </summary>
    int[] gainAPrates = [];
    /// <summary>
    /// Serial number of the portrait asked for last, kept so that the same one isn't loaded again.
    /// </summary>
    int portraitSerialNo;
    UIArkData? arkData;
    Action<bool>? dialogOpenCallback;

    public UIArkDetailSkillElement[] GetSkillElements() => skillElements;

    public ArkUtil.LearnSkillInfo[] GetLearnSkillInfos() => learnSkillInfos;

    public int[] GetGainAPrates() => gainAPrates;

    /// <param name="callback">Told true when the list of skills opens, and false when it closes.</param>
    public void SetDialogOpenCallback(Action<bool>? callback) => dialogOpenCallback = callback;

    public void SetElementValue1Text(int index, string text) => skillElements[index].SetValue1Text(text);

    public void SetElementValue2Text(int index, string text) => skillElements[index].SetValue2Text(text);

    public void SetElementGauge(int index, float rate) => skillElements[index].SetGauge(rate, true);

    public void Setup(UIArkData arkData, UIUnitData? unitData)
    {
        // Has to come first: RatesAt and ShowRows read the ark and the skills that it stores.
        Take(arkData);
        if (RatesAt(arkData.purity) is not { } rates) return;
        gainAPrates = rates;
        // The same rates on both sides mean that no row is marked as raised.
        ShowRows(rates, rates, unitData);
        if (unitData is not null && UnitPortrait != null) ShowPortrait(UnitPortrait, unitData);
    }

    /// <summary>Shows the rates at the next purity, and marks those that are higher than at the other.</summary>
    public void Setup(UIArkData arkData, int curPurity, int nextPurity)
    {
        Take(arkData);
        // Rows change only if both purities have a band. Passing no unit makes the open rows show
        // the AP needed instead of progress.
        if (RatesAt(curPurity) is { } before && RatesAt(nextPurity) is { } rates) ShowRows(before, rates, null);
    }

    public void OnTapSkillInfoButton()
    {
        // Before the first Setup there is no ark to list, and a layout may come without the
        // dialog.
        if (arkData is not { } ark || skillInfoDialogTemplate == null) return;
        // The flag is true while the ark falls short in purity or level, the same test by which a
        // row counts as locked; the two have to change together.
        var skills = learnSkillInfos.Select(skill => new UIUnitSkillSetList.ListParam(skill.SkillID,
            ark.purity < skill.ArkPurity || ark.lv < skill.ArkLevel,
            skill.SkillType == (int)SkillType.SkillTypePassive));
        UIUnitSkillSetlListForArkDialog.CreateInstance(skillInfoDialogTemplate)
            .EnterModal([.. skills], LayerTypes.High, () => dialogOpenCallback?.Invoke(false));
        // Told true only after the dialog has been entered; the false comes from the dialog's own
        // callback.
        dialogOpenCallback?.Invoke(true);
    }

    void Take(UIArkData ark)
    {
        arkData = ark;
        learnSkillInfos = ArkLevels.Skills(ark);
        this.BindTexts();
        skillInfoButton.IfExists?.SetClickCallback(OnTapSkillInfoButton);
    }

    /// <summary>
    /// Null means that no band was found, and the callers then leave the rows alone. An empty array
    /// means a band without rates, which blanks the rows.
    /// </summary>
    int[]? RatesAt(int purity) => ArkUtil.TryGetArkPurityMst(out var band, out _, arkData!.arkMstId, purity)
        ? ArkUtil.GetGainAPsFromArkPurityMst(band) ?? []
        : null;

    void ShowRows(int[] before, int[] rates, UIUnitData? unit)
    {
        // The shortest array decides, so that no index runs past an end: four skills with three
        // rates fill three rows.
        var count = Math.Min(learnSkillInfos.Length, Math.Min(before.Length, rates.Length));
        for (var i = 0; i < skillElements.Length; i++)
        {
            skillElements[i].Show(true);
            // Rows past the count are blanked but stay shown, so the striped background goes on to
            // the end of the list.
            skillElements[i].SetActiveDetail(i < count, i);
            if (i < count)
                skillElements[i].Setup(i, learnSkillInfos[i], arkData!, rates[i], unit, before[i] < rates[i]);
        }
    }

    void ShowPortrait(Image portrait, UIUnitData unit)
    {
        var character = MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(unit.GetNowDressInfo().UnitDressID, 0));
        // Setup may run often for the same unit, and this spares it another load.
        if (character.SERIAL_NUM == portraitSerialNo) return;
        portraitSerialNo = character.SERIAL_NUM;
        portrait.Owner.Active = true;
        UIPageManager.Instance.LoadIcon(IconCollectionType.unitTab, character.SERIAL_NUM, character.LIST_ICON_AB_ID,
            portrait.Expect());
    }
}

/// <summary>Names the skill that a level teaches.</summary>
public class UIArkDetailSkillDescription : UIBase
{
    const int LearnableMark = 1;

    [Authored("a level teaches one at most")] UIArkDetailSkillDescriptionItem item;

    /// <returns>Whether it teaches any.</returns>
    public bool Setup(UIArkData arkData, int targetLevel)
    {
        // Find gives a default entry where nothing matches, which the SkillID test below catches.
        var skill = Array.Find(ArkLevels.Skills(arkData), skill => skill.ArkLevel == targetLevel);
        // An ark at its top level has nothing more to learn, whatever level was asked for.
        if (arkData.isMaxLv || skill.SkillID == 0)
        {
            item.Disable();
            return false;
        }
        item.Setup(LearnableMark, skill.SkillName, skill.SkillType == (int)SkillType.SkillTypePassive
            ? ItemFacts.ExplainPassive(skill.SkillID)
            : MasterUtil.GetSkillExplainMst(skill.SkillID, 1)
                .EXPLAIN_SHORTValue());
        return true;
    }
}

/// <summary>A skill with its short description; an ornament where there is none.</summary>
public sealed class UIArkDetailSkillDescriptionItem : UIBase
{
    [Authored] Label skillNameText, skillDescText;
    [Authored] ChangeSpriteImage skillTypeIcon;
    [Authored] Image heraldryImage;

    /// <param name="iconIndex">Negative for no mark.</param>
    public void Setup(int iconIndex, string? name, string? description)
    {
        skillTypeIcon.SetShown(iconIndex >= 0);
        // A negative index only hides the mark and must not reach the sprite lookup.
        if (iconIndex >= 0) skillTypeIcon.SetImageSprite(iconIndex);
        skillNameText.ShowText(name);
        skillDescText.ShowText(description);
        heraldryImage.SetShown(false);
    }

    public void Disable()
    {
        // Setup hides the ornament, so it has to run before the line that shows it.
        Setup(-1, null, null);
        heraldryImage.SetShown(true);
    }
}
