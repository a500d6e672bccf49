using System.Diagnostics.CodeAnalysis;
using Tessary.Resources;
using Vantrel.Assets;

namespace Ovrane.UI;

/// <summary>
/// Many sprites on a few materials. A material stays in its archive until one of its sprites is asked for; then all its
/// sprites are made.
/// </summary>
public class SpriteCollection : DataAsset, ISpriteCollection
{
    [AuthoredRecord]
    public struct SpriteInfo
    {
        public string Key;
        /// <summary>In pixels of the texture.</summary>
        public Rect RectValue;
        /// <summary>As a share of the size.</summary>
        public Vector2 PivotValue;
        /// <summary>Left, bottom, right, top.</summary>
        public Vector4 Border;
        public int MaterialIndex;
    }

    readonly record struct SpriteBody(int MaterialIndex, Sprite SpriteValue);

    sealed class MaterialBody(string archive)
    {
        public string Archive => archive;
        /// <summary>While it loads.</summary>
        public ILoadedGroup? Operation;
        public Material? MaterialValue;
    }

    [Authored] public SpriteInfo[] spriteInfos = [];
    [Authored("names in the archive")] public string[] materialInfos = [];

    readonly Dictionary<string, SpriteBody> sprites = [];
    MaterialBody?[] materials = [];

    static ILoadGroups LoadGroups => UIHost.Current.LoadGroups;

    /// <summary>Nothing that was asked for is still on its way.</summary>
    public bool IsLoadDone
    {
        get
        {
            foreach (var body in materials)
                if (body is { Operation: not null }) return false;
            return true;
        }
    }

    /// <summary>Loads the materials of those sprites that aren't there yet.</summary>
    public void LoadAsync(string assetBundleName, IReadOnlySet<string> keys)
    {
        foreach (ref readonly var info in spriteInfos.AsSpan())
        {
            if (materials[info.MaterialIndex] is not null || !keys.Contains(info.Key)) continue;
            var group = GroupOf(info.MaterialIndex);
            LoadGroups.Add(group, assetBundleName, materialInfos[info.MaterialIndex], typeof(Material));
            materials[info.MaterialIndex] =
                new MaterialBody(assetBundleName) { Operation = LoadGroups.LoadGroupAsync(group) };
        }
    }

    /// <summary>Every frame while it loads.</summary>
    public void UpdateLogic()
    {
        for (var i = 0; i < materials.Length; i++)
        {
            if (materials[i] is not { Operation: { IsDone: true } operation } body) continue;
            body.MaterialValue = operation.GetAsset<Material>(body.Archive, materialInfos[i]);
            EndLoad(i, body);
            if (body.MaterialValue is { MainTexture: { } texture }) MakeSprites(i, texture);
            // It may be asked for again.
            else materials[i] = null;
        }
    }

    public string[] GetKeys() => Array.ConvertAll(spriteInfos, static info => info.Key);

    public bool ContainsSprite(string key) => sprites.ContainsKey(key);

    public bool GetSpriteAndMaterial(string key, [NotNullWhen(true)] out Sprite? sprite, out Material? material)
    {
        sprite = null;
        material = null;
        if (!sprites.TryGetValue(key, out var body)) return false;
        sprite = body.SpriteValue;
        material = materials[body.MaterialIndex]?.MaterialValue;
        return true;
    }

    /// <summary>Destroys those sprites and lets go of materials that none is left of.</summary>
    /// <param name="unloadKeys">All without them.</param>
    public void Unload(IReadOnlySet<string>? unloadKeys = null)
    {
        var used = new bool[materials.Length];
        foreach (var (key, body) in sprites)
        {
            if (unloadKeys is not null && !unloadKeys.Contains(key))
            {
                used[body.MaterialIndex] = true;
                continue;
            }
            Destroy(body.SpriteValue);
            sprites.Remove(key);
        }
        for (var i = 0; i < materials.Length; i++)
        {
            if (used[i] || materials[i] is not { } body) continue;
            if (body.Operation is not null) EndLoad(i, body);
            materials[i] = null;
        }
    }

    void MakeSprites(int material, Texture texture)
    {
        foreach (ref readonly var info in spriteInfos.AsSpan())
        {
            if (info.MaterialIndex != material || sprites.ContainsKey(info.Key)) continue;
            var sprite = new Sprite(texture, info.RectValue)
            {
                Name = info.Key, Pivot = info.PivotValue, Border = info.Border,
            };
            sprites.Add(info.Key, new SpriteBody(material, sprite));
        }
    }

    void EndLoad(int material, MaterialBody body)
    {
        LoadGroups.RemoveGroup(GroupOf(material));
        body.Operation?.Dispose();
        body.Operation = null;
    }

    string GroupOf(int material) => $"{nameof(SpriteCollection)} {materialInfos[material]}";

    protected override void OnLoaded() => materials = new MaterialBody?[materialInfos.Length];

    protected override void OnDestroyed() => Unload();
}

/// <summary>Sprites by name, each with the material it is drawn with.</summary>
public interface ISpriteCollection
{
    string[] GetKeys();

    bool ContainsSprite(string key);

    bool GetSpriteAndMaterial(string key, [NotNullWhen(true)] out Sprite? sprite, out Material? material);
}
