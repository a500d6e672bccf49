namespace Tessary;

/// <summary>The phone's own questions to the player.</summary>
public interface IAndroidPermissions
{
    bool IsGranted(string permission);

    /// <summary>The player has refused before, but may be told why it is needed.</summary>
    bool ShouldExplain(string permission);

    /// <summary>The answers show later in <see cref="IsGranted"/>.</summary>
    void Request(IReadOnlyList<string> permissions);

    void OpenSettings();
}
