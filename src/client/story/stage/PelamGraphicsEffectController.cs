using Vantrel.Effects;

namespace Ovrane.Pelam;

/// <summary>The effects in a story's scene, by the ids that the scenario gives them.</summary>
public sealed class PelamGraphicsEffectController : Component
{
    /// <summary>Lets an effect end gently.</summary>
    const int StopTrigger = 7;

    /// <param name="loop">Plays in all; below 1 without end.</param>
    sealed record EffectInfo(EffectInstance effect, int loop)
    {
        public int loopCount;
    }

    [Authored] PelamHeadquarters headquarters;

    readonly Dictionary<int, string> registerIds = [];
    readonly Dictionary<int, EffectInfo> effectMap = [];

    /// <summary>An id that the settings don't know shows nothing.</summary>
    public void RegisterEffect(int effectId)
    {
        if (headquarters.Settings.GetEffectNameById(effectId) is { } name) registerIds[effectId] = name;
    }

    public void AssetLoad()
    {
        foreach (var name in registerIds.Values)
            headquarters.ResourceManager.Register(PelamConstants.EffectArchive, name, typeof(SceneObject));
    }

    public bool IsExist(int id) => GetEffect(id) != null;
    public EffectInstance? GetEffect(int id) => effectMap.GetValueOrDefault(id)?.effect;

    /// <summary>One that has this id already plays again, at the new place.</summary>
    public EffectInstance? PlayEffect(int id, int effectId, Vector3 pos, Vector3 rot, Vector3 scale, float speed,
        int loop)
    {
        var effect = IsExist(id) ? GetEffect(id) : CreateEffect(effectId);
        if (effect == null) return null;
        effect.Transform.LocalPosition = pos;
        effect.Transform.LocalAngles = rot;
        effect.Transform.LocalScale = scale;
        effect.Speed = speed;
        effect.Loops = false;
        effect.ReleasesItself = false;
        effect.Enabled = effect.Owner.Active = true;
        effect.Play();
        effectMap[id] = new(effect, loop);
        return effect;
    }

    /// <summary>The id is free at once.</summary>
    public void StopEffect(int id, PelamEffectStopType stopType)
    {
        if (!effectMap.Remove(id, out var info) || info.effect == null) return;
        if (stopType == PelamEffectStopType.Force) info.effect.Stop();
        else info.effect.KickTrigger(StopTrigger);
    }

    public void PauseEffect(int id)
    {
        if (GetEffect(id) is { Exists: true, IsPlaying: true, IsPaused: false } effect) effect.Pause();
    }

    public void RemoveEffect(int id)
    {
        if (effectMap.Remove(id, out var info) && info.effect != null) Destroy(info.effect.Owner);
    }

    /// <summary>Each frame: what has ended plays again, as often as it was asked to.</summary>
    public void Replay()
    {
        foreach (var (id, info) in effectMap)
        {
            if (info.effect != null && !info.effect.HasEnded) continue;
            if (info.effect == null || info.loop >= 1 && ++info.loopCount >= info.loop) effectMap.Remove(id);
            else info.effect.Play();
        }
    }

    public void Destroy()
    {
        foreach (var id in effectMap.Keys) RemoveEffect(id);
        registerIds.Clear();
    }

    EffectInstance? CreateEffect(int effectId)
    {
        var template = headquarters.ResourceManager.GetResource<SceneObject>(PelamConstants.EffectArchive,
            registerIds.GetValueOrDefault(effectId, ""));
        if (template == null) return null;
        var copy = template.Copy(Transform);
        copy.SetLayer(PelamConstants.ObjectLayer, recursive: true);
        return copy.GetBelow<EffectInstance>(includeInactive: true);
    }
}
