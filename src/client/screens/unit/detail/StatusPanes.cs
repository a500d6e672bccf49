/*
 * Shows parts of a unit's details: values, level, resistances, skill cost, equipment kinds and
 * type. Each pane takes figures that are already worked out through its Setup, turns them into
 * text, bars and icon states, and keeps no copy of them, so a changed unit needs another Setup.
 * The ShowValues methods only switch the shown objects on or off; they neither clear nor recompute
 * what Setup wrote.
 */
namespace Tessary.UI.Unit;

/// <summary>The six values of a unit, from HP to magic defence.</summary>
public sealed class UIUnitDetailStatusPane : UIBase
{
    /// <summary>
    /// The doubled braces come out as a plain {0}, the place for the number inside the colour tag.
    /// </summary>
    const string RaisedFormat = $"<color=#{UIConst.UpColorStr}>{{0}}</color>";

    [Authored] UIStatusValue[] StatusValues = [];

    public void Setup(int[]? values, int[]? diffs)
    {
        for (var i = 0; i < StatusValues.Length; i++)
        {
            // ParamNames sets the order of the rows, while the arrays are indexed by the status
            // itself. An array that is null shows as 0, but one too short for a status throws.
            var status = (int)UIConst.ParamNames[i].status;
            StatusValues[i].Setup(values?[status] ?? 0, diffs?[status] ?? 0, status);
            SetEnableUpArrowAnime(i, false);
        }
    }

    /// <summary>What the values will be, those that rise in colour and with their gain.</summary>
    public void ShowRaised(int[] values, int[] gains)
    {
        // Setup must come first: it writes every row and turns its arrow off, and the loop then
        // lays the result over it. A value of 100 with a gain of 5 shows 105 in colour with an
        // arrow; with a gain of 0 it shows a plain 100.
        Setup(values, gains);
        for (var i = 0; i < StatusValues.Length; i++)
        {
            SetBaseValue(i, values[i] + gains[i], gains[i] > 0 ? RaisedFormat : null);
            SetEnableUpArrowAnime(i, gains[i] > 0);
        }
    }

    public void ShowValues(bool show)
    {
        foreach (var row in StatusValues) row.Owner.Active = show;
    }

    /// <summary>
    /// An index past the last row is ignored, so a caller may count further than the pane has rows.
    /// A negative one throws.
    /// </summary>
    public void SetBaseValue(int index, int baseValue, string? format)
    {
        if (index < StatusValues.Length) StatusValues[index].SetBaseValue(baseValue, format);
    }

    public void SetEnableUpArrowAnime(int index, bool enable)
    {
        if (index < StatusValues.Length) StatusValues[index].SetActiveUpArrowAnime(enable);
    }
}

public sealed class UIUnitDetailLevelPane : UIBase
{
    [Authored] UIBitmapNumber LevelValue, MaxLevelValue, NextExpValue;
    [Authored("at the highest level that there is")] UIRect LvMaxImageNode;
    [Authored] UISliceBar ExpBar;
    [Authored] public UIPlusButton ExpPlusButton;

    public void Setup(UnitDressInfo dressInfo, Action? clickExpUpButton)
    {
        // Two limits are at work: this is the highest level the outfit can ever reach, MaxLv the
        // one it can reach now. At 40 of 40 with a maximum of 80 the missing experience is still
        // shown, yet canRise is false.
        var isMax = dressInfo.Lv >= UnitUtil.GetMaximumLv(dressInfo.UnitDressID);
        LevelValue.SetNumber(dressInfo.Lv);
        MaxLevelValue.SetText($"/{dressInfo.MaxLv}");
        LvMaxImageNode.Owner.Active = isMax;
        NextExpValue.SetNumber(isMax ? 0 : dressInfo.NextExp - dressInfo.Exp);
        // With Exp 120 and NextExp 300 the bar stands at 0.4 and 180 are missing. The cast keeps
        // the fraction, and a NextExp below 1 gives an empty bar instead of a division by zero.
        ExpBar.fillAmount = isMax ? 1 : dressInfo.NextExp < 1 ? 0 : (float)dressInfo.Exp / dressInfo.NextExp;
        var canRise = dressInfo.Lv < dressInfo.MaxLv;
        ExpPlusButton.Setup(canRise, clickExpUpButton, canRise);
    }
}

public sealed class UIUnitDetailResistancePane : UIBase
{
    [Authored] UIElementResist ElementResists;
    [Authored] UIStatResist BadstatResists;

    /// <summary>Both by their type, so the first of each counts for nothing.</summary>
    public void Setup(int[] resistElements, int[] resistBadStatus)
    {
        // The slice moves type 1 to index 0. Both arrays need at least one entry, as slicing an
        // empty one throws.
        ElementResists.Setup(resistElements[1..]);
        BadstatResists.Setup(ShownBadStatuses.Of(resistBadStatus[1..]));
    }

    public void ShowValues(bool show)
    {
        ElementResists.ShowValues(show);
        BadstatResists.ShowValues(show);
    }
}

public sealed class UIUnitDetailSkillCostPane : UIBase
{
    const string OfCap = "<size=-4>/{0}</size>";

    [Authored] Label SkillCostValue;
    [Authored] UIPlusButton SCLimitUpButton;

    /// <param name="skillCostCaps">Null for a unit whose cap isn't known.</param>
    public void Setup(UIUnitData unitData, int skillCostUsed, int? skillCostCaps, Action? clickSCLimitUpButton)
    {
        // With 12 used and a cap of 20 the text is 12 followed by a smaller /20; without a cap it
        // is just 12.
        SkillCostValue.Text = $"{skillCostUsed}{(skillCostCaps is { } cap ? string.Format(OfCap, cap) : "")}";
        SCLimitUpButton.Setup(UIUnitSkillCostLimitPage.HasCostLimitUpItem(unitData), clickSCLimitUpButton, true);
    }

    public void SetActiveSCLimitButton(bool show) => SCLimitUpButton.Owner.Active = show;
    public void ShowValues(bool show) => SkillCostValue.Owner.Active = show;
}

/// <summary>The kinds of weapons and armour: which an outfit can wear, and which it does.</summary>
public class UIUnitDetailEquipTypes : UIBase
{
    [Authored("from sword to robe")] UIEquipTypeIcon[] icons = [];

    /// <param name="eqItems">Weapon and armour.</param>
    public void Setup(IReadOnlyCollection<EquipType> enableEquipTypes, UIItemData?[] eqItems)
    {
        for (var i = 0; i < icons.Length; i++)
        {
            var (type, pos, _) = UIConst.EquipNames[i];
            icons[i].Available = enableEquipTypes.Contains(type);
            // eqItems starts at the weapon, so the position is counted from there. An empty place
            // or one outside the array gives null, which equals no type, and the icon counts as
            // not equipped.
            icons[i].Equipped = eqItems.ElementAtOrDefault(pos - EquipPos.EquipPosWeapon)?.subType == (int)type;
        }
    }
}

public sealed class UIUnitDetailCharType : UIBase
{
    [Authored(Optional = true)] ChangeSpriteImage? CharTypeIcon;
    [Authored(Optional = true)] Label? CharTypeName;

    public void Setup(UnitDressInfo dressInfo)
    {
        if (CharTypeIcon != null)
            CharTypeIcon.SetImageSprite(UIConst.CharacterTypeToIndex.GetValueOrDefault(dressInfo.Type));
        CharTypeName.ShowText(dressInfo.TypeName);
    }
}

/// <summary>A named value, and by how much it changes.</summary>
public sealed class UnitDetailStatusValue : UIBase
{
    [Authored] Label Label, Value, Diff;

    public void Setup(string label, int value, int diff)
    {
        Label.Text = $"●{label}";
        Value.ShowNumber(value);
        // No change passes null rather than a 0. The sign goes into arrow and colour, so −5 reads
        // ▼5 and 5 reads ▲5.
        Diff.ShowText(diff == 0
            ? null
            : UIConst.SetColorCodeString(diff > 0 ? UIConst.UpColorStr : UIConst.DownColorStr,
                $"{(diff > 0 ? '▲' : '▼')}{Math.Abs(diff)}"));
    }
}
