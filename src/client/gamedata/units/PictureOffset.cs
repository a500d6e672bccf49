namespace Tessary.Util;

static class PictureOffset
{
    /// <summary>Reads "x:y:z"; what is missing or no number stays 0.</summary>
    public static Vector3 Read(string? text)
    {
        var offset = Vector3.Zero;
        var pieces = text?.Split(UtilityConst.Colon) ?? [];
        for (var i = 0; i < Math.Min(pieces.Length, 3); i++)
            if (float.TryParse(pieces[i], CultureInfo.InvariantCulture, out var number)) offset[i] = number;
        return offset;
    }
}
