namespace Vantrel.Rendering;

/// <summary>
/// Packs the drawing order into one number: 8 bits of sorting layer, 24 of order, 1 for see-through things (after the
/// solid ones), 31 of distance.
/// </summary>
static class DrawOrder
{
    const int MaxOrder = (1 << 23) - 1;

    public static ulong KeyOf(in DrawItem item) => item.Material.Shader.Depth == DepthMode.Write
        ? Head(item.SortingLayer, item.SortingOrder) | Rising(item.Distance) >> 1
        : KeyOf(item.SortingLayer, item.SortingOrder, item.Distance);

    public static ulong KeyOf(int layer, int order, float distance) =>
        Head(layer, order) | 1u << 31 | ~Rising(distance) >> 1;

    static ulong Head(int layer, int order) =>
        (ulong)SortingLayers.RankOf(layer) << 56 | (ulong)(Math.Clamp(order, -MaxOrder, MaxOrder) + MaxOrder) << 32;

    /// <summary>Integers in the order of the floats.</summary>
    static uint Rising(float value)
    {
        var bits = BitConverter.SingleToUInt32Bits(value);
        return bits ^ ((bits & 1u << 31) != 0 ? uint.MaxValue : 1u << 31);
    }
}
