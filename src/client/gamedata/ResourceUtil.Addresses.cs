namespace Tessary.Util;

public static partial class ResourceUtil
{
    /// <summary>Stands before the banner names that the server sends.</summary>
    public const string NoticeFrontUrl = "/notice/";
}
