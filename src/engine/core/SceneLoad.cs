namespace Vantrel;

/// <summary>A scene on its way; done at the end of the frame in which its objects came to life.</summary>
public sealed class SceneLoad(string name, bool additive) : Operation
{
    public string SceneName { get; } = name;
    public bool Additive { get; } = additive;

    /// <summary>No source knows the scene, or it is damaged.</summary>
    public bool Failed { get; private set; }

    internal void Finish(bool failed)
    {
        Failed = failed;
        IsDone = true;
    }
}
