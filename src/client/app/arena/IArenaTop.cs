namespace Tessary.Scene;

/// <summary>The arena's first page. It lies in the layer of its scene.</summary>
public interface IArenaTop
{
    void Setup(ArenaScene scene);

    void Show(bool show);

    /// <summary>Opens a place within the arena, as <see cref="SceneParameters.Anchor"/> names it.</summary>
    void GotoAnchor(string anchor);

    /// <summary>The server has told what is new.</summary>
    void OnCycleUpdate();

    /// <summary>The scene goes.</summary>
    void Finish();
}
