namespace Tessary.Common;

/// <summary>Keeps its object with a target: below it, or at its local position.</summary>
public class FollowComponent : Component
{
    public enum Types
    {
        Parent = 0,
        Position = 1,
    }

    Transform? target;
    Types type = Types.Parent;

    public void SetTarget(Transform target, Types type)
    {
        this.target = target;
        this.type = type;
        if (type != Types.Parent) return;
        Transform.SetParent(target);
        Transform.Reset();
    }

    protected override void OnLateUpdate()
    {
        if (type == Types.Position && target != null) Transform.LocalPosition = target.LocalPosition;
    }
}
