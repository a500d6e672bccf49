namespace Tessary;

public abstract partial class BaseScene
{
    /// <summary>
    /// Takes "name?key=value&amp;key=value" apart and returns the name. The first value of a key counts; pieces without
    /// a key don't.
    /// </summary>
    public static string ParseAnchorString(string? anchorStr, out Dictionary<string, string> paramList)
    {
        paramList = [];
        if (string.IsNullOrEmpty(anchorStr)) return "";
        var mark = anchorStr.IndexOf('?');
        if (mark < 0) return anchorStr;
        foreach (var piece in anchorStr[(mark + 1)..].Split('&'))
        {
            var equals = piece.IndexOf('=');
            if (equals > 0) paramList.TryAdd(piece[..equals], piece[(equals + 1)..]);
        }
        return anchorStr[..mark];
    }
}
