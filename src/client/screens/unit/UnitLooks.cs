namespace Tessary.UI.Unit;

/// <summary>What the unit screens show in the same way.</summary>
public static class UnitLooks
{
    /// <summary>For a page that leaves nothing of the shared interface but the back button.</summary>
    public static PageContext FullScreen => new()
    {
        showTitle = PageContext.ShowMode.Hide,
        showBackButton = PageContext.ShowMode.Show,
        showHeader = PageContext.ShowMode.Hide,
        showFooter = PageContext.ShowMode.Hide,
        showHideGroup = PageContext.ShowMode.Hide,
    };

    public static string FullName(int unitDressId) =>
        MasterUtil.GetUnitDressMst(unitDressId).NAME_FULLValue() ?? "";

    public static string DressName(int unitDressId) =>
        MasterUtil.GetUnitDressMst(unitDressId).DRESS_NAMEValue() ?? "";

    public static Color Tint(bool isLit) => isLit ? UIConst.NormalColor : UIConst.GrayedColor;

    /// <param name="collection">The face, or the whole figure on its card.</param>
    public static void ShowPortrait(
        this Image image, int unitDressId, IconCollectionType collection = IconCollectionType.unit,
        int characterIdx = 0) => image.ShowCharacter(UnitUtil.GetCharacterId(unitDressId, characterIdx), collection);

    public static void ShowCharacter(
        this Image image, int characterId, IconCollectionType collection = IconCollectionType.unit)
    {
        var character = MasterUtil.GetCharacterMst(characterId);
        UIPageManager.Instance.LoadIcon(collection, character.SERIAL_NUM, character.LIST_ICON_AB_ID, image.Expect());
    }

    /// <summary>A button that pays: grey, and answering with an error sound, while it can't.</summary>
    public static void SetDecidable(this UIProxyButton button, bool enable)
    {
        button.SetSelectable(enable, true);
        button.PlayUnSelectableSe = !enable;
    }

    /// <summary>Hidden without a text.</summary>
    public static void ShowText(this Label? label, string? text)
    {
        if (label != null)
        {
            label.Owner.Active = !string.IsNullOrEmpty(text);
            label.Text = text ?? "";
        }
    }

    public static void ShowNumber(this Label label, int value) =>
        label.Text = value.ToString(CultureInfo.InvariantCulture);
}
