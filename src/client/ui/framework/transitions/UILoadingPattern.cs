/*
 * Dresses the weather figure of one loading picture in a named skin, then returns its slots to
 * rest and rebuilds it at once.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

public class UILoadingPattern : UIBase
{
    [Authored] public SkeletonGraphic LoadingBg;
    [Authored] public SkeletonGraphic LoadingCh;
    [Authored] public SkeletonGraphic LoadingText;
    [Authored] public SkeletonGraphic LoadingWeather;

    public void SetWeatherSkin(string skinName)
    {
        LoadingWeather.Skin = skinName;
        LoadingWeather.Figure.Skeleton?.SetSlotsToRest();
        LoadingWeather.RebuildNow();
    }
}
