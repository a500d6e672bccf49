using System.Globalization;
using System.Runtime.CompilerServices;
using Vantrel;
using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Effects;
using Vantrel.Rendering;
using Vantrel.Skeletal;
using Vantrel.UI;

namespace Tessary.Common.Debugging;

public enum MemCategory
{
    Other = 0, Total = 1, Vfxb = 2, Skeletal = 3, Mesh = 4, Anim = 5,
    ImgTex = 10, VfxTex = 11, SkeletalTex = 12, MeshTex = 13, RendTex = 14,
    Bgm = 20, Se = 21, Voice = 22,
}

/// <param name="size">In bytes.</param>
/// <param name="num">How many objects it stands for.</param>
public record struct MemData(MemCategory category, int size, int warnLv = 0, int num = 1)
{
    public readonly bool IsTexture() => category is >= MemCategory.ImgTex and <= MemCategory.MeshTex;
}

/// <summary>Finds the assets that a tree of scene objects keeps in memory, switched off or not.</summary>
public static class ObjectRefFinder
{
    const int LinesAtOnce = 10, BytesOfPixel = 4;

    static readonly int dissolveTexture = ShaderProperty.Id("_DissolveTex");
    static readonly List<Texture> overAllTexs = [];

    public sealed class ReferenceInfo
    {
        public readonly List<EngineObject> meshes = [], effs = [], skeletals = [], texs = [];

        /// <param name="exclusives">What others have counted already.</param>
        public void Collect(SceneObject root, params EngineObject[]?[] exclusives)
        {
            foreach (var renderer in root.GetAllBelow<MeshRenderer>(includeInactive: true))
            {
                if (renderer.Get<MeshFilter>() is { } filter) Add(meshes, filter.Mesh);
                if (renderer.SharedMaterial == null) continue;
                Add(meshes, renderer.SharedMaterial.MainTexture, renderer.SharedMaterial.GetTexture(dissolveTexture));
            }
            foreach (var effect in root.GetAllBelow<EffectInstance>(includeInactive: true))
                if (effect.Data != null) Add(effs, [effect.Data, .. TexturesOf(effect.Data.SpriteNames)]);
            var figures = root.GetAllBelow<SkeletonRenderer>(includeInactive: true).Select(static view => view.Data)
                .Concat(root.GetAllBelow<SkeletonGraphic>(includeInactive: true).Select(static view => view.Data));
            foreach (var figure in figures)
                if (figure != null) Add(skeletals, [figure, .. TexturesOf(figure.SpriteNames)]);
            foreach (var graphic in root.GetAllBelow<Graphic>(includeInactive: true))
                if (graphic is not SkeletonGraphic) Add(texs, graphic.MainTexture);

            void Add(List<EngineObject> refs, params EngineObject?[] found)
            {
                foreach (var asset in found) AddReference(refs, asset, exclusives);
            }
        }

        /// <summary>A texture that the interface shows counts as the interface's alone.</summary>
        public void ToMemData(List<MemData> datas)
        {
            Note(meshes.Except(texs), MemCategory.Mesh, MemCategory.MeshTex);
            Note(effs.Except(texs), MemCategory.Vfxb, MemCategory.VfxTex);
            Note(skeletals.Except(texs), MemCategory.Skeletal, MemCategory.SkeletalTex);
            Note(texs, MemCategory.Other, MemCategory.ImgTex);

            void Note(IEnumerable<EngineObject> assets, MemCategory data, MemCategory picture)
            {
                foreach (var asset in assets)
                {
                    var category = asset is RenderTexture ? MemCategory.RendTex : asset is Texture ? picture : data;
                    datas.Add(new MemData(category, GetMemorySize(asset)));
                    if (category == picture) AddOverAllTexs((Texture)asset);
                }
            }
        }

        public Texture[] CollectTextures() => [.. meshes.Union(texs).Union(effs).Union(skeletals).OfType<Texture>()];

        static IEnumerable<Texture> TexturesOf(IEnumerable<string> sprites) => sprites
            .Select(static name => Archives.Get(name, typeof(Sprite))).OfType<Sprite>()
            .Select(static sprite => sprite.Texture);
    }

    /// <summary>An estimate; 0 for what is too small to matter.</summary>
    public static int GetMemorySize(object? asset) => asset switch
    {
        Texture texture => texture.Width * texture.Height * BytesOfPixel,
        Mesh mesh => mesh.VertexCount * Unsafe.SizeOf<Vertex>() + mesh.IndexCount * sizeof(int),
        AudioClip { IsStreamed: false } clip => clip.Frames * clip.Channels * sizeof(short),
        TextAsset text => text.Bytes.Length,
        Archive archive => archive.Entries.Sum(static entry => entry.Length),
        _ => 0,
    };

    public static bool AddReference(List<EngineObject> refs, EngineObject? asset, EngineObject[]?[] exclusives)
    {
        if (asset == null || Contains(asset, exclusives) || refs.Contains(asset)) return false;
        refs.Add(asset);
        return true;
    }

    public static bool Contains(EngineObject asset, EngineObject[]?[] exclusives) =>
        Array.Exists(exclusives, excluded => excluded?.Contains(asset) == true);

    /// <returns>The textures among what was found.</returns>
    public static Texture[] GetReference(List<MemData> datas, SceneObject root, params EngineObject[]?[] exclusives)
    {
        var info = new ReferenceInfo();
        info.Collect(root, exclusives);
        info.ToMemData(datas);
        return info.CollectTextures();
    }

    /// <summary>Adds up by category.</summary>
    /// <returns>The size of all in <paramref name="dst"/>.</returns>
    public static int CombineMemData(List<MemData> dst, IEnumerable<MemData> src)
    {
        foreach (var data in src)
        {
            var at = dst.FindIndex(sum => sum.category == data.category);
            if (at < 0) dst.Add(data);
            else dst[at] = dst[at] with { size = dst[at].size + data.size, num = dst[at].num + data.num };
        }
        return dst.Sum(static sum => sum.size);
    }

    public static void AddOverAllTexs(Texture texture)
    {
        if (!overAllTexs.Contains(texture)) overAllTexs.Add(texture);
    }

    /// <summary>Into the log, the largest first.</summary>
    public static void ShowOverAllTexs()
    {
        var lines = overAllTexs.OrderByDescending(GetMemorySize).Select(static texture =>
            string.Create(CultureInfo.InvariantCulture, $"{texture.Name} {GetMemorySize(texture) / 1024f:F1}KB"));
        foreach (var chunk in lines.Chunk(LinesAtOnce)) Log.Info(string.Join('\n', chunk));
    }

    public static void ClearCheckMemory() => overAllTexs.Clear();

    /// <summary>Logs what the active scene holds, by category and by texture.</summary>
    public static void ReportScene()
    {
        var (info, found, sums) = (new ReferenceInfo(), new List<MemData>(), new List<MemData>());
        foreach (var root in Scenes.Active.Roots) info.Collect(root);
        info.ToMemData(found);
        Log.Info($"{Scenes.Active.Name}: {MemoryChecker.GetSizeString(CombineMemData(sums, found))}");
        foreach (var sum in sums) Log.Info($"{sum.category} ×{sum.num} {MemoryChecker.GetSizeString(sum.size)}");
        ShowOverAllTexs();
        ClearCheckMemory();
    }
}
