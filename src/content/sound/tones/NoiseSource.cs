namespace Vantrel.Content.Sound;

/// <summary>White noise from −1 to 1, the same for the same seed.</summary>
struct NoiseSource(uint seed)
{
    uint state = seed * 2654435761 | 1;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / (float)uint.MaxValue * 2 - 1;
    }
}
