using System.Collections;
using System.Globalization;
using System.Numerics;
using Vantrel;
using Vantrel.Rendering;

namespace Tessary.Scene;

/// <summary>The map's ground, a scene of its own. Only the meshes in view are switched on.</summary>
public sealed partial class AreaMapBg : Component
{
    const string SceneArchive = "bg_other", LandRoot = "am", FlareRoot = "Lensflare_Pivot";

    /// <summary>What can be scrolled over where a layout has no areas.</summary>
    public static readonly Vector2 areaSize = new(42, 33), cameraOfs = new(0, -1.2f);

    /// <summary>Without a tile it is the sea, or something that decorates it.</summary>
    sealed record MeshInfo(MeshRenderer renderer, Bounds bounds, TextureInfo? textureInfo);

    readonly List<MeshInfo> meshes = [];
    Operation? sceneOperation;
    string? loadedScene;
    Camera? cachedMapCamera;
    bool showBg = true, isShrinkMode;

    /// <summary>The view glides: no time to tidy up.</summary>
    public bool isScrolling { get; set; }

    public void SetupLoadBg(string mapName) => sceneOperation =
        AppManager.Instance.SceneController.PushSceneByOverlap(mapName, SceneArchive, SceneTypes.AreaMap, null, null);

    public IEnumerator AfterLoadBg(SceneObject mapCamera, string mapName)
    {
        yield return sceneOperation;
        if (Scenes.Find(mapName) is not { } scene) yield break;
        loadedScene = mapName;
        foreach (var root in scene.Roots)
        {
            root.SetLayer(mapCamera.Layer, recursive: true);
            if (root.Name != FlareRoot) AddMeshes(root, isLand: root.Name == LandRoot);
        }
        AreaMapScene.HideBgObjects(scene, ignoreLight: true);
    }

    /// <summary>Hidden, it loads nothing.</summary>
    public void ShowBg(bool show) => showBg = show;

    /// <summary>From afar the small textures do.</summary>
    public void SetShrinkMode(bool shrink) => isShrinkMode = shrink;

    public void UnloadMap()
    {
        cachedMapCamera = null;
        Rgm.RemoveGroup(TexGroupName);
        if (loadedScene is not null) AppManager.Instance.SceneController.PopSceneByOverlap(loadedScene);
        loadedScene = null;
    }

    /// <summary>"tile_0512" has the texture "Tex_am_05_12": row, then column. Null for other names.</summary>
    public static string? TextureNameOf(string tile)
    {
        var digits = tile.IndexOf('_') + 1;
        return digits > 1 && tile.Length >= digits + 4
            && int.TryParse(tile.AsSpan(digits, 4), NumberStyles.None, CultureInfo.InvariantCulture, out var place)
            ? $"Tex_am_{place / 100:00}_{place % 100:00}"
            : null;
    }

    protected override void OnLateUpdate()
    {
        if (!showBg || cachedMapCamera == null) return;
        UpdateVisibilityPerspective(cachedMapCamera.Frustum);
        TriggerLoading();
    }

    void AddMeshes(SceneObject from, bool isLand)
    {
        if (from.Get<MeshRenderer>() is not { } renderer)
        {
            foreach (var child in from.Transform.Children) AddMeshes(child.Owner, isLand);
        }
        else if (!isLand) meshes.Add(new MeshInfo(renderer, renderer.Bounds, null));
        else if (TextureNameOf(from.Name) is { } name)
            meshes.Add(new(renderer, renderer.Bounds, Share(name, renderer)));
    }

    void UpdateVisibilityPerspective(in Frustum view)
    {
        foreach (var texture in textureInfos) texture.important = false;
        foreach (var mesh in meshes)
        {
            var shouldBeVisible = mesh.renderer.Owner.Active = view.Sees(mesh.bounds);
            if (shouldBeVisible && !isShrinkMode) mesh.textureInfo?.important = true;
        }
    }
}
