/*
 * Sums up the player's arena battle log on one page and draws two graphs from it. EnterModal shows
 * the current league and trophies, then Load fetches the log and reveals either the scrolling page
 * or the notice for an empty log. Show derives the tallies, the best trophies and four shares, and
 * hands the shares to the labels and the average graph and the trophies to the history graph. Both
 * graphs keep the array they are given and rebuild their mesh when marked; the average graph also
 * marks itself while it grows.
 */
using Tessary.UI.Unit;
using VertInfo = Tessary.UI.UICommonUtil.VertInfo;

namespace Tessary.UI.Arena;

/// <summary>What the log of the player's battles adds up to.</summary>
public sealed class UIArenaRecord : FadingPage<UIArenaRecord>
{
    const int MostStars = 3;

    [AuthoredRecord]
    public struct Tally
    {
        public Label Battles, Wins;

        public readonly void Show(int battles, int wins)
        {
            Battles.ShowNumber(battles);
            Wins.ShowNumber(wins);
        }
    }

    [Authored] UIScrollRectEx scroll;
    [Authored("shown before the first battle")] Label nothing;
    [Authored] UIArenaLeagueCrest LeagueIndicator, BestLeague;
    [Authored] UIArenaTrophyIndicator TrophyIndicator, BestTrophies;
    [Authored("the last, of the unit that fought most")] Tally Attacks, Defences, Favourite;
    [Authored] Image FavouriteFace;
    [Authored] Label FavouriteRate;
    [Authored("in the order of the graph's corners")] Label[] Averages = [];
    [Authored] UIArenaRecordBattleAverageGraph BattleAverage;
    [Authored] UIArenaRecordTrophyGraph TrophyHistory;

    static DataManager Store => DataManager.Instance;

    public void EnterModal(Action? endCallback)
    {
        Open(Titled(ArenaMsg.Record) with { showTitle = PageContext.ShowMode.Hide }, endCallback);
        LeagueIndicator.SetLeague(Store.UserArenaInfo.arena_league_id);
        TrophyIndicator.SetValue(Store.UserArenaInfo.trophy);
        // Both stay hidden until the log is in, so neither old figures nor the empty notice appear
        // too early.
        scroll.Owner.Active = nothing.Owner.Active = false;
        msm.Run(nameof(Load), Load());
    }

    IEnumerator Load()
    {
        // Emptied first, so that battles from an earlier answer cannot enter the sums.
        Store.ArenaBattleLogListList.Clear();
        yield return ServerCall.Send(new ArenaGetBattleLogListRequest());
        var battles = Store.ArenaBattleLogListList;
        scroll.Owner.Active = battles.Count > 0;
        nothing.Owner.Active = battles.Count == 0;
        if (battles.Count > 0) Show(battles);
    }

    /// <summary>
    /// Needs at least one battle, which Load checks, because the best battle is read without a null
    /// test.
    /// </summary>
    void Show(List<ArenaBattleLogList> battles)
    {
        var attacks = battles.FindAll(static battle => battle.BattleMode == ArenaBattleLogBattleMode.Attack);
        var won = attacks.Count(static battle => battle.WinPoint > 0);
        var defences = battles.Count - attacks.Count;
        // Whatever is not an attack counted as a defence above. One is held when its WinPoint is
        // below 1, the reverse of the test for a won attack.
        var held = battles.Count(static battle =>
            battle is { BattleMode: ArenaBattleLogBattleMode.Defense, WinPoint: < 1 });
        Attacks.Show(attacks.Count, won);
        Defences.Show(defences, held);

        var best = battles.MaxBy(static battle => battle.AfterTrophy);
        // The best league is derived from the best trophies: of the leagues whose LOW_TROPHY they
        // reach, the one with the highest.
        BestLeague.SetLeague(MasterUtil.GetArenaLeagueMstAccessor()
            .Where(league => league.LOW_TROPHY <= best.AfterTrophy).MaxBy(static league => league.LOW_TROPHY)
            .ARENA_LEAGUE_ID);
        BestTrophies.SetValue(best.AfterTrophy);
        ShowFavourite(attacks);

        // The order must match the graph's axes and the labels. With 6 battles, 4 of them attacks,
        // 3 won with 6 stars in all, and 1 of 2 defences held, the shares are 3/4, 6/12, 1/2 and
        // 4/6, shown as 75%, 50%, 50% and 67%.
        float[] shares =
        [
            Share(won, attacks.Count), Share(attacks.Sum(static battle => battle.WinPoint), MostStars * attacks.Count),
            Share(held, defences), Share(attacks.Count, battles.Count),
        ];
        foreach (var (text, share) in Averages.Zip(shares)) text.Text = Percent(share);
        BattleAverage.Init(shares);
        // The graph draws from left to right, so the log is turned round and its last entry comes
        // first.
        TrophyHistory.Init([.. battles.Select(static battle => battle.AfterTrophy).Reverse()]);
        scroll.Content!.HangAt(0);
    }

    /// <summary>
    /// Counts the units of attacks by dress, leaving out dress 0. A dress used in 5 attacks, 3 of
    /// them won, shows 5, 3 and 60%. Without any unit there is no group, so the face is hidden and
    /// the figures are 0.
    /// </summary>
    void ShowFavourite(List<ArenaBattleLogList> attacks)
    {
        var fights = attacks.SelectMany(static battle => UIArenaBattleLogItem.ParseUnitInfo(battle.UnitInfo)
            .Where(static dress => dress != 0).Select(dress => (Dress: dress, IsWon: battle.WinPoint > 0)));
        var most = fights.GroupBy(static fight => fight.Dress).MaxBy(static group => group.Count());
        var count = most?.Count() ?? 0;
        var wins = most?.Count(static fight => fight.IsWon) ?? 0;
        FavouriteFace.Owner.Active = most is not null;
        if (most is not null) FavouriteFace.ShowPortrait(most.Key);
        Favourite.Show(count, wins);
        FavouriteRate.Text = Percent(Share(wins, count));
    }

    static float Share(int part, int whole) => whole > 0 ? (float)part / whole : 0;

    /// <summary>
    /// MathF.Round takes halves to the even number, so a share of 0.125 reads 12%.
    /// </summary>
    static string Percent(float share) => $"{MathF.Round(100 * share)}%";
}

/// <summary>Four shares on four axes, which grow out of the middle.</summary>
public sealed class UIArenaRecordBattleAverageGraph : Graphic
{
    const float DelayTime = 0.5f, Timespan = 1.5f, OutlineWidth = 2;

    static readonly Color32 green = new(46, 198, 128);

    /// <summary>
    /// Clockwise from the top, which is also the order of the shares and of the mesh's first
    /// vertices. The alphas make the fill fade towards the bottom.
    /// </summary>
    static readonly (Vector2 Direction, byte Alpha)[] axes =
        [(Vector2.UnitY, 192), (Vector2.UnitX, 64), (-Vector2.UnitY, 0), (-Vector2.UnitX, 64)];

    float[] shares = new float[4];
    float elapsed;

    /// <param name="shares">Up, to the right, down, to the left.</param>
    public void Init(float[] shares)
    {
        this.shares = shares;
        // The delay comes from starting below zero: the clamp in BuildMesh keeps the size at 0
        // while elapsed climbs from -0.5 to 0.
        elapsed = -DelayTime;
        MarkVertices();
    }

    protected override void OnUpdate()
    {
        // The last step reaches or passes Timespan and is still drawn, clamped to full size. After
        // that the mesh is left alone until the next Init.
        if (elapsed >= Timespan) return;
        elapsed += Time.Delta;
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        mesh.Clear();
        var grown = Easing.OutQuint(0, 1, Math.Clamp(elapsed / Timespan, 0, 1));
        // The reach from the pivot to the right and top edges. With a pivot of 0.5 and a width of
        // 200 it is 100 when fully grown, so a share of 0.75 ends 75 from the middle.
        var extent = (Vector2.One - Owner.Rect.Pivot) * Owner.Rect.Size * grown;
        for (var i = 0; i < axes.Length; i++)
            mesh.Add(new Vertex(new(Corner(i).pos, 0), green with { A = axes[i].Alpha }, default));
        // The corners were added first, so they are vertices 0 to 3. Both triangles share the line
        // from top to bottom, with the right and left corners on either side of it, so they do not
        // overlap.
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);
        for (var i = 0; i < axes.Length; i++)
            UICommonUtil.AddLineSegment(mesh, Corner(i), Corner((i + 1) % axes.Length));

        VertInfo Corner(int axis) => new()
        {
            pos = extent * axes[axis].Direction * shares[axis], color = green, width = OutlineWidth,
        };
    }
}

/// <summary>The trophies after each battle, from left to right.</summary>
public sealed class UIArenaRecordTrophyGraph : Graphic
{
    const float LineWidth = 3;

    int[] trophies = [];

    public void Init(int[] trophies)
    {
        this.trophies = trophies;
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        mesh.Clear();
        if (trophies.Length == 0) return;
        var area = Owner.Rect.Rect;
        // At least 1, so that a history of zeros does not divide by zero. Trophies of 100, 150 and
        // 200 stand at 0.5, 0.75 and 1 of the height.
        var most = Math.Max(trophies.Max(), 1);
        // A single battle is a level line.
        int[] shown = trophies is [var only] ? [only, only] : trophies;
        for (var i = 1; i < shown.Length; i++) UICommonUtil.AddLineSegment(mesh, Point(i - 1), Point(i));

        // Doubling a single battle also keeps the divisor shown.Length - 1 above zero.
        VertInfo Point(int i) => new()
        {
            pos = new Vector2(area.XMin, area.YMin)
                + area.Size * new Vector2((float)i / (shown.Length - 1), (float)shown[i] / most),
            color = Color, width = LineWidth,
        };
    }
}
