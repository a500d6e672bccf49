using Vantrel.Skeletal;

namespace Ovrane;

/// <summary>
/// Lets a clip pose a figure. Clips animate only numbers, so three of them name the animation, by the two halves of its
/// name's hash, and the frame.
/// </summary>
public class SkeletalOperateAnimation : Component
{
    const float FramesPerSecond = 60f;

    [Authored("at 60 frames a second")]
    public float frame;

    [Authored("upper 16 bits of the animation name's hash")]
    public float nameHashHigh;

    [Authored("lower 16 bits")]
    public float nameHashLow;

    readonly Dictionary<int, string> animationNames = [];
    IFigureView? skeletal;
    ClipPlayer? animator;
    float currentFrame;
    string currentAnimation = "";

    /// <summary>As content stores it; the name ends at a zero character.</summary>
    public static int NameHash(string name)
    {
        uint even = 5381, odd = 5381;
        for (var i = 0; i < name.Length && name[i] != '\0'; i++)
        {
            if (i % 2 == 0) even = even * 33 ^ name[i];
            else odd = odd * 33 ^ name[i];
        }
        return (int)(even + odd * 1566083941);
    }

    protected override void OnEnabled()
    {
        skeletal = null;
        animator = null;
    }

    /// <summary>After the clips have moved on.</summary>
    protected override void OnLateUpdate()
    {
        CheckSkeleton();
        CheckAnimation();
        if (skeletal != null && animator != null) ChangeAnimation(skeletal.Figure);
    }

    void CheckSkeleton()
    {
        if (skeletal != null || Owner.GetBelow<IFigureView>() is not { Figure.Data: { } data } found) return;
        skeletal = found;
        found.Figure.Animation = "idle_left";
        animationNames.Clear();
        foreach (var animation in data.Animations) animationNames[NameHash(animation.Name)] = animation.Name;
    }

    void CheckAnimation()
    {
        if (animator == null) animator = Get<ClipPlayer>();
    }

    void ChangeAnimation(Figure figure)
    {
        var key = (int)nameHashLow | (int)nameHashHigh << 16;
        var name = animationNames.GetValueOrDefault(key, currentAnimation);
        if (name == currentAnimation && frame == currentFrame) return;
        currentAnimation = name;
        currentFrame = frame;
        if (figure.Skeleton is not { } skeleton) return;

        figure.Tracks!.Clear(0);
        skeleton.SetToRest();
        if (skeleton.Data.FindAnimation(name) is { } animation)
            skeleton.Pose(animation, MathF.Round(frame / FramesPerSecond, 4));
    }
}
