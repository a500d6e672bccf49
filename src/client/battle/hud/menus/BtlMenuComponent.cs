/*
 * Gives the menu's rows their common drawing: label, alternating ground, lock and colour, with a
 * described row and an equipment row built on top. Owners copy a row, then set its number, label
 * and, where needed, its lock. A setter whose optional part is absent passes over it, so one class
 * serves rows of different make.
 */
namespace Tessary.Battle.UI;

/// <summary>A row of the battle's menus: a label on one of two grounds, and maybe a lock.</summary>
public class BtlMenuComponent : UIButtonBase
{
    public enum ColorIndex
    {
        NoChange = -1,
        Normal = 0,
        Up = 1,
        Down = 2,
    }

    protected static readonly Color LockedColor = new Color32(40, 40, 40);

    /// <summary>
    /// Indexed by ColorIndex, so the order must match Normal, Up, Down; NoChange is -1 and must be
    /// turned away first, as SetLabel does.
    /// </summary>
    static readonly Color[] LabelColorTable = [UIConst.NormalColor, UIConst.PositiveColor, UIConst.NegativeColor];

    [Authored(Optional = true)] ChangeSpriteImage? rowBg;
    [Authored(Optional = true)] protected Label? labelText;
    [Authored("says why it is locked", Optional = true)] Label? lockedText;
    [Authored] public SeId se;

    /// <summary>What a row of the settings stands for.</summary>
    public SettingInfo setting;

    public bool isLocked { get; private set; }

    public static Color GetHpMpColor(bool value) => value ? UIConst.NormalColor : UIConst.NegativeColor;

    public static string GetHpMpColorStr(bool value) => value ? UIConst.NormalColorStr : UIConst.NegativeColorStr;

    public void SetLabel(string? text, ColorIndex colorIndex)
    {
        if (labelText == null) return;
        labelText.Owner.Active = !string.IsNullOrEmpty(text);
        labelText.Text = text ?? "";
        if (colorIndex != ColorIndex.NoChange) labelText.Color = LabelColorTable[(int)colorIndex];
    }

    public void SetRow(int index) => rowBg.IfExists?.SetImageSprite(index % 2);

    /// <summary>
    /// A locked row stays in LockedColor whatever value says.
    /// </summary>
    public virtual void SetEnabled(bool value) =>
        ApplyColorChange(isLocked ? LockedColor : value ? HalfNormalColor : HalfGrayColor);

    public virtual void SetLocked(bool locked, string? text)
    {
        // Set before SetEnabled, which reads it for the colour. A null text leaves the earlier
        // reason standing.
        isLocked = locked;
        lockedText.SetShown(locked);
        if (lockedText != null && text is not null) lockedText.Text = text;
        SetEnabled(!locked);
    }

    public void PlaySe() => UISound.Play(se);

    /// <summary>Draws its value.</summary>
    protected virtual void ApplyValue() { }

    protected override void OnStart()
    {
        base.OnStart();
        // The colour follows the lock here, also for rows on which SetLocked was never called.
        SetEnabled(!isLocked);
        ApplyValue();
    }
}

/// <summary>A name with an icon and an explanation; as tall as that needs.</summary>
public class BtlSettingLabel : BtlMenuComponent
{
    [Authored(Optional = true)] protected Image? icon;
    [Authored(Optional = true)] Label? descText;
    [Authored("of the row without its explanation")] float bareHeight = 56;

    public void SetDescription(string? text)
    {
        if (descText == null) return;
        descText.Owner.Active = !string.IsNullOrEmpty(text);
        descText.Text = text?.Replace("<br>", "\n") ?? "";
        // Measured after the text is in place: 40.2 of text is rounded up to 41 and gives 97 with
        // a bare 56, and no text gives 56.
        Height = bareHeight + (descText.Owner.Active ? MathF.Ceiling(descText.PreferredHeight) : 0);
    }

    public void HideIcon()
    {
        if (icon == null) return;
        icon.ExpectNothing();
        icon.Enabled = false;
    }

    public void LoadIcon(IconCollectionType collection, int serialNo, int bundleID)
    {
        if (icon != null) UIPageManager.Instance.LoadIcon(collection, serialNo, bundleID, icon.Expect());
    }

    public void SetIconImageSprite(int index)
    {
        if (icon != null && icon.Get<ChangeSpriteImage>() is { } sprites) sprites.SetImageSprite(index);
    }
}

public sealed class BtlSettingEquipment : BtlSettingLabel
{
    [Authored] ChangeSpriteImage typeIcon;

    public void SetItemIcon(EquipType equipType, int abID, int iconID)
    {
        // The table's number less one is the sprite: 3 picks sprite 2, and a type it lacks yields
        // 0 and passes -1.
        typeIcon.SetImageSprite(UIItemIcon.EquipTypeToImageIndex.GetValueOrDefault(equipType) - 1);
        // LoadIcon takes the icon's number before the bundle's, the reverse of this method's own
        // order. A type of none of the three kinds loads nothing.
        if (UIConst.IsWeaponType(equipType)) LoadIcon(IconCollectionType.weapon, iconID, abID);
        else if (UIConst.IsArmorType(equipType)) LoadIcon(IconCollectionType.armor, iconID, abID);
        else if (UIConst.IsAccessoryType(equipType)) LoadIcon(IconCollectionType.accessory, iconID, abID);
    }
}
