/*
 * Shows one soul spot in the list, with buttons that report to the page. Setup binds the row to a
 * spot and can be called again for another. From then on OnUpdate works out the amount anew and
 * rewrites it when it differs, except while a count after a harvest is running. The amount is
 * calculated from the record held here, so it falls only once OnUpdateHarvest has read the record
 * again.
 */
using Tessary.Master;
using Tessary.UI.AreaMap;

namespace Tessary.AreaMap;

/// <summary>A row of the list of soul spots. Its amount grows while the player looks.</summary>
public sealed class UISoulSpotPanel : UIItemRenderer
{
    [Authored("blue and red")] ChangeSpriteImage SoulSpotBg, soulIcon;
    [Authored] Label SoulSpotName, AccumrateFigure;
    [Authored] LevelMark level;
    [Authored] UIProxyButton MoveButton, EnhanceButton, HarvestButton;

    SoulSpotLvMst soulSpotLvMst;
    Data.SoulSpotInfo soulSpotInfo;
    /// <summary>
    /// The amount on display, which during a count differs from what CalcAccumrateSoul returns.
    /// </summary>
    int accumrateSoul;
    Tween? counting;

    public int SoulSpotID => soulSpotInfo.SoulSpotID;

    public SoulType SoulType { get; private set; }

    /// <summary>There is nothing to harvest.</summary>
    public bool IsNone => CalcAccumrateSoul() < 1;

    public Transform Icon => soulIcon.Transform;

    /// <summary>
    /// Never below 0, and fractions are cut off: 3.9 counts as 3, and 0.9 as nothing to harvest.
    /// </summary>
    public int CalcAccumrateSoul() => (int)Math.Max(SoulSpotUtil.calcAccumrateSoul(soulSpotInfo, soulSpotLvMst), 0);

    public void Setup(int soulSpotId, SoulSpotListPage page)
    {
        // A count left from the row's last use would go on writing its amounts over the new
        // spot's.
        counting?.Kill();
        Owner.Active = true;
        Get<UIMsgTextBinder>()!.Reset();
        DataManager.Instance.FindSoulSpot(soulSpotId, out soulSpotInfo);
        var soulSpotMst = MasterUtil.GetSoulSpotMst(soulSpotId);
        SoulType = (SoulType)soulSpotMst.SOUL_TYPE;
        soulSpotLvMst = MasterUtil.GetSoulSpotLvMst(soulSpotId, soulSpotInfo.Lv);
        SoulSpotName.Text = soulSpotMst.NAMEValue() ?? "";
        SoulSpotBg.SetImageSprite(SoulType.Index());
        soulIcon.SetImageSprite(SoulType.Index());
        level.Show(soulSpotInfo.Lv, isTop: soulSpotLvMst.NEXT_LV == 0);
        MoveButton.SetClickCallback(() => page.OnClickMove(soulSpotId));
        EnhanceButton.SetClickCallback(() => page.OnClickEnhance(soulSpotId));
        EnhanceButton.SetSelectable(soulSpotLvMst.NEXT_LV != 0, true);
        HarvestButton.SetClickCallback(() => page.OnClickHarvest(this));
        ShowAmount(CalcAccumrateSoul());
    }

    /// <summary>Counts down to what is left.</summary>
    public void OnUpdateHarvest(float duration)
    {
        // The new record must be read before the target is calculated, or the count would end at
        // the old amount.
        DataManager.Instance.FindSoulSpot(SoulSpotID, out soulSpotInfo);
        counting = Tweens.To(() => accumrateSoul, ShowAmount, CalcAccumrateSoul(), duration).OwnedBy(this);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // True when no count was ever started or the last one is over; writing during a count
        // would make the figure jump.
        if (counting is not { IsOver: false } && CalcAccumrateSoul() != accumrateSoul) ShowAmount(CalcAccumrateSoul());
    }

    void ShowAmount(int amount)
    {
        accumrateSoul = amount;
        var accumrateColor = amount < 1 ? UIConst.NormalColorStr
            : amount == soulSpotLvMst.CAPACITY ? UIConst.AlertColorStr
            : UIConst.UpColorStr;
        AccumrateFigure.Text = Wording.Of(MapMsg.InSpot, accumrateColor, amount, soulSpotLvMst.CAPACITY);
        // Asks for the real amount, not the one shown, so the button goes off at the start of the
        // count down and not at its end.
        HarvestButton.SetSelectable(!IsNone, true);
    }
}
