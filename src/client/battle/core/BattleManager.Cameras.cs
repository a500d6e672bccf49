/*
 * Chooses what the cameras show around a wave: the boss's opening, the losing blow and the figures
 * to keep in view. PlayLoseCamera first moves the striker aside so that both units can be seen,
 * then starts the camera move. The other methods read the fallen from Verdict to tell the cameras
 * where to look.
 */
namespace Tessary.Battle;

/// <summary>What the cameras look at before a wave and after it.</summary>
public sealed partial class BattleManager
{
    public void ShouldBePlayEnemyTimelineCamera() => CameraMoves.PlayBossOpening();

    /// <summary>Once: from the blow on.</summary>
    void PlayLoseCamera()
    {
        if (Verdict.ShowsFallen) return;
        Verdict.ShowsFallen = true;
        StandSideBySide();
        CameraMoves.PlayLose(Verdict.Struck != null ? Verdict.Struck : OperationUnit, Verdict.Striker);
    }

    /// <summary>A blow that is struck in front of whom it meets, or from behind, can't be seen.</summary>
    void StandSideBySide()
    {
        const float Gap = 1.1f;
        if (Verdict is not { Striker: { Exists: true } striker, Struck: { Exists: true } fallen }) return;
        var (own, other) = (striker.GetPosition().ToVector3(), fallen.GetPosition().ToVector3());
        var gap = (striker.Collision.Radius + fallen.Collision.Radius) * Gap;
        // Only X counts. With radii of 0.5 each the gap is 1.1, so a striker at 2.3 beside a
        // fallen unit at 2 is moved to 3.1.
        if (Math.Abs(own.X - other.X) >= gap) return;
        // He keeps to his side; at equal X his direction decides.
        var side = own.X != other.X ? Math.Sign(own.X - other.X) : -BattleUtils.ConvertDirection(striker.Direction);
        var place = new IntVector(other.X + side * gap, 0, other.Z);
        // Out of range, he goes to the other side, which isn't checked again.
        if (!BattleUtils.IsWithInRange(place)) place = new IntVector(other.X - side * gap, 0, other.Z);
        striker.MoveClear();
        striker.SetPosition(place);
        striker.ChangeDirectionToTarget(fallen);
    }

    /// <summary>
    /// The middle of the fallen that still exist, or else the position of the unit's target or
    /// itself.
    /// </summary>
    public Vector3 GetLastAttackTargetPosition(ICameraUnit unit)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var target in Verdict.Fallen)
            if (target != null) (sum, count) = (sum + target.Transform.Position, count + 1);
        return count > 0 ? sum / count : ((BattleUnit)unit).TargetOrSelf.Transform.Position;
    }

    public void CollectFigures(ICameraUnit unit, VirtualCamera.TraceType view, List<CameraFigure> figures)
    {
        var owner = (BattleUnit)unit;
        // In the PlayerCenter view the owner comes with his party's list, so adding him here would
        // count him twice.
        if (view != VirtualCamera.TraceType.PlayerCenter) Add(owner);
        foreach (var other in view switch
        {
            VirtualCamera.TraceType.PlayerCenter => owner.Party.UnitList,
            VirtualCamera.TraceType.EnemyCenter => owner.GetOpponentParty().UnitList,
            VirtualCamera.TraceType.Target2 => Verdict.Fallen,
            _ => [],
        }) Add(other);

        void Add(BattleUnit one)
        {
            // Inactive units are left out, except the fallen, which the camera must still frame.
            if (one != null && (one.Owner.ActiveInHierarchy || Verdict.Fallen.Contains(one)))
                figures.Add(new(one.GetTransPosition(), one.Collision.Radius, one.Collision.Height));
        }
    }
}
