using Vantrel.Rendering;

namespace Tessary;

/// <summary>The scene that tells a story, by itself or over a battle.</summary>
public interface IStoryScene
{
    /// <summary>Those of its background.</summary>
    IReadOnlyList<Camera> GetCameras();

    void ShowBg(bool show);
}
