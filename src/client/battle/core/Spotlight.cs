/*
 * Marks the units of a choice by colour, marker and drawing order, and works out where the camera
 * looks. SetTargetUnits fills the lit list, on which the blinking, the markers and the framing
 * rest; Step drives the colours while the choice lasts. DimOffUnits restores the look and then
 * calls Clear, which by itself leaves colours and markers as they are.
 */
namespace Tessary.Battle;

/// <summary>In a choice some units stand out, and the camera looks at them.</summary>
public sealed class Spotlight(BattleManager battle)
{
    const float DeadUnitRise = 1, DeadUnitAlpha = 0.5f;
    static readonly Color DimmedColor = new(0.5f, 0.5f, 0.5f, 1);
    static readonly Vector3 MarkerOffset = new(0, 2, 0);
    static readonly Vector3 CameraOffsetForMagic = new(0, 9, -16.5f), CameraOffsetForUnit = new(0, 5, -13);

    readonly List<BattleUnit> lit = [];
    readonly MiniStateMachine blink = new();
    bool showsFallen;

    /// <summary>They are the targets of a magic.</summary>
    public bool IsForMagic { get; private set; }

    public bool IsOn(BattleUnit unit) => lit.Contains(unit);

    /// <summary>Lets these units stand out, and dims the others.</summary>
    /// <param name="noBlink">Leaves all colours as they are.</param>
    /// <param name="targetCond">Which of the player's units are shown.</param>
    public void SetTargetUnits(bool forMagic, bool noBlink, TargetCond targetCond,
        params IReadOnlyList<BattleUnit?> units)
    {
        // Must come before the list is refilled, since Clear takes the exclusive drawing from the
        // units still in it.
        Clear();
        lit.AddRange(units.Where(static unit => unit != null)!);
        IsForMagic = forMagic;
        showsFallen = forMagic && targetCond != TargetCond.Alives;
        foreach (var unit in battle.AllUnits)
        {
            var isOwn = unit.Party == battle.PlayerParty;
            // Own units are filtered by targetCond: Alives takes the living, Both takes all, and
            // anything else only the fallen. Opponents must be alive in every case.
            if (isOwn ? targetCond == TargetCond.Both
                || unit.IsAlive() == (targetCond == TargetCond.Alives) : unit.IsAlive())
                Show(unit, noBlink);
        }
        if (noBlink || lit.Count == 0) return;
        blink.Start(Blink);
        foreach (var unit in lit) battle.SortMng.AddExclusive(unit, !forMagic);
    }

    public void Step()
    {
        foreach (var unit in battle.AllUnits)
        {
            if (unit.HideFlg) continue;
            unit.Rindle.UpdateColor();
            // Whom a special had hidden comes back though the fight stands still.
            unit.Rindle.Rindle.UpdateWhenHidden();
        }
        if (blink.active) blink.Update(BattleConstants.Fps);
    }

    /// <summary>All look as they did before.</summary>
    public void DimOffUnits()
    {
        foreach (var unit in battle.AllUnits)
        {
            unit.Rindle.SetDimmedColor(Color.White);
            if (unit.Party != battle.PlayerParty || unit.IsAlive()) continue;
            unit.Rindle.SetDeathAlpha(0, 0);
            // A unit in its Dead state that isn't yet IsDead keeps its figure.
            if (unit.IsDead || !unit.IsUnitState(BattleUnit.UnitState.Dead)) unit.Visibility.ShowFigure(false);
        }
        foreach (var unit in lit) battle.Hud.HideTargetMarker(unit);
        Clear();
    }

    public void Clear()
    {
        foreach (var unit in lit) battle.SortMng.RemoveExclusive(unit);
        lit.Clear();
        blink.Stop();
    }

    /// <summary>What the camera looks at.</summary>
    /// <param name="ofs">From there to the camera.</param>
    public Vector3 GetFocusedPosition(out Vector3 ofs)
    {
        const int LargeScaleType = 3;
        ofs = IsForMagic ? CameraOffsetForMagic : CameraOffsetForUnit;
        if (lit.Count == 0)
            return battle.OperationUnit == null ? Vector3.Zero : CenterOf(battle.OperationUnit) - 2 * Vector3.UnitY;
        if (IsForMagic) return FrameAll(ref ofs);
        var unit = lit[0];
        // A zoom of 1 gives 1 and leaves the offset alone. A zoom of 3 gives 2, so (0, 5, -13)
        // becomes (0, 2.5, -26): farther back and lower.
        var distance = MathF.Max(ZoomOf(unit), 1) * 0.5f + 0.5f;
        ofs = new(ofs.X, ofs.Y / distance, ofs.Z * distance);
        return unit.GetMuzzlePosition(
            unit.ScaleType < LargeScaleType ? BulletMuzzleAim.OwnerCenter : BulletMuzzleAim.OwnerTop);
    }

    void Show(BattleUnit unit, bool noBlink)
    {
        var isLit = lit.Contains(unit);
        if (unit.Party == battle.PlayerParty && !unit.HideFlg) unit.Visibility.ShowFigure(true);
        if (!noBlink)
        {
            if (!unit.IsAlive()) unit.Rindle.SetDeathAlpha(DeadUnitAlpha, 0);
            // Lit units start dimmed too, and Blink brightens them from there. In a magic, the
            // unit that is operated stays white even if it isn't a target.
            unit.Rindle.SetDimmedColor(!isLit && IsForMagic && unit == battle.OperationUnit
                ? Color.White
                : DimmedColor);
        }
        if (!isLit) battle.Hud.HideTargetMarker(unit);
        else if (IsForMagic)
            battle.Hud.ShowTargetMarker(unit, unit.GetMuzzlePosition(BulletMuzzleAim.OwnerTop) + MarkerOffset, false);
    }

    /// <summary>They brighten; the targets of a magic then pulse.</summary>
    void Blink(MiniStateMachine sm)
    {
        const float RiseTime = 0.5f, HoldTime = 0.3f, Period = 2;
        var pulsing = sm.elapsed - RiseTime - HoldTime;
        // The rise starts at 0.5, the same as DimmedColor, so nothing jumps. The pulse starts 0.8
        // seconds in at 1.2, falls to 0.4 one second later and is back at 1.2 after two.
        var brightness = IsForMagic && pulsing > 0
            ? MathF.Cos(MathF.Tau * pulsing / Period) * 0.4f + 0.8f
            : MathF.Sin(sm.GetProgress(RiseTime) * MathF.PI / 2) * 0.5f + 0.5f;
        foreach (var unit in lit) unit.Rindle.SetDimmedColor(new(brightness, brightness, brightness, 1));
    }

    /// <summary>
    /// Steps back until all are in the picture, and puts the outermost two equally far from its middle.
    /// </summary>
    Vector3 FrameAll(ref Vector3 ofs)
    {
        const float HalfViewTangent = 0.36397022f, NearestForOne = -13, NearestForMany = -20;
        var center = Vector3.Zero;
        var zoom = 1f;
        foreach (var unit in lit)
        {
            center += CenterOf(unit) / lit.Count;
            if (!unit.IsPlayers) zoom = MathF.Max(zoom, ZoomOf(unit));
        }
        var cameraZ = center.Z + (lit.Count == 1 ? NearestForOne : NearestForMany);
        foreach (var unit in lit)
            cameraZ = MathF.Min(cameraZ, CenterOf(unit).Z - MathF.Abs(CenterOf(unit).X - center.X) / HalfViewTangent);
        // Replaces the depth of CameraOffsetForMagic; only its height remains.
        ofs.Z = zoom * (cameraZ - center.Z);
        var left = float.MaxValue;
        var right = float.MinValue;
        foreach (var unit in lit)
        {
            // Projects each unit onto the depth of the centre, where nearer ones appear farther
            // out. With the centre at 0, the camera at -20 and zoom 1, units at x -3, z -10 and x
            // 3, z 10 are seen at -6 and 2, so the view shifts by -2. The bound keeps the divisor
            // from being zero when a unit stands at the camera's depth.
            var seen = (CenterOf(unit).X - center.X) * ofs.Z / MathF.Min(cameraZ - CenterOf(unit).Z, -0.001f);
            left = MathF.Min(left, seen);
            right = MathF.Max(right, seen);
        }
        // Several units lower the point looked at by 2 at zoom 1, and less as the zoom grows. A
        // single one raises it only if fallen units are shown.
        var rise = lit.Count > 1 ? zoom - 3 : showsFallen ? DeadUnitRise : 0;
        return center + new Vector3((left + right) / 2, rise, 0);
    }

    static float ZoomOf(BattleUnit unit) => (float)unit.CameraZoomRate / BattleCameraManager.BaseCameraRate;

    static Vector3 CenterOf(BattleUnit unit) => unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);
}
