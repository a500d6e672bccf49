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
        elapsed += time;
        var share = Math.Min(elapsed / duration, 1);
        var eased = Ease(share);
        var shown = new CameraStat(
            Vector3.Lerp(start.pos, goal.pos, eased),
            Vector3.Lerp(start.lookAt, goal.lookAt, eased),
            Quaternion.Slerp(start.rot, goal.rot, eased),
            float.Lerp(start.dist, goal.dist, eased),
            float.Lerp(start.fov, goal.fov, eased),
            goal.mode);
        if (share >= 1) End();
        return shown;
    }

    float Ease(float share) => interp switch
    {
        Interp.EaseIn => Easing.OutQuad(0, 1, share),
        Interp.EaseOut => Easing.InQuad(0, 1, share),
        Interp.EaseInOut => Easing.InOutQuad(0, 1, share),
        _ => share,
    };
}
