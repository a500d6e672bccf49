namespace Tessary.UI;

/// <summary>
/// Points at one control of a live screen: all else is dimmed, and a click on what is lit goes to the lesson. The
/// control's own action waits until the lesson asks for it.
/// </summary>
public partial class ButtonFocusGuide : CustomComponent
{
    readonly List<UIProxyButton> cacheAllButton = [];
    UIProxyButton? cacheButton;
    UIProxyButton.ProxyButtonCallback? cacheFocusTargetCallback;
    Action? cacheClickCallback;

    /// <summary>False while no such button is on the screen.</summary>
    public bool FocusButton(string findObjName, ButtonParam btnParam, FocusParam fcsParam, ArrowParam? arwParam) =>
        SceneObject.Find(findObjName) is { } found && FocusButton(found, btnParam, fcsParam, arwParam);

    /// <summary>The whole object is lifted, not only its button.</summary>
    public bool FocusButton(SceneObject rootObj, ButtonParam btnParam, FocusParam fcsParam, ArrowParam? arwParam)
    {
        var place = FindPart(rootObj, btnParam.btnPath);
        if (place == null || !place.ActiveInHierarchy || place.Get<UIProxyButton>() is not { } button) return false;
        if (!IsOnScreen(place)) return false;
        Release();
        foreach (var other in rootObj.GetAllBelow<UIProxyButton>())
        {
            if (!other.Enabled) continue;
            cacheAllButton.Add(other);
            other.Enabled = false;
        }
        button.Enabled = true;
        cacheButton = button;
        cacheFocusTargetCallback = button.callback;
        cacheClickCallback = btnParam.callback;
        button.callback = TellClick;
        lit.callback = TellClick;
        lit.animation = button.animation;
        lit.se = button.se;
        FocusObject(rootObj, fcsParam, arwParam);
        return true;
    }

    public void FocusObject(string objName, FocusParam fcsParam, ArrowParam? arwParam)
    {
        if (SceneObject.Find(objName) is { } found) FocusObject(found, fcsParam, arwParam);
    }

    /// <summary>Does what the click would have done.</summary>
    public void ForceClickFocusButton()
    {
        if (cacheButton != null) cacheFocusTargetCallback?.Invoke(EventType.Click, cacheButton, null);
    }

    public void Close()
    {
        if (Owner.Active && maskObj.Active && CommonUIManager.IsValid)
            Veil.Leave(maskObj.Need<Image>(""), CommonUIManager.Instance.GetLayer(LayerTypes.Top));
        Release();
        Owner.Active = false;
    }

    bool TellClick(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        if (e == EventType.Click) cacheClickCallback?.Invoke();
        return false;
    }

    /// <summary>Gives the screen back what is its own.</summary>
    void Release()
    {
        foreach (var button in cacheAllButton)
            button.IfExists?.Enabled = true;
        cacheAllButton.Clear();
        cacheButton.IfExists?.callback = cacheFocusTargetCallback;
        cacheButton = null;
        cacheFocusTargetCallback = null;
        cacheClickCallback = null;
        PutBack();
    }

    /// <summary>A page may have let the footer slide away.</summary>
    public static bool IsOnScreen(SceneObject place)
    {
        if (place.GetAbove<Canvas>() is not { Camera: { Exists: true } camera }) return true;
        var middle = camera.WorldToScreen(place.Rect.ToWorld(new Vector3(place.Rect.Rect.Center, 0))).AsVector2();
        return new Rect(0, 0, Screen.Width, Screen.Height).Contains(middle);
    }

    static SceneObject? FindPart(SceneObject root, string path) => path.Length == 0 ? root : root.FindBelow(path);
}
