/*
 * Draws the single rows of the crystal page: plain packs, legal notices and event packs.
 * UIDiamondList calls the Setup that fits the row's type, with the callbacks that came down from
 * UIDiamondGrid. The rows start no purchase themselves; they only pass their data to the callback.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Diamond;

/// <summary>A pack of crystals that is always on the list.</summary>
public sealed class UIDiamondRegularItem : UIItemRenderer
{
    [Authored] ChangeSpriteImage iconImage;
    [Authored] UIProxyButton payBtn;
    [Authored] Label payText, crystalText;
    [Authored("its parent goes with it")] Label freeText;

    public void Setup(UIDiamondGrid.DiamondData inData, Action<UIDiamondGrid.DiamondData> purchaseCallback)
    {
        UserData = inData;
        // Serial numbers start at 1 and sprites at 0, so number 3 takes sprite 2.
        iconImage.SetImageSprite(inData.SerialNum - 1);
        payText.Text = Wording.Of(ShopMsg.Money, inData.Amount);
        crystalText.Text = Wording.Of(ShopMsg.PackCrystals, inData.Pay);
        freeText.Text = Wording.Of(ShopMsg.FreeCrystals, inData.Free);
        // A pack without free crystals hides the label's parent, and with it whatever else stands
        // under that parent.
        freeText.Owner.Parent!.Active = inData.Free != 0;
        payBtn.SetClickCallback(() => purchaseCallback(inData));
    }
}

/// <summary>The way to one of the two legal notices.</summary>
public sealed class UIDiamondRuleItem : UIItemRenderer
{
    [Authored] UIProxyButton btn;
    [Authored] Label title;

    public void Setup(UIDiamondGrid.DiamondData inData, Action SCTLCallback, Action FSLCallback)
    {
        UserData = inData;
        // For notices, ID holds a DiamondRuleType. Any value other than SCTL gets the title and
        // the callback of FSL.
        var isSCTL = inData.ID == (int)UIDiamondGrid.DiamondRuleType.SCTL;
        title.Text = Wording.Of(isSCTL ? ShopMsg.SCTL : ShopMsg.FSL);
        btn.SetClickCallback(isSCTL ? SCTLCallback : FSLCallback);
    }
}

/// <summary>A pack of an event.</summary>
public sealed class UIDiamondBannerItem : UIItemRenderer
{
    [Authored] UIProxyButton payBtn, detailBtn;
    [Authored] Label payText;

    public void Setup(
        UIDiamondGrid.DiamondData inData, Action<UIDiamondGrid.DiamondData> purchaseCallback, Action? detailCallback)
    {
        UserData = inData;
        payText.Text = Wording.Of(ShopMsg.Money, inData.Amount);
        payBtn.SetClickCallback(() => purchaseCallback(inData));
        // UIDiamondList passes null for this callback, and a tap then does nothing.
        detailBtn.SetClickCallback(() => detailCallback?.Invoke());
    }
}
