using Tessary.UI.Unit;
using VertInfo = Tessary.UI.UICommonUtil.VertInfo;

namespace Tessary.UI.Arena;

/// <summary>The player's standing. The server keeps no history: panels and graphs show samples.</summary>
public sealed class UIArenaRecord : FadingPage<UIArenaRecord>
{
    /// <summary>The unit that fought most. Its numbers are the template's.</summary>
    [AuthoredRecord]
    public struct Mvp
    {
        public Image CharIconImage;
        public int unitDressId;

        public readonly void Show() => CharIconImage.ShowPortrait(unitDressId);
    }

    [Authored] UIScrollRectEx scroll;
    [Authored] Mvp AttackMvpIndicator, DefenseMvpIndicator;
    [Authored] UIArenaRankingEmblem RankingIndicator;
    [Authored] UIArenaLeagueCrest LeagueIndicator;
    [Authored] UIArenaTrophyIndicator TrophyIndicator;
    [Authored] UIArenaRecordBattleAverageGraph BattleAverage;
    [Authored] UIArenaRecordRankingHistoryGraph RankingHistory;

    public void EnterModal(Action? endCallback)
    {
        Open(Titled(ArenaMsg.Record), endCallback);
        LeagueIndicator.SetLeague(DataManager.Instance.UserArenaInfo.arena_league_id);
        TrophyIndicator.SetValue(DataManager.Instance.UserArenaInfo.trophy);
        RankingIndicator.SetValue(0);
        AttackMvpIndicator.Show();
        DefenseMvpIndicator.Show();
        scroll.Content!.HangAt(0);
        BattleAverage.Init();
        RankingHistory.Init();
    }
}

/// <summary>Four values on four axes, which grow out of the middle.</summary>
public sealed class UIArenaRecordBattleAverageGraph : Graphic
{
    const float DelayTime = 0.5f, Timespan = 1.5f, Denominator = 100, OutlineWidth = 2;

    readonly record struct Element(int BaseValue, Vector2 Direction, byte Alpha);

    static readonly Color32 green = new(46, 198, 128);

    static readonly Element[] StatusParams =
    [
        new(75, Vector2.UnitY, 192), new(35, Vector2.UnitX, 64),
        new(55, -Vector2.UnitY, 0), new(95, -Vector2.UnitX, 64),
    ];

    float elapsed;

    public void Init()
    {
        elapsed = -DelayTime;
        MarkVertices();
    }

    protected override void OnUpdate()
    {
        if (elapsed >= Timespan) return;
        elapsed += Time.Delta;
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        mesh.Clear();
        var grown = Easing.OutQuint(0, 1, Math.Clamp(elapsed / Timespan, 0, 1));
        var extent = (Vector2.One - Owner.Rect.Pivot) * Owner.Rect.Size * grown;
        foreach (var element in StatusParams)
            mesh.Add(new Vertex(new(Corner(element).pos, 0), green with { A = element.Alpha }, default));
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);
        for (var i = 0; i < StatusParams.Length; i++)
            UICommonUtil.AddLineSegment(mesh, Corner(StatusParams[i]),
                Corner(StatusParams[(i + 1) % StatusParams.Length]));

        VertInfo Corner(Element element) => new()
        {
            pos = extent * element.Direction * element.BaseValue / Denominator, color = green, width = OutlineWidth,
        };
    }
}

/// <summary>A line from left to right.</summary>
public sealed class UIArenaRecordRankingHistoryGraph : Graphic
{
    const int Segments = 66, Swing = 50, DegreesASegment = 6;
    const float Step = 0.03f, LineWidth = 3, HalfHeight = 100;

    readonly int[] values = new int[Segments + 1];

    public void Init()
    {
        for (var i = 0; i < Segments; i++)
            values[i + 1] =
                (int)(MathF.Sin(float.DegreesToRadians(i * DegreesASegment)) * Swing + Rng.Range(-Swing, Swing));
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        mesh.Clear();
        var extent = (Vector2.One - Owner.Rect.Pivot) * Owner.Rect.Size;
        for (var i = 0; i < Segments; i++) UICommonUtil.AddLineSegment(mesh, Point(i), Point(i + 1));

        VertInfo Point(int i) => new()
        {
            pos = extent * new Vector2(i * Step - 1, values[i] / HalfHeight), color = Color, width = LineWidth,
        };
    }
}
