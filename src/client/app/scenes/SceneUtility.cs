namespace Tessary;

public static class SceneUtility
{
    /// <summary>The scene is part of the program; the others come from the archive "scene".</summary>
    public static bool IsResourcesSceneType(SceneTypes type) => type <= SceneTypes.ResourceEnd;

    public static bool IsResourcesSceneName(string name)
    {
        for (var type = SceneTypes.Shared; type < SceneTypes.ResourceEnd; type++)
            if (type.ToString() == name) return true;
        return false;
    }
}
