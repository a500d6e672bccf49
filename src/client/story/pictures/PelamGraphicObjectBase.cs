namespace Ovrane.Pelam;

public enum GraphicObjectDispState { None, Displaying, Moving, Hiding, FadeIn, FadeOut, Deleting }

/// <summary>A character or a still. It moves and fades only while a command steps it.</summary>
public abstract class PelamGraphicObjectBase : Component
{
    const float OffScreen = 800, ShakeUnit = 0.01f;

    Vector3 tempSource, tempDestination;
    float moveSeconds, moveTime;
    int steppedFrame = -1;
    Swing? shake;
    bool isLocked, isMoving;

    /// <summary>The character's or the still's number in the settings.</summary>
    public int Number { get; set; }

    public GraphicObjectDispState GraphicState { get; protected set; } = GraphicObjectDispState.Displaying;

    /// <summary>A frame of whatever it does, however many commands ask; true when it has come to rest.</summary>
    public bool OnLayerUpdate()
    {
        if (steppedFrame != Time.Frame)
        {
            steppedFrame = Time.Frame;
            Step();
        }
        return GraphicState == GraphicObjectDispState.Displaying && shake is null;
    }

    /// <summary>In a straight line, at an even pace.</summary>
    public void SetMoveInfo(Vector2 destination, float seconds)
    {
        tempSource = Transform.LocalPosition;
        tempDestination = new(destination, Transform.LocalPosition.Z);
        moveSeconds = seconds;
        moveTime = 0;
        isMoving = true;
        // Whoever moves while leaving leaves all the same.
        if (GraphicState != GraphicObjectDispState.FadeOut) GraphicState = GraphicObjectDispState.Moving;
    }

    public void EndCharacterMove() => moveTime = moveSeconds;

    /// <summary>Slides off the screen and is gone.</summary>
    public void Delete(float seconds, PelamDirection direction)
    {
        SetMoveInfo(new(direction == PelamDirection.Left ? -OffScreen : OffScreen, Transform.LocalPosition.Y), seconds);
        GraphicState = GraphicObjectDispState.Deleting;
    }

    public void SetShakeInfo(float moveX, float moveY, bool isRandom, float sec, float range, float speed)
    {
        shake?.ShakeFinish();
        shake = new(Transform, new(moveX, moveY), isRandom, range * ShakeUnit, speed)
        {
            movesTimeLimit = sec, SnapsBack = true,
        };
    }

    /// <param name="isForce">Also while it is locked.</param>
    public void SetHighlight(bool on, bool isForce)
    {
        if (isLocked && !isForce) return;
        if (on) Transform.SetAsLastSibling();
        OnHighlight(on);
    }

    public void LockHighlight(bool isLock, bool on)
    {
        isLocked = isLock;
        SetHighlight(on, isForce: true);
    }

    public abstract void DeleteWithFadeOut(float seconds);
    public void Remove() => Destroy(Owner);

    protected virtual void OnHighlight(bool on) { }
    protected virtual bool OnFadeIn() => true;
    protected abstract bool OnFadeOut();

    /// <summary>A share that has run down from 1 for a frame more.</summary>
    protected static float Drain(float share, float seconds) =>
        seconds > 0 ? Math.Max(share - Time.Delta / seconds, 0) : 0;

    void Step()
    {
        if (shake?.Step() == false) shake = null;
        if (isMoving && OnMove()) isMoving = false;
        var hasFaded = GraphicState switch
        {
            GraphicObjectDispState.FadeIn => OnFadeIn(),
            GraphicObjectDispState.FadeOut => OnFadeOut(),
            _ => true,
        };
        if (isMoving || !hasFaded) return;
        if (GraphicState == GraphicObjectDispState.Deleting) Remove();
        GraphicState = GraphicObjectDispState.Displaying;
    }

    bool OnMove()
    {
        moveTime += Time.Delta;
        var isOver = moveTime >= moveSeconds;
        Transform.LocalPosition = isOver
            ? tempDestination
            : Vector3.Lerp(tempSource, tempDestination, moveTime / moveSeconds);
        return isOver;
    }
}

/// <summary>A still.</summary>
public sealed class PelamGraphicImageObject : PelamGraphicObjectBase
{
    const float GrowTime = 1;

    float baseScaleRatio, fadeSpeed;

    /// <param name="grows">From nothing to its own size, whatever the scale.</param>
    public void SetUpSprite(Texture texture, Vector2 pos, float scale, bool grows)
    {
        var image = Owner.GetOrAdd<RawImage>();
        image.Texture = texture;
        image.RaycastTarget = false;
        image.SetNativeSize();
        Transform.LocalPosition = new Vector3(pos, 0);
        Scale(grows ? 0 : scale);
        GraphicState = grows ? GraphicObjectDispState.FadeIn : GraphicObjectDispState.Displaying;
    }

    public override void DeleteWithFadeOut(float seconds)
    {
        fadeSpeed = seconds;
        GraphicState = GraphicObjectDispState.FadeOut;
    }

    protected override bool OnFadeIn() => Scale(Math.Min(baseScaleRatio + Time.Delta / GrowTime, 1)) >= 1;
    protected override bool OnFadeOut() => Scale(Drain(baseScaleRatio, fadeSpeed)) <= 0;

    float Scale(float ratio)
    {
        Transform.LocalScale = new Vector3(ratio);
        return baseScaleRatio = ratio;
    }
}
