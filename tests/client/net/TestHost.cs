/*
 * Keeps what the connection asks for as plain data, so that a test can compare whole lists: texts
 * in Calls and Reports, tuples in Boxes. One object plays both parts, since Analytics returns the
 * host itself. Callbacks are not run here but kept in Pressed, and a test runs them when it wants
 * the button pressed. The clock stands still at ServerTime until a test or AdjustServerTime sets
 * it.
 */
namespace Vantrel.Tests;

/// <summary>An application without screens: it notes what the connection asks of it.</summary>
sealed class TestHost : IConnectHost, IAnalytics
{
    public readonly List<string> Calls = [];
    public readonly List<(string Title, string Text, string Button, bool NoClose)> Boxes = [];
    /// <summary>What the analytics heard.</summary>
    public readonly List<string> Reports = [];
    /// <summary>
    /// Holds the last callback alone: a message box and the overflow dialog both write here, and
    /// the later one replaces the earlier.
    /// </summary>
    public Action? Pressed;
    public long ServerTime;

    public ConstConfig ConstConfig { get; set; } = new("{}");
    public IAnalytics Analytics => this;
    public int HomeUnitId { get; set; }
    public int LatestQuestId { get; set; }
    public SceneTypes CurrentSceneType { get; set; } = SceneTypes.Home;
    public bool IsRunningTutorial { get; set; }

    public long GetNowTime() => ServerTime;
    /// <summary>
    /// Unix seconds moved nine hours ahead, so a ServerTime of 0 reads as nine in the morning.
    /// </summary>
    public DateTime GetNowJST() => DateTime.UnixEpoch.AddSeconds(ServerTime).AddHours(9);
    public void AdjustServerTime(long seconds) => ServerTime = seconds;
    /// <summary>
    /// Gives the number of the message instead of words, so a message with the value 3 reads "#3"
    /// in Boxes.
    /// </summary>
    public string GetUiMsg(UiBuiltInMsg id) => $"#{(int)id}";
    public void ShowConnecting(bool show, bool noBackDrop) => Calls.Add(show ? "connecting" : "connected");
    public void OpenItemOverflowInfoDialog(Action closed) => Pressed = closed;
    public void BackupStorySwitchInfo() => Calls.Add("old switches");
    public void OnSwitchUpdate() => Calls.Add("new switches");
    public void RebootGame() => Calls.Add("reboot");
    public void ShrinkScene(SceneTypes type) => Calls.Add($"scene {type}");

    public void AnalyticsSetID(string id) => Reports.Add(id);
    /// <summary>
    /// The trim takes off the space that is left when there are no values: ["12"] gives
    /// "ShopRedCrystal 12", but null gives a bare "BattleEnd".
    /// </summary>
    public void AnalyticsTrak(AdSdk.TrackList trackList, List<string>? value) =>
        Reports.Add($"{trackList} {string.Join(' ', value ?? [])}".TrimEnd());
    public void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, int value) =>
        Reports.Add($"{userProfileList} = {value}");
    public void AnalyticsUserProfile(AdSdk.UserProfileList userProfileList, string value) =>
        Reports.Add($"{userProfileList} = {value}");
    public void AnalyticsUserProfileGacha(int detailId) => Reports.Add($"gacha {detailId}");
    public void AttributionEvent(AdSdk.AttributionEventList index) => Reports.Add($"{index}!");

    public void ShowMessageBox(string title, string text, string button, bool noClose, Action pressed)
    {
        Boxes.Add((title, text, button, noClose));
        Pressed = pressed;
    }
}
