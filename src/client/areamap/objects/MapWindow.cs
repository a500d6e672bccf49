namespace Tessary.AreaMap;

/// <summary>A window of the map. However it is closed, whoever opened it is told once.</summary>
public abstract class MapWindow : UICommonWindow
{
    [Authored("closes it", Optional = true)] UIProxyButton? OkButton;

    Action? callback;

    protected void Open(Action? closed)
    {
        callback = closed;
        if (Get<UIMsgTextBinder>() is { } texts) texts.Reset();
        OkButton.IfExists?.SetClickCallback(Close);
        StartModal(null, LayerTypes.High, enableCloseBt: true);
    }

    protected override void OnCloseStart() => Callbacks.CallOnce(ref callback);
}
