namespace Tessary;

/// <summary>The stories to play, and where they lead.</summary>
public class AdvSceneParameters : SceneParameters
{
    /// <param name="nextScene">Invalid leads back to the scene before.</param>
    public AdvSceneParameters(int[] advIds, SceneTypes nextScene, SceneParameters? nextParameters)
    {
        PlayAdvIds = [.. advIds];
        NextScene = nextScene;
        NextParameters = nextParameters;
    }

    public AdvSceneParameters(int advId, SceneTypes nextScene, SceneParameters? nextParameters)
        : this([advId], nextScene, nextParameters) { }

    /// <summary>A scenario that the rules don't know.</summary>
    public AdvSceneParameters(string advName, string? abName, SceneTypes nextScene, SceneParameters? nextParameters)
        : this([], nextScene, nextParameters)
    {
        PlayAdvName = advName;
        AssetBundleName = abName;
    }

    /// <summary>Those that are still to come.</summary>
    public List<int> PlayAdvIds { get; }
    public SceneTypes NextScene { get; }
    public SceneParameters? NextParameters { get; }

    /// <summary>Called once at the end, in place of the next scene.</summary>
    public Action? FinishCallback { get; set; }

    /// <summary>Called once when the switches of a story that counts as seen are queued.</summary>
    public Action? ClearCallback { get; set; }

    public string? PlayAdvName { get; }

    /// <summary>Goes before the archive that the rules name.</summary>
    public string? AssetBundleName { get; set; }

    /// <summary>The quest that is cleared by watching; 0 for none.</summary>
    public int QuestId { get; init; }
    public int QuestCategory { get; init; }
}
