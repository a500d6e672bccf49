/*
 * Keeps an achievement's value as text, so parse it before comparing amounts.
 */
namespace Tessary.Data;

/// <summary>One achievement.</summary>
public struct UserArchiveInfo
{
    public string UserID;
    public string ArchiveID;
    public string ArchiveValue;
}
