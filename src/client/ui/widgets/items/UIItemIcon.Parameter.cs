namespace Tessary.UI;

public partial class UIItemIcon
{
    public readonly record struct ImageData(Sprite? sprite, Material? material);

    /// <summary>What an icon stands for.</summary>
    public class Parameter
    {
        /// <summary>None, as the holders' empty record, for an empty slot.</summary>
        public UIItemData? itemData;
        /// <summary>The picture shown last.</summary>
        public ImageData imageData;
        public bool isNotSelectable;
        /// <summary>Some unit wears it, and in the next one the unit being edited.</summary>
        public bool isEquipped, isOwnEquipped;
        /// <summary>It lies in a shortcut of the home.</summary>
        public bool isShortcut;
        public bool isSelected;
        /// <summary>Lets the item show that it is new.</summary>
        public bool isNewDisplay;

        public Parameter() { }

        public Parameter(Parameter other)
        {
            itemData = other.itemData;
            imageData = other.imageData;
            isNotSelectable = other.isNotSelectable;
            isEquipped = other.isEquipped;
            isOwnEquipped = other.isOwnEquipped;
            isShortcut = other.isShortcut;
            isSelected = other.isSelected;
            isNewDisplay = other.isNewDisplay;
        }
    }
}
