namespace Tessary.Battle.UI;

/// <summary>
/// An arrow on the ground from whoever strikes to whom it meets. In a crowd it tells whose blow that was, and shines
/// over those who stand on it.
/// </summary>
public sealed class StrikeMark : Component
{
    const float Duration = 0.85f, FadeStart = 0.75f, Height = 0.014f, ShineAlpha = 0.75f;

    /// <summary>Two who strike each other have their arrows side by side.</summary>
    const float Aside = 0.16f;

    /// <summary>Of the picture, and what is left free around either one's feet.</summary>
    const float OwnLength = 2.56f, StrikerRoom = 0.1f, StruckRoom = 0.35f, Shortest = 0.8f;

    static readonly Vector3 Nearer = new(0, 0, 0.3f);

    [Authored("below all fighters, above most")] SpriteRenderer arrow, shine;
    [Authored("for other units, for the player's")] Color[] colors = [];

    BattleUnit striker, struck;
    float elapsed;

    public bool IsIdle => !Owner.Active;

    public bool Joins(BattleUnit striker, BattleUnit struck) => this.striker == striker && this.struck == struck;

    public void Show(BattleUnit striker, BattleUnit struck)
    {
        (this.striker, this.struck, elapsed, Owner.Active) = (striker, struck, 0, true);
        Place();
    }

    public bool TellsOf(BattleUnit unit) => striker == unit || struck == unit;

    /// <summary>It lasts as long as the number, which goes on with each further hit.</summary>
    public void GoOn(BattleUnit struck)
    {
        if (this.struck == struck) elapsed = 0;
    }

    public void Hide() => Owner.Active = false;

    /// <summary>Late, when the units have moved.</summary>
    protected override void OnLateUpdate()
    {
        elapsed += Time.Delta;
        if (elapsed >= Duration || !striker.Exists || !struck.Exists) Hide();
        else Place();
    }

    void Place()
    {
        var (from, to) = (FeetOf(striker), FeetOf(struck));
        var way = to - from;
        var distance = way.Length();
        if (distance == 0) return;
        var length = Math.Max(distance - StrikerRoom - StruckRoom, Shortest);
        var end = to - way / distance * StruckRoom + Vector3.Cross(way, Vector3.UnitY) / distance * Aside;
        Transform.LocalPosition = (end - way / distance * length / 2) with { Y = Height };
        Transform.LocalRotation = Angles.Look(way, Vector3.UnitY);
        Transform.LocalScale = new(1, 1, length / OwnLength);
        var alpha = Math.Min((Duration - elapsed) / (Duration - FadeStart), 1);
        arrow.Color = colors[striker.IsPlayers ? 1 : 0].WithAlpha(alpha);
        shine.Color = arrow.Color.WithAlpha(alpha * ShineAlpha);
        shine.Owner.Layer = BattleLayers.LastSorted;
    }

    /// <summary>A little before them, where the figures don't hide it.</summary>
    static Vector3 FeetOf(BattleUnit unit) => (unit.GetTransPosition() - Nearer) with { Y = 0 };
}
