namespace Vantrel.Animation;

/// <summary>
/// Plays a clip in each of its slots, all at once, on an animator's object. The animator's speed and switch rule it.
/// </summary>
public sealed class ClipMixer
{
    readonly Animator animator;
    readonly ClipNode?[] nodes;

    public ClipMixer(Animator animator, int slots)
    {
        this.animator = animator;
        nodes = new ClipNode?[slots];
        animator.Mixer = this;
    }

    /// <summary>None in an empty slot.</summary>
    public ClipNode? this[int slot] => nodes[slot];

    /// <summary>Takes the place of what played there, and begins at its start.</summary>
    public ClipNode Play(int slot, AnimationClip clip)
    {
        var node = new ClipNode(this, clip);
        nodes[slot] = node;
        animator.Refresh(clip);
        Wake();
        return node;
    }

    public void Stop(int slot) => nodes[slot] = null;

    /// <summary>Gives the animator back to its states.</summary>
    public void Release()
    {
        if (animator.Mixer == this) animator.Mixer = null;
    }

    internal void Wake() => animator.Wake();

    internal bool Step(float seconds, Pose pose, SceneObject owner)
    {
        foreach (var node in nodes) node?.Move(seconds, pose);
        pose.Apply();
        var isAtRest = true;
        for (var i = 0; i < nodes.Length; i++)
        {
            nodes[i]?.Call(owner);
            isAtRest &= nodes[i] is not { IsAtRest: false };
        }
        return !isAtRest;
    }
}
