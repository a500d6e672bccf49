/*
 * Dims image and label to half their colour and restores them, working from colours cached at the
 * first change.
 */
namespace Tessary.UI;

/// <summary>A small entry of the header that can be shown as unavailable.</summary>
public class HeaderMenuItem : Component
{
    [Authored] Image image;
    [Authored] Label label;

    Color cachedImageColor, cachedLabelColor;
    bool initialized, _grayedOut;

    public bool grayedOut
    {
        get => _grayedOut;
        set
        {
            if (_grayedOut == value) return;
            _grayedOut = value;
            // Read before any dimming, so repeated switching doesn't add up: 0.8 goes to 0.4 and
            // back to 0.8.
            if (!initialized)
            {
                initialized = true;
                cachedImageColor = image.Color;
                cachedLabelColor = label.Color;
            }
            var light = value ? 0.5f : 1;
            image.Color = cachedImageColor * light;
            label.Color = cachedLabelColor * light;
        }
    }
}
