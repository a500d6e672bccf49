using Vantrel;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Switches a background canvas together with what its camera wipes.</summary>
public class BackgroundScreen : Component
{
    public bool Enable
    {
        get => Enabled;
        set
        {
            Owner.Active = Enabled = value;
            if (Get<Canvas>() is { Camera: { } camera }) camera.ClearMode = value ? ClearMode.Depth : ClearMode.Color;
        }
    }
}
