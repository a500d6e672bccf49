namespace Tessary.UI.Base;

/// <summary>A dot that is lit or not.</summary>
public class UIPageIndexItem : Component
{
    public enum ItemType
    {
        /// <summary>Switches an object.</summary>
        Active = 0,
        /// <summary>Shows its second sprite while lit.</summary>
        ChangeSprite = 1,
    }

    [Authored] public ItemType itemType;
    [Authored(Optional = true)] public SceneObject? targetObj;
    [Authored(Optional = true)] public ChangeSpriteImage? targetChangeSprite;

    public void SetOn(bool isOn)
    {
        if (itemType == ItemType.Active)
        {
            targetObj.IfExists?.Active = isOn;
        }
        else targetChangeSprite.IfExists?.SetImageSprite(isOn ? 1 : 0);
    }
}
