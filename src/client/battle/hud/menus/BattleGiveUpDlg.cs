/*
 * Fills one dialog with the words for a defeat, for retiring from a quest or for retiring from the
 * arena, and turns the player's choice into a single bool. ShowModal stores the callback, picks
 * the page and opens the window. The give-up button, Close and OnCloseCallback then all end in
 * Answer, which closes it and reports.
 */
namespace Tessary.Battle.UI;

/// <summary>Asks whether the player really gives up: after a defeat, or of his own accord.</summary>
public sealed class BattleGiveUpDlg : UICommonWindow
{
    readonly record struct Words(int Title, int Content, int Alert, int GiveUp, int Cancel);

    static readonly Words GiveUpMsgIDs = new(60031000, 60031002, 60031003, 60031006, 60031007);
    static readonly Words RetireMsgIDs = new(60031001, 60031004, 0, 60031008, 60031009);
    static readonly Words RetireArenaMsgIDs = RetireMsgIDs with { Content = 60031005 };

    [Authored] Label contentText, alertText, confirmText, giveUpText, cancelText;
    [Authored] UIProxyButton giveUpButton;
    [Authored("the page after a defeat")] UIRect questGroup;
    [Authored("the page for retiring")] UIRect arenaGroup;

    Action<bool>? closeCallback;

    /// <summary>Tells once whether he has given up.</summary>
    public void ShowModal(bool forResign, bool forArena, Action<bool> closeCallback)
    {
        this.closeCallback = closeCallback;
        giveUpButton.SetClickCallback(OnClickGiveUp);
        questGroup.SetShown(!forResign);
        arenaGroup.SetShown(forResign);
        // The arena counts only when he retires: after a defeat forArena is not looked at.
        var words = !forResign ? GiveUpMsgIDs : forArena ? RetireArenaMsgIDs : RetireMsgIDs;
        contentText.Text = confirmText.Text = Wording.Of(words.Content);
        if (words.Alert != 0) alertText.Text = Wording.Of(words.Alert);
        giveUpText.Text = Wording.Of(words.GiveUp);
        cancelText.Text = Wording.Of(words.Cancel);
        StartModal(Wording.Of(words.Title), LayerTypes.Custom, true);
    }

    public override void Close() => Answer(false);

    protected override void OnCloseCallback() => Answer(false);

    void OnClickGiveUp() => Answer(true);

    void Answer(bool givesUp)
    {
        if (closeCallback is not { } callback) return;
        // Cleared before ExitModal, so that a close which comes back here, or a second click,
        // finds null and returns without telling twice.
        closeCallback = null;
        ExitModal();
        callback(givesUp);
    }
}
