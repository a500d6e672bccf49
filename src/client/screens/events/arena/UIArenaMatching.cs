/*
 * Shows the rival from the last search beside the player's own party, and leads on to the battle,
 * to another search or back out. EnterModal draws both sides and starts a timer, which OnUpdate
 * follows as long as tmActivated is set. Both requests go through Request, which stops the timer
 * and locks the buttons until the server answers. A new rival starts the timer afresh, while an
 * accepted battle fills the battle data in DataManager and leaves through ArenaDeparture. That
 * class and the rival's unit displays follow below.
 */
using Tessary.UI.Unit;
using Vantrel.Platform;

namespace Tessary.UI.Arena;

/// <summary>The rival that was found, and what is at stake. When its time is up, the battle starts by itself.</summary>
public sealed class UIArenaMatching : FadingPage<UIArenaMatching>
{
    const float LimitTime = 99, TimeTextScaleMax = 1.25f;

    [AuthoredRecord]
    public struct Party
    {
        public UIArenaLeagueCrest LeagueCrest;
        public Label PlayerName;
        public UIArenaTrophyIndicator TrophyIndicator;

        public readonly void Show(string? name, int league, int trophies)
        {
            PlayerName.Text = Wording.Typed(name);
            LeagueCrest.SetLeague(league);
            TrophyIndicator.SetValue(trophies);
        }
    }

    [Authored] Party MatchingPartyInfo, MyPartyInfo;
    [Authored] UIArenaMatchingParty MatchingParty;
    [Authored] UIDeckParty MyDeckParty;
    [Authored] UIArenaSoulsIndicator WinRewardSouls, LootRewardSouls, RequireSoulsIndicator;
    [Authored] UIArenaTrophyIndicator GainTrophy, LossTrophy;
    [Authored("fills once a second")] Image TimerGuageImage;
    [Authored] Label TimerText, RequireZelValueText;
    [Authored] UIProxyButton CancelButton, RetrySearchButton, BattleStartButton;

    UIArenaMatchingData matchingData;
    UISimpleDialog? messageDialog;
    DateTime tmStart;
    int tmDrawTime;
    /// <summary>
    /// The timer runs only while this is set; leaving, a request and the end of the time clear it.
    /// </summary>
    bool tmActivated;

    static DataManager Store => DataManager.Instance;

    /// <summary>Right after a search has succeeded.</summary>
    public void EnterModal(Action? endCallback)
    {
        Open(Titled(ArenaMsg.Matching) with
        {
            showBackButton = PageContext.ShowMode.Hide, showHeader = PageContext.ShowMode.Hide,
        }, endCallback);
        MyPartyInfo.Show(Store.UserInfo.HandleName, Store.UserArenaInfo.arena_league_id, Store.UserArenaInfo.trophy);
        ApplyMyDeck();
        ApplyOppenentDeck();
    }

    /// <summary>Whoever leaves loses the rival that they paid for, so it asks first.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        // A cleared stack can't wait for an answer. Otherwise this refuses, and the page closes by
        // Leave only after a yes. While a request runs the cancel button is locked, and the back
        // button then does nothing.
        if (context.IsStackClear) return true;
        if (CancelButton.IsSelectable()) AskToLeave();
        return false;
    }

    protected override void Leave()
    {
        // Stops the timer first, so that it can't start a battle while the page is closing.
        tmActivated = false;
        base.Leave();
    }

    protected override void OnInit()
    {
        base.OnInit();
        CancelButton.SetClickCallback(AskToLeave);
        RetrySearchButton.SetClickCallback(MatchingRequest);
        BattleStartButton.SetClickCallback(BattleStartRequest);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (tmActivated) UpdateTimerLogic();
    }

    void AskToLeave() => messageDialog = MessageBox.Ask(ArenaMsg.CancelTitle, ArenaMsg.CancelQuestion, isYes =>
    {
        if (isYes) Leave();
    });

    void SetSelectable(bool enable)
    {
        CancelButton.SetSelectable0(enable);
        RetrySearchButton.SetSelectable0(enable);
        BattleStartButton.SetSelectable0(enable);
    }

    void ApplyMyDeck()
    {
        // The party has to be filled before its soul cost can be read from it.
        MyDeckParty.Show(UIDeckData.DeckType.ArenaAttack);
        RequireSoulsIndicator.SetValue(ArenaCosts.SoulsOf(MyDeckParty));
    }

    void ApplyOppenentDeck()
    {
        // The search must have left at least one user in the list, for the first is taken without
        // a check.
        matchingData = UIArenaMatchingData.Create(Store.ArenaMatchingUserInfoList[0], [.. Store.ArenaEnemyInfoList]);
        var rival = matchingData.User;
        MatchingPartyInfo.Show(rival.HandleName, rival.ArenaLeagueId, rival.Trophy);
        MatchingParty.Redraw(matchingData);
        WinRewardSouls.SetValue(rival.WinRewardSoul);
        LootRewardSouls.SetValue(rival.LootRewardSouls.FirstOrDefault());
        GainTrophy.SetChange(rival.WinTrophyPoints?.FirstOrDefault() ?? 0);
        // The loss comes as an amount and is negated for display: 8 shows as -8, and a missing or
        // empty list as 0.
        LossTrophy.SetChange(-rival.LoseTrophyPoints?.FirstOrDefault() ?? 0);
        ArenaCosts.ShowZel(RequireZelValueText);
        StartTimer();
        SetSelectable(true);
    }

    void StartTimer()
    {
        tmStart = Clock.UtcNow;
        tmActivated = true;
    }

    /// <summary>By the clock, so that slow frames don't stretch it.</summary>
    void UpdateTimerLogic()
    {
        // Taken from the start time on each update; no frame times are added up.
        var remaining = LimitTime - (float)(Clock.UtcNow - tmStart).TotalSeconds;
        // The seconds are rounded up: with 42.3 left it shows 43 and the gauge stands at 0.7, with
        // 0.4 left it shows 01. At the end both are 0.
        var (shown, passed) = remaining > 0 ? ((int)remaining + 1, 1 - remaining % 1) : (0, 0);
        if (shown != tmDrawTime)
        {
            tmDrawTime = shown;
            TimerText.Text = $"{shown:D2}";
        }
        TimerGuageImage.FillAmount = passed;
        TimerText.Transform.LocalScale = new(new Vector2(Easing.InQuart(TimeTextScaleMax, 1, passed)), 1);
        if (remaining > 0) return;
        // Cleared before the request, or each later update would start the battle again. An open
        // question is closed too, so that it can't be answered once the battle is on its way.
        tmActivated = false;
        messageDialog.IfExists?.ExitModal();
        BattleStartRequest();
    }

    void MatchingRequest()
    {
        messageDialog = ArenaCosts.CheckZel();
        if (messageDialog != null) return;
        // Request clears the flag, so it is remembered here and put back on refusal. The start
        // time stays as it was: with 60 seconds left and a refusal after 5, the count goes on at
        // 55.
        var wasActivated = tmActivated;
        Request(new ArenaMatchingRequest(), ApplyOppenentDeck, () => tmActivated = wasActivated);
    }

    void BattleStartRequest()
    {
        if (matchingData.empty) return;
        // When souls are short only the box appears, and no request is sent. If the time had run
        // out, the timer stays off and the buttons remain for the player.
        messageDialog = ArenaCosts.CheckSouls(ArenaCosts.SoulsOf(MyDeckParty));
        if (messageDialog != null) return;
        // A refusal doesn't restart the timer, so the player has to press a button again.
        Request(new ArenaBattleStartRequest(), SetupArenaBattle, null);
    }

    /// <summary>Timer and buttons rest until it is refused, or a new rival shows.</summary>
    void Request(BaseRequest request, Action succeeded, Action? refused)
    {
        tmActivated = false;
        SetSelectable(false);
        ServerCall.Send(this, request, succeeded, () =>
        {
            // Only refusal unlocks the buttons here. After a new search ApplyOppenentDeck does it,
            // and after a battle start they stay locked.
            SetSelectable(true);
            refused?.Invoke();
        });
    }

    void SetupArenaBattle()
    {
        Store.BattleDataInfo.Clear();
        Store.InitArenaStage();
        Store.BattleSetupInfo = Store.CreateArenaBattleSetupInfo();
        // The opponent goes into the setup that the line before has just created, so the order
        // matters.
        Store.BattleSetupInfo.AddOpponent(matchingData);
        ArenaDeparture.Begin(static () => QuestPhaseDirector.Instance.StartArenaBattle());
    }
}

static class ArenaDeparture
{
    const float FadeTime = 0.5f;

    /// <summary>Covers the screen, and leaves the pages to their scene.</summary>
    public static void Begin(Action startBattle) => CommonUIManager.Instance.FadeInBattle(FadeTime, () =>
    {
        UIPageManager.Instance.ShowTitleBar(false, "");
        // The page stack is emptied before the battle starts. Live battles and replays both leave
        // this way.
        UIPageManager.Instance.ClearPageStack(false, false);
        startBattle();
    }, null);
}

/// <summary>The rival's four places.</summary>
public sealed class UIArenaMatchingParty : Component
{
    [Authored] UIArenaMatchingUnitGroup[] myUnits = [];

    public void Redraw(UIArenaMatchingData matchingData)
    {
        // Pairs by place and stops at the shorter side, so a group without a unit keeps what it
        // showed before.
        foreach (var (group, unit) in myUnits.Zip(matchingData.Units)) group.Setup(unit);
    }
}

/// <summary>A rival's unit with its ark.</summary>
public sealed class UIArenaMatchingUnitGroup : Component
{
    [Authored] Image unitIcon, arkIcon;
    [Authored] Label unitLevel, arkLevel;

    public void Setup(UIArenaMatchingData.UnitInfo unit)
    {
        SetUnitDressIcon(unit.UnitDressId);
        SetArkIcon(unit.ArkId);
        SetLevel(unitLevel, unit.UnitDressLv);
        SetLevel(arkLevel, unit.ArkLv);
    }

    void SetUnitDressIcon(int unitDressId)
    {
        // An id of 0 or less means an empty place: the icon is hidden and nothing is loaded.
        unitIcon.Owner.Active = unitDressId > 0;
        if (unitDressId > 0) unitIcon.ShowPortrait(unitDressId, IconCollectionType.unitTab);
    }

    void SetArkIcon(int arkId)
    {
        arkIcon.Owner.Active = arkId > 0;
        if (arkId > 0) UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeArk, arkId, arkIcon.Expect());
    }

    static void SetLevel(Label text, int level) => text.ShowText(level > 0 ? $"Lv {level}" : null);
}
