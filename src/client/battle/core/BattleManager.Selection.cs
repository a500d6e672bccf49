using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>The unit that the player steers, the markers on it and its target, and the choice of either.</summary>
public sealed partial class BattleManager
{
    const float DeadUnitFocusOffsetY = 1, DeadUnitAlpha = 0.5f;

    /// <summary>Seconds until a fallen leader hands over even if its fall isn't over.</summary>
    const float LongestFall = 2;

    static readonly Color DimmedColor = new(0.5f, 0.5f, 0.5f, 1);
    static readonly Vector3 TargetMarkerOfs = new(0, 2, 0);
    static readonly Vector3 FocusCameraBodyOfsForMagic = new(0, 9, -16.5f), FocusCameraBodyOfsForUnit = new(0, 5, -13);

    /// <summary>Those that stand out in the open choice.</summary>
    readonly List<BattleUnit> targetUnits = [];

    readonly MiniStateMachine blinkSM = new();
    bool forMagicSelect, focusToDeadUnit, isChoiceOpen;

    /// <summary>In a replay the one that is watched.</summary>
    public PlayerUnit? OperationUnit { get; set; }

    public BattleUnit? GetOperationUnit() => OperationUnit;
    public ILuaUnit? GetLuaOperationUnit() => OperationUnit;
    public ICameraUnit? GetLastCameraAttacker() => LastAttacker != null ? LastAttacker : null;
    public ICameraUnit? GetFocusedCameraUnit() =>
        IsBattleJudgedRaw() && LastAttacker != null ? LastAttacker : OperationUnit;

    /// <summary>The change comes with the log.</summary>
    public void RequestChangeOperation(BattleUnit unit)
    {
        if (!IsFighting) return;
        if (IsPlayback)
        {
            SelectWatchingUnit(unit, isFirst: false);
            return;
        }
        LogMng.CreateChangeUnit(unit, zoomMode: 1, false);
        if (!unit.Party.IsRival) Progress.WaveBattleInfo.IncrementCounter(CounterID.NumChangeOperations);
    }

    /// <summary>
    /// Whoever falls asks for a successor; that may have been while nobody could take over, and the specials of others
    /// hold its fall. Their show isn't disturbed. Whoever leaves is followed at once.
    /// </summary>
    void ReplaceLeader()
    {
        var leader = OperationUnit;
        if (IsBattleJudged() || leader is { Exists: true, Stands: true }) return;
        if (leader != null && !leader.IsAlive() && !leader.IsDead)
        {
            var fallTime = BattleElapsedFrame * BattleConstants.Fps - leader.dieTimeStamp;
            if (IsPlayingSpecial || fallTime < LongestFall) return;
        }
        var party = leader != null ? leader.Party : PlayerParty;
        if (party.GetNextAliveUnit(leader, true) is { } next) RequestChangeOperation(next);
    }

    /// <summary>One who stands; in a replay the leader, of the viewer's own side if they fought.</summary>
    void ChooseOperationUnit()
    {
        var next = IsPlayback ? (OwnerParty ?? PlayerParty).UnitList.FirstOrDefault()
            : OperationUnit is { Exists: true, Stands: true } ? null
            : PlayerParty.GetNextAliveUnit(OperationUnit, true);
        if (next is not PlayerUnit unit || unit == OperationUnit) return;
        if (OperationUnit != null) OperationUnit.OnChangeOperationUnit(false);
        OperationUnit = unit;
        unit.OnChangeOperationUnit(true);
        Hud.ResetAttackButton();
        Hud.UpdateUnitUI(unit);
    }

    /// <param name="noFocus">The camera stays, and the unit may be dead or operated already.</param>
    public void ChangeOperationUnit(BattleUnit? next, bool zoomMode, bool noFocus)
    {
        if (next is not PlayerUnit unit || unit == null) return;
        if (!noFocus && (!unit.IsAlive() || (!IsPlayback && unit == OperationUnit))) return;
        if (IsPlayback)
        {
            foreach (var each in AllUnits) each.OnChangeOperationUnitForPlayback();
            return;
        }
        foreach (var other in PlayerParty.UnitList)
            if (other != unit && other.IsOperationUnit) other.OnChangeOperationUnit(false);
        OperationUnit = unit;
        unit.OnChangeOperationUnit(true);
        Hud.UpdateUnitUI(unit);
        if (!noFocus)
        {
            ChangeOperationUnitCamera(unit, zoomMode);
            Hud.ResetAttackButton();
        }
        terrainEffect?.ChangeOperationUnit(unit);
    }

    void ChangeOperationUnitCamera(BattleUnit unit, bool zoomMode)
    {
        if (unit.TargetUnit != null) unit.TargetUnit.CheckDrawCombo();
        if (unit.IsUnitState(BattleUnit.UnitState.Access)) unit.SetAccessCamera();
        else CameraMng.ChangeOperationUnit(unit, unit.ActiveSkill.puid, zoomMode);
    }

    public void OnResurrectUnit(BattleUnit unit)
    {
        if (unit == OperationUnit && unit.IsPlayers) Hud.UpdateUnitUI(unit);
    }

    void BattleStateTargetSelect(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                isChoiceOpen = HasCandidates(stateType)
                    && (stateType == StateType.TargetSelect ? Hud.ShowTargetSelectPanel() : Hud.ShowUnitSelectPanel());
                if (isChoiceOpen) HoldForMenu(true, TimeStopCause.Target, ChoiceDuck);
                else ReserveNextState(StateType.Main);
                break;
            case Signal.Execute:
                UpdateChoice();
                break;
            case Signal.Exit when isChoiceOpen:
                DimOffUnits();
                HoldForMenu(false, TimeStopCause.Target, ChoiceDuck);
                CameraMng.ResetCamera();
                break;
        }
    }

    void UpdateChoice()
    {
        UpdateUnitColor();
        if (blinkSM.active) blinkSM.Update(BattleConstants.Fps);
        ProcessBattleLog(paused: true);
        Effects.UpdateMe();
    }

    void UpdateUnitColor()
    {
        foreach (var unit in AllUnits)
            if (!unit.HideFlg) unit.Rindle.UpdateColor();
    }

    /// <summary>Lets these units stand out, and dims the others.</summary>
    /// <param name="noBlink">Leaves all colours as they are.</param>
    /// <param name="targetCond">Which of the player's units are shown.</param>
    public void SetTargetUnits(bool forMagic, bool noBlink, TargetCond targetCond,
        params IReadOnlyList<BattleUnit?> units)
    {
        ClearTargetUnits();
        targetUnits.AddRange(units.Where(static unit => unit != null)!);
        (forMagicSelect, focusToDeadUnit) = (forMagic, forMagic && targetCond != TargetCond.Alives);
        foreach (var unit in AllUnits)
        {
            var isOwn = unit.Party == PlayerParty;
            if (isOwn ? targetCond == TargetCond.Both
                || unit.IsAlive() == (targetCond == TargetCond.Alives) : unit.IsAlive())
                Highlight(unit, noBlink);
        }
        if (noBlink || targetUnits.Count == 0) return;
        blinkSM.Start(UpdateBlinkUnit);
        foreach (var unit in targetUnits) SortMng.AddExclusive(unit, !forMagic);
    }

    void Highlight(BattleUnit unit, bool noBlink)
    {
        var isTarget = targetUnits.Contains(unit);
        if (unit.Party == PlayerParty && !unit.HideFlg) unit.ShowSceneObject(true);
        if (!noBlink)
        {
            if (!unit.IsAlive()) unit.Rindle.SetDeathAlpha(DeadUnitAlpha, 0);
            unit.Rindle.SetDimmedColor(!isTarget && forMagicSelect && unit == OperationUnit
                ? Color.White
                : DimmedColor);
        }
        if (!isTarget) Hud.HideTargetMarker(unit);
        else if (forMagicSelect)
            Hud.ShowTargetMarker(unit, MuzzleOf(unit, BulletMuzzleAim.OwnerTop) + TargetMarkerOfs, false);
    }

    /// <summary>The chosen brighten; those of a magic then pulse.</summary>
    void UpdateBlinkUnit(MiniStateMachine sm)
    {
        const float RiseTime = 0.5f, HoldTime = 0.3f, Period = 2;
        var pulsing = sm.elapsed - RiseTime - HoldTime;
        var brightness = forMagicSelect && pulsing > 0
            ? MathF.Cos(MathF.Tau * pulsing / Period) * 0.4f + 0.8f
            : MathF.Sin(sm.GetProgress(RiseTime) * MathF.PI / 2) * 0.5f + 0.5f;
        foreach (var unit in targetUnits) unit.Rindle.SetDimmedColor(new(brightness, brightness, brightness, 1));
    }

    public void DimOffUnits()
    {
        foreach (var unit in AllUnits)
        {
            unit.Rindle.SetDimmedColor(Color.White);
            if (unit.Party != PlayerParty || unit.IsAlive()) continue;
            unit.Rindle.SetDeathAlpha(0, 0);
            if (unit.IsDead || !unit.IsUnitState(BattleUnit.UnitState.Dead)) unit.ShowSceneObject(false);
        }
        foreach (var unit in targetUnits) Hud.HideTargetMarker(unit);
        ClearTargetUnits();
    }

    void ClearTargetUnits()
    {
        foreach (var unit in targetUnits) SortMng.RemoveExclusive(unit);
        targetUnits.Clear();
        blinkSM.Stop();
    }

    public void FocusUnit(Vector2 screenOfs, float duration) => CameraMng.ChangeMainToSelectCamera(duration, screenOfs);

    /// <summary>What the camera of a choice looks at.</summary>
    /// <param name="ofs">From there to the camera.</param>
    public Vector3 GetFocusedPosition(out Vector3 ofs)
    {
        const int LargeScaleType = 3;
        ofs = forMagicSelect ? FocusCameraBodyOfsForMagic : FocusCameraBodyOfsForUnit;
        if (targetUnits.Count == 0)
            return OperationUnit == null ? Vector3.Zero : CenterOf(OperationUnit) - 2 * Vector3.UnitY;
        if (forMagicSelect) return FrameTargets(ref ofs);
        var unit = targetUnits[0];
        var distance = MathF.Max(ZoomOf(unit), 1) * 0.5f + 0.5f;
        ofs = new(ofs.X, ofs.Y / distance, ofs.Z * distance);
        return MuzzleOf(unit, unit.ScaleType < LargeScaleType ? BulletMuzzleAim.OwnerCenter : BulletMuzzleAim.OwnerTop);
    }

    /// <summary>
    /// Steps back until all targets are in the picture, and puts the outermost two equally far from its middle.
    /// </summary>
    Vector3 FrameTargets(ref Vector3 ofs)
    {
        const float HalfViewTangent = 0.36397022f, NearestForOne = -13, NearestForMany = -20;
        var (center, zoom) = (Vector3.Zero, 1f);
        foreach (var unit in targetUnits)
        {
            center += CenterOf(unit) / targetUnits.Count;
            if (!unit.IsPlayers) zoom = MathF.Max(zoom, ZoomOf(unit));
        }
        var cameraZ = center.Z + (targetUnits.Count == 1 ? NearestForOne : NearestForMany);
        foreach (var unit in targetUnits)
            cameraZ = MathF.Min(cameraZ, CenterOf(unit).Z - MathF.Abs(CenterOf(unit).X - center.X) / HalfViewTangent);
        ofs.Z = zoom * (cameraZ - center.Z);
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (var unit in targetUnits)
        {
            var seen = (CenterOf(unit).X - center.X) * ofs.Z / MathF.Min(cameraZ - CenterOf(unit).Z, -0.001f);
            (left, right) = (MathF.Min(left, seen), MathF.Max(right, seen));
        }
        var rise = targetUnits.Count > 1 ? zoom - 3 : focusToDeadUnit ? DeadUnitFocusOffsetY : 0;
        return center + new Vector3((left + right) / 2, rise, 0);
    }

    static float ZoomOf(BattleUnit unit) => (float)unit.CameraZoomRate / BattleCameraManager.BaseCameraRate;

    static Vector3 CenterOf(BattleUnit unit) => MuzzleOf(unit, BulletMuzzleAim.OwnerCenter);

    static Vector3 MuzzleOf(BattleUnit unit, BulletMuzzleAim aim) =>
        unit.GetMuzzlePosition(aim, BillboardLinkage.Linked);
}
