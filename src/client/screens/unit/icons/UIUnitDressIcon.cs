/*
 * Fills a button for one outfit: portrait, name, and how far the souls go towards liberating it.
 * Setup stores its Parameter in UserData, from which MyParameter and the ids are read, and colours
 * the pictures by CanLiberate. SetIcon loads the portrait and remembers its id, so filling the
 * button again with the same character starts no second load.
 */
using Tessary.Master;
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>An outfit, owned or still to be liberated.</summary>
public class UIUnitDressIcon : UIIconicButton
{
    public enum ShapeType { Standard = 0, Large = 1 }

    /// <param name="reqQuantity">Of the item that liberates it.</param>
    /// <param name="quantity">What the player has of it.</param>
    public sealed record Parameter(UnitDressMst DressMst, CharacterMst CharMst, int CharIndex,
        CmnItemType reqItemType = 0, int reqItemId = 0, int reqQuantity = 0, int quantity = 0)
    {
        /// <summary>
        /// Leaves both quantities at 0, so CanLiberate is true and the icon is drawn like one that
        /// can be liberated.
        /// </summary>
        public Parameter(int unitDressId, int charIndex = 0) : this(MasterUtil.GetUnitDressMst(unitDressId),
            MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(unitDressId, charIndex)), charIndex) { }

        public int UnitDressID => DressMst.UNIT_DRESS_ID;
        public int UnitID => DressMst.UNIT_ID;
        public int CharacterID => CharMst.CHARACTER_ID;
        public bool CanLiberate => quantity >= reqQuantity;
    }

    const string SKELETAL_ANIMATION_NAME = "unit_lst_release_pos_eff";

    [Authored] ShapeType shapeType;
    [Authored("behind the portrait, in its colour", Optional = true)] Image? panelImage;
    [Authored(Optional = true)] Image? panelFrameImage;
    [Authored(Optional = true)] Label? dressNameText;
    [Authored("how many of the souls are there", Optional = true)] Label? soulText;
    [Authored(Optional = true)] UISliceBar? soulBar;
    [Authored(Optional = true)] Image? selectedImage;
    [Authored("shines while it can be liberated", Optional = true)] UIRect? skeletalAnimNode;

    SkeletonGraphic? skeletalAnime;
    /// <summary>
    /// It is -1 until a portrait has been asked for.
    /// </summary>
    int cachedIconId = -1;

    /// <summary>
    /// Null before Setup, and the ids are then 0.
    /// </summary>
    public Parameter? MyParameter => UserData as Parameter;
    public int DressID => MyParameter?.UnitDressID ?? 0;
    public int CharacterID => MyParameter?.CharacterID ?? 0;

    public void Setup(Parameter parameter)
    {
        UserData = parameter;
        if (parameter.CharacterID == 0 || icon == null) return;
        SetIcon(parameter.CharMst.SERIAL_NUM, parameter.CharMst.LIST_ICON_AB_ID);
        icon.Color = UnitLooks.Tint(parameter.CanLiberate);
        panelFrameImage.IfExists?.Color = icon.Color;
        if (panelImage != null)
        {
            var color = UnitUtil.GetUnitImageColor(parameter.CharMst.IMAGE_COLOR_TYPE);
            // Only blue is cut to three quarters while souls are short: 200 becomes 150.
            panelImage.Color = parameter.CanLiberate ? color : color with { B = (byte)(color.B * 0.75f) };
        }
        dressNameText.ShowText(UnitLooks.DressName(DressID));
        soulText.ShowText($"{parameter.quantity}/{parameter.reqQuantity}");
        // 30 of 50 fills 0.6, and 70 of 50 stops at 1. The float 1 keeps a price of 0 from
        // dividing by zero and makes the division fractional.
        soulBar.IfExists?.fillAmount = Math.Min(1, parameter.quantity / Math.Max(1f, parameter.reqQuantity));

        // The shine is made once and then only shown or hidden; if the resolvers aren't there yet,
        // the next Setup tries again.
        if (skeletalAnime == null && skeletalAnimNode != null
            && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks)
            skeletalAnime = marks.GetGraphicComponent<SkeletonGraphic>(SKELETAL_ANIMATION_NAME, skeletalAnimNode);
        skeletalAnime.SetShown(parameter.CanLiberate);
    }

    public void SetIcon(int iconId, int assetBundleId)
    {
        if (icon == null || iconId == cachedIconId) return;
        cachedIconId = iconId;
        var collection = shapeType == ShapeType.Standard ? IconCollectionType.unit : IconCollectionType.unitTab;
        UIPageManager.Instance.LoadIcon(collection, iconId, assetBundleId, icon.Expect());
    }

    public void SetSelectable(bool enable) => selectable = enable;
    public void SetEnableSelected(bool enable) => selectedImage.SetShown(enable);
}
