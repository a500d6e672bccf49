/*
 * Looks up sprites and materials by name through entries that hold an index into each of two
 * lists, so several names can share one sprite or material. The dictionary is filled from the
 * authored entries when the asset loads; before that no name is found. Unknown names and indices
 * outside a list give null rather than an exception.
 */
using System.Diagnostics.CodeAnalysis;
using Ovrane.UI;
using Vantrel.Assets;

namespace Tessary.UI;

/// <summary>Sprites and materials under names of their own.</summary>
public class SpriteTableAsset : DataAsset, ISpriteCollection
{
    [AuthoredRecord]
    public class SpriteData
    {
        public string name = "";
        public int spriteIndex;
        public int materialIndex;
    }

    [Authored] public List<Sprite?> spriteList = [];
    [Authored] public List<Material?> materialList = [];
    [Authored] public List<SpriteData> spriteData = [];

    readonly Dictionary<string, SpriteData> spriteDataDic = [];

    public string[] GetKeys() => [.. spriteDataDic.Keys];

    public bool ContainsSprite(string key) => spriteDataDic.ContainsKey(key);

    public bool GetSpriteAndMaterial(string key, [NotNullWhen(true)] out Sprite? sprite, out Material? material)
    {
        sprite = GetSprite(key);
        material = GetMaterial(key);
        // The sprite alone decides: the result can be true with a null material, and false for a
        // name that ContainsSprite knows but whose index leads to no sprite.
        return sprite != null;
    }

    public Sprite? GetSprite(string? key) => Find(key) is { } data ? At(spriteList, data.spriteIndex) : null;

    public Material? GetMaterial(string? key) => Find(key) is { } data ? At(materialList, data.materialIndex) : null;

    SpriteData? Find(string? key) => string.IsNullOrEmpty(key) ? null : spriteDataDic.GetValueOrDefault(key);

    static T? At<T>(List<T?> list, int index) where T : class => index >= 0 && index < list.Count ? list[index] : null;

    protected override void OnLoaded()
    {
        // Of entries with the same name, the last one wins.
        foreach (var data in spriteData) spriteDataDic[data.name] = data;
    }

    protected override void OnDestroyed()
    {
        spriteList.Clear();
        materialList.Clear();
    }
}
