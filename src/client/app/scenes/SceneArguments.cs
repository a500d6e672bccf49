namespace Tessary;

/// <summary>
/// What a scene knows of the way it was reached. Records are pooled: they count until the next scene change.
/// </summary>
public sealed class SceneArguments
{
    public TransitionTypes TransitionType { get; private set; } = TransitionTypes.Invalid;

    /// <summary>For an overlap the scene that it lies on, else the scene itself.</summary>
    public SceneTypes PrevSceneType { get; private set; } = SceneTypes.Invalid;

    public SceneParameters? Parameters { get; internal set; }

    public FaderParam FaderParam { get; private set; }

    public void Set(TransitionTypes transType, SceneTypes sceneType, SceneParameters? param, FaderParam? faderParam)
    {
        TransitionType = transType;
        PrevSceneType = sceneType;
        Parameters = param;
        FaderParam = faderParam ?? new(1, 1);
    }
}
