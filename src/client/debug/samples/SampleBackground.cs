/*
 * Shows the next of four background patterns at each press, numbered 0 to 3; the first press gives
 * 1, the fourth 0.
 */
namespace Tessary.UI.Sample;

/// <summary>Leads through the patterns of the menus.</summary>
public class SampleBackground : Component
{
    [Authored] TiledBg background;
    [Authored] UIProxyButton nextButton;

    int type;

    protected override void OnStart() => nextButton.SetClickCallback(() =>
    {
        type = (type + 1) % 4;
        background.ChangeBg((TiledBg.BgTypes)type, false);
    });
}
