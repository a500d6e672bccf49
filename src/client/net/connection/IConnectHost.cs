namespace Tessary.Connect;

/// <summary>What the connection asks of the running application.</summary>
public interface IConnectHost
{
    ConstConfig ConstConfig { get; }
    IAnalytics Analytics { get; }

    /// <summary>The server's time, in seconds since 1970.</summary>
    long GetNowTime();
    /// <summary>The same in Japan.</summary>
    DateTime GetNowJST();
    void AdjustServerTime(long seconds);

    string GetUiMsg(UiBuiltInMsg id);
    void ShowConnecting(bool show, bool noBackDrop);
    /// <summary>
    /// A modal message above everything with one button. With <paramref name="noClose"/> it stays open.
    /// </summary>
    void ShowMessageBox(string title, string text, string button, bool noClose, Action pressed);
    void OpenItemOverflowInfoDialog(Action closed);
    /// <summary>Keeps the story switches as they were before new ones came.</summary>
    void BackupStorySwitchInfo();
    void OnSwitchUpdate();

    SceneTypes CurrentSceneType { get; }
    bool IsRunningTutorial { get; }
    void RebootGame();
    /// <summary>Loads the scene anew, with the stack cut back to it.</summary>
    void ShrinkScene(SceneTypes type);
}
