using Tessary.Resources;

namespace Tessary.UI;

/// <summary>What the shared interface asks of the running application.</summary>
public interface IUIHost
{
    /// <summary>Lives for the whole run, and the shared interface with it.</summary>
    SceneObject Application { get; }

    ILoadGroups LoadGroups { get; }

    /// <summary>Only the tutorial's resources are there.</summary>
    bool IsTutorial { get; }

    /// <summary>The player is being led through a lesson.</summary>
    bool IsRunningTutorial { get; }

    /// <summary>True when a lesson will tell of the feature that has opened.</summary>
    bool TryRegisterReleaseFunction(FuncitonList type);

    SceneTypes CurrentSceneType { get; }

    /// <summary>Null between two scenes.</summary>
    Component? CurrentScene { get; }

    /// <summary>The running scene, where it is a page.</summary>
    IUIPage? CurrentScenePage { get; }

    /// <summary>For the running scene, when no window took the key.</summary>
    void OnBackKey();

    /// <summary>Loads the scene anew, with the stack cut back to it.</summary>
    void ShrinkScene(SceneTypes type);

    void PushScene(SceneTypes type, SceneParameters? parameters);

    /// <summary>Prepares a battle quest and begins its first phase.</summary>
    void StartQuest(int questId);

    string GetUiMsg(UiBuiltInMsg id);

    /// <summary>Lays a web page over the rectangle.</summary>
    /// <param name="closed">The page has closed itself.</param>
    void ShowWebPage(string url, UIRect rect, Camera camera, UIRect canvasRect, Action closed);

    void CloseWebPage();
}
