/*
 * Shows the bonuses of one boost row in turn, fading each in and out. Setup takes the row and
 * either waits for the item's picture or starts with experience at once. From there
 * SetEventBonusParam shows a kind, moves bonusParam on and starts a sequence whose end calls it
 * again, so the badge cycles until it is killed or no bonus is left. The counter setups ties a
 * picture that arrives late to the Setup that asked for it.
 */
using Tessary.Master;
using static Tessary.UI.TextColorGradientManager;

namespace Tessary.UI.EventDungeon;

/// <summary>
/// The badge of what a unit or an ark brings in a limited event: more of an item, more experience, more action points.
/// It shows one after the other.
/// </summary>
public class UIEventBonusParam : CustomComponent
{
    /// <summary>
    /// The values are the order of the cycle and must stay 0 to 2 without a gap, because Advance
    /// wraps them with a remainder of 3.
    /// </summary>
    enum EventBonusParam
    {
        TargetItem = 0,
        Exp = 1,
        Ap = 2,
    }

    /// <summary>
    /// A kind takes two seconds in all: half a second in, one second shown, half a second out.
    /// </summary>
    const float FadeSeconds = 0.5f, ShowSeconds = 1;
    const int LongRate = 100, FontSize = 14, SmallFontSize = 12;

    [Authored] CanvasGroup canvasGroup;
    [Authored("shown for the item")] SceneObject targetInfoParam;
    [Authored("shown for experience and action points")] SceneObject extraInfoParam;
    [Authored] Image backgroundImage;
    [Authored] Label paramText;
    [Authored] Image boostTargetItemImg;
    [Authored] Label extraParamText;

    LimitedEventBoostMst mst;
    EventBonusParam bonusParam;
    Sequence? sequence;
    /// <summary>
    /// Goes up with each Setup that is given a row; ShowTarget compares it to recognise an outdated
    /// picture.
    /// </summary>
    int setups;

    public void SetEventBonusParamByUnit(int eventId, int unitDressId) =>
        Setup(eventId, CmnItemType.CmnItemTypeUnitDress, unitDressId);

    public void SetEventBonusParamByArk(int eventId, int arkId) => Setup(eventId, CmnItemType.CmnItemTypeArk, arkId);

    void Setup(int eventId, CmnItemType type, int id)
    {
        if (MasterUtil.GetLimitedEventBoostMst(eventId, type, id, out var row)) Setup(row);
        else SetActiveUI(false);
    }

    public void Setup(LimitedEventBoostMst mst)
    {
        TweenKill();
        setups++;
        this.mst = mst;
        SetActiveUI(HasBonus);
        if (!HasBonus) return;
        targetInfoParam.Active = extraInfoParam.Active = true;
        var target = mst.BOOST_TARGET_INFOValue();
        // The target is written as kind and id with a colon between: "4:1200" gives kind 4 and id
        // 1200. Further parts are ignored, and with fewer than two the cycle starts at experience.
        if (mst.BOOST_COE >= 1 && CommonUtil.SplitParamString(target, ':') is [var kind, var id, ..])
        {
            ShowTarget((CmnItemType)kind, id);
            return;
        }
        bonusParam = EventBonusParam.Exp;
        SetEventBonusParam();
    }

    /// <summary>Shows the next kind that has a bonus.</summary>
    public void SetEventBonusParam()
    {
        // Must come before the loop below, which ends only because at least one coefficient is
        // above zero.
        if (!HasBonus)
        {
            SetActiveUI(false);
            return;
        }
        while (CoefficientOf(bonusParam) <= 0) Advance();
        targetInfoParam.Active = bonusParam == EventBonusParam.TargetItem;
        extraInfoParam.Active = !targetInfoParam.Active;
        switch (bonusParam)
        {
            case EventBonusParam.TargetItem:
                backgroundImage.Color = UIConst.PositiveColor;
                break;
            case EventBonusParam.Exp:
                // The rate is stored in hundredths, so 150 is shown as 1.5; action points are
                // shown as stored.
                ShowExtra(UIConst.UpColor, ColorGradientIndex.Green, UiMsg.MSG_UI_QUEST_30800521,
                    mst.EXP_BOOST_COE / 100f);
                break;
            case EventBonusParam.Ap:
                ShowExtra(UIConst.PositiveYellowColor, ColorGradientIndex.Yellow, UiMsg.MSG_UI_QUEST_30800522,
                    mst.AP_BOOST_COE);
                break;
        }
        // Moves on now, so that the call at the end of the sequence starts with the next kind.
        // With an item rate of 50, experience 150 and action points 0, the badge shows item,
        // experience, item, and so on.
        Advance();
        SetTween();
    }

    public void SetActiveUI(bool isActive) => Owner.Active = isActive;

    /// <summary>Before the badge goes away.</summary>
    public void Destory()
    {
        boostTargetItemImg.Sprite = null;
        boostTargetItemImg.Material = null;
        TweenKill();
    }

    public void TweenKill()
    {
        // Does nothing unless a sequence is playing; only then is the badge made transparent at
        // once, as it may be halfway through a fade.
        if (sequence is not { IsPlaying: true }) return;
        sequence.Kill();
        sequence = null;
        canvasGroup.Alpha = 0;
    }

    void SetTween()
    {
        sequence?.Kill();
        sequence = new Sequence().OwnedBy(this)
            .Append(canvasGroup.FadeTo(1, FadeSeconds).With(Ease.InSine))
            .AppendPause(ShowSeconds)
            .Append(canvasGroup.FadeTo(0, FadeSeconds).With(Ease.OutSine))
            .OnComplete(SetEventBonusParam);
    }

    /// <summary>Begins when the item's picture has come; without one the item is left out.</summary>
    void ShowTarget(CmnItemType kind, int id)
    {
        boostTargetItemImg.Owner.Active = false;
        paramText.Text = Wording.Of(UiMsg.MSG_UI_QUEST_30800520, mst.BOOST_COE);
        // A rate of 99 still gets size 14; from 100 on, the third digit needs size 12.
        paramText.FontSize = mst.BOOST_COE < LongRate ? FontSize : SmallFontSize;
        var asked = setups;
        UIPageManager.Instance.LoadIcon(kind, id, (_, sprite, material, pivot) =>
        {
            // Another row has been set since the request, so this picture belongs to an old one
            // and must not touch the badge.
            if (asked != setups) return;
            // With the coefficient at zero the loop in SetEventBonusParam skips the item, and if
            // nothing else has a bonus the badge is hidden.
            if (sprite == null || material == null) mst.BOOST_COE = 0;
            boostTargetItemImg.Sprite = sprite;
            boostTargetItemImg.Material = material;
            boostTargetItemImg.Owner.Rect.Pivot = pivot;
            boostTargetItemImg.Owner.Active = true;
            bonusParam = EventBonusParam.TargetItem;
            SetEventBonusParam();
        });
    }

    void ShowExtra(Color color, ColorGradientIndex gradient, UiMsg text, float value)
    {
        backgroundImage.Color = color;
        extraParamText.Text = Wording.Of(text, value);
        extraParamText.Gradient = CommonUIManager.Instance.TextColorGradientManager.GetColorGradient(gradient);
    }

    bool HasBonus => mst.BOOST_COE >= 1 || mst.EXP_BOOST_COE >= 1 || mst.AP_BOOST_COE >= 1;

    int CoefficientOf(EventBonusParam kind) => kind switch
    {
        EventBonusParam.TargetItem => mst.BOOST_COE,
        EventBonusParam.Exp => mst.EXP_BOOST_COE,
        _ => mst.AP_BOOST_COE,
    };

    void Advance() => bonusParam = (EventBonusParam)(((int)bonusParam + 1) % 3);
}
