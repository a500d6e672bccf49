/*
 * Takes one prize from closed parcel to open picture. SetData must come first; it resets the icon,
 * so the same one can serve draw after draw. ShowEffect starts the glow, ClashEffect bursts the
 * parcel and goes on to ShowIcon, which can also be called alone to skip the burst. ShowIcon pops
 * up the picture, turns a repeated unit into its souls and slides in the extras. The steps follow
 * each other through delayed calls by After, and isEffectRelease keeps the glow from returning to
 * an open parcel.
 */
using Tessary.UI.Shop;
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.UI.Gacha;

/// <summary>One prize: a parcel whose glow tells its rarity, then what was in it.</summary>
public sealed partial class UIGachaResultIcon : CustomComponent
{
    const int Rarities = 3;
    const string FrontLightSkinNameSSR = "anim_10consecutive_uplight_ssr";
    const string FrontLightSkinNameSR = "anim_10consecutive_uplight_sr";
    const string BackLightSkinNameSSR = "anim_10consecutive_flash_ssr";
    const string BackLightSkinNameSR = "anim_10consecutive_flash_sr";
    const float EffectScale = 70, MaterialScale = 1.1f, ExtDrop = -50;
    const float ClashTime = 0.3f, PopTime = 0.2f, ConversionTime = 0.5f, ExtTime = 0.3f;
    const float StruggleScale = 1.25f, StruggleTime = 0.12f, BurstScale = 1.4f;

    /// <summary>The effect's triggers for the lowest rarity; each higher one has the next four.</summary>
    const int ShowTrigger = 1, ClashTrigger = 3, TriggersPerRarity = 4;

    /// <summary>The first of three, by rarity.</summary>
    const int FirstGetTrigger = 13;

    /// <summary>Units and arks come in the one, items in the other.</summary>
    enum EffectType { Boll = 0, Cube = 1 }

    enum PlaySE : uint { ArkOverlap = 100880, UnitOverlap = 100890 }

    [Authored] UIProxyButton touchBtn;
    [Authored("by rarity: three for units and arks, three for items")] ChangeSpriteImage parcel;
    [Authored] UIRect resultIconRoot;
    [Authored] UICanvasAlphaFader iconCanvasAlphaFader;
    [Authored] Image resultIcon;
    [Authored] NewMarkPlace newAnimNode;
    [Authored] SkeletonGraphic frontLightSkeleton, backLightSkeleton, unitSoulSkeleton;
    [Authored("behind the picture, by rarity")] ChangeSpriteImage iconFrame;
    [Authored("slides in below the picture")] CanvasGroup extRoot;
    [Authored] SceneObject redCrystalRoot, arkEtherRoot;
    [Authored] Label itemCount, redCrystalCount, arkEtherAddValue;

    /// <summary>
    /// Made at the first glow, then kept and only moved for later ones. It stays null if there is
    /// no camera or template.
    /// </summary>
    EffectInstance? resultEffect;
    Camera? uiCamera;
    int rare;
    EffectType effType;

    /// <summary>The parcel is open.</summary>
    bool isEffectRelease;

    /// <summary>
    /// Set by SetData; nothing else here may be used before that.
    /// </summary>
    public ResultIconData IconData { get; private set; }

    /// <summary>Materials are drawn larger, in a frame of everybody's size.</summary>
    float PictureScale => IconData.Type == CmnItemType.CmnItemTypeItemMaterial ? MaterialScale : 1;

    public static UIGachaResultIcon CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UIGachaResultIcon>()!;

    public void SetData(ResultIconData iconData, Camera? uiCamera, Action<ResultIconData> onTouchCallback)
    {
        IconData = iconData;
        this.uiCamera = uiCamera;
        rare = iconData.Rare;
        effType = iconData.IsUnitOrArk ? EffectType.Boll : EffectType.Cube;
        // Reset switches the button off just below, so this can't be called before UseTouch.
        touchBtn.SetClickCallback(() => onTouchCallback(iconData));
        Reset();
        // Sprites 0 to 2 are for units and arks, 3 to 5 for items: an item of rarity 3 gets 3 − 1
        // + 3 × 1 = 5.
        parcel.SetImageSprite(rare - 1 + Rarities * (int)effType);
        iconFrame.SetImageSprite(rare - 1);
        // Cancels the scale that the root gets in ShowIcon: 1.1 × 1 / 1.1 = 1, so the frame keeps
        // its size around a larger material.
        iconFrame.Transform.LocalScale = new Vector3(1 / PictureScale);
        UIPageManager.Instance.LoadIcon(iconData.Type, iconData.TargetId, resultIcon.Expect());
        // A unit or ark has no count of its own, except a unit that came as souls. Red crystals
        // have their own label.
        itemCount.Owner.Active = iconData.IsChangeUnitSoul || !iconData.IsUnitOrArk;
        itemCount.Text = redCrystalCount.Text = Wording.Of(Wording.Times, iconData.ItemCount);
        redCrystalRoot.Active = iconData.IsRedCrystal;
        // Read sets no gain for a pure ark, so the root needs this test to show "MAX".
        var isPure = iconData.IsCurrentArkEtherMax || iconData.IsArkEtherMax;
        arkEtherRoot.Active = isPure || iconData.Arkether > 0;
        arkEtherAddValue.Text = isPure ? "MAX" : Wording.Of(GachaMsg.EtherGain, iconData.Arkether);
    }

    public void UseTouch() => touchBtn.Enabled = true;

    /// <summary>The glow of a parcel that is still closed.</summary>
    public void ShowEffect()
    {
        var common = CommonUIManager.Instance;
        // Parcels already open are passed over, so the page can call this on all its icons after
        // each interruption.
        if (isEffectRelease || uiCamera == null) return;
        // The effect is placed by screen position, which is worked out anew as the icon or camera
        // may have moved.
        var place = uiCamera.WorldToScreen(Transform.Position);
        if (resultEffect != null) common.SetEffectPosition(resultEffect, place);
        else if (common.GetCommonEffect(CommonEffectType.GachaResult) is { Exists: true } template)
            resultEffect = common.CreateEffect(template, Transform, place, new Vector3(EffectScale), "UI");
        resultEffect.IfExists?.Play();
        // Items use the trigger after that of units and arks: an item of rarity 2 gets 1 + 1 + 4 =
        // 6.
        Kick(OfRarity(ShowTrigger + (int)effType));
    }

    public void StopEffect() => resultEffect.IfExists?.Stop();

    /// <summary>Something new struggles to get out.</summary>
    public void ChangeEffectFirstGet()
    {
        // Rarities 1 to 3 give the triggers 13 to 15.
        Kick(FirstGetTrigger + rare - 1);
        // Swings without end; ClashEffect has to stop it.
        parcel.Transform.ScaleTo(StruggleScale, StruggleTime).Looped(mode: LoopMode.BackAndForth);
    }

    /// <param name="redCrystalCountUpdate">Told the red crystals, when they show.</param>
    /// <param name="onExtComplete">When all of the prize shows.</param>
    public void ClashEffect(Action<int>? redCrystalCountUpdate, Action? onExtComplete)
    {
        Kick(OfRarity(ClashTrigger));
        // Set at the start of the burst, so that a ShowEffect during it doesn't bring the closed
        // glow back.
        isEffectRelease = true;
        // Ends the struggle, which would otherwise go on scaling the parcel against the burst.
        Tweens.Kill(parcel.Transform);
        parcel.Transform.ScaleTo(BurstScale, ClashTime).With(Ease.InQuart);
        // The extras are complete after 0.3 + 0.2 + 0.3 = 0.8 seconds: burst, pop and slide.
        After(ClashTime, () => ShowIcon(redCrystalCountUpdate, onExtComplete));
    }

    /// <inheritdoc cref="ClashEffect"/>
    public void ShowIcon(Action<int>? redCrystalCountUpdate, Action? onExtComplete)
    {
        // Set here too, since ShowIcon may be called without ClashEffect.
        isEffectRelease = true;
        parcel.Owner.Active = false;
        // Souls drawn as such shine in their colour at once. A unit that turns into souls starts
        // with the lights of its rarity and changes later.
        SetLight(IconData.Type == CmnItemType.CmnItemTypeItemUnitSoul ? IconData.TargetId : 0);
        resultIconRoot.ScaleTo(PictureScale, PopTime);
        After(PopTime, () =>
        {
            if (IconData.IsChangeUnitSoul) ConversionUnitToUnitSoul();
            ShowExtUI(onExtComplete);
            if (IconData.IsRedCrystal) redCrystalCountUpdate?.Invoke(IconData.ItemCount);
        });
    }

    /// <summary>
    /// Undoes what the last reveal left behind. The root goes to zero because ShowIcon scales it up
    /// from there, and the extras wait invisible, 50 below their place.
    /// </summary>
    void Reset()
    {
        StopEffect();
        isEffectRelease = false;
        touchBtn.Enabled = false;
        parcel.Owner.Active = true;
        resultIconRoot.LocalScale = Vector3.Zero;
        parcel.Transform.LocalScale = Vector3.One;
        newAnimNode.SetNew(false);
        iconCanvasAlphaFader.SetAlpha(1, true);
        extRoot.Alpha = 0;
        extRoot.Owner.Rect.AnchoredPosition = new Vector2(0, ExtDrop);
    }

    /// <param name="unitSoulId">Shines in its unit's colour; with 0 the lights are those of the rarity.</param>
    void SetLight(int unitSoulId)
    {
        unitSoulSkeleton.ShowSoulLight(unitSoulId != 0, unitSoulId);
        // The lowest rarity has no lights, and the soul light replaces them.
        var isLit = frontLightSkeleton.Owner.Active = backLightSkeleton.Owner.Active = unitSoulId == 0 && rare > 1;
        if (!isLit) return;
        frontLightSkeleton.Animation = rare == Rarities ? FrontLightSkinNameSSR : FrontLightSkinNameSR;
        backLightSkeleton.Animation = rare == Rarities ? BackLightSkinNameSSR : BackLightSkinNameSR;
    }

    void ConversionUnitToUnitSoul()
    {
        var soul = IconData.ChangeUnitSoulId;
        iconCanvasAlphaFader.ShowFade(false, ConversionTime, null);
        // The picture is changed only when it has faded out, so the swap isn't seen; it takes
        // another half second to come back.
        After(ConversionTime, () =>
        {
            UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemUnitSoul, soul, resultIcon.Expect());
            SetLight(soul);
            iconCanvasAlphaFader.ShowFade(true, ConversionTime, null);
        });
    }

    void ShowExtUI(Action? onExtComplete)
    {
        newAnimNode.SetNew(IconData.IsNew);
        // One sound at most; a gain of purity, a pure ark and red crystals share the second.
        if (IconData.IsChangeUnitSoul) GameSound.PlaySe((uint)PlaySE.UnitOverlap);
        else if (arkEtherRoot.Active) GameSound.PlaySe((uint)PlaySE.ArkOverlap);
        extRoot.FadeTo(1, ExtTime);
        extRoot.Owner.Rect.MoveAnchoredYTo(0, ExtTime);
        if (onExtComplete is not null) After(ExtTime, onExtComplete);
    }

    /// <summary>
    /// The triggers of a rarity lie four apart: the clash is 3, 7 or 11 for rarities 1 to 3.
    /// </summary>
    int OfRarity(int trigger) => trigger + TriggersPerRarity * (rare - 1);

    void Kick(int trigger) => resultEffect.IfExists?.KickTrigger(trigger);

    void After(float seconds, Action call) => Tweens.After(seconds, call).OwnedBy(this);
}
