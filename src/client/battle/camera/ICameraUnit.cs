namespace Tessary.Battle;

/// <summary>A unit as the cameras see it.</summary>
public interface ICameraUnit
{
    DirectionType Direction { get; set; }

    bool IsOperationUnit { get; set; }

    /// <summary>Around its own party, or around the opposing one.</summary>
    Bounds GetPartyCenterPosition(bool ally);

    PartyType GetPartyType();

    ICameraUnit? GetCameraTarget();

    Vector3 GetTransPosition();

    Vector3 GetMuzzlePosition(BulletMuzzleAim muzzle, BillboardLinkage linkage);

    bool IsBoss();

    bool IsAlive();

    bool IsValid();
}

/// <summary>A figure, which faces the camera wherever that stands.</summary>
public readonly record struct CameraFigure(Vector3 Feet, float Radius, float Height);

/// <summary>What the camera manager asks of the battle.</summary>
public interface ICameraManagerHost
{
    /// <summary>The operated unit; once the battle is decided, the last attacker if there is one.</summary>
    ICameraUnit? GetFocusedCameraUnit();

    void OnCameraEvent(CameraAnimEvent ev);

    /// <summary>What the view of a choice looks at, and from where.</summary>
    Vector3 GetFocusedPosition(out Vector3 offset);

    Vector3 GetLastAttackTargetPosition(ICameraUnit unit);

    /// <summary>The figures that a view is about, in its unit's battle.</summary>
    void CollectFigures(ICameraUnit unit, VirtualCamera.TraceType view, List<CameraFigure> figures);

    /// <summary>The opening has come to the enemies' part, and that is a timeline.</summary>
    void ShouldBePlayEnemyTimelineCamera();
}

public enum CameraAnimEvent
{
    UISlideStart = 0,
    EnemyAppear = 1,
    CancelAppear = 2,
}
