namespace Tessary.UI;

/// <summary>The loading sign: a moving picture for each kind of wait, now and then in rare weather.</summary>
public class UILoading : UIBase
{
    public enum LoadingType
    {
        Default = 0,
        Battle = 1,
    }

    const int RareWeatherPercent = 10;

    static readonly string[] weatherSkinNames = ["default", "01"];

    [Authored("by loading type")]
    List<UILoadingPattern> LoadingPatternList = [];

    public void SetUp(LoadingType loadingType)
    {
        for (var i = 0; i < LoadingPatternList.Count; i++)
        {
            var pattern = LoadingPatternList[i];
            pattern.Show(i == (int)loadingType);
            if (i == (int)loadingType)
                pattern.SetWeatherSkin(weatherSkinNames[Rng.Range(0, 100) < RareWeatherPercent ? 1 : 0]);
        }
    }
}
