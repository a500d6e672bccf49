namespace Tessary.UI;

/// <summary>Shows a graphic of its own while its toggle is off.</summary>
public sealed class ToggleImage : Component
{
    [Authored(Optional = true)] Graphic? offGraphic;

    public void OnValueChanged(bool value) => offGraphic.IfExists?.Enabled = !value;

    protected override void OnStart()
    {
        if (Get<Toggle>() is not { } toggle) return;
        toggle.ValueChanged.Add(OnValueChanged);
        OnValueChanged(toggle.IsOn);
    }
}
