/*
 * Shows the arena ranking as tabbed lists and draws the rows in them. EnterModal sets the header
 * from stored data, empties the lists and starts Load, which asks the server for friends and then
 * for battle logs. Load builds one sorted array of rows from what Rival and Player return and
 * filters it for the league and friends tabs. Fill numbers the rows within a tab, and
 * UIArenaRankingItem.SetData writes one row to its labels. The base class holds the chosen tab,
 * which ScrollTo reads to know which list to move.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

/// <summary>A page of the arena whose tabs each have a list.</summary>
public abstract class ArenaListPage<T> : FadingPage<T> where T : ArenaListPage<T>
{
    [Authored] UIProxyButton[] Tabs = [];
    /// <summary>
    /// ApplyTabs indexes this by tab number, so it needs at least as many entries as Tabs. Load
    /// also fills entries 0, 1 and 2 by number.
    /// </summary>
    [Authored("one for each tab")] protected UIItemGrid[] Contents = [];

    /// <summary>
    /// EnterModal applies it without resetting it, so a page that is used again opens on the tab
    /// last chosen.
    /// </summary>
    protected int tabIndex;

    public void OnClickTabButton(int index)
    {
        tabIndex = Math.Clamp(index, 0, Tabs.Length - 1);
        ApplyTabs();
    }

    protected override void OnInit()
    {
        base.OnInit();
        foreach (var (i, tab) in Tabs.Index()) tab.SetClickCallback(() => OnClickTabButton(i));
    }

    protected void ApplyTabs()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            tab.SetIsOn(i == tabIndex);
            Contents[i].Owner.Active = i == tabIndex;
        }
    }
}

/// <summary>Everybody who fights in the arena, by trophies: all, the player's league, and friends.</summary>
public sealed class UIArenaRanking : ArenaListPage<UIArenaRanking>
{
    [Authored] UIArenaLeagueCrest LeagueCrest;
    [Authored] UIArenaTrophyIndicator TrophyIndicator;
    [Authored] UIArenaSoulsIndicator WinRewardSouls;
    [Authored] UIProxyButton MineButton, TopButton, InfoButton;

    static DataManager Store => DataManager.Instance;

    public void EnterModal(Action? endCallback)
    {
        Open(Titled(ArenaMsg.Ranking), endCallback);
        LeagueCrest.SetLeague(Store.UserArenaInfo.arena_league_id);
        TrophyIndicator.SetValue(Store.UserArenaInfo.trophy);
        WinRewardSouls.SetValue(ArenaCosts.WinSouls);
        MineButton.SetClickCallback(() => ScrollTo(static row => row.IsPlayer));
        TopButton.SetClickCallback(() => ScrollTo(static _ => true));
        InfoButton.SetClickCallback(static () => MessageBox.Tell(ArenaMsg.Ranking, ArenaMsg.RankingHelp));
        // Rows of an earlier opening would otherwise stay in view until Load has its answers.
        foreach (var list in Contents) list.CreateItems([]);
        ApplyTabs();
        msm.Run(nameof(Load), Load());
    }

    IEnumerator Load()
    {
        // Emptied before the request, so that battles from an earlier answer cannot be counted
        // again.
        Store.ArenaBattleLogListList.Clear();
        // With those who could help: all others.
        yield return ServerCall.Send(new FriendListRequest(1));
        yield return ServerCall.Send(new ArenaGetBattleLogListRequest());
        // A face in both collections is kept once, from FriendLeadUnitInfoList, as that comes
        // first. Rival gives null for a face that is no arena rival, and OfType drops it. The sort
        // is stable and the player is appended last, so on equal trophies the player stands below
        // the rivals.
        UIArenaRankingItem.Parameter[] everybody =
        [
            .. Store.FriendLeadUnitInfoList.Values.Concat(Store.FriendLeadUnitInfoReinList.Values)
                .DistinctBy(static face => face.FriendID).Select(Rival).OfType<UIArenaRankingItem.Parameter>()
                .Append(Player()).OrderByDescending(static row => row.Trophy),
        ];
        var (low, high) = LeagueOf(Store.UserArenaInfo.trophy);
        Fill(0, everybody);
        Fill(1, everybody.Where(row => row.Trophy >= low && row.Trophy < high));
        Fill(2, everybody.Where(static row => row.IsFriend || row.IsPlayer));
    }

    /// <summary>
    /// Places count from 1 within the tab, so somebody seventh overall may be second among friends.
    /// The with expression copies the row, which leaves the array shared by the tabs unchanged.
    /// Equal trophies still get different places.
    /// </summary>
    void Fill(int tab, IEnumerable<UIArenaRankingItem.Parameter> rows) =>
        Contents[tab].CreateItems([.. rows.Select(static (row, place) => row with { Place = place + 1 })]);

    void ScrollTo(Func<UIArenaRankingItem.Parameter, bool> isMeant)
    {
        var list = Contents[tabIndex];
        var last = list.NumDatas - 1;
        // Counts the rows before the first match. Position 1 stands for the first row and 0 for
        // the last: of 5 rows, the one at index 1 gives 1 - 1/4 = 0.75. With no row or a single
        // one, last is -1 or 0, and the list is left alone rather than divided by zero.
        var place = list.Datas.Cast<UIArenaRankingItem.Parameter>().TakeWhile(row => !isMeant(row)).Count();
        if (last > 0) list.ScrollRect.VerticalPosition = 1 - (float)place / last;
    }

    static UIArenaRankingItem.Parameter? Rival(FreindLeadUnitInfo face)
    {
        var rival = MasterUtil.GetArenaDummyUserMst(face.FriendID);
        if (rival.DUMMY_USER_ID != face.FriendID) return null;
        var fights = Store.ArenaBattleLogListList.ToLookup(static battle => battle.BattleMode,
            static battle => battle.OpponentUserId);
        // The sides swap here: what the player logged as Defense was the rival's attack, so it
        // counts under Attacks, and the player's Attack under the rival's Defences. A mode without
        // battles yields an empty group and so 0.
        return new(face.FriendID, face.TeamLv, face.UnitDressID, rival.TROPHY,
            fights[ArenaBattleLogBattleMode.Defense].Count(id => id == face.FriendID),
            fights[ArenaBattleLogBattleMode.Attack].Count(id => id == face.FriendID), face.HandleName,
            Store.FriendLeadUnitInfoList.ContainsKey(face.FriendID));
    }

    static UIArenaRankingItem.Parameter Player()
    {
        var party = DeckDataHolder.GetData(UIDeckData.DeckType.ArenaAttack, 0)?.slots;
        // The first filled slot supplies the portrait. Without a party or a unit the dress is 0,
        // for which SetData loads none.
        var leader = party?.Find(static slot => !slot.IsEmptyUnit)?.UnitData;
        var attacks = Store.ArenaBattleLogListList.Count(static b => b.BattleMode == ArenaBattleLogBattleMode.Attack);
        return new(UIArenaRankingItem.PlayerId, Store.UserTeamInfo.Lv, leader?.nowDressID ?? 0,
            Store.UserArenaInfo.trophy, attacks, Store.ArenaBattleLogListList.Count - attacks,
            Store.UserInfo.HandleName, IsFriend: false);
    }

    /// <summary>Its least trophies, and those of the next one.</summary>
    static (int Low, int High) LeagueOf(int trophies)
    {
        // Low is inclusive and High exclusive. With thresholds 0, 100 and 300, 150 trophies give
        // (100, 300), and 300 give (300, int.MaxValue), as no league lies above.
        var steps = MasterUtil.GetArenaLeagueMstAccessor().Select(static league => league.LOW_TROPHY).ToList();
        return (steps.Where(low => low <= trophies).DefaultIfEmpty().Max(),
            steps.Where(low => low > trophies).DefaultIfEmpty(int.MaxValue).Min());
    }
}

public sealed class UIArenaRankingItem : UIItemRenderer
{
    public const int PlayerId = 0;

    /// <param name="Attacks">Of theirs, on the player; the player's own on anybody.</param>
    public sealed record Parameter(
        int Id, int Rank, int DressId, int Trophy, int Attacks, int Defences, string PlayerName, bool IsFriend)
    {
        /// <summary>
        /// Position within one tab, 0 until Fill sets it. Rank is something else: the team level.
        /// </summary>
        public int Place { get; init; }

        public bool IsPlayer => Id == PlayerId;
    }

    [Authored] Image UnitIcon;
    [Authored("a stranger's, a friend's or the player's own")] ChangeSpriteImage BackGroundImage;
    [Authored] Label RankText, NameText, RankingValueText, TrophyText, AttackCountText, DefenseCountText;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        var row = (Parameter)data!;
        if (row.DressId != 0) UnitIcon.ShowPortrait(row.DressId);
        BackGroundImage.SetImageSprite(row.IsFriend || row.IsPlayer ? 1 : 0);
        RankText.Text = $"{Wording.Of(ArenaMsg.Rank)} <size=+3>{row.Rank}</size>";
        NameText.Text = Wording.Typed(row.PlayerName);
        RankingValueText.Text = Wording.Of(ArenaMsg.Place, row.Place);
        TrophyText.ShowNumber(row.Trophy);
        AttackCountText.ShowNumber(row.Attacks);
        DefenseCountText.ShowNumber(row.Defences);
    }
}
