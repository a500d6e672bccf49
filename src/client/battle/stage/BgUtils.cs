using LoadedScene = Vantrel.Scene;

namespace Tessary.Battle;

/// <summary>Sorts a stage's objects into what skills may hide apart.</summary>
public sealed class BgGroup : Component
{
    [Authored(Optional = true)] public SceneObject[] ground = [];
    [Authored(Optional = true)] public SceneObject[] sky = [];
    [Authored(Optional = true)] public SceneObject[] effect = [];
}

/// <summary>What battles, stories and background effects do with a loaded stage.</summary>
public static class BgUtils
{
    public static readonly int keyAmbientRatio = ShaderProperty.Id("_AmbientRatio"),
        keyColor = ShaderProperty.Id("_Color");

    public readonly record struct MaterialInfo(Material material, Renderer renderer, bool isFxLayer,
        bool hasAmbientRatio, bool hasColor);

    /// <summary>Switches off the lights and cameras that a stage brings along.</summary>
    public static void HideBgObjects(LoadedScene scene)
    {
        foreach (var root in scene.Roots) HideObject(root);
    }

    public static void HideObject(SceneObject target)
    {
        if (target.Get<Light>() != null || target.Get<Camera>() != null && target.ActiveInHierarchy)
            target.Active = false;
        foreach (var child in target.Transform.Children) HideObject(child.Owner);
    }

    public static void HideBg(LoadedScene scene) => ShowRoots(scene, false);

    public static void ShowBg(LoadedScene scene)
    {
        Scenes.Active = scene;
        ShowRoots(scene, true);
    }

    /// <returns>The scene has no groups.</returns>
    public static bool PickupBgGroup(LoadedScene scene, out SceneObject[] ground, out SceneObject[] sky,
        out SceneObject[] effect)
    {
        var groups = scene.Roots.Select(static root => root.GetBelow<BgGroup>(includeInactive: true)).OfType<BgGroup>()
            .ToList();
        ground = Drawn(static g => g.ground);
        sky = Drawn(static g => g.sky);
        effect = Drawn(static g => g.effect);
        return groups.Count == 0;

        SceneObject[] Drawn(Func<BgGroup, SceneObject[]> part)
        {
            var drawn = new List<SceneObject>();
            GetMeshObject(groups.SelectMany(part), drawn);
            return [.. drawn];
        }
    }

    /// <summary>Adds all that draws below the objects.</summary>
    public static void GetMeshObject(IEnumerable<SceneObject> objects, List<SceneObject> list)
    {
        foreach (var top in objects)
            list.AddRange(top.GetAllBelow<Renderer>(includeInactive: true).Select(static renderer => renderer.Owner));
    }

    /// <summary>
    /// Adds the materials that can be dimmed or lie on the effect layer; each once, unless told not to collapse.
    /// </summary>
    public static void GetSceneMaterials(List<MaterialInfo> list, bool noCollapse,
        params IEnumerable<SceneObject> roots)
    {
        foreach (var renderer in roots.SelectMany(static root => root.GetAllBelow<Renderer>()))
        {
            var material = renderer.SharedMaterial != null ? renderer.SharedMaterial : Material.Plain;
            var isOwn = material != Material.Plain;
            var info = new MaterialInfo(material, renderer, renderer.Owner.Layer == BattleLayers.EnvEffect,
                isOwn && material.Has(keyAmbientRatio), isOwn && material.Has(keyColor));
            // Objects of the effect layer are switched one by one, so each needs its record.
            if (info.isFxLayer || (info.hasAmbientRatio || info.hasColor)
                && (noCollapse || !list.Exists(known => known.material == material)))
                list.Add(info);
        }
    }

    static void ShowRoots(LoadedScene scene, bool show)
    {
        foreach (var root in scene.Roots)
            if (root.GetBelow<Renderer>(includeInactive: true) != null) root.Active = show;
    }
}
