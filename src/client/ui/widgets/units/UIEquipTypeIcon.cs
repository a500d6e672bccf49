/*
 * Keeps two flags and mirrors each in an optional image: Available tints the icon, Equipped
 * switches the mark's object.
 */
namespace Tessary.UI.Unit;

/// <summary>A kind of equipment: dark where it can't be worn, marked where it is.</summary>
public class UIEquipTypeIcon : Component
{
    static readonly Color ColorNormal = Color.White, ColorDisabled = new(0.3f, 0.3f, 0.3f);

    [Authored(Optional = true)] Image? icon;
    [Authored("the mark", Optional = true)] Image? equipped;

    bool _equipped = true, _available = true;

    public bool Equipped
    {
        get => _equipped;
        set
        {
            _equipped = value;
            equipped.IfExists?.Owner.Active = value;
        }
    }

    public bool Available
    {
        get => _available;
        set
        {
            // The flag begins as true, so a first true leaves the icon in its authored colour,
            // whereas Equipped writes its mark each time.
            if (_available == value) return;
            _available = value;
            icon.IfExists?.Color = value ? ColorNormal : ColorDisabled;
        }
    }
}
