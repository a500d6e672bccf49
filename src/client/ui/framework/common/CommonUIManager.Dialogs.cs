using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>Fresh copies of the common windows, and the questions that many screens ask.</summary>
public sealed partial class CommonUIManager
{
    const int TooFewCrystalsTitle = 30701021, TooFewCrystals = 30701022;

    SceneObject simpleDialog, webViewObj;
    SceneObject? commonResult, commonGet, rankUpEffect, storySkip;

    /// <summary>The caller opens it; it goes when it has closed. The same holds for the others.</summary>
    public UISimpleDialog GetMessageBox() => CopyOf<UISimpleDialog>(simpleDialog);

    public UIWebViewDialog GetWebViewDialog() => CopyOf<UIWebViewDialog>(webViewObj);

    public UIWebViewDialog GetWebViewDialog(Transform dialogRoot) =>
        UIWebViewDialog.CreateInstance(webViewObj, dialogRoot);

    public UICmnResult GetResultWindow() => CopyOf<UICmnResult>(commonResult);

    public UICmnGet GetItem() => CopyOf<UICmnGet>(commonGet);

    public UIStorySkipDialog GetStorySkipDialog() => CopyOf<UIStorySkipDialog>(storySkip);

    public void ShowDialogBackDrop(bool show) => DialogBackDrop.Owner.Active = show;

    public void AddDialog(UIDialogBase dialog, bool showBackDrop)
    {
        dialog.Transform.SetParent(DialogCanvas.Transform);
        if (showBackDrop) ShowDialogBackDrop(true);
    }

    public void RemoveDialog(bool hideBackdrop)
    {
        if (hideBackdrop) ShowDialogBackDrop(false);
    }

    public void OpenQuitDialog() => GetMessageBox().EnterModalYN(
        static result =>
        {
            if (result == UISimpleDialog.Result.Yes) Engine.Quit();
        },
        new()
        {
            title = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000020),
            content = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000021),
            rbutton = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000001),
            lbutton = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000002), layer = LayerTypes.High,
        });

    /// <summary>Tells what of the last replies didn't fit into the bags, if anything.</summary>
    public void OpenItemOverflowInfoDialog(Action? callback)
    {
        if (DataManager.Instance.ItemOverflowInfoList is not { Count: > 0 })
        {
            callback?.Invoke();
            return;
        }
        OpenItemOverflowDialog(UiMsg.MSG_UI_CMN_30000301, () =>
        {
            callback?.Invoke();
            DataManager.Instance.ItemOverflowInfoList.Clear();
        }, outlastsScene: true);
    }

    public void OpenItemOverflowWarningDialog() =>
        OpenItemOverflowDialog(UiMsg.MSG_UI_CMN_30000302, null, outlastsScene: false);

    void OpenItemOverflowDialog(UiMsg content, Action? callback, bool outlastsScene)
    {
        var box = GetMessageBox();
        box.OutlastsScene = outlastsScene;
        box.EnterModal(callback, new()
        {
            title = Wording.Of(UiMsg.MSG_UI_CMN_30000300), content = Wording.Of(content),
            cbutton = Wording.Of(UiMsg.MSG_UI_BUTTON_40000002), layer = LayerTypes.Top, unscaledTime = true,
        });
    }

    /// <summary>Offers crystals for souls that the player lacks.</summary>
    /// <param name="normalFlowCallback">Nothing is lacking, or crystals don't help.</param>
    /// <param name="decideUseCrystalCallback">Told whether crystals are to be used.</param>
    /// <param name="prevToShopPageCallback">Before the way leads to the crystal shop.</param>
    public void OpenBuySoulByCrystalWindow(int needBlueSoulNum, int needRedBlueSoluNum, Action? normalFlowCallback,
        Action<bool>? decideUseCrystalCallback, Action? prevToShopPageCallback)
    {
        var souls = DataManager.Instance.UserItem.SoulInfo;
        var blue = needBlueSoulNum - souls.Blue;
        var red = needRedBlueSoluNum - souls.Red;
        var blueRate = SoulsPerCrystal(DefineMstConst.DEFINE_ADDITION_DIA_BLUE_SOUL);
        var redRate = SoulsPerCrystal(DefineMstConst.DEFINE_ADDITION_DIA_RED_SOUL);
        if ((blue <= 0 && red <= 0) || blueRate == 0 || redRate == 0)
        {
            normalFlowCallback?.Invoke();
            return;
        }
        var needed = CrystalsFor(blue, blueRate) + CrystalsFor(red, redRate);
        var owned = DataManager.Instance.UserDia.TotalDia;
        MessageBox.Ask((int)UiMsg.MSG_UI_PURCHASE_30700129,
            Wording.Of(UiMsg.MSG_UI_PURCHASE_30703020, needed, owned),
            isYes =>
            {
                if (isYes && owned < needed)
                    OpenCrystalPageFromSoulAddition(decideUseCrystalCallback, prevToShopPageCallback);
                else decideUseCrystalCallback?.Invoke(isYes);
            }, LayerTypes.Top);
    }

    static int SoulsPerCrystal(string key) => MasterUtil.GetDefineNumber(key) ?? 0;

    static int CrystalsFor(int souls, int rate) => souls > 0 ? (int)MathF.Ceiling((float)souls / rate) : 0;

    public void OpenCrystalPageFromSoulAddition(Action<bool>? decideUseCrystalCallback,
        Action? prevToShopPageCallback) => OfferCrystalShop(_ => decideUseCrystalCallback?.Invoke(false), () =>
    {
        prevToShopPageCallback?.Invoke();
        return null;
    }, LayerTypes.Top);

    /// <summary>Too few crystals: asks, and leads to their shop. A scene without the shop only tells so.</summary>
    /// <param name="answered">Told whether the shop has opened.</param>
    /// <param name="leave">Clears the way to the shop, and gives what is to be done on the return.</param>
    public void OfferCrystalShop(Action<bool>? answered = null, Func<Action?>? leave = null,
        LayerTypes layer = LayerTypes.High)
    {
        if (HeaderRenderer is { Exists: true, LeadsToCrystalShop: false })
        {
            MessageBox.Tell(TooFewCrystalsTitle, Wording.Of(TooFewCrystals), closed: () => answered?.Invoke(false));
            return;
        }
        MessageBox.Ask((int)UiMsg.MSG_UI_PURCHASE_30700200, (int)UiMsg.MSG_UI_PURCHASE_30700201, isYes =>
        {
            if (isYes) UIPageManager.Instance.ShowDiamond(leave?.Invoke());
            answered?.Invoke(isYes);
        }, layer);
    }

    /// <summary>The notice that the law on commercial transactions asks for.</summary>
    public void ShowSCTL(Action? closeCallback) =>
        ShowNotice(UrlMstConst.ACT_ON_SCT_URL, UiMsg.MSG_UI_PURCHASE_30700208, closeCallback);

    /// <summary>The notice that the law on payment services asks for.</summary>
    public void ShowFSL(Action? closeCallback) =>
        ShowNotice(UrlMstConst.ACT_ON_SETTLEMENT_URL, UiMsg.MSG_UI_PURCHASE_30700209, closeCallback);

    void ShowNotice(string urlKey, UiMsg title, Action? closeCallback)
    {
        var url = MasterUtil.GetUrlMst(urlKey).URL_ANDValue();
        var dialog = GetWebViewDialog();
        dialog.SetCloseHideCallback(closeCallback);
        dialog.EnterModal(Wording.Of(title), url, false, 0, false);
    }

    static T CopyOf<T>(SceneObject? template) where T : Component =>
        template != null && template.Get<T>() is { } window ? SceneObject.Copy(window)
            : throw new InvalidOperationException($"The shared interface has no {typeof(T).Name} yet.");
}
