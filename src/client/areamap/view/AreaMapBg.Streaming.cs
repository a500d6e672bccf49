/*
 * Streams the land's textures in two stages through one resource group. InitStreaming loads all
 * small textures in one batch, shows them, and only then sets the camera, without which
 * UpdateVisibility never reaches TriggerLoading. After that, each UpdateVisibility marks the
 * wanted textures important, and TriggerLoading queues them, advances the single load and puts
 * small textures back on tiles out of view.
 */
using Tessary.Resources;
using Vantrel.Assets;

namespace Tessary.Scene;

/// <summary>
/// The land's tiles show small textures. Those in the close view get their full ones, one at a time, and give them up
/// when they leave it.
/// </summary>
public sealed partial class AreaMapBg
{
    const string TexGroupName = "AreaMapTex", TexBundleName = "areamap";
    const float RefreshDelay = 1;

    sealed class TextureInfo(string textureName)
    {
        public readonly string textureName = textureName, smallTextureName = $"{textureName}_1";
        public readonly List<MeshRenderer> referer = [];
        public Texture smallTexture = Texture.White;
        public bool important, isLoaded, isLoading;

        /// <summary>The archive lacks it: it isn't asked for again.</summary>
        public bool isMissing;

        public void Show(Texture texture)
        {
            foreach (var renderer in referer) renderer.Material.MainTexture = texture;
        }
    }

    readonly List<TextureInfo> textureInfos = [];
    readonly Queue<TextureInfo> loadingPreserveMeshes = [];
    TextureInfo? loading;
    bool shouldBeRefresh;
    float refreshTime;

    static ResourceGroupManager Rgm => AppManager.Instance.ResourceGroupManager;

    bool IsLoading => loading is not null || loadingPreserveMeshes.Count > 0;

    /// <summary>Ends when all that the camera sees is sharp.</summary>
    public IEnumerator InitStreaming(Camera camera)
    {
        Rgm.AddArray(TexGroupName, TexBundleName, textureInfos.Select(static info => info.smallTextureName),
            typeof(Texture));
        var batch = Rgm.LoadGroupAsync(TexGroupName);
        yield return batch;
        foreach (var info in textureInfos)
        {
            if (batch?.GetAsset<Texture>(TexBundleName, info.smallTextureName) is not { Exists: true } small) continue;
            info.smallTexture = small;
            info.Show(small);
        }
        EndBatch(batch);
        cachedMapCamera = camera;
        // One frame passes before the first test, so that a visibility pass can fill the queue. A
        // hidden ground or a cleared camera stops the loading, so waiting on would never end.
        do yield return null;
        while (IsLoading && showBg && cachedMapCamera != null);
    }

    TextureInfo Share(string name, MeshRenderer renderer)
    {
        // Tiles of one name share an entry: one load serves them all.
        var info = textureInfos.Find(known => known.textureName == name);
        if (info is null)
        {
            info = new TextureInfo(name);
            textureInfos.Add(info);
        }
        info.referer.Add(renderer);
        return info;
    }

    void TriggerLoading()
    {
        foreach (var info in textureInfos)
        {
            // isLoading holds from queueing on, so later passes don't queue it twice. One that
            // leaves the view meanwhile still loads, and a later pass drops it.
            if (info is { important: true, isLoaded: false, isLoading: false, isMissing: false })
            {
                info.isLoading = true;
                loadingPreserveMeshes.Enqueue(info);
            }
            else if (info is { important: false, isLoaded: true })
            {
                info.isLoaded = false;
                shouldBeRefresh = true;
                info.Show(info.smallTexture);
            }
        }
        if (IsLoading) UpdateLoading();
        // Each busy frame puts off the clean-up: if scrolling stops at 10.0, FreeUnused runs from
        // 11.0 on, once for all textures dropped by then.
        if (IsLoading || isScrolling) refreshTime = Time.Now + RefreshDelay;
        if (!shouldBeRefresh || Time.Now < refreshTime) return;
        shouldBeRefresh = false;
        Archives.FreeUnused();
    }

    /// <summary>
    /// Call it only while IsLoading, or the queue may be empty. Each call polls the same group
    /// until its batch is done; a null batch marks the texture missing.
    /// </summary>
    void UpdateLoading()
    {
        if (loading is null)
        {
            loading = loadingPreserveMeshes.Dequeue();
            Rgm.Add(TexGroupName, TexBundleName, loading.textureName, typeof(Texture));
        }
        var batch = Rgm.LoadGroupAsync(TexGroupName);
        if (batch is { IsDone: false }) return;
        var texture = batch?.GetAsset<Texture>(TexBundleName, loading.textureName);
        if (texture != null) loading.Show(texture);
        loading.isLoading = false;
        loading.isLoaded = texture != null;
        loading.isMissing = texture == null;
        loading = null;
        EndBatch(batch);
    }

    /// <summary>
    /// Empties the shared group, so that the next load starts with its own names only.
    /// </summary>
    static void EndBatch(AssetBundleLoadAssetContainerOperation? batch)
    {
        Rgm.RemoveGroup(TexGroupName);
        batch?.Dispose();
    }
}
