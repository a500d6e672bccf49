namespace Tessary.UI;

/// <summary>Slides an object out of its place by an offset, and back.</summary>
public sealed class SlideAnimation
{
    /// <summary>Seconds that most slides take.</summary>
    public const float DefaultMoveSpeed = 0.25f;

    Transform trans;
    Vector3 moveOffset, initPosition;
    float moveSpeed;
    bool controlVisible, isShow;
    Tween? tweenAnim;

    public bool IsBusy => tweenAnim is { IsOver: false };

    /// <summary>What was asked for last, whether or not it is there yet.</summary>
    public bool IsShow() => isShow;

    /// <param name="speed">Seconds that a slide takes.</param>
    /// <param name="controlVisible">Switches the object off while it is out.</param>
    public void Initialize(SceneObject go, Vector2 offset, float speed, bool controlVisible)
    {
        trans = go.Transform;
        initPosition = go.Transform.LocalPosition;
        moveOffset = new Vector3(offset, 0);
        moveSpeed = speed;
        this.controlVisible = controlVisible;
    }

    /// <summary>A slide under way turns from where it stands.</summary>
    public void Show(bool show, bool immediate)
    {
        Stop(false);
        isShow = show;
        if (show && controlVisible) trans.Owner.Active = true;
        var target = show ? initPosition : initPosition + moveOffset;
        if (!immediate)
        {
            tweenAnim = trans.MoveTo(target, moveSpeed).OnComplete(Arrive);
            return;
        }
        trans.LocalPosition = target;
        Arrive();
    }

    /// <param name="isComplete">Jumps to the end of the slide.</param>
    public void Stop(bool isComplete)
    {
        if (!IsBusy) return;
        if (isComplete) tweenAnim!.Complete();
        else tweenAnim!.Kill();
    }

    void Arrive()
    {
        if (!isShow && controlVisible) trans.Owner.Active = false;
    }
}
