/*
 * Steps the material's _Amount by 0.1 for each updateCycle gathered, at most once a frame.
 */
namespace Tessary.UI.Base;

/// <summary>An image with grains that jump in steps.</summary>
public class UINoise : Image
{
    static readonly int amoundId = ShaderProperty.Id("_Amount");

    [Authored("seconds between two steps")] public float updateCycle = 0.1f;

    float duration, amount;

    protected override void OnCreated()
    {
        // A copy, so that the steps don't show on whatever shares the material.
        if (Material != null) Material = new Material(Material);
    }

    protected override void OnUpdate()
    {
        duration += Time.Delta;
        if (duration < updateCycle) return;
        // The rest counts: 0.13 leaves 0.03.
        duration -= updateCycle;
        amount += 0.1f;
        Material.IfExists?.Set(amoundId, amount);
    }
}
