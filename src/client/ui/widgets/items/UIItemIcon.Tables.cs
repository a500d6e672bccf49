namespace Tessary.UI;

/// <summary>Which sprite stands for what; other screens use the tables, too.</summary>
public partial class UIItemIcon
{
    /// <summary>Shown at most.</summary>
    const int MaxViewItemQuantity = 999;

    /// <summary>Standard pictures fit into it.</summary>
    public static readonly Vector2 MaxIconSize = new(120);

    /// <summary>There is no room for more.</summary>
    public static readonly Color WarnColor = new Color32(240, 203, 74);

    public static readonly IReadOnlyDictionary<EquipType, int> EquipTypeToImageIndex =
        Enum.GetValues<EquipType>().Index().ToDictionary(static pair => pair.Item, static pair => pair.Index + 1);

    /// <summary>By the category in the tables of materials and important items.</summary>
    public static readonly IReadOnlyDictionary<int, int> ItemCategoryToImageIndex =
        Enumerable.Range(1, 11).ToDictionary(static category => category, static category => category + 12);

    public static readonly IReadOnlyDictionary<ElementType, int> ElementTypeToImageIndex =
        Enum.GetValues<ElementType>().Where(static type => type != ElementType.None)
            .ToDictionary(static type => type, static type => (int)type);

    public static readonly IReadOnlyDictionary<BadStatusType, int> BadStatusTypeToImageIndex = new[]
    {
        BadStatusType.Poison, BadStatusType.Darkness, BadStatusType.Silence,
        BadStatusType.Curse, BadStatusType.Paralysis, BadStatusType.Sick,
    }.Index().ToDictionary(static pair => pair.Item, static pair => pair.Index + 1);

    public static readonly IReadOnlyDictionary<EquipPos, EquipType[]> EquipPosToTypes =
        new Dictionary<EquipPos, EquipType[]>
        {
            [EquipPos.EquipPosWeapon] = UIConst.WeaponSubTypes,
            [EquipPos.EquipPosArmor] = UIConst.ArmorSubTypes,
            [EquipPos.EquipPosAccessory1] = UIConst.AccessorySubTypes,
            [EquipPos.EquipPosAccessory2] = UIConst.AccessorySubTypes,
        };
}
