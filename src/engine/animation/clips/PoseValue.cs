namespace Vantrel.Animation;

/// <summary>One keyed value of one object, mixed from the clips that key it in this frame.</summary>
sealed class PoseValue(object target, ClipProperty property, int first, int count)
{
    readonly bool isWhole = first == 0 && count >= property.Parts;
    Vector4 sum;
    float weight;
    int layer;

    public bool IsGone => target is EngineObject owner && !EngineObject.DoesExist(owner);

    /// <summary>A higher layer takes the place of lower ones. True for the frame's first value.</summary>
    public bool Add(Vector4 value, float share, int ofLayer)
    {
        var isFirst = weight == 0;
        if (!isFirst && ofLayer < layer) return false;
        if (ofLayer > layer || isFirst)
        {
            sum = Vector4.Zero;
            weight = 0;
            layer = ofLayer;
        }
        sum += value * share;
        weight += share;
        return isFirst;
    }

    public void Apply()
    {
        var value = sum / weight;
        weight = 0;
        if (IsGone) return;
        if (!isWhole)
        {
            var whole = property.Get(target);
            for (var i = 0; i < count; i++) whole[first + i] = value[i];
            value = whole;
        }
        property.Set(target, value);
    }
}
