namespace Tessary.Scene;

/// <summary>The map's ground, a scene of its own. Only the meshes in view are switched on.</summary>
public sealed partial class AreaMapBg : Component
{
    const string SceneArchive = "bg_other", LandRoot = "am", FlareRoot = "Lensflare_Pivot";

    /// <summary>How far the box of the view reaches beyond it.</summary>
    static readonly Vector3 ViewMargin = new(1, 100, 1);

    /// <summary>What can be scrolled over where a layout has no areas.</summary>
    public static readonly Vector2 areaSize = new(42, 33), cameraOfs = new(0, -1.2f);

    /// <summary>Without a tile it is the sea, or something that decorates it.</summary>
    sealed record MeshInfo(MeshRenderer renderer, Bounds bounds, TextureInfo? textureInfo)
    {
        public AABB aabb => AABB.FromCE(bounds.Center, bounds.Extents);
    }

    readonly List<MeshInfo> meshes = [];
    Operation? sceneOperation;
    SceneObject? lensflarePivot;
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
            if (root.Name == FlareRoot) lensflarePivot = root;
            else AddMeshes(root, isLand: root.Name == LandRoot);
        }
        AreaMapScene.HideBgObjects(scene, ignoreLight: true);
    }

    public Transform? GetLensflarePivot() => lensflarePivot != null ? lensflarePivot.Transform : null;

    /// <summary>The object itself, or the first of that name at most so many levels below it.</summary>
    public static SceneObject? FindChildObject(SceneObject go, string name, int depth)
    {
        if (go.Name == name) return go;
        if (depth <= 0) return null;
        foreach (var child in go.Transform.Children)
            if (FindChildObject(child.Owner, name, depth - 1) is { } found) return found;
        return null;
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

    public void UpdateVisibility()
    {
        if (!showBg || cachedMapCamera == null) return;
        UpdateVisibilityPerspective(cachedMapCamera.Frustum);
        TriggerLoading();
    }

    /// <summary>Culls by a box around the view, which suits a camera without perspective.</summary>
    public void UpdateVisibilityAABB()
    {
        if (cachedMapCamera == null || !Matrix4x4.Invert(cachedMapCamera.ViewProjection, out var toWorld)) return;
        var a = Corner(-1);
        var b = Corner(1);
        var view = AABB.FromMM(Vector3.Min(a, b) - ViewMargin, Vector3.Max(a, b) + ViewMargin);
        foreach (var texture in textureInfos) texture.important = false;
        foreach (var mesh in meshes) Show(mesh, view.ContainOrIntersect(mesh.aabb));

        Vector3 Corner(float side)
        {
            var place = Vector4.Transform(new Vector3(side, side, 0), toWorld);
            return new Vector3(place.X, 0, place.Z) / place.W;
        }
    }

    protected override void OnLateUpdate() => UpdateVisibility();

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
        foreach (var mesh in meshes) Show(mesh, view.Sees(mesh.bounds));
    }

    void Show(MeshInfo mesh, bool shouldBeVisible)
    {
        mesh.renderer.Owner.Active = shouldBeVisible;
        if (shouldBeVisible && !isShrinkMode) mesh.textureInfo?.important = true;
    }
}
