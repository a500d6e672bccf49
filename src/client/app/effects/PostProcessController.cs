using Tessary.Resources;
using Vantrel.Assets;

namespace Tessary;

/// <summary>Fits the full-screen effects of loaded scenes to their mood and to the player's settings.</summary>
public sealed class PostProcessController
{
    const string ArchiveName = "common", unitGroup = "Unit1", envEffectGroup = "EnvEffect";

    AssetBundleLoadAssetOperation? op;
    PostProfile?[] profiles = [];

    /// <summary>The profiles have come, or there are none.</summary>
    public bool IsDone { get; private set; }

    public void Setup() =>
        op ??= AssetBundleManager.LoadAssetAsync(ArchiveName, nameof(PostProcessProfileData),
            typeof(PostProcessProfileData));

    public void Update()
    {
        if (op is not { IsDone: true }) return;
        if (op.GetAsset<PostProcessProfileData>() is { } data) profiles = data.profiles;
        DropLoad();
        IsDone = true;
    }

    public void Destroy()
    {
        DropLoad();
        profiles = [];
        IsDone = false;
    }

    /// <summary>Gives all volumes of the scene the profile of that mood, if there is one.</summary>
    public void SettingPostEffectProfile(Vantrel.Scene scene, PostProcessTypes type)
    {
        if (type < 0 || (int)type >= profiles.Length || profiles[(int)type] is not { Exists: true } profile) return;
        foreach (var root in scene.Roots)
            foreach (var volume in root.GetAllBelow<PostVolume>(includeInactive: true)) volume.Profile = profile;
    }

    /// <summary>Moves the scene's units to a layer.</summary>
    public void SettingObjectLayer(Vantrel.Scene scene, int layer)
    {
        foreach (var root in scene.Roots)
            root.SetFindRecursively(unitGroup, unit =>
            {
                unit.SetLayerRecursively(layer);
                return true;
            });
    }

    /// <summary>Switches the effects of the scene's surroundings off. They don't come back.</summary>
    public void ActiveEnvEffect(Vantrel.Scene scene, bool active)
    {
        if (active) return;
        foreach (var root in scene.Roots)
            root.SetFindRecursively(envEffectGroup, static effect =>
            {
                effect.Active = false;
                return true;
            });
    }

    /// <summary>Switches the cameras' part in those effects on or off.</summary>
    public void SwitchPostEffect(Vantrel.Scene scene, bool enable)
    {
        var mask = Layers.Mask(envEffectGroup);
        foreach (var root in scene.Roots)
            foreach (var layer in root.GetAllBelow<PostLayer>(includeInactive: true))
                if ((layer.VolumeMask & mask) != 0) layer.Enabled = enable;
    }

    void DropLoad()
    {
        op?.Dispose();
        op = null;
    }
}

public sealed class PostProcessProfileData : DataAsset
{
    [Authored("one for each of PostProcessTypes")] public PostProfile?[] profiles = [];
}

/// <summary>Moods of a scene, each with its own full-screen effects.</summary>
public enum PostProcessTypes
{
    /// <summary>The scene keeps its own.</summary>
    AsIs = -1,
    Battle = 0,
    Adv = 1,
}
