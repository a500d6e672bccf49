/*
 * Asks the player about a draw and sends it to the server. The two steps are separate: the result
 * page's DrawAgain calls Confirm first, and Send only after a yes.
 */
using Tessary.Scene;

namespace Tessary.UI.Gacha;

/// <summary>Ordering a draw, from the list of draws or once more from its result.</summary>
static class GachaOrder
{
    /// <summary>What the player holds of the crystals that a draw takes.</summary>
    public static int Crystals(bool isPaymentOnly) =>
        isPaymentOnly ? DataManager.Instance.UserDia.GetTotalPayDiamond() : DataManager.Instance.UserDia.TotalDia;

    public static bool IsPaymentOnly(this GachaDetailInfo detail) => detail.BaseCostId == (int)PayType.PayTypePay;

    public static void Confirm(
        SceneObject template, int useCrystals, int gachaCount, bool isPaymentOnly, Action<bool> answered)
    {
        var dialog = UICmnConfirmVariableDialog.CreateInstance(template)!;
        var held = Crystals(isPaymentOnly);
        // Added to the text ids: 31100301 asks about crystals of both kinds, 31100302 about paid
        // ones.
        var paid = isPaymentOnly ? 1 : 0;
        // Whatever closes the dialog other than Yes is answered as no.
        dialog.EnterModal(result => answered(result == UISimpleDialog.Result.Yes), new()
        {
            title = Wording.Of(GachaMsg.ConfirmTitle),
            desc = Wording.Of(GachaMsg.Confirm + paid, useCrystals, gachaCount),
            rButton = Wording.Of(Wording.Yes), lButton = Wording.Of(Wording.No), layer = LayerTypes.High,
            usingContentType = UICmnConfirmVariableDialog.ContentType.ResourceIndicator,
            resourceLabel = Wording.Of(GachaMsg.Held + paid),
            resourceBefore = Wording.Plain(held), resourceAfter = Wording.Plain(held - useCrystals),
        });
    }

    /// <param name="isDrawn">Told whether the store holds a new result.</param>
    public static IEnumerator Send(int gachaDetailId, string switchTutorial, Answer<bool> isDrawn)
    {
        // Taken before the call, because the comparison below needs the old level and experience.
        var before = DataManager.Instance.UserTeamInfo;
        var call = ServerCall.Send(new GachaExeRequest(gachaDetailId, 1, switchTutorial));
        yield return call;
        // Given before the early exit, so the waiting caller has its answer after a failure too.
        isDrawn.Give(call.Succeeded);
        if (!call.Succeeded) yield break;
        var after = DataManager.Instance.UserTeamInfo;
        // Either rise is enough, so a level gained shows even where the experience isn't higher
        // than before.
        if (after.Exp > before.Exp || after.Lv > before.Lv)
            CommonUIManager.Instance.SetExpParam(true, after.Lv - before.Lv, CommonUtil.GetDeltaExp(after, before), 0);
    }
}
