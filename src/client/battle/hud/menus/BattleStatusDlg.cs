/*
 * Shows a unit's figures, resistances and a set of sheets behind tabs, of which one is up at a
 * time. Setup stores the unit and passes Open a filling step, which runs after Initialize has
 * wired the tabs. That step and OnClickTab both go through SelectTab, the one place that changes
 * currentSheet. tabButtons and sheets share their index, so each sheet needs a tab at the same
 * place. Smaller components draw the tabs, the unit's head data and its lines of strengths.
 */
using Tessary.UI.Unit;

namespace Tessary.Battle.UI;

/// <summary>One unit as it stands in the battle. The chosen sheet stays for the next unit.</summary>
public sealed class BattleStatusDlg : BattleMenuBaseDlg
{
    [Authored] BtlMenuUnitInfo unitInfo;
    [Authored] UIElementResist elemResist;
    [Authored] UIStatResist statResist;
    [Authored("one for each sheet")] BtlMenuTabButton[] tabButtons = [];
    [Authored] BtlMenuSheet[] sheets = [];
    [Authored] UIMsgTextBinder uiMsg;

    BattleUnit unit;
    int currentSheet;

    public void Setup(BattleUnit unit, Action<int> closeCallback)
    {
        // Set before Open, whose filling step reads it through SelectTab.
        this.unit = unit;
        Open(() =>
        {
            unitInfo.Setup(unit);
            unit.ShowResists(elemResist, statResist);
            SelectTab(currentSheet, noAnim: true);
        }, closeCallback);
    }

    public void OnClickTab(int index)
    {
        if (index != currentSheet) SelectTab(index, noAnim: false);
    }

    public void SelectTab(int index, bool noAnim)
    {
        currentSheet = index;
        // Filled before it is shown, and before GetHeight is asked for the size of its content.
        sheets[index].Setup(unit);
        foreach (var (i, sheet) in sheets.Index())
        {
            tabButtons[i].SetIsOn(i == index);
            sheet.Show(i == index, noAnim);
        }
        // The size decides whether a bar is needed, so it must be set before ShowScrollRect.
        SetContentSize(sheets[index].GetHeight());
        scrollHelper.ShowScrollRect(LastScrollPos);
    }

    protected override void Initialize()
    {
        base.Initialize();
        uiMsg.Reset();
        foreach (var (i, tab) in tabButtons.Index()) tab.SetClickCallback(() => OnClickTab(i));
    }
}

/// <summary>
/// Draws its state from isOn by a ground colour and an effect, and does so once on creation, so
/// that a tab looks right before its first toggle.
/// </summary>
public sealed class BtlMenuTabButton : UIProxyButton
{
    static readonly Color BgOnColor = new Color32(70, 130, 130), BgOffColor = new Color32(44, 130, 130);

    [Authored] Image bg, onEffect;

    protected override void OnCreated() => ApplyToggleState();

    protected override void ApplyToggleState()
    {
        onEffect.Owner.Active = isOn;
        bg.Color = isOn ? BgOnColor : BgOffColor;
    }
}

/// <summary>A unit's face, name, HP, MP and strengths.</summary>
public sealed class BtlMenuUnitInfo : Component
{
    /// <summary>The messages of the others follow it.</summary>
    const int AtkMessage = 10000002;

    /// <summary>
    /// The order binds: place i also picks the icon and the message AtkMessage + i, so Mdef at 3
    /// reads 10000005.
    /// </summary>
    static readonly StatusType[] shownParams = [StatusType.Atk, StatusType.Def, StatusType.Mag, StatusType.Mdef];

    [Authored] Image thumbnail;
    [Authored] ChangeSpriteImage typeIcon;
    [Authored] Label nameText, hpText, mpText;
    [Authored] UIBitmapNumber levelText;
    [Authored] Image hpBar, mpBar;
    [Authored] UIRect paramGroup;
    [Authored] BtlMenuStatParam statParamTemplate;

    public void Setup(BattleUnit unit)
    {
        var status = unit.Status;
        var mp = unit.ShownMp();
        thumbnail.ShowFace(unit);
        typeIcon.ShowType(status.CharTypes.FirstOrDefault());
        nameText.Text = status.UnitName;
        hpText.Text = Format(unit.ShownHp());
        mpText.Text = Format(mp);
        levelText.SetText($"{status.Level}");
        hpBar.ShowHp(unit);
        mpBar.FillAmount = HudUtil.Ratio(mp.Now, mp.Max);
        paramGroup.Fill(statParamTemplate, shownParams.Length, (row, i) =>
            row.Setup(i + 1, i, Wording.Of(AtkMessage + i), status.GetNowStatus(shownParams[i], true)));

        // Only the present value is coloured: it takes the negative colour at 0 and the normal one
        // otherwise, while the maximum keeps the label's own.
        static string Format((int Now, int Max) value) =>
            $"<color=#{BtlMenuComponent.GetHpMpColorStr(value.Now != 0)}>{value.Now}</color>/{value.Max}";
    }
}

public sealed class BtlMenuStatParam : Component
{
    [Authored] ChangeSpriteImage rowImg, icon;
    [Authored] Label labelText, valueText;

    public void Setup(int rowIndex, int iconIndex, string label, int value)
    {
        rowImg.SetImageSprite(rowIndex % 2);
        icon.SetImageSprite(iconIndex);
        labelText.Text = label;
        valueText.Text = $"{value}";
    }
}
