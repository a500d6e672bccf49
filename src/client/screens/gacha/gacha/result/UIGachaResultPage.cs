/*
 * Shows the stored result of a draw and offers to leave or to draw again. EnterModal fills the
 * parcels, the bonus and the buttons from DataManager and starts the reveal; the player's taps
 * count only once IsAtRest holds. A page opened on top collapses this one, and closing it comes
 * back through ResumeByBackButton to Appear. DrawAgain orders the next draw, covers the screen,
 * removes the page and calls againGachaExecute, which is to enter it again with the new result.
 */
using Tessary.Scene;
using Tessary.Tutorial;
using Tessary.UI.Shop;
using Tessary.UI.Unit;

namespace Tessary.UI.Gacha;

/// <summary>What a draw has brought: a parcel for each prize, the bonus, and the way on.</summary>
public sealed partial class UIGachaResultPage : UISingletonPageBase<UIGachaResultPage>
{
    const float DisplayFadeOutTime = 0.5f, ButtonFadeTime = 0.2f, CountTime = 0.5f;

    [Authored] UICanvasAlphaFader[] CanvasAlphaFaders = [];
    [Authored("for a single prize")] UIRect oneTopIconPos;
    [Authored("for more, from the middle outwards")] UIRect[] iconPositionList = [];
    [Authored] SceneObject bonusUiRoot, medalRoot, redCrystalRoot;
    [Authored] Image medalIcon;
    [Authored] Label medalCount, redCrystalCount, needCrystalCount;
    [Authored("draws again")] CanvasGroup exeBtnRoot;
    [Authored] CanvasGroup okBtnRoot;
    [Authored] UIProxyButton exeBtn, okBtn;
    [Authored] SceneObject GachaResultIconTemplate, CmnConfirmVariableDialogTemplate;

    /// <summary>
    /// Grows to the largest draw so far and is used again; icons past iconCount are inactive.
    /// </summary>
    readonly List<UIGachaResultIcon> iconList = [];
    /// <summary>
    /// The total is the goal of the count, and the current number is what the label shows on the
    /// way there.
    /// </summary>
    int gachaDetailId, iconCount, totalRedCrystal, currentRedCrystal;
    Camera? uiCamera;
    Action? againGachaExecute, toBackCallback;
    Action<bool>? changeBGCamera, setBGMask;
    Tween? twRedCrystalCount;
    bool isResultEffectComplete, isBackShown;

    /// <summary>The page is being left.</summary>
    bool isResultEnd;

    static CommonUIManager Common => CommonUIManager.Instance;

    /// <summary>All is revealed, and nothing else goes on.</summary>
    bool IsAtRest => isResultEffectComplete && !isResultEnd && !isAway && !msm.IsAnyActive();

    /// <summary>
    /// The tween writes here at each step, which keeps the label in line with the number.
    /// </summary>
    int RedCrystal
    {
        get => currentRedCrystal;
        set
        {
            currentRedCrystal = value;
            redCrystalCount.Text = Wording.Of(Wording.Times, value);
        }
    }

    /// <param name="againGachaExecute">When a new result is stored and the screen is covered.</param>
    /// <param name="changeBGCamera">Told whether a page of a unit or an ark is to show.</param>
    /// <param name="setBGMask">Told whether this page shows.</param>
    public void EnterModal(int gachaDetailId, Camera? uiCamera, Action? againGachaExecute, Action? toBackCallback,
        Action<bool>? changeBGCamera, Action<bool>? setBGMask)
    {
        this.gachaDetailId = gachaDetailId;
        this.uiCamera = uiCamera;
        this.againGachaExecute = againGachaExecute;
        this.toBackCallback = toBackCallback;
        this.changeBGCamera = changeBGCamera;
        this.setBGMask = setBGMask;
        // The same instance serves the next draw, so the flags of the last one must go.
        isResultEnd = isResultEffectComplete = false;
        Init();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide, showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
        });
        var result = DataManager.Instance.GachaLotResult;
        // Comes before SetMedal, whose bonus display also looks at whether the red crystals show.
        InitRedCrystal();
        SetMedal(new SimpleItemData(result.RewardInfo));
        SetButton();
        ShowReleaseIcon(result);
        // Must come before the reveal: EndModal leaves isAway set, and Visit would wait on it.
        Appear();
        msm.Run(nameof(StateReleaseIcon), StateReleaseIcon());
    }

    public void EndModal()
    {
        Collapse(default);
        UIPageManager.Instance.RemovePage(this);
    }

    public override void Show(bool show)
    {
        base.Show(show);
        setBGMask?.Invoke(show);
        // Only the return is told here; the methods that open a unit or ark tell the camera true
        // themselves.
        if (show) changeBGCamera?.Invoke(false);
    }

    /// <summary>
    /// Going back in the middle of the reveal would leave its coroutine running without the page.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) => isResultEffectComplete;

    public override void HideByBackButton(PageContext context) => EndModal();

    public override void Collapse(PageContext context)
    {
        // Frees the back button for the page above; Appear takes it again.
        UIPageManager.Instance.ChangeBackBtnCallback(null);
        isAway = true;
        foreach (var fader in CanvasAlphaFaders) fader.ApplyTargets();
        StartTransitionFade(true);
    }

    public override void ResumeByBackButton(PageContext context) => Appear();

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade(CanvasAlphaFaders, status =>
        {
            // The page goes inactive only when its parts have faded out.
            if (status == UITransition.Status.WipeOut) Show(false);
        });
        // Hiding the button is the signal that ToFirstGet looks for.
        skipBtn.SetClickCallback(() => skipBtn.Owner.Active = false);
        okBtn.SetClickCallback(Leave);
    }

    /// <summary>Where the button draws again, the back button is the way out.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Checked at each update because rest comes only after the last coroutine has ended.
        // isBackShown limits it to once for each appearance.
        if (isBackShown || !IsAtRest || !exeBtnRoot.Owner.Active) return;
        isBackShown = true;
        Common.ShowBackButton(true, false);
    }

    void Appear()
    {
        // With isBackShown cleared, OnUpdate offers the back button again after another page has
        // closed.
        isAway = isBackShown = false;
        Show(true);
        UIPageManager.Instance.ChangeBackBtnCallback(Leave);
        Common.TiledBg.ChangeBg(TiledBg.BgTypes.Gacha, true);
        foreach (var fader in CanvasAlphaFaders) fader.ApplyTargets();
        StartTransitionFade(false);
    }

    void Leave()
    {
        if (!IsAtRest) return;
        // Set first, so a second press finds the page no longer at rest. The page isn't removed
        // here; toBackCallback is called to go on.
        isResultEnd = true;
        Common.ShowBackButton(false, false);
        UIPageManager.Instance.ChangeBackBtnCallback(null);
        toBackCallback?.Invoke();
    }

    void ShowReleaseIcon(GachaLotResult result)
    {
        var prizes = UIGachaResultIcon.ResultIconData.Read(result);
        // The places set the upper bound, as each icon needs one.
        iconCount = Math.Min(prizes.Length, iconPositionList.Length);
        while (iconList.Count < iconCount)
            iconList.Add(UIGachaResultIcon.CreateInstance(GachaResultIconTemplate, oneTopIconPos));
        for (var i = 0; i < iconList.Count; i++) iconList[i].Owner.Active = i < iconCount;
        for (var i = 0; i < iconCount; i++)
        {
            // Set anew each time, since an icon that stood alone in the last draw may be one of
            // many now.
            iconList[i].Transform.SetParent(iconCount > 1 ? iconPositionList[i] : oneTopIconPos, keepWorld: false);
            iconList[i].SetData(prizes[i], uiCamera, OnIconTouchCallback);
        }
    }

    void InitRedCrystal()
    {
        // A count still running from the last draw would overwrite the zero.
        twRedCrystalCount?.Kill();
        redCrystalRoot.Active = false;
        totalRedCrystal = 0;
        RedCrystal = 0;
    }

    void UpdateRedCrystal(int add)
    {
        totalRedCrystal += add;
        twRedCrystalCount?.Kill();
        // Starts from the number on screen, not from the old total: if 20 are due and 12 show when
        // 30 more come, it counts on from 12 to 50.
        twRedCrystalCount =
            Tweens.To(() => RedCrystal, count => RedCrystal = count, totalRedCrystal, CountTime).OwnedBy(this);
        redCrystalRoot.Active = totalRedCrystal > 0;
        SetBonusUI();
    }

    void SetMedal(SimpleItemData reward)
    {
        // A reward of another type isn't shown, and its count and icon are left alone.
        medalRoot.Active = reward.type == CmnItemType.CmnItemTypeItemImportant;
        SetBonusUI();
        if (!medalRoot.Active) return;
        medalCount.Text = Wording.Of(Wording.Times, reward.quantity);
        UIPageManager.Instance.LoadIcon(reward.type, reward.id, medalIcon.Expect());
    }

    void SetBonusUI() => bonusUiRoot.Active = medalRoot.Active || redCrystalRoot.Active;

    /// <summary>A draw for crystals that the player can afford once more is offered in place of OK.</summary>
    void SetButton()
    {
        // The draw must be in the list, since its cost is read without a check.
        var detail = DataManager.Instance.GachaDetailMstList.Find(detail => detail.GachaDetailID == gachaDetailId);
        var cost = new SimpleItemData(detail.CostBaseInfo);
        var isPaymentOnly = cost.id == (int)PayType.PayTypePay;
        // Needs a callback, no cycle and no tutorial. Holding exactly the cost is enough; for a
        // paid draw only paid crystals count.
        var canDrawAgain = againGachaExecute is not null && string.IsNullOrEmpty(detail.CycleInfo)
            && !TutorialManager.Instance.isActiveSequenceControlFlg(ControlFlg.TutorialGachaResult)
            && cost.type == CmnItemType.CmnItemTypeDia && GachaOrder.Crystals(isPaymentOnly) >= cost.quantity;
        exeBtnRoot.Owner.Active = canDrawAgain;
        okBtnRoot.Owner.Active = !canDrawAgain;
        skipBtn.Owner.Active = false;
        // Both buttons start invisible and can't be touched; FinishReveal fades them in.
        ButtonFade(0, 0);
        needCrystalCount.Text = Wording.Of(GachaMsg.Crystals, cost.quantity);
        exeBtn.SetClickCallback(() =>
        {
            if (IsAtRest) msm.Run(nameof(DrawAgain), DrawAgain(cost.quantity, detail.MaxExecCnt, isPaymentOnly));
        });
    }

    void ButtonFade(float endValue, float duration)
    {
        foreach (var root in (ReadOnlySpan<CanvasGroup>)[exeBtnRoot, okBtnRoot])
        {
            // Changes at once, so a button can already be pressed while it fades in.
            root.BlocksRaycasts = endValue > 0;
            if (duration > 0) root.FadeTo(endValue, duration);
            else root.Alpha = endValue;
        }
    }

    /// <summary>
    /// While this runs IsAtRest is false, so neither a second tap nor leaving can cut in. A no or a
    /// failed order leaves the page as it was.
    /// </summary>
    IEnumerator DrawAgain(int cost, int count, bool isPaymentOnly)
    {
        var isYes = Flows.Await<bool>(
            give => GachaOrder.Confirm(CmnConfirmVariableDialogTemplate, cost, count, isPaymentOnly, give));
        yield return isYes;
        if (!isYes.Value) yield break;
        var isDrawn = new Answer<bool>();
        yield return GachaOrder.Send(gachaDetailId, "", isDrawn);
        if (isDrawn.Value) StartTransitionAgainGachaResult();
    }

    void StartTransitionAgainGachaResult()
    {
        // DrawAgain ends while the screen is still fading, and without this the page would count
        // as at rest again.
        isResultEnd = true;
        Common.ShowBackButton(false, false);
        Common.FadeIn(DisplayFadeOutTime, () =>
        {
            // It will be added again with the next result.
            UIPageManager.Instance.RemovePage(this);
            // Can't be null here, as SetButton offers the draw only with a callback.
            againGachaExecute!();
        }, null, false);
    }

    void OnIconTouchCallback(UIGachaResultIcon.ResultIconData prize)
    {
        // Taps on prizes are ignored during the reveal, under another page and while leaving.
        if (!IsAtRest) return;
        if (prize.Type == CmnItemType.CmnItemTypeUnitDress) OpenUnit(prize.TargetId);
        else if (prize.Type == CmnItemType.CmnItemTypeArk) OpenArk(prize.TargetId, isEtherMax: false);
        else UIItemDetailDialog.Show(prize.Type, prize.TargetId);
    }

    void OpenUnit(int dressId)
    {
        if (UIUnitDetail.CreateInstance() is not { } page) return;
        // Told only once there is a page, so a failed opening leaves the background alone.
        changeBGCamera?.Invoke(true);
        // The prize is a dress; the unit is found through it, and the page opens with that dress.
        var unit = UnitDataHolder.GetUnit(MasterUtil.GetUnitDressMst(dressId).UNIT_ID);
        page.EnterModal(unit, UIUnitDetail.ViewMode.Simple, dressId: dressId);
    }

    /// <summary>
    /// Serves both the reveal and a tap. Without data or a page nothing opens, and the reveal goes
    /// on at once.
    /// </summary>
    void OpenArk(int arkId, bool isEtherMax)
    {
        if (ArkDataHolder.GetData(arkId) is not { } ark) return;
        if (UIArkDetail.CreateInstance() is not { } page) return;
        changeBGCamera?.Invoke(true);
        page.EnterModal(ark, UIArkDetail.ViewMode.Simple, isEtherMax, null);
    }
}
