/*
 * Holds four equal scale vectors in one array that readers share.
 */
namespace Tessary.Constants;

public static class ShadowScale
{
    public static readonly Vector3[] Size = [new(1.5f, 0.75f, 1), new(1.5f, 0.75f, 1), new(1.5f, 0.75f, 1),
        new(1.5f, 0.75f, 1)];
}
