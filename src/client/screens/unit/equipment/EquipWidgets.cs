using Ovrane.Localization;

namespace Tessary.UI.Unit;

/// <summary>One line for one place of an outfit: the item's name, or what is missing there.</summary>
public sealed class UIUnitEquipMiniPanel : UIBase
{
    const string NothingWorn = "{0}を装備していません|No {0} worn";

    [Authored] Image Bg;
    [Authored] UIEquipTypeIcon Icon;
    [Authored] Label Text;
    [Authored] Color NormalBgColor = new(0.1f, 0.1f, 0.3f, 1), EmptyBgColor = new(0.3f, 0.3f, 0.3f, 1);

    public void Setup(UIItemData? equipment, ItemCategory category)
    {
        var isWorn = equipment is { empty: false };
        Icon.Owner.Active = isWorn;
        Bg.Color = isWorn ? NormalBgColor : EmptyBgColor;
        Text.Text = isWorn ? equipment!.name : Wording.Of(NothingWorn, UIConst.GetCategoryName(category));
        Text.Color = isWorn ? Color.White : UIConst.GrayedColor;
    }
}

/// <summary>The kinds that a unit's present outfit can wear, and those that it does wear.</summary>
public sealed class UIUnitEquipTypes : UIUnitDetailEquipTypes
{
    public void Setup(UIUnitData unitData)
    {
        var dress = unitData.GetNowDressInfo();
        var worn = dress.equipInfo.EquippedId;
        Setup(Equipping.Of(dress, worn).Kinds,
            [UIUnitEquipmentItem.FindItem(worn.Weapon), UIUnitEquipmentItem.FindItem(worn.Armor)]);
    }
}

/// <summary>A kind of equipment by its name, in place of its picture.</summary>
public sealed class UIUnitEquipIconDeprecated : UIBase
{
    [Authored("on where it can be worn")] Toggle Icon;
    [Authored] SceneObject Equipped;
    [Authored] Label TypeLabel;

    public void Setup(EquipType type, bool available, bool equipped)
    {
        TypeLabel.Text = UIConst.GetEquipTypeName(type);
        Icon.IsOn = available;
        Equipped.Active = equipped;
    }
}
