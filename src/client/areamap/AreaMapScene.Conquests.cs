/*
 * Handles what the player does with a conquest entry, whether it sits in the conquest dialog or in
 * a dungeon's quest list. The callbacks in ConquestCalls lead to the reward, the choice of a unit,
 * the choice of a time or the purchase, and each of these paths sends its request through
 * SendConquest. That method resets the conquest icon on the map page first and then runs the
 * caller's follow-up. The paths share conquerDialog, which is closed while a unit page is up and
 * made anew afterwards.
 */
using Tessary.Tutorial;
using Tessary.UI.Unit;

namespace Tessary.Scene;

/// <summary>
/// Conquests are opened for diamonds; a unit goes on one for some minutes, and comes back with its souls.
/// </summary>
public sealed partial class AreaMapScene
{
    const uint ConquerQuestRewardSe = 100550;

    [Authored] SceneObject conquestDialogTemplate, conquestTimeTemplate, conquestConfirmTemplate;

    UIConquerQuestDialog? conquerDialog;

    /// <summary>
    /// Built anew at each read. The middle callback passes a null unit, so the time dialog keeps
    /// the dress that the conquest already has.
    /// </summary>
    ConquestCalls ConquestCalls =>
        new(PushedConquestIcon, item => PushedConquestTimeSet(item.ConquerQuestData, null), PushedConquestRelease);

    void ConquerEnterModal()
    {
        // Each opening makes a new dialog. ConquerDialogClose hands out this very method as the
        // way back, so a reopened dialog is a fresh one and not the one that was closed.
        conquerDialog = WindowOwner.Keep(this, UIConquerQuestDialog.CreateInstance(conquestDialogTemplate));
        conquerDialog.EnterModal(ConquestCalls);
        TutorialManager.Instance.TryStartTutorial(TutorialType.ConquerQuest);
    }

    /// <summary>The window makes way for a page.</summary>
    /// <returns>What brings it back; null for an entry of a dungeon's page.</returns>
    Action? ConquerDialogClose(UIConquerQuestListItem item)
    {
        // With no conquest dialog on screen there is nothing to close, and so nothing to bring
        // back.
        if (item.IsQuestList || conquerDialog == null) return null;
        conquerDialog.ExitModal();
        return ConquerEnterModal;
    }

    void PushedConquestIcon(UIConquerQuestListItem item)
    {
        // A conquest whose time is over pays out first; a unit can be chosen only for one that
        // isn't over.
        if (item.ConquerQuestData.IsOver) ConquestReward(item.ConquerQuestData);
        else OnUnitSelect(item);
    }

    void OnUnitSelect(UIConquerQuestListItem item)
    {
        // Checked before the dialog is closed, so that it stays open if no page can be made.
        if (UIUnitSelectPage.CreateInstance() is not { } page) return;
        var data = item.ConquerQuestData;
        var reopen = ConquerDialogClose(item);
        page.EnterModal(data.UnitData, new()
        {
            IsConquest = true,
            conquestDressIds = [.. ConquerQuestDataHolder.GetDataList().Where(static other => other.IsOut)
                .Select(static other => other.NowDressId)],
        }, (selectType, unit) =>
        {
            // An empty choice ends the page. A long press only shows details and leaves the page
            // open. Any other choice goes on to the time dialog, and the page ends only when the
            // start request has succeeded, because EndQuery travels along as its follow-up.
            if (unit.empty) page.EndQuery();
            else if (selectType == UIUnitSelectPage.SelectType.LongPressed) OnUnitDetail(unit);
            else PushedConquestTimeSet(data, unit, page.EndQuery);
        }, () => reopen?.Invoke());
    }

    static void OnUnitDetail(UIUnitData unitData)
    {
        if (UIUnitDetail.CreateInstance() is { } detail) detail.EnterModal(unitData, UIUnitDetail.ViewMode.Simple);
    }

    /// <param name="unit">Null keeps the one that is out.</param>
    void PushedConquestTimeSet(UIConquerQuestData data, UIUnitData? unit, Action? started = null)
    {
        // A chosen unit brings its current dress; without one, the dress stored in the conquest is
        // used. The callback's ids are those that the dialog returns, not the ones passed in here.
        UIConquerTimeSetDialog.CreateInstance(conquestTimeTemplate).EnterModal(
            data.ConquerQuestId, unit?.nowDressID ?? data.UnitDressId, data.ConquerTimeId,
            (questId, dressId, timeId) =>
            {
                // The unit may have come back while the player chose.
                if (data.IsOver) ConquestReward(data);
                else SendConquest(new ConquerQuestStartRequest(questId, dressId, timeId), started);
            });
    }

    void PushedConquestRelease(UIConquerQuestListItem item)
    {
        // By the time of the answer the entry may show another conquest.
        var id = item.ConquerQuestData.ConquerQuestId;
        var price = item.ConquerQuestData.ReleaseCostInfo;
        // A price in paid diamonds is held against the paid ones alone, any other price against
        // the total.
        var have = price.PayType == PayType.PayTypePay ? Store.UserDia.GetTotalPayDiamond() : Store.UserDia.TotalDia;
        // Having exactly the price is enough: 50 of 50 goes on to the question and shows 0 as the
        // rest.
        if (have < price.CostCount)
        {
            // The action that would reopen the dialog is dropped here, so leaving for the shop
            // closes it for good.
            CommonUIManager.Instance.OfferCrystalShop(leave: () => ConquerDialogClose(item));
            return;
        }

        conquestConfirmTemplate.Copy().Get<UICmnConfirmVariableDialog>()!.EnterModal(result =>
        {
            if (result != UISimpleDialog.Result.No) SendConquest(new ConquerQuestOpenRequest(id), null);
        }, new()
        {
            title = Wording.Of(ConquestMsg.OpenTitle), desc = Wording.Of(ConquestMsg.OpenQuestion, price.CostCount),
            rButton = Wording.Of(Wording.Yes), lButton = Wording.Of(Wording.No), layer = LayerTypes.High,
            usingContentType = UICmnConfirmVariableDialog.ContentType.ResourceIndicator,
            resourceLabel = Wording.Of(ConquestMsg.Diamonds), resourceBefore = $"{have}",
            resourceAfter = $"{have - price.CostCount}",
        });
    }

    void ConquestReward(UIConquerQuestData data)
    {
        var (type, id, count) = data.Reward;
        // Asked before the request goes out: if the reward doesn't fit, only the warning appears
        // and the conquest keeps its reward.
        if (CommonUtil.CheckPossesionOverflow(type, id, count, -1))
        {
            Common.OpenItemOverflowWarningDialog();
            return;
        }

        SendConquest(new ConquerQuestRewardReceiveRequest(data.ConquerQuestId), () =>
        {
            Common.GetItem()
                .EnterModalGetItem(type, id, count, true, true, Wording.Of(ConquestMsg.Received), null, true);
            GameSound.PlaySe(ConquerQuestRewardSe);
        });
    }

    void SendConquest(BaseRequest request, Action? succeeded) =>
        ServerCall.Send(this, request, () =>
        {
            areaMapPage.SetConquerIconReset();
            succeeded?.Invoke();
        });
}
