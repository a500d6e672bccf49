/*
 * Loads the arena's pieces from templates and leads from the opening into the battle. Init calls
 * LoadArenaTemplates, and a piece stays null until its template has come, which is why calls on it
 * test for null. ShowArenaUI starts the opening, whose events return through OnArenaStartEvent and
 * move the intro along; CinescoOut brings in the header and the rest of the UI. Where no opening
 * plays, that event is raised directly.
 */
namespace Tessary.Battle.UI;

// The arena's header and opening, and what stands in for the commands in a replay.
public partial class BattleUiPanelMain
{
    const string ArenaHeaderAssetName = "BattleUIArenaHeader", UIArenaStartAssetName = "UIArenaStart";
    const string ArenaReplayPanelAssetName = "ArenaReplayPanel";

    /// <summary>The top buttons make room for the header.</summary>
    const float ArenaTopPositionY = -110;

    UIArenaStart? arenaStart;

    public BattleUIArenaHeader? ArenaHeaderUI { get; private set; }

    public ArenaReplayPanel? replayPanel { get; private set; }

    /// <summary>
    /// Index 0 belongs with PlayerParty and index 1 with EnemyParty, as SetupArenaStart pairs them.
    /// </summary>
    PublicUserInfo Attacker => Manager.BattleInfo.UserInfo[0];
    PublicUserInfo Defender => Manager.BattleInfo.UserInfo[1];

    /// <returns>The opening plays, and will start the battle.</returns>
    public bool ShowArenaUI(bool forResume)
    {
        ArenaHeaderUI.IfExists?.SetupTimer(Manager.GetWaveRemainTime());
        // A resumed battle, or one without a loaded opening, goes straight to CinescoOut, so
        // header and UI still appear; false tells the caller that nothing plays.
        if (forResume || arenaStart == null)
        {
            OnArenaStartEvent(UIArenaStart.Event.CinescoOut);
            return false;
        }
        // Header and opening share the banner layer, so the opening is moved to the end to lie
        // over the header, whichever was loaded first.
        arenaStart.Transform.SetAsLastSibling();
        arenaStart.SetCallback(OnArenaStartEvent);
        arenaStart.Show();
        return true;
    }

    public void SkipArenaStart() => arenaStart.IfExists?.Skip();

    public void RewindArenaUI() => ArenaHeaderUI.IfExists?.Rewind();

    void LoadArenaTemplates(bool watching)
    {
        UIMng.LoadTemplate(ArenaHeaderAssetName, SetupArenaHeaderUI);
        UIMng.LoadTemplate(UIArenaStartAssetName, SetupArenaStart);
        if (watching) UIMng.LoadTemplate(ArenaReplayPanelAssetName, SetupReplayPanel);
    }

    void SetupArenaHeaderUI(SceneObject template)
    {
        ArenaHeaderUI = template.Copy(UIMng.GetBannerLayer()).Get<BattleUIArenaHeader>()!;
        ArenaHeaderUI.Initialize();
        ArenaHeaderUI.Setup(Defender.HandleName ?? "", Defender.LeagueID, Attacker.HandleName ?? "", Attacker.LeagueID);
        topTrans.SetY(ArenaTopPositionY);
    }

    void SetupArenaStart(SceneObject template)
    {
        arenaStart = template.Copy(UIMng.GetBannerLayer()).Get<UIArenaStart>()!;
        arenaStart.Setup(Defender, Attacker, LeaderOf(Manager.EnemyParty), LeaderOf(Manager.PlayerParty));

        // The first unit counts as the leader; an empty party gives 0.
        static int LeaderOf(Unit.BaseBattleParty party) =>
            party.UnitList is [var first, ..] ? first.Status.UnitDressID : 0;
    }

    void SetupReplayPanel(SceneObject template)
    {
        replayPanel = template.Copy(replayTrans).Get<ArenaReplayPanel>()!;
        replayPanel.Setup(Manager);
    }

    void OnArenaStartEvent(UIArenaStart.Event ev)
    {
        switch (ev)
        {
            case UIArenaStart.Event.ShowDefense: Manager.ArenaIntro.ShowDefense(); break;
            case UIArenaStart.Event.ShowCenter: Manager.ArenaIntro.ShowCenter(); break;
            case UIArenaStart.Event.ShowFight: Manager.ArenaIntro.End(); break;
            case UIArenaStart.Event.CinescoOut:
                ArenaHeaderUI.IfExists?.Show();
                Manager.Entry.SlideInUI();
                break;
        }
    }
}
