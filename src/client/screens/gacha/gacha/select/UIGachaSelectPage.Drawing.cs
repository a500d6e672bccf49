/*
 * Takes a tap on a card's button through an optional dialog to the request and on to the result.
 * OnClickGachaDecideButton picks the way by draw type; the dialogs run between BeginDialog and
 * EndDialog and come back with a detail id, where 0 means none. TryRequestGachaExecute checks that
 * id and starts GachaRequest, which sends the order and shows the outcome. The drag detector is
 * off all that time, and whichever step ends the chain without leaving the page turns it on again.
 */
using System.Diagnostics.CodeAnalysis;
using Tessary.Scene;
using Tessary.Tutorial;
using Tessary.UI.Shop;

namespace Tessary.UI.Gacha;

/// <summary>From a tap on a draw's button to its presentation.</summary>
public sealed partial class UIGachaSelectPage
{
    const string RequestMachine = "request";

    [Authored] SceneObject GachaTicketSelectDialogTemplate, CmnConfirmVariableDialogTemplate;
    [Authored] SceneObject CrystalPaymentDialogTemplate;

    bool isDialogOpen;

    /// <summary>Tickets are checked where they are chosen.</summary>
    public static bool CheckWallet(UIGachaData gachaData, GachaDetailInfo detail) => gachaData.gachaType switch
    {
        GachaType.GachaTypeDia => GachaOrder.Crystals(detail.IsPaymentOnly()) >= detail.BaseCostQuantity,
        GachaType.GachaTypeFriend => DataManager.Instance.UserTeamInfo.FriendPoint >= detail.BaseCostQuantity,
        var type => type == GachaType.GachaTypeTicket,
    };

    public bool TryGetGachaDetailInfo(
        int gachaDetailId, [NotNullWhen(true)] out UIGachaData? gachaData, out GachaDetailInfo detail)
    {
        // The first draw that holds this detail id. When none does, detail is left at its default
        // and the result is false.
        gachaData = gachaDataList.Find(gacha => gacha.FindDetailInfoIndex(gachaDetailId) >= 0);
        detail = gachaData?.detailList![gachaData.FindDetailInfoIndex(gachaDetailId)] ?? default;
        return gachaData is not null;
    }

    public bool TryRequestGachaExecute(int gachaDetailId)
    {
        if (!TryGetGachaDetailInfo(gachaDetailId, out var gacha, out var detail)) return false;
        // One request at a time. The wallet is checked again here because not all callers have
        // done so.
        if (msm.IsActiveSM(RequestMachine) || !CheckWallet(gacha, detail)) return false;
        // From here on GachaRequest has to lift the blocker and turn the detector on, unless it
        // goes to another scene.
        Common.EnableBlocker(true, this);
        GachaBodyCarousel.SetActiveDetector(false);
        msm.Run(RequestMachine, GachaRequest(gachaDetailId, gacha.gachaType == GachaType.GachaTypeFriend));
        return true;
    }

    public void LaunchTicketSelectDialog(UIGachaTicketSelectDialog.Mode mode, UIGachaData gachaData)
    {
        if (!BeginDialog()) return;
        var dialog = UIGachaTicketSelectDialog.CreateInstance(GachaTicketSelectDialogTemplate);
        dialog.EnterModal(LayerTypes.High,
            (_, item) => EndDialog(item != null ? item.GetParameter().gachaDetailId : 0));
        dialog.Setup(mode, gachaData);
    }

    void OnClickGachaDecideButton(UIGachaDecideButton button)
    {
        // A tap during a wipe, or on a button without a detail, does nothing.
        if (IsBusy(BUSY_TRANSITION) || button.Detail is not { } detail) return;
        switch (button.GachaData.gachaType)
        {
            case GachaType.GachaTypeTicket:
                LaunchTicketSelectDialog(button.ButtonIndex == 0 ? UIGachaTicketSelectDialog.Mode.OneGachaSelect
                    : UIGachaTicketSelectDialog.Mode.TenGachaSelect, button.GachaData);
                break;
            case GachaType.GachaTypeFriend:
            // The order of the crystal cases matters. In the tutorial the draw goes out without a
            // question; after that, an affordable one is confirmed and the rest lead to the
            // shortage dialog.
            case GachaType.GachaTypeDia when Lessons.isActiveSequenceControlFlg(ControlFlg.TutorialGachaExecute):
                TryRequestGachaExecute(detail.DetailId);
                break;
            case GachaType.GachaTypeDia when CheckWallet(button.GachaData, detail):
                LaunchConfirmCrystalDialog(detail);
                break;
            case GachaType.GachaTypeDia:
                LaunchCrystalPaymentDialog(detail);
                break;
        }
    }

    void LaunchConfirmCrystalDialog(GachaDetailInfo detail)
    {
        if (!BeginDialog()) return;
        GachaOrder.Confirm(CmnConfirmVariableDialogTemplate, detail.BaseCostQuantity, detail.ExecCount,
            detail.IsPaymentOnly(), isYes => EndDialog(isYes ? detail.DetailId : 0));
    }

    void LaunchCrystalPaymentDialog(GachaDetailInfo detail)
    {
        if (!BeginDialog()) return;
        var dialog = UIGachaCrystalPaymentDialog.CreateInstance(CrystalPaymentDialogTemplate);
        dialog.EnterModal(LayerTypes.High, (_, isDecide) =>
        {
            // Closes the dialog state before the crystal page opens, so that isDialogOpen isn't
            // left set and later taps still get through.
            EndDialog(0);
            if (isDecide) UIPageManager.Instance.ShowDiamond(null);
        });
        dialog.Setup(detail.IsPaymentOnly(), GachaOrder.Crystals(detail.IsPaymentOnly()), detail.BaseCostQuantity);
    }

    bool BeginDialog()
    {
        // A second tap while a dialog is open is dropped, and the caller must then open nothing.
        if (isDialogOpen) return false;
        GachaBodyCarousel.SetActiveDetector(false);
        return isDialogOpen = true;
    }

    /// <param name="selectedGachaDetailId">0 for no draw.</param>
    void EndDialog(int selectedGachaDetailId)
    {
        // The dialogs' callbacks hold on to this page and may come late. An instance can equal
        // null only through an overloaded operator, and in that case nothing of it is touched.
        if (this == null) return;
        isDialogOpen = false;
        // If a request does start, the detector stays off and GachaRequest takes over. If it is
        // refused, dragging comes back here.
        if (selectedGachaDetailId == 0 || !TryRequestGachaExecute(selectedGachaDetailId))
            GachaBodyCarousel.SetActiveDetector(true);
    }

    IEnumerator GachaRequest(int decideGachaDetailId, bool isFriendGacha)
    {
        // A holder for the outcome, since an iterator can't have an out parameter.
        var isDrawn = new Answer<bool>();
        // Read before the next line clears the flag, because both the order and the handling of a
        // refusal depend on it.
        var isLesson = Lessons.isActiveSequenceControlFlg(ControlFlg.TutorialGachaExecute);
        Lessons.SequenceControlFlgOff(ControlFlg.TutorialGachaExecute);
        yield return GachaOrder.Send(decideGachaDetailId, isLesson ? Lessons.GetCurTutorialParamValue() : "", isDrawn);
        if (isLesson && !isDrawn.Value) Lessons.GiveUpTutorial("the draw was refused.");
        if (!isDrawn.Value) GachaBodyCarousel.RefleshButtons();
        else if (AppManager.Instance.SceneController.GetEntityScene(SceneTypes.Home) is HomeScene { Exists: true } home)
        {
            Common.HideCommonUI(false, CommonUIManager.ShowMode.All);
            if (!isFriendGacha)
            {
                // The blocker goes with the page.
                home.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(decideGachaDetailId));
                yield break;
            }
            // Returns as soon as the result is open or couldn't be created, not when it closes, so
            // the lines below lift the blocker in both cases.
            yield return ShowFriendResult(decideGachaDetailId, home);
        }
        Common.EnableBlocker(false);
        GachaBodyCarousel.SetActiveDetector(true);
    }

    /// <summary>It has no scene of its own, which would bring its sounds.</summary>
    IEnumerator ShowFriendResult(int decideGachaDetailId, HomeScene home)
    {
        GameSound.RequestLoadAudioByLoadTypes([GameSound.LoadType.Gacha]);
        while (!GameSound.IsReady) yield return null;
        if (UIGachaResultPage.CreateInstance() is not { } result) yield break;
        result.EnterModal(decideGachaDetailId, home.GetUiCamera(), null, () =>
        {
            UIPageManager.Instance.Backward();
            // The draw has spent friend points, so the card's price colour and state are worked
            // out again.
            if (GachaBodyCarousel.GetCurrentGachaBody() is { } body) body.ApplyData();
        }, null, null);
    }
}
