using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>
/// The features that are still closed to the player. Progress opens them one by one; each that has opened is announced
/// while touches wait.
/// </summary>
public static class FunctionManager
{
    const int MaxDecks = 5;

    static readonly List<FuncitonList> unachievedFunctionList = [];
    static bool isUpdateSwitch, isReview;
    static int cutinCount;

    /// <summary>Once master tables and player are known.</summary>
    public static void Setup()
    {
        Destroy();
        cutinCount = 0;
        var accessor = MasterUtil.GetFunctionMstAccessor();
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            var need = row.SWITCH_NEEDValue(accessor);
            if (string.IsNullOrEmpty(need)) continue;
            var isOpen = int.TryParse(need, CultureInfo.InvariantCulture, out var id)
                && DataManager.Instance.IsSwitch(id, true);
            if (!isOpen) unachievedFunctionList.Add((FuncitonList)row.FUNCTION_ID);
        }
    }

    public static void Destroy() => unachievedFunctionList.Clear();

    /// <summary>The server has sent the player's progress.</summary>
    public static void OnSwitchUpdate() => isUpdateSwitch = true;

    /// <summary>Every frame, where releases may be told.</summary>
    public static void UpdateCheck()
    {
        if (!isUpdateSwitch) return;
        isUpdateSwitch = false;
        CheckAchieved();
    }

    /// <summary>Releases whatever the player has reached.</summary>
    public static void CheckAchieved()
    {
        for (var i = 0; i < unachievedFunctionList.Count; i++)
        {
            var feature = unachievedFunctionList[i];
            if (!IsAchieved(feature)) continue;
            unachievedFunctionList.RemoveAt(i--);
            if (!UIHost.Current.TryRegisterReleaseFunction(feature)) Announce(feature);
        }
    }

    public static bool IsAchieved(FuncitonList type) => CommonUtil.CheckFunctionAchived(type);

    /// <param name="ended">When the message has gone, or was dropped.</param>
    public static void RegisterReleaseCutin(FuncitonList type, Action ended)
    {
        var message = MasterUtil.GetFunctionMst((int)type).CUTIN_MSGValue();
        CommonUIManager.Instance.NotificationMessage!.RegisiterMessage(
            message ?? "", null, _ => ended(), UINotificationMessage.Point.Center, null, ended);
    }

    static void FinishCutin()
    {
        if (--cutinCount > 0) return;
        CommonUIManager.Instance.SetTouchEnable(true, TouchFlags.FunctionCutin);
        if (isReview) CommonUIManager.Instance.OpenStoreReview();
        isReview = false;
    }

    /// <summary>Tells why a feature is closed.</summary>
    public static void OpenConditionDialog(FuncitonList type) =>
        CommonUIManager.Instance.GetMessageBox().EnterModal(null, new()
        {
            title = Wording.Of("開放条件|How to unlock"), layer = LayerTypes.High,
            content = MasterUtil.GetFunctionMst((int)type).OPEN_COND_MSGValue()
                ?? "",
            cbutton = Wording.Of(UiMsg.MSG_UI_BUTTON_40000002),
        });

    /// <summary>How many decks the player has: one at first, and one more with each extension.</summary>
    public static int GetDeckCount() => MaxDecks - unachievedFunctionList.Count(
        static feature => feature is >= FuncitonList.FunctionDeckExt1 and <= FuncitonList.FunctionDeckExt4);

    static void Announce(FuncitonList feature)
    {
        cutinCount++;
        isReview |= feature == FuncitonList.FunctionConquerQuest;
        CommonUIManager.Instance.SetTouchEnable(false, TouchFlags.FunctionCutin);
        RegisterReleaseCutin(feature, FinishCutin);
    }
}
