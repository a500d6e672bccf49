namespace Tessary.Connect;

public sealed class T_BODY
{
    /// <summary>The encoded map from table code to table.</summary>
    public byte[]? P_KEY;
}
