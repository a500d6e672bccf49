/*
 * Lists the player's recorded battles on two tabs and plays one back. EnterModal empties the
 * stored list, asks the server for a new one and builds a row for each battle, whose button calls
 * OnClickWatch. From there a coroutine downloads the record, turns it into battle data in
 * DataManager and leaves for the replay, or tells the player that it can't be shown. The row class
 * works out result, stars and outfits, and the door at the end lets the page be opened by its page
 * number.
 */
using Tessary.Battle.Log;
using Tessary.UI.Unit;
using Vantrel.Platform;

namespace Tessary.UI.Arena;

/// <summary>The player's last battles, defences on one tab and attacks on the other, and their replays.</summary>
public sealed class UIArenaBattleLog : ArenaListPage<UIArenaBattleLog>
{
    /// <summary>
    /// The order is that of the tabs and their lists: 0 for defences, 1 for attacks. The page
    /// number in the log's anchor follows it as well.
    /// </summary>
    static readonly ArenaBattleLogBattleMode[] modes =
        [ArenaBattleLogBattleMode.Defense, ArenaBattleLogBattleMode.Attack];

    /// <summary>Seconds for a recorded battle to arrive.</summary>
    const int LongestWait = 10;

    static DataManager Store => DataManager.Instance;

    public void EnterModal(int tabIdx, Action? endCallback)
    {
        Open(Titled(ArenaMsg.Log), endCallback);
        OnClickTabButton(tabIdx);
        // Emptied before the request, because a refusal draws the lists too and would otherwise
        // bring back old battles.
        Store.ArenaBattleLogListList.Clear();
        ServerCall.Send(this, new ArenaGetBattleLogListRequest(), UpdateLogList, UpdateLogList);
    }

    public void EndModal() => HideByBackButton(default);

    protected override void Finish()
    {
        foreach (var list in Contents) list.Clear();
    }

    void UpdateLogList()
    {
        // The one list from the server is split by mode, so each tab gets only its own battles.
        foreach (var (list, mode) in Contents.Zip(modes))
            list.CreateItems(
                [.. Store.ArenaBattleLogListList.Where(battle => battle.BattleMode == mode).Cast<object>()],
                (renderer, _, data) =>
                {
                    renderer.Activate(true);
                    ((UIArenaBattleLogItem)renderer).Setup((ArenaBattleLogList)data!, OnClickWatch);
                });
    }

    void OnClickWatch(ArenaBattleLogList battle)
    {
        // The address is used only when the log is marked as available; any other status leads
        // straight to the message.
        if (battle.BattleLogStatus == ArenaBattleLogStatus.Available) StartRoutine(LoadLogData(battle.BattleLogUrl));
        else TellInvalid();
    }

    IEnumerator LoadLogData(string logUrl)
    {
        // Blocks input during the download, so that no second battle can be chosen.
        CommonUIManager.Instance.EnableBlocker(true, this);
        using var request = new HttpRequest(logUrl) { Timeout = LongestWait }.Send();
        while (!request.IsDone) yield return null;
        // Lifted before the result is judged, so success and failure both give input back.
        CommonUIManager.Instance.EnableBlocker(false);
        // Each step needs the one before: the text is read only without an error, and the setup
        // runs only on bytes that could be converted. The first failure ends in the message. The
        // tab number is handed on so that the replay can return to the same tab.
        if (request is { IsNetworkError: false, IsHttpError: false }
            && BattleLogUtil.ConvertFromUploadData(request.Text, out var crc) is { } bytes
            && SetupArenaBattleWatch(bytes, crc) == BtlLogData.Result.Ok)
            ArenaDeparture.Begin(() => QuestPhaseDirector.Instance.StartArenaBattleWatch($"Log?page={tabIndex}"));
        else TellInvalid();
    }

    static BtlLogData.Result SetupArenaBattleWatch(byte[] bytes, uint crc)
    {
        Store.BattleDataInfo.Clear();
        Store.InitArenaStage();
        // The setup is stored whatever the result, so the caller has to check the result before it
        // starts the replay.
        Store.BattleSetupInfo = Store.CreateArenaWatchSetupInfo(bytes, crc, out var result);
        return result;
    }

    static void TellInvalid() => MessageBox.Tell(
        ArenaMsg.InvalidLogTitle, Wording.Of(ArenaMsg.InvalidLog), LayerTypes.Top, button: ArenaMsg.CloseButton);
}

public sealed class UIArenaBattleLogItem : UIItemRenderer
{
    [Authored("won, lost")] ChangeSpriteImage CaptionBgImage;
    [Authored] Image[] UnitIcons = [], WinStars = [];
    [Authored] Label PlayerNameText, TrophyText, ResultText, ResultTrophyText, DateTimeText;
    [Authored] UIProxyButton ReplayButton;
    [Authored] UIArenaLeagueCrest LeagueCrest;
    [Authored("of the stars that an attacker took")] Color DefenseStarColor;

    public void Setup(ArenaBattleLogList battle, Action<ArenaBattleLogList> watchCallback)
    {
        var isAttack = battle.BattleMode == ArenaBattleLogBattleMode.Attack;
        // WinPoint counts the attacker's stars, so it is read the other way round for a defence.
        // An attack with 2 stars is won, a defence with 1 is lost, and a defence with 0 is won.
        var isResultWin = battle.WinPoint > 0 == isAttack;
        CaptionBgImage.SetImageSprite(isResultWin ? 0 : 1);
        ResultText.Text = Wording.Of(isResultWin ? ArenaMsg.Win : ArenaMsg.Lose);
        LeagueCrest.SetLeague(battle.ArenaLeagueId);
        PlayerNameText.Text = Wording.Typed(battle.OpponentUserName);
        TrophyText.ShowNumber(battle.AfterTrophy);
        ResultTrophyText.Text = DescribeChange(battle.AddTrophy);
        DateTimeText.Text = UIConst.ConvertDateTimeFormat(battle.BattleTime);
        foreach (var (i, star) in WinStars.Index())
        {
            // With 2 points the first two stars show and the rest are hidden.
            star.Owner.Active = i < battle.WinPoint;
            star.Color = isAttack ? Color.White : DefenseStarColor;
        }
        foreach (var (icon, dress) in UnitIcons.Zip(ParseUnitInfo(battle.OpponentUnitInfo)))
        {
            // 0 marks an empty place, whose icon is hidden.
            icon.Owner.Active = dress != 0;
            if (dress != 0) icon.ShowPortrait(dress);
        }
        ReplayButton.SetClickCallback(() => watchCallback(battle));
    }

    public static string DescribeChange(int trophies) => UIConst.SetColorCodeString(
        trophies > 0 ? "80FF53" : trophies < 0 ? "FF0000" : "FFFFFF", $"{trophies:+0;-0;0}");

    /// <summary>The outfit in each place, from "0:1001-2:1003". What can't be read is passed over.</summary>
    public static int[] ParseUnitInfo(string? text)
    {
        // Places that the text doesn't name stay 0. With four places, "0:1001-2:1003" gives 1001,
        // 0, 1003, 0. An entry without exactly two parts, or with a place out of range, is
        // skipped, and a place named twice keeps the later outfit.
        var dresses = new int[UIArenaMatchingData.MaxUnitCount];
        foreach (var entry in (text ?? "").Split(UtilityConst.Hyphen)
            .Select(static entry => entry.Split(UtilityConst.Colon)))
            if (entry.Length == 2 && uint.TryParse(entry[0], out var slot) && slot < dresses.Length)
                int.TryParse(entry[1], out dresses[slot]);
        return dresses;
    }
}

sealed class ArenaBattleLogDoor() : PageDoor<UIArenaBattleLog>(UIPageManager.Page.ArenaBattleLog)
{
    /// <summary>
    /// Opened this way it starts on the defences, and the caller is told when the page closes.
    /// </summary>
    protected override void Enter(UIArenaBattleLog page, PageCall call) => page.EnterModal(0, call.Closed);

    protected override void Leave(UIArenaBattleLog page) => page.EndModal();
}
