namespace Vantrel;

/// <summary>What a scene is made from: top-level templates in order.</summary>
public sealed class SceneTemplate(string name, IReadOnlyList<SceneObject> roots) : EngineObject
{
    public override string Name { get; set; } = name;

    public IReadOnlyList<SceneObject> Roots { get; } = roots;
}
