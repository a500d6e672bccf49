namespace Tessary.UI.Base;

/// <summary>
/// Counts the notches that turn pages. Fine wheels send a notch in parts, and touchpads many notches in one sweep:
/// parts that follow each other without a rest make one notch.
/// </summary>
struct WheelNotches
{
    /// <summary>In seconds.</summary>
    const double Rest = 0.15;

    /// <summary>For parts such as a third, which don't quite add up.</summary>
    const float Tolerance = 0.01f;

    float parts;
    double lastPart;
    /// <summary>The way that the sweep has turned already.</summary>
    int turned;

    /// <returns>Positive for up, as the steps are.</returns>
    public int Count(float steps)
    {
        var isNew = Time.Real - lastPart > Rest;
        if (isNew && float.IsInteger(steps)) return (int)steps;
        if (isNew)
        {
            turned = 0;
            if (parts * steps < 0) parts = 0;
        }
        lastPart = Time.Real;
        parts += steps;
        var whole = (int)(parts + MathF.CopySign(Tolerance, parts));
        parts -= whole;
        if (whole == 0 || Math.Sign(whole) == turned) return 0;
        turned = Math.Sign(whole);
        return turned;
    }
}
