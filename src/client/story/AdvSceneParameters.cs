namespace Tessary;

/// <summary>The stories to play, and where they lead.</summary>
public class AdvSceneParameters(int[] advIds, SceneTypes nextScene, SceneParameters? nextParameters) : SceneParameters
{
    public List<int> PlayAdvIds { get; } = [.. advIds];
    public SceneTypes NextScene { get; } = nextScene;
    public SceneParameters? NextParameters { get; } = nextParameters;

    /// <summary>Called once at the end, in place of the next scene.</summary>
    public Action? FinishCallback { get; set; }
}
