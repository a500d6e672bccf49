using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>The number of a hit. Those of a combo fan out upwards, to either side in turn.</summary>
public class DamageUI : PopupBaseUI
{
    const float FixedScale = 0.07f;
    const int HitSteps = 12, PaletteRows = 8;
    const float overKillScale = 1.8f, OverKillSeconds = 0.8f, OverKillPeakShare = 0.6f, OverKillPeak = 1.6f;

    /// <summary>The row in the palette of the digits' shader for each colour that callers know.</summary>
    static readonly int[] ColorTable = [7, 6, 5, 3, 4, 2];

    static readonly string?[] animNames = [null, "critical_pop", "player_dmg_pop"];

    [Authored] public UIBitmapNumber text;
    [Authored(Optional = true)] ProxyImage2D? overKill;
    [Authored("whose blow it was")] DoerFace by;
    [Authored("behind both, with a tail towards whoever was hit")] UIRect plate, tail;

    /// <summary>Between two numbers, so that they aren't read as one.</summary>
    static readonly Vector2 gap = new(24, 8);

    /// <summary>By how much the plate is wider than what lies on it.</summary>
    const float PlateEdges = 18;

    const float LongestTail = 260;

    /// <summary>For so many seconds a number counts what else meets its target.</summary>
    const float CountTime = 0.8f;

    float firstTime;
    bool drawOverKill;
    float overKillElapsed;

    protected override Vector2 Room => text.Owner.Rect.Size + gap + new Vector2(by.Width, 0);

    public Sprite? Face => by.Portrait;

    /// <summary>What it tells.</summary>
    public int Total { get; private set; }

    public override int Weight => Total;

    /// <summary>At a friend's feet it would lie on the face of whoever stands before it.</summary>
    public override bool IsOverHead => Target is { IsPlayers: true };

    /// <summary>It takes in further hits.</summary>
    public bool Adds { get; set; }

    /// <summary>Whose hits it counts; null for harm that nobody deals.</summary>
    public BattleUnit? Striker { get; set; }

    bool ShowsOverKill => overKill != null && overKill.Owner.Active;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        base.OnLoaded(resolvers);
        overKill.IfExists?.OnLoaded(resolvers);
    }

    /// <param name="delay">In battle steps.</param>
    /// <returns>Where it stands.</returns>
    public Vector3 Draw(int value, int delay, Vector3 position, float fixedScale, int hitCount, int animIndex,
        int colorIndex, bool overKill, bool noOffset)
    {
        Total = value;
        text.Enabled = true;
        text.SetNumber(value);
        firstTime = Time.Now;
        SetColorIndex(colorIndex);
        if (!noOffset) position += OffsetOf(hitCount > 0 ? (hitCount - 1) % HitSteps : 0);
        animName = animNames[Math.Clamp(animIndex, 0, animNames.Length - 1)];
        (PopDelay, this.fixedScale) = (delay, FixedScale * fixedScale);
        if (delay < 1) Draw(position);
        else (Transform.Position, IsEnabled) = (position, true);

        this.overKill.SetShown(overKill);
        (drawOverKill, overKillElapsed) = (ShowsOverKill, 0);
        return position;
    }

    /// <summary>A striker's hits on one target make one number, which looks as the hardest of them does.</summary>
    /// <returns>False when the hit needs another number.</returns>
    public bool TryAdd(int value, float fixedScale, int animIndex, int colorIndex)
    {
        if (!IsEnabled || !Adds || Time.Now - firstTime > CountTime) return false;
        text.SetNumber(Total += value);
        Arrange();
        if (FixedScale * fixedScale > this.fixedScale)
        {
            (this.fixedScale, animName) = (FixedScale * fixedScale, animNames[animIndex]);
            SetColorIndex(colorIndex);
        }
        if (PopDelay < 1) Draw(Transform.Position);
        return true;
    }

    public void ShowStriker(Sprite? face)
    {
        by.Show(face, Striker);
        Arrange();
    }

    /// <summary>The face and the number stand in the middle together.</summary>
    void Arrange()
    {
        // The face of a small number isn't smaller.
        by.Transform.LocalScale = new(MathF.Max(1, FixedScale / fixedScale));
        text.Owner.Rect.SetX(by.Width / 2);
        by.Owner.Rect.SetX(-text.Owner.Rect.Width / 2);
        plate.SetSize(0, by.Width + text.Owner.Rect.Width + PlateEdges);
    }

    public override void PointTo(Vector2? pixel, Camera camera)
    {
        var area = AreaIn(camera);
        var way = pixel is { } goal ? (goal - area.Center) * (Room.Y / area.Height) : Vector2.Zero;
        tail.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * Angles.ToDegrees - 90);
        tail.SetSize(1, MathF.Min(way.Length(), LongestTail));
    }

    public void SetColorIndex(int colorIndex)
    {
        if (colorIndex < 0 || colorIndex >= ColorTable.Length) return;
        text.Color = text.Color with { R = (ColorTable[colorIndex] + 0.5f) / PaletteRows };
    }

    /// <summary>Clips call it at their end.</summary>
    public void TmpEventAnimationEnd()
    {
        if (drawOverKill) text.Enabled = false;
        else EventAnimationEnd();
    }

    static Vector3 OffsetOf(int step)
    {
        var side = Math.Max(step - 1, 0) * 0.05f + BattleRandom.Looks.Range(0, step * 0.1f + 0.5f);
        var up = step * 0.2f + 0.2f + BattleRandom.Looks.Range(0, 0.5f);
        return new Vector3(step % 2 == 0 ? side : -side, up, -0.1f);
    }

    protected override void OnUpdate()
    {
        if (drawOverKill) UpdateOverKill();
        if (anime == null || !anime.IsPlaying) TmpEventAnimationEnd();
    }

    void UpdateOverKill()
    {
        overKillElapsed += Time.Delta;
        var share = Math.Min(overKillElapsed / OverKillSeconds, 1);
        var scale = share < OverKillPeakShare
            ? float.Lerp(0.05f, OverKillPeak, MathF.Pow(share / OverKillPeakShare, 2))
            : float.Lerp(OverKillPeak, 1, (share - OverKillPeakShare) / (1 - OverKillPeakShare));
        overKill!.Transform.LocalScale = new Vector3(scale * overKillScale);
        drawOverKill = share < 1;
    }
}

public class RecoveryUI : DamageUI
{
    /// <summary>A blow is shown first.</summary>
    public override int Weight => 1;

    public override bool IsOverHead => true;
}
