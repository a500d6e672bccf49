namespace Ovrane.Pelam;

/// <summary>Shakes the 3D field, the flat picture, or one character.</summary>
public sealed class PelamCameraShakeParentController : Component
{
    public enum ShakeMoveCondition { Vertical, Horizontal, Random }

    /// <summary>What a width of 1 is on the field and in the flat picture.</summary>
    const float FieldUnit = 0.1f, PictureUnit = 0.001f;

    /// <summary>Characters are nearer than their background.</summary>
    const float CharacterShare = 10;

    [Authored("moves the field against its cameras")] Transform shakeFieldTarget;
    [Authored] Transform shakeBgTarget, shakeCharaTarget;

    Swing? field, picture, characters, standing;
    SceneObject? shakeTarget;
    float shakingSec, range, speed;
    Vector2 move;
    bool isRandom;
    int steppedFrame = -1;

    /// <summary>After one random shake all are random: scenarios count on that.</summary>
    public void SetUpShake(float shakingTime, float directionX, float directionY, PelamSwitch onOff, float shakeWidth,
        float shakeSpeed)
    {
        shakingSec = shakingTime;
        move = new(directionX, directionY);
        range = shakeWidth;
        speed = shakeSpeed;
        isRandom |= onOff == PelamSwitch.On;
    }

    /// <summary>Until it is stopped.</summary>
    public void Shake3dModelAllField() =>
        Restart(ref field, () => new(shakeFieldTarget, move, isRandom, range * FieldUnit, speed));

    public void Shake2dAllField()
    {
        Restart(ref picture, () => Flat(shakeBgTarget, 1));
        Restart(ref characters, () => Flat(shakeCharaTarget, CharacterShare));

        Swing Flat(Transform target, float share) =>
            new(target, move, isRandom, range * PictureUnit * share, speed * share)
            {
                movesTimeLimit = shakingSec, SnapsBack = true,
            };
    }

    public void SetStand2dCharacter(PelamHeadquarters headquarters, string name, bool enable) =>
        shakeTarget = enable ? headquarters.GraphicsController.GetCharacterByName(name) : null;

    /// <param name="times">Turns, where there is no time.</param>
    public void Shake2dCharacter2(ShakeMoveCondition moveCondition, float sec, int times, float range, float speed)
    {
        if (shakeTarget == null) return;
        var direction = moveCondition == ShakeMoveCondition.Vertical ? Vector2.UnitY : Vector2.UnitX;
        standing?.ShakeFinish();
        standing = new(shakeTarget.Transform, direction, moveCondition == ShakeMoveCondition.Random,
            range * PictureUnit, speed)
        {
            movesTimeLimit = sec > 0 ? sec : float.PositiveInfinity, shakeTimes = sec > 0 ? int.MaxValue : times,
        };
    }

    /// <summary>Once a frame, however many commands ask.</summary>
    public void OnShake()
    {
        if (steppedFrame == Time.Frame) return;
        steppedFrame = Time.Frame;
        Step(ref field);
        Step(ref picture);
        Step(ref characters);
        Step(ref standing);
    }

    /// <param name="decay">Seconds in which the field comes to rest.</param>
    public void ShakeStop(float decay) => field?.ShakeStop(decay);

    public bool IsShaking3dAll() => field is not null;
    public bool IsShaking2dAll() => picture is not null;

    static void Restart(ref Swing? swing, Func<Swing> make)
    {
        swing?.ShakeFinish();
        swing = make();
    }

    static void Step(ref Swing? swing)
    {
        if (swing?.Step() == false) swing = null;
    }
}

/// <summary>Moves an object to and fro around the place where it rests, at an even speed.</summary>
/// <param name="direction">A longer one is faster.</param>
/// <param name="isRandom">It takes a new direction at each turn.</param>
sealed class Swing(Transform target, Vector2 direction, bool isRandom, float rangeOfVibration, float speed)
{
    readonly Vector3 basePos = target.LocalPosition;
    Vector2 Adding = isRandom ? Unit(Vector2.One) : direction, offset;
    float movesTime, stopTime, decayTime = -1;
    int ticktack;

    /// <summary>It ends with whichever comes first.</summary>
    public float movesTimeLimit { get; set; } = float.PositiveInfinity;
    public int shakeTimes { get; init; } = int.MaxValue;

    /// <summary>At every second turn it jumps to the middle.</summary>
    public bool SnapsBack { get; init; }

    public void ShakeStop(float decay)
    {
        if (decayTime < 0)
        {
            stopTime = movesTime;
            decayTime = decay;
            movesTimeLimit = movesTime + decay;
        }
    }

    /// <returns>It goes on.</returns>
    public bool Step()
    {
        movesTime += Time.Delta;
        if (target == null || movesTime >= movesTimeLimit || ticktack >= shakeTimes)
        {
            ShakeFinish();
            return false;
        }
        var strength = decayTime > 0 ? 1 - (movesTime - stopTime) / decayTime : 1;
        offset += Adding * (ticktack % 2 == 0 ? 1 : -1) * speed * strength * Time.Delta;
        if (offset.Length() > rangeOfVibration * strength)
        {
            offset = SnapsBack && ticktack % 2 == 1 ? Vector2.Zero : Unit(offset) * rangeOfVibration * strength;
            ticktack++;
            if (isRandom) Adding = Unit(new Vector2(Rng.Value, Rng.Value));
        }
        target.LocalPosition = basePos + new Vector3(offset, 0);
        return true;
    }

    public void ShakeFinish() => target.IfExists?.LocalPosition = basePos;

    static Vector2 Unit(Vector2 vector) => vector == Vector2.Zero ? vector : Vector2.Normalize(vector);
}
