using static Tessary.Battle.BattleCameraManager;

namespace Tessary.Battle;

/// <summary>How a move ends up where it goes.</summary>
public enum MoveMode
{
    None = 0,

    /// <summary>By place and angle.</summary>
    Direct = 1,

    /// <summary>By a point, an angle and a distance from it.</summary>
    Aim = 2,
}

public record struct CameraStat(Vector3 pos, Vector3 lookAt, Quaternion rot, float dist, float fov, MoveMode mode);

/// <summary>A script leads the manual camera from one view to another.</summary>
sealed class CameraMove
{
    CameraStat start, goal;
    float duration, elapsed;
    Interp interp;

    public bool IsOn => goal.mode != MoveMode.None;

    public void Begin(in CameraStat start, in CameraStat goal, float duration, Interp interp)
    {
        this.start = start;
        this.goal = goal;
        this.duration = duration;
        elapsed = 0;
        this.interp = interp;
    }

    public void End() => goal.mode = MoveMode.None;

    /// <returns>What is seen now.</returns>
    public CameraStat Step(float time)
    {
        var share = Math.Min((elapsed += time) / duration, 1);
        var a = start;
        var b = goal;
        var t = Ease(share);
        if (share >= 1) End();
        return new(Vector3.Lerp(a.pos, b.pos, t), Vector3.Lerp(a.lookAt, b.lookAt, t),
            Quaternion.Slerp(a.rot, b.rot, t), float.Lerp(a.dist, b.dist, t), float.Lerp(a.fov, b.fov, t), b.mode);
    }

    float Ease(float share) => interp switch
    {
        Interp.EaseIn => Easing.OutQuad(0, 1, share),
        Interp.EaseOut => Easing.InQuad(0, 1, share),
        Interp.EaseInOut => Easing.InOutQuad(0, 1, share),
        _ => share,
    };
}
