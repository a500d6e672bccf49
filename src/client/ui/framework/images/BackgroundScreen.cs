namespace Tessary.UI;

/// <summary>Switches a background canvas together with what its camera wipes.</summary>
public class BackgroundScreen : Component
{
    Camera? Camera => Get<Canvas>() is { } canvas ? canvas.Camera : null;

    public bool Enable
    {
        get => Enabled;
        set
        {
            Owner.Active = Enabled = value;
            WipeFor(value);
        }
    }

    public bool EnableCamera
    {
        set
        {
            if (Camera is not { Exists: true } camera) return;
            camera.Owner.Active = value;
            if (value) WipeFor(Enabled);
        }
    }

    /// <summary>A background fills the view by itself.</summary>
    void WipeFor(bool hasBackground)
    {
        if (Camera is { Exists: true } camera) camera.ClearMode = hasBackground ? ClearMode.Depth : ClearMode.Color;
    }
}
