/*
 * Holds one resistance for each of six elements, reachable by field or by ElementType, and turns
 * them into save text and back through StatusText. Stringify and FromArray share one order, fire
 * to darkness, so changing it in one alone would mix up the elements on reading.
 */
namespace Tessary.Battle.Unit;

/// <summary>Resistances to the elements, in percent.</summary>
public struct UnitResistElem
{
    /// <summary>
    /// Add and SetValue don't clamp to these bounds, so a sum can lie outside them.
    /// </summary>
    public const int Min = -999, Max = 100;

    public int Fire;
    public int Ice;
    public int Tree;
    public int Thunder;
    public int Light;
    public int Dark;

    public void Clear() => this = default;

    public void Add(UnitResistElem src)
    {
        Fire += src.Fire;
        Ice += src.Ice;
        Tree += src.Tree;
        Thunder += src.Thunder;
        Light += src.Light;
        Dark += src.Dark;
    }

    public readonly int GetValue(ElementType type) => type switch
    {
        ElementType.Fire => Fire,
        ElementType.Ice => Ice,
        ElementType.Tree => Tree,
        ElementType.Thunder => Thunder,
        ElementType.Light => Light,
        ElementType.Darkness => Dark,
        _ => 0,
    };

    public void SetValue(ElementType type, int value)
    {
        switch (type)
        {
            case ElementType.Fire: Fire = value; break;
            case ElementType.Ice: Ice = value; break;
            case ElementType.Tree: Tree = value; break;
            case ElementType.Thunder: Thunder = value; break;
            case ElementType.Light: Light = value; break;
            case ElementType.Darkness: Dark = value; break;
        }
    }

    /// <summary>
    /// For a type without a field this does nothing: GetValue gives 0 and SetValue ignores it.
    /// </summary>
    public void AddValue(ElementType type, int value) => SetValue(type, GetValue(type) + value);

    /// <summary>From fire to darkness.</summary>
    public void FromArray(int[] ary)
    {
        Fire = ary[0];
        Ice = ary[1];
        Tree = ary[2];
        Thunder = ary[3];
        Light = ary[4];
        Dark = ary[5];
    }

    /// <summary>
    /// OR instead of a sum, so that 5 and -5 don't cancel out to empty.
    /// </summary>
    public readonly bool IsEmpty() => (Fire | Ice | Tree | Thunder | Light | Dark) == 0;

    public readonly string Stringify() => IsEmpty() ? "" : StatusText.Join(Fire, Ice, Tree, Thunder, Light, Dark);

    /// <summary>
    /// Split pads to six values, which FromArray needs: "10&amp;0&amp;-5" gives Fire 10, Tree -5
    /// and 0 for the rest.
    /// </summary>
    public void FromString(string? src) => FromArray(StatusText.Split(src, 6));
}
