/*
 * Builds its groups from content once loaded, then registers with SoundMixer until it is
 * destroyed. OnLoaded stores a getter and a setter under each setting's name, and TryGet and Set
 * look them up there, so before loading every name is unknown.
 */
namespace Vantrel.Audio;

/// <summary>The groups that sounds play through, and their settings by name: "SeVolume", "Se.SFX.Room" …</summary>
public sealed class AudioMixer : DataAsset
{
    [Authored("groups, each after its parent")] MixerGroupInfo[] groups = [];
    readonly Dictionary<string, (Func<float> Get, Action<float> Set)> parameters = [];
    readonly List<MixerGroup> made = [];

    public IReadOnlyList<MixerGroup> Groups => made;

    public MixerGroup? FindGroup(string name)
    {
        foreach (var group in made)
            if (group.Name == name) return group;
        return null;
    }

    /// <summary>False for an unknown name.</summary>
    public bool TryGet(string parameter, out float value)
    {
        var isKnown = parameters.TryGetValue(parameter, out var access);
        value = isKnown ? access.Get() : 0;
        return isKnown;
    }

    /// <summary>False for an unknown name.</summary>
    public bool Set(string parameter, float value)
    {
        if (!parameters.TryGetValue(parameter, out var access)) return false;
        access.Set(value);
        return true;
    }

    protected override void OnLoaded()
    {
        foreach (var info in groups)
        {
            // FindGroup sees just the groups made so far: a child listed before its parent gets
            // null, and so plays straight to the output.
            var group = new MixerGroup(info.Name, FindGroup(info.Parent), info.Reverb);
            made.Add(group);
            // For a name used twice the later group takes over this setting, while FindGroup still
            // gives the first.
            parameters[info.Name + "Volume"] = (() => group.Volume, value => group.Volume = value);
            if (group.Reverb is not { } reverb) continue;
            foreach (var setting in Enum.GetValues<ReverbSetting>())
                parameters[$"{info.Name}.SFX.{setting}"] = (() => reverb[setting], value => reverb[setting] = value);
        }
        SoundMixer.Add(this);
    }

    protected override void OnDestroyed() => SoundMixer.Remove(this);
}

/// <summary>A group of a mixer as content describes it.</summary>
[AuthoredRecord]
public sealed class MixerGroupInfo
{
    public string Name = "";
    public string Parent = "";
    public bool Reverb;
}
