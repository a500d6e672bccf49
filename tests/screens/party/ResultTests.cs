/*
 * Follows the result screens after a won quest: newcomers, friend requests, raised limits, a
 * purified ark and a unit's growth. The tests depart, decide both waves, skip to the clear message
 * and then press on with PressUntil until the wanted window is up. What the windows show is
 * compared with the store or with the next battle's status.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

public sealed class ResultTests : PlayedGame
{
    const string AllArks = "20", AllMaterials = "65", ClearQuests = "40", ForgetQuests = "41";
    const string DeliveryCleared = "1001";
    const int Shower = 2, Etherion = 401;
    const CmnItemType Material = CmnItemType.CmnItemTypeItemMaterial;

    /// <summary>
    /// The usual ways forward on the result screens, tried in this order on each pass of
    /// PressUntil.
    /// </summary>
    static readonly string[] onward = ["OK", "つぎへ", "screenBtn"];

    [Fact]
    public void TheResultTellsNewcomerAndOpenedLimitsAndAsksForFriendship()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        Depart("雨傘たちの行列", "ミナト　ランク12");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
        PressUntil(() => UIFirstGetPage.Instance != null, onward);
        PressUntil(() => play.Sees("ステータス"), "FirstGetPage(Clone)");
        PressUntil(() => play.Sees("フレンド申請"), "もどる");
        Tap("helper");
        See("200000001");
        TapBack();
        Tap("はい");
        Until(IsOnMap);
        // The helper may still be awaiting an answer or already be a friend, so both lists are
        // searched.
        Assert.Contains(QuestRequest.RainforceFriendID,
            Store.FriendLeadUnitInfoReqList.Keys.Concat(Store.FriendLeadUnitInfoList.Keys));

        Depart("町じゅうが遅刻");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
        // The skill notice is awaited before the dress notice, so they must appear in this order.
        PressUntil(() => SceneObject.FindComponent<UIUnitSkillNoticeItem>() is { IsReady: true }, onward);
        PressUntil(() => SceneObject.FindComponent<UIUnitDressNoticeItem>() is { IsReady: true }, onward);
        Assert.Contains("限界突破", SceneObject.FindComponent<UIUnitDressNoticeItem>()!.Owner.GetBelow<Label>()!.Text);
        LeaveResult();
    }

    [Fact]
    public void AnArkThatTheRewardMakesPureIsCelebrated()
    {
        SignUp();
        CloseLoginBonus();
        foreach (var command in (string[])[AllArks, AllMaterials]) Ask(new DebugToolRequest(command));
        // Four tunings with one piece of material each bring the ark near the limit, so that a
        // single reward can complete it.
        for (var i = 0; i < 4; i++)
            Ask(new ArkTuneRequest(Shower, 10, [new() { type = Material, itemID = Etherion, amount = 1 }]));
        // Its first reward comes twice, and the second time it tips the scale.
        var clearing = ServerCall.SendAlone(new DebugToolRequest(ClearQuests));
        PressUntil(() => clearing.IsDone, "OK");
        Ask(new DebugToolRequest(ForgetQuests));
        Ask(new UpdateSwitchInfoRequest([DeliveryCleared]));
        // One step below the goal: the quest's reward must add the last 100 and reach 1000.
        Assert.Equal(900, Store.UserItem.ArkInfoList[Shower].Purity);
        Depart("雨傘たちの行列");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
        // Mio has joined before, so she isn't welcomed again.
        See("ミオの想い");
        PressUntil(() => SceneObject.FindComponent<UIArkDetail>() != null, onward);
        PressUntil(() => play.CanTap("OkButton"), "screen");
        // Presses whichever button is there until the ark's window has gone; only then can the
        // result be left.
        PressUntil(() => SceneObject.FindComponent<UIArkDetail>() == null, "OkButton", "screen", "もどる");
        LeaveResult();
        Assert.Equal(1000, Store.UserItem.ArkInfoList[Shower].Purity);
    }

    [Fact]
    public void AUnitHasGrownToWhatItsNextFightBeginsWith()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
        PressUntil(() => SceneObject.FindComponent<UIUnitPanel>() is { Exists: true }, onward);
        // Before the panel has finished, its labels may not yet show the final numbers.
        Until(() => SceneObject.FindComponent<UIUnitPanel>()!.IsFinished);
        play.Step(10);
        var panel = SceneObject.FindComponent<UIUnitPanel>()!.Owner;
        // The number sits between tags. Splitting <b>12</b> at the brackets gives an empty text,
        // b, 12, /b and an empty text, so index 2 is 12.
        string[] grown = [.. new[] { "hp", "mp", "str", "def", "int" }.Select(name =>
            panel.FindBelow($"{name}/room/text")!.Get<Label>()!.Text.Split('>', '<')[2])];

        LeaveResult();
        Depart("雨傘たちの行列");
        var status = AwaitFight().PlayerParty.UnitList[0].Status.GetStatusParam().FinalStatus;
        // The battle counts magic points in finer units than the panel, so they are divided back
        // first.
        var mp = status.Mp / BattleUnitStatus.MpUnit;
        Assert.Equal([$"{status.Hp}", $"{mp}", $"{status.Atk}", $"{status.Def}", $"{status.Matk}"], grown);
    }

    /// <summary>
    /// Taps come before the check, so a pass may press a button even if the goal is already
    /// reached. Each tappable button gets its tap in the given order, and passes repeat until
    /// reached gives true.
    /// </summary>
    void PressUntil(Func<bool> reached, params string[] buttons) => Until(() =>
    {
        foreach (var button in buttons)
            if (play.CanTap(button)) play.Tap(button);
        return reached();
    });
}
