/*
 * Walks trees of scene objects, gathers the assets their components refer to, and estimates the
 * bytes these take. ReferenceInfo.Collect fills four lists, adding through AddReference; ToMemData
 * turns them into sized entries with a category, and CombineMemData sums those. ToMemData also
 * notes ordinary textures in a static list that outlives the call, which ShowOverAllTexs logs and
 * ClearCheckMemory empties. GetReference runs the search for one root, ReportScene for all roots
 * of the active scene.
 */
using System.Runtime.CompilerServices;
using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.Common.Debugging;

public enum MemCategory
{
    Other = 0, Total = 1, Vfxb = 2, Skeletal = 3, Mesh = 4, Anim = 5,
    /// <summary>
    /// ImgTex to MeshTex must stay consecutive, because IsTexture tests them as a range. RendTex
    /// lies just outside it, so render textures don't count as textures there.
    /// </summary>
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
    /// <summary>
    /// Textures are taken at four bytes a pixel whatever their format, so 1024 × 1024 counts as
    /// 4,194,304 bytes. LinesAtOnce groups the texture log: 25 textures make three entries of 10,
    /// 10 and 5 lines.
    /// </summary>
    const int LinesAtOnce = 10, BytesOfPixel = 4;

    static readonly int dissolveTexture = ShaderProperty.Id("_DissolveTex");
    /// <summary>
    /// Filled by ToMemData across calls and holds on to the textures themselves until
    /// ClearCheckMemory runs.
    /// </summary>
    static readonly List<Texture> overAllTexs = [];

    /// <summary>
    /// IsTargetType compares for the exact type, so a class derived from one of these does not
    /// match.
    /// </summary>
    static readonly Type[] TargetTypes =
        [typeof(Texture), typeof(TextAsset), typeof(Material), typeof(Mesh), typeof(AudioClip)];

    readonly record struct OverAllTexInfo(string name, int size);

    public sealed class ReferenceInfo
    {
        public readonly List<EngineObject> meshes = [], effs = [], skeletals = [], texs = [];

        /// <param name="exclusives">What others have counted already.</param>
        public void Collect(SceneObject root, params EngineObject[]?[] exclusives)
        {
            // Can be called for several roots in turn: the lists keep growing, and an asset that
            // two roots share is still listed once.
            GetMeshes(meshes, root, exclusives);
            GetEffectDatas(effs, root, exclusives);
            GetSkeletalDatas(skeletals, root, exclusives);
            GetGraphic(texs, root, exclusives);
        }

        /// <summary>A texture that the interface shows counts as the interface's alone.</summary>
        public void ToMemData(List<MemData> datas)
        {
            // Except compares with the interface's list, so all four Collect steps must be done
            // before this point. It takes a texture out of the other three lists, and the last
            // call then notes it as ImgTex.
            Note(meshes.Except(texs), MemCategory.Mesh, MemCategory.MeshTex);
            Note(effs.Except(texs), MemCategory.Vfxb, MemCategory.VfxTex);
            Note(skeletals.Except(texs), MemCategory.Skeletal, MemCategory.SkeletalTex);
            Note(texs, MemCategory.Other, MemCategory.ImgTex);

            void Note(IEnumerable<EngineObject> assets, MemCategory data, MemCategory picture)
            {
                foreach (var asset in assets)
                {
                    // RenderTexture is tested first, so that a render target gets its own category
                    // in whichever list it was found.
                    var category = asset is RenderTexture ? MemCategory.RendTex : asset is Texture ? picture : data;
                    datas.Add(new MemData(category, GetMemorySize(asset)));
                    // Render textures and plain data fail this comparison, which keeps them out of
                    // the log by texture and makes the cast hold.
                    if (category == picture) AddOverAllTexs((Texture)asset);
                }
            }
        }

        /// <summary>
        /// Union drops what several lists share, and OfType leaves out the meshes and data. Render
        /// textures are included.
        /// </summary>
        public Texture[] CollectTextures() => [.. meshes.Union(texs).Union(effs).Union(skeletals).OfType<Texture>()];
    }

    public static bool IsTargetType(Type type) => TargetTypes.Contains(type);

    public static void GetMeshes(List<EngineObject> refs, SceneObject obj, EngineObject[]?[] exclusives)
    {
        foreach (var filter in Under<MeshFilter>(obj)) AddReference(refs, filter.Mesh, exclusives);
        foreach (var renderer in Under<MeshRenderer>(obj))
        {
            // Without a material there is nothing to read textures from. A material that lacks one
            // of the two textures needs no check here, since AddReference ignores null.
            if (renderer.SharedMaterial == null) continue;
            AddReference(refs, renderer.SharedMaterial.MainTexture, exclusives);
            AddReference(refs, renderer.SharedMaterial.GetTexture(dissolveTexture), exclusives);
        }
    }

    public static void GetGraphic(List<EngineObject> refs, SceneObject obj, EngineObject[]?[] exclusives)
    {
        foreach (var graphic in Under<Graphic>(obj))
            if (graphic is not SkeletonGraphic) AddReference(refs, graphic.MainTexture, exclusives);
    }

    public static void GetSkeletalDatas(List<EngineObject> refs, SceneObject obj, EngineObject[]?[] exclusives)
    {
        // Skeletons in the world and in the interface are separate component types, so both are
        // searched and joined into one sequence.
        var figures = Under<SkeletonRenderer>(obj).Select(static view => view.Data)
            .Concat(Under<SkeletonGraphic>(obj).Select(static view => view.Data));
        foreach (var figure in figures)
            if (figure != null) AddWithSheets(refs, figure, figure.SpriteNames, exclusives);
    }

    public static void GetEffectDatas(List<EngineObject> refs, SceneObject obj, EngineObject[]?[] exclusives)
    {
        foreach (var instance in Under<EffectInstance>(obj)) GetEffectInstanceAssets(refs, instance, exclusives);
    }

    public static void GetEffectInstanceAssets(List<EngineObject> refs, EffectInstance instance,
        EngineObject[]?[] exclusives)
    {
        if (instance.Data != null) AddWithSheets(refs, instance.Data, instance.Data.SpriteNames, exclusives);
    }

    /// <summary>
    /// Inactive objects are included because what they refer to stays in memory as well.
    /// </summary>
    static List<T> Under<T>(SceneObject obj) where T : Component => obj.GetAllBelow<T>(includeInactive: true);

    static void AddWithSheets(List<EngineObject> refs, EngineObject data, IEnumerable<string> sprites,
        EngineObject[]?[] exclusives)
    {
        AddReference(refs, data, exclusives);
        // Names are looked up as sprites, and OfType drops those that yield none. Many sprites may
        // share a sheet; AddReference lists it once.
        foreach (var sprite in sprites.Select(static name => Archives.Get(name, typeof(Sprite))).OfType<Sprite>())
            AddReference(refs, sprite.Texture, exclusives);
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

    /// <summary>
    /// Keeps a list free of nulls, duplicates and whatever the exclusives hold. True means that the
    /// asset was added by this call.
    /// </summary>
    public static bool AddReference(List<EngineObject> refs, EngineObject? asset, EngineObject[]?[] exclusives)
    {
        if (asset == null || Contains(asset, exclusives) || refs.Contains(asset)) return false;
        refs.Add(asset);
        return true;
    }

    /// <summary>
    /// A null array among the exclusives counts as empty, so callers can pass lists they haven't
    /// collected yet.
    /// </summary>
    public static bool Contains(EngineObject asset, EngineObject[]?[] exclusives) =>
        Array.Exists(exclusives, excluded => excluded?.Contains(asset) == true);

    /// <returns>The textures among what was found.</returns>
    public static Texture[] GetReference(List<MemData> datas, SceneObject root, params EngineObject[]?[] exclusives)
    {
        // The entries are appended to datas, which is not cleared, and are not summed;
        // CombineMemData does that.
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
            // Each category gets one entry in dst: Mesh entries of 100 and 50 bytes become one of
            // 150 bytes with num 2. Other fields keep the values of the first entry.
            var at = dst.FindIndex(sum => sum.category == data.category);
            if (at < 0) dst.Add(data);
            else dst[at] = dst[at] with { size = dst[at].size + data.size, num = dst[at].num + data.num };
        }
        // Counts what dst held before the call too, so several sources can be added one after
        // another.
        return dst.Sum(static sum => sum.size);
    }

    public static void AddOverAllTexs(Texture texture)
    {
        if (!overAllTexs.Contains(texture)) overAllTexs.Add(texture);
    }

    /// <summary>Into the log, the largest first.</summary>
    public static void ShowOverAllTexs()
    {
        var lines = overAllTexs.Select(static texture => new OverAllTexInfo(texture.Name, GetMemorySize(texture)))
            .OrderByDescending(static info => info.size)
            .Select(static info =>
                string.Create(CultureInfo.InvariantCulture, $"{info.name} {info.size / 1024f:F1}KB"));
        foreach (var chunk in lines.Chunk(LinesAtOnce)) Log.Info(string.Join('\n', chunk));
    }

    public static void ClearCheckMemory() => overAllTexs.Clear();

    /// <summary>Logs what the active scene holds, by category and by texture.</summary>
    public static void ReportScene()
    {
        var info = new ReferenceInfo();
        var found = new List<MemData>();
        var sums = new List<MemData>();
        // One ReferenceInfo serves all roots, so that an asset used under two of them is counted
        // once.
        foreach (var root in Scenes.Active.Roots) info.Collect(root);
        info.ToMemData(found);
        // This call also fills sums, which the loop below reads.
        Log.Info($"{Scenes.Active.Name}: {MemoryChecker.GetSizeString(CombineMemData(sums, found))}");
        foreach (var sum in sums) Log.Info($"{sum.category} ×{sum.num} {MemoryChecker.GetSizeString(sum.size)}");
        ShowOverAllTexs();
        // Must follow the logging. It lets go of the textures, and the next report starts from an
        // empty list.
        ClearCheckMemory();
    }
}
