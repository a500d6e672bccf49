namespace Vantrel.Rig;

static class Damping
{
    /// <summary>
    /// The share of a distance that is left after a time: a hundredth after as many seconds as the damping.
    /// </summary>
    public static float Rest(float seconds, float damping) => damping <= 0 ? 0 : MathF.Pow(0.01f, seconds / damping);
}
