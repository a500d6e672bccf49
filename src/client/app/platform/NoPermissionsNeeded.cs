/*
 * Grants each permission check at once, so callers never need to wait for an answer or open
 * settings.
 */
namespace Tessary;

/// <summary>A desktop asks for no permissions.</summary>
sealed class NoPermissionsNeeded : IAndroidPermissions
{
    public bool IsGranted(string permission) => true;

    public bool ShouldExplain(string permission) => false;

    public void Request(IReadOnlyList<string> permissions) { }

    public void OpenSettings() { }
}
