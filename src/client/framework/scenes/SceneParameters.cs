namespace Tessary;

/// <summary>What a scene is told when it is entered. Each kind has its own below this.</summary>
public class SceneParameters
{
    /// <summary>A place within the scene: "name?key=value&amp;key=value".</summary>
    public string Anchor = "";
}
