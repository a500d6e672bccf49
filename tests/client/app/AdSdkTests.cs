/*
 * Calls the analytics functions of AdSdk and compares the lines that end up in its log file. Each
 * test gets a new instance, created after the folders were redirected, and Told reads the log
 * back.
 */
using static Tessary.AdSdk;

namespace Vantrel.Tests;

public sealed class AdSdkTests : GameTest
{
    readonly AdSdk sdk;

    // The folders are the test's own from here on.
    public AdSdkTests() => sdk = Create();

    /// <summary>
    /// Drops the first 20 characters of each line, which the expected texts leave out.
    /// </summary>
    static string[] Told =>
        [.. File.ReadLines(Path.Combine(Platform.Folders.Persistent, "analytics.log"))
            .Select(static line => line[20..])];

    [Fact]
    public void EventsAreToldWithTheirProperties()
    {
        // Seven calls leave three lines. A story start with one value instead of two is not
        // logged, nor are numbers outside the lists, and the two battle starts yield one line.
        sdk.AnalyticsTrak(TrackList.BattleStart, null);
        sdk.AnalyticsTrak(TrackList.BattleStart, ["nobody asked"]);
        sdk.AnalyticsTrak(TrackList.GachaLotto, ["1234"]);
        sdk.AnalyticsTrak(TrackList.WorldmapStoryStart, ["序章"]);
        sdk.AnalyticsTrak(TrackList.WorldmapStoryStart, ["序章", "101"]);
        sdk.AnalyticsTrak((TrackList)38, null);
        sdk.AnalyticsUserProfile((UserProfileList)(-1), 3);
        Assert.Equal(
        [
            "event バトル_【画面】戦闘開始",
            "event ガチャ_【完了】ガチャ {\"ガチャ詳細ID\": 1234}",
            "event ワールドマップ_【完了】ストーリー開始 {\"ストーリー名\": 序章, \"ストーリID\": 101}",
        ], Told);
    }

    [Fact]
    public void SomeAreToldOnceARun()
    {
        for (var i = 0; i < 2; i++)
        {
            sdk.AnalyticsTrak(TrackList.HomeTop, null);
            sdk.AnalyticsUserProfile(UserProfileList.ExpFlagBuyArk, 1);
            sdk.CheckDungeonEvent(10101);
            sdk.CheckDungeonEvent(10102);
            sdk.AnalyticsUserProfile(UserProfileList.UsetRank, i);
        }
        // Of the second round only the rank is logged again, and both dungeon numbers together
        // give one attribution.
        Assert.Equal(
        [
            "event ホーム_【画面】ホームTOP", "profile 経験フラグ_アーク_アーク強化 = 1", "attribution SceneQuietShore",
            "profile ユーザ情報_ランク = 0", "profile ユーザ情報_ランク = 1",
        ], Told);
    }

    [Fact]
    public void OnlyKnownProductsCountForTheAdvertisement()
    {
        sdk.AttributionBuyCrystalEvent("vantrel_jpn_payment02", 480);
        sdk.AttributionBuyCrystalEvent("something else", 1);
        Assert.Equal(["attribution BuyCrystal_480 480 JPY"], Told);
    }

    [Fact]
    public void ALogThatCannotBeWrittenStopsNothing()
    {
        // A directory at the path of the log makes writing to it fail.
        Directory.CreateDirectory(Path.Combine(Platform.Folders.Persistent, "analytics.log"));
        sdk.AnalyticsUserProfile(UserProfileList.WorldmapClearStory, 7);
        // The quest id is kept although the log entry was lost.
        Assert.Equal(7, sdk.LatestQuestId);
    }
}
