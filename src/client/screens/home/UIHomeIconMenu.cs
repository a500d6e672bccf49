namespace Tessary.UI.Home;

/// <summary>A way from home to somewhere else: an icon with a name, and a badge for what waits there.</summary>
public sealed class UIHomeIconMenu : UIIconicButton
{
    const SeId LockedSound = SeId.Error;
    const int MostNoticed = 99;

    [Authored] Label nameText;
    [Authored] SceneObject notice;
    [Authored] Label noticeValue;
    [Authored(Optional = true)] SceneObject? lockImage;

    SeId sound = SeId.None;

    /// <param name="noticeCount">0 for no badge.</param>
    public void Setup(string title, Action clickCallback, int noticeCount)
    {
        nameText.Text = title;
        SetNotice(noticeCount);
        if (Get<UIProxyButton>() is not { } button) return;
        if (sound == SeId.None) sound = button.se;
        button.SetClickCallback(clickCallback);
        SetSelectable(true);
    }

    public void SetNotice(int count)
    {
        notice.Active = count > 0;
        noticeValue.Text = Math.Min(count, MostNoticed).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>An icon that isn't selectable sounds locked.</summary>
    public void SetSelectable(bool isSelectable)
    {
        if (Get<UIProxyButton>() is not { } button) return;
        button.PlayUnSelectableSe = true;
        button.SetSelectable(isSelectable, false);
    }

    /// <summary>A locked icon can still be pressed, to be told why it is.</summary>
    public void SetLockImage(bool isLock)
    {
        lockImage.IfExists?.Active = isLock;
        icon.IfExists?.Color = isLock ? ModifyColor(Color.White, GrayedColor, false) : Color.White;
        if (Get<UIProxyButton>() is { } button) button.se = isLock ? LockedSound : sound;
    }
}
