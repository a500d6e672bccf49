/*
 * Checks how LoadingStage.TryFind picks a scene and its archive for an hour, with small master
 * tables loaded first and the answer flattened to one string, empty when nothing is found.
 */
using Tessary.Scene;

namespace Vantrel.Tests;

public sealed class LoadingStageTests : RulesTest
{
    /// <summary>
    /// At 9 both rows match, but resource 404 of row 1 isn't in the tables, so row 2 wins; at 8
    /// only row 1 matches and the search finds nothing.
    /// </summary>
    [Theory]
    [InlineData(8, "")]
    [InlineData(9, "lake of bg_lake")]
    [InlineData(20, "lake of bg_lake")]
    public void TheFirstRowOfTheHourThatHasASceneCounts(int hour, string expected)
    {
        Tables
            .Add(sheet => new DownloadSceneSettingMst
            {
                DOWNLOAD_SCENE_SETTING_ID = 1, BATTLE_BG_ID = 1, HOUR_ZONE_INFO = sheet.Text("8,9"),
            })
            .Add(sheet => new DownloadSceneSettingMst
            {
                DOWNLOAD_SCENE_SETTING_ID = 2, BATTLE_BG_ID = 2, HOUR_ZONE_INFO = sheet.Text("9,20"),
            })
            .Add(_ => new BattleBgMst { BATTLE_BG_ID = 1, RESOURCE_ID = 404 })
            .Add(_ => new BattleBgMst { BATTLE_BG_ID = 2, RESOURCE_ID = 5 })
            .Add(sheet => new ResourceMst { RESOURCE_ID = 5, ASSETBUNDLE_ID = 6, FILE_NAME = sheet.Text("lake") })
            .Add(sheet => new AssetbundleMst { ASSETBUNDLE_ID = 6, FILE_NAME = sheet.Text("bg_lake") })
            .Load();
        var isFound = LoadingStage.TryFind(hour, out var scene, out var archive);
        Assert.Equal(expected, isFound ? $"{scene} of {archive}" : "");
    }
}
