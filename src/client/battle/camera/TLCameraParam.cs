using Ovrane.Timeline;

namespace Tessary.Battle;

/// <summary>Whose timeline asks for the camera.</summary>
public enum TLCameraUsage
{
    CameraTL = 0,
    BossCameraTL = 1,
    ForcedBossUnit = 2,
    ForcedPlayerUnit = 3,
    ForcedUnit = 4,
    BossUnit = 5,
    PlayerUnit = 6,
}

public enum TLCameraCtrl
{
    Default = 0,
    Invalid = 1,
    Forced = 2,
}

/// <summary>What comes with a timeline's camera clip.</summary>
public struct TLCameraParam
{
    public TimelineProcessor? processor;
    public int bulletID;

    /// <summary>In place of the unit's own opponent.</summary>
    public ICameraUnit? target;

    public BulletMuzzleAim muzzle;

    /// <summary>The point of a direct trace.</summary>
    public Vector3 position;

    public TLCameraCtrl cameraCtrl;
    public bool ignoreBlend;

    public void Clear() => this = new() { bulletID = bulletID, position = position };
}
