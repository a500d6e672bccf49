/*
 * Moves a transform in short pulses around a set offset by writing its local position. StartShake
 * adds a context under an id or restarts the one there, StopShake lets it run out, and UpdateMe
 * advances them all and shows the value of the last in the list. Contexts are structs, so what
 * TryGetContext hands out is a copy, and a change counts only once it is written back to the list.
 */
namespace Tessary.Battle.Vibration;

public enum ShakeMode
{
    Vertical = 0,
    Horizontal = 1,
    Random = 2,
    Curve = 3,
}

/// <summary>Shakes the camera. Of several running shakes only the one with the highest priority shows.</summary>
public sealed class VibeController
{
    const float WeakPower = 0.35f;

    /// <summary>
    /// A stopped shake goes from Active through Sustain, still at full width, to Decay and Idle;
    /// without a stop it stays Active.
    /// </summary>
    public enum State
    {
        Idle = 0,
        Active = 1,
        Sustain = 2,
        Decay = 3,
    }

    /// <summary>One shake: sharp pulses to one side, two in a cycle.</summary>
    public struct Context
    {
        const float PulseSharpness = 10, EndWidthSquared = 0.001f;

        public int id, priority;
        public ShakeMode mode;
        public State state;
        public float power;

        /// <summary>Cycles a second.</summary>
        public float speed;

        public Vector3 shakeVec, shakeWidth;
        public float shakePhase;
        public Vector3 value;
        /// <summary>
        /// Elapsed time counts up to the delay in Sustain, then from 0 again in Decay.
        /// </summary>
        public float elapsed, stopDelay;

        /// <summary>Per second; 0 stops at once.</summary>
        public float stopDecay;

        public readonly bool IsBusy => state != State.Idle;

        public static Vector3 GetRandomVector()
        {
            var (sin, cos) = MathF.SinCos(BattleRandom.Looks.Range(0, MathF.Tau));
            return new(cos, sin, MathF.Sin(BattleRandom.Looks.Range(-MathF.PI, MathF.PI)));
        }

        /// <summary>
        /// Clears the phase, the elapsed time and the stop values, so that a restarted shake begins
        /// a fresh cycle.
        /// </summary>
        public void Reset() => this = new() { id = id, priority = priority, mode = mode, state = state, power = 1 };

        public void Start(ShakeMode mode, float speed, Vector3 width, float power)
        {
            this.mode = mode;
            this.speed = speed;
            shakeWidth = width;
            this.power = power;
            state = State.Active;
            shakeVec = mode switch
            {
                ShakeMode.Vertical => Vector3.UnitY,
                ShakeMode.Horizontal => Vector3.UnitX,
                ShakeMode.Random => GetRandomVector(),
                ShakeMode.Curve => Vector3.One,
                _ => shakeVec,
            };
        }

        public void Stop(float delay, float decay)
        {
            if (!IsBusy) return;
            state = State.Sustain;
            stopDelay = Math.Max(delay, 0);
            // As a rate: 0.5 seconds become 2 per second.
            stopDecay = decay > 0 ? 1 / decay : 0;
        }

        public void UpdateMe(float deltaTime)
        {
            shakePhase += speed * deltaTime;
            // The even power keeps the pulse from turning negative and flattens all but the peaks:
            // at phase 0.25 and 0.75 the factor is 1, at 0.125 only about 0.03.
            var pulse = shakeWidth * shakeVec * MathF.Pow(MathF.Sin(MathF.Tau * shakePhase), PulseSharpness);
            if (shakePhase >= 1)
            {
                // The sine passes zero between cycles, so a new direction doesn't break into a
                // pulse.
                if (mode == ShakeMode.Random) shakeVec = GetRandomVector();
                shakePhase %= 1;
            }
            if (state == State.Sustain && (elapsed += deltaTime) >= stopDelay)
            {
                state = State.Decay;
                elapsed = 0;
            }
            if (state == State.Decay && HasDiedAway(deltaTime)) state = State.Idle;
            value = IsBusy ? pulse * power : Vector3.Zero;
        }

        bool HasDiedAway(float deltaTime)
        {
            if (stopDecay <= 0) return true;
            elapsed += deltaTime;
            // The falling factor multiplies a width that is already reduced: at 2 per second and
            // steps of 0.1 seconds, 0.8 of it is left, then 0.48, then 0.192. Once the decay time
            // is up the factor is 0, which ends the shake at the latest.
            shakeWidth *= 1 - Math.Min(elapsed * stopDecay, 1);
            return shakeWidth.LengthSquared() <= EndWidthSquared;
        }
    }

    /// <summary>By ascending priority.</summary>
    readonly List<Context> contexts = [];

    bool shouldBeReset, ofsChanged;
    Vector3 offset;

    /// <summary>As the player has set it.</summary>
    public static float GetShakePower() =>
        (CameraVibrationType)DataManager.Instance.BattleSetting.GetValue(ConfigBattleType.CameraVibration) switch
        {
            CameraVibrationType.Weak => WeakPower,
            CameraVibrationType.Off => 0,
            _ => 1,
        };

    public static int CompareContext(Context a, Context b) => a.priority - b.priority;

    /// <summary>A running shake of that id starts anew, and keeps its priority.</summary>
    public void StartShake(int id, int priority, ShakeMode mode, float width, float speed) =>
        Start(id, priority, mode, new Vector3(width, width, 0), speed);

    public void StartShake(int id, int priority, Vector3 width, float speed) =>
        Start(id, priority, ShakeMode.Curve, width, speed);

    /// <param name="id">As it was started.</param>
    /// <param name="delay">Seconds at full width.</param>
    /// <param name="decay">Seconds in which it dies away after that.</param>
    public void StopShake(int id, float delay, float decay)
    {
        if (TryGetContext(id, out var context) is not (>= 0 and var index)) return;
        context.Stop(delay, decay);
        contexts[index] = context;
    }

    public void SetParameter(int id, Vector3 width, float speed)
    {
        // Phase and state stay, so the shake runs on without a restart; an unknown id is ignored.
        if (TryGetContext(id, out var context) is >= 0 and var index)
            contexts[index] = context with { shakeWidth = width, speed = speed };
    }

    public void SetOffset(Vector3 ofs)
    {
        if (ofs == offset) return;
        offset = ofs;
        ofsChanged = true;
    }

    /// <returns>Its index, or −1 with a blank one.</returns>
    public int TryGetContext(int id, out Context ctx)
    {
        for (var i = 0; i < contexts.Count; i++)
        {
            ctx = contexts[i];
            if (ctx.id == id) return i;
        }
        ctx = new() { id = id };
        return -1;
    }

    public void UpdateMe(float deltaTime, Transform target)
    {
        // A shake that turned Idle in the last update was kept through it with a value of zero,
        // and leaves only now.
        contexts.RemoveAll(static context => !context.IsBusy);
        // By reference, so that each step lands in the list itself; the list must not change its
        // size during the loop.
        foreach (ref var context in CollectionsMarshal.AsSpan(contexts)) context.UpdateMe(deltaTime);
        shouldBeReset |= contexts.Count > 0;
        if (shouldBeReset || ofsChanged)
            target.LocalPosition = offset + (contexts.Count > 0 ? contexts[^1].value : default);
        ofsChanged = false;
    }

    void Start(int id, int priority, ShakeMode mode, Vector3 width, float speed)
    {
        var power = GetShakePower();
        // With shaking off nothing starts, and a shake already running under that id stays as it
        // is. The setting is read only at a start.
        if (power == 0) return;
        var index = TryGetContext(id, out var context);
        context.Reset();
        context.Start(mode, speed, width, power);
        if (index >= 0)
        {
            contexts[index] = context;
            return;
        }
        contexts.Add(context with { priority = priority });
        // Puts the highest priority last, where UpdateMe reads it; a restart needs no sorting, as
        // its priority stays.
        contexts.Sort(CompareContext);
    }
}
