namespace Tessary.UI;

/// <summary>Title bar and back button, for pages that change them in between.</summary>
public sealed partial class UIPageManager
{
    /// <param name="text">None keeps the title.</param>
    public void ShowTitleBar(bool show, string? text) => display.ShowTitle(show, text, null);

    public void ShowTitleBar(bool show, UIRect titleImg) => display.ShowTitle(show, null, titleImg);

    public string GetTitleText() => CommonUIManager.Instance.TitleBar is { Exists: true } bar ? bar.text : "";

    public void RedrawTitleBar()
    {
        if (CommonUIManager.Instance.TitleBar is not { Exists: true } bar) return;
        bar.Transform.LocalPosition += Vector3.UnitZ;
        bar.Transform.LocalPosition -= Vector3.UnitZ;
    }

    /// <param name="keepWorld">Keeps the place on the screen.</param>
    public void AddToTitleBar(Transform tr, bool keepWorld)
    {
        if (CommonUIManager.Instance.TitleBar is { Exists: true } bar) tr.SetParent(bar.Transform, keepWorld);
    }

    public void ShowBackButton(bool show, bool immediate) => CommonUIManager.Instance.ShowBackButton(show, immediate);

    /// <param name="callback">None gives the button back.</param>
    public void ChangeBackBtnCallback(Action? callback) =>
        CommonUIManager.Instance.SetBackButtonClickCallback(callback ?? OnClickBackButton);

    void OnClickBackButton() => Backward();
}
