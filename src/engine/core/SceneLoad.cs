namespace Vantrel;

/// <summary>A scene on its way; done at the end of the frame in which its objects came to life.</summary>
public sealed class SceneLoad(string name, bool additive, Operation? preparation = null) : Operation
{
    public string SceneName { get; } = name;
    public bool Additive { get; } = additive;

    public override float Progress => IsDone ? 1 : preparation?.Progress ?? 0;

    internal bool IsPrepared => preparation is not { IsDone: false };

    internal void Finish() => IsDone = true;
}
