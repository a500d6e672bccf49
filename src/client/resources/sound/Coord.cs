namespace Ovrane.Sound;

/// <summary>Where a sound is to play, and what became of the request.</summary>
public struct Coord(bool allowLoop)
{
    public SoundPositionType PositionType;
    public Vector3 Position;
    public Transform? TargetTrans;
    public bool AllowLoop = allowLoop;

    /// <summary>Of the started sound; 0 when it was refused.</summary>
    public uint Handle;

    public bool IsLoop;
    public ErrorCode ErrorCode;

    public Coord(Vector3 position, bool allowLoop) : this(allowLoop)
    {
        PositionType = SoundPositionType.Point;
        Position = position;
    }

    public Coord(Transform target, bool allowLoop) : this(allowLoop)
    {
        PositionType = SoundPositionType.Follow;
        TargetTrans = target;
    }
}

public enum SoundPositionType { None, Point, Follow }
