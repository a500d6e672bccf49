namespace Tessary.UI;

/// <summary>A tab of the news. The chosen one stands in front of the list's frame, the others behind it.</summary>
public sealed class UINewsTab : FilterToggle
{
    [Authored("a sprite for each type")] ChangeSpriteImage bg, typeIcon;
    [Authored] Label typeText;
    [Authored(Optional = true)] UIRect? newAnimNode;

    UIRect rootOn, rootOff;

    public int Type { get; private set; }

    public static UINewsTab CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UINewsTab>()!;

    public void Init(int type, string text, UIRect rootOn, UIRect rootOff)
    {
        Type = type;
        typeText.Text = text;
        this.rootOn = rootOn;
        this.rootOff = rootOff;
        bg.SetImageSprite(type);
        typeIcon.SetImageSprite(type);
        Owner.Active = true;
    }

    public void SetNewIcon(bool isNew) => NewMark.Show(newAnimNode, isNew);

    public void SetParentRoot(bool isOn) => Transform.SetParent(isOn ? rootOn : rootOff, keepWorld: false);
}
