/*
 * Holds the changing state of one particle, which Emitter updates in place.
 */
using System.Numerics;

namespace Vantrel.Effects;

struct Particle
{
    public Vector3 Place, Speed;
    public float Age, Life, Turn, Spin;
}
