/*
 * Flies an effect from a place on the map to the header, then lets the header count. Fly puts the
 * effect on the common canvas and chains the steps: flight, End trigger, arrived, the header's
 * count, counted. GoldMineGet uses it for gold and disposes the harvest on arrival. Running
 * effects are kept in flying, because they don't belong to the map's objects and have to be
 * removed with it.
 */
using Vantrel.Effects;

namespace Tessary.AreaMap;

/// <summary>Lets a harvest fly over everything to where it is counted.</summary>
public abstract class HarvestFlight : Component
{
    protected const float MapScale = 500, MapFlightTime = 1;

    [Authored] Camera mapCamera;

    readonly List<EffectInstance> flying = [];

    protected static HeaderRenderer? Header => CommonUIManager.Instance.HeaderRenderer;

    protected Vector2 OnScreen(Vector3 onMap) => mapCamera.WorldToScreen(onMap).AsVector2();

    /// <param name="from">On the screen.</param>
    /// <param name="to">Before the cover's camera, as the header's places are.</param>
    /// <param name="arrived">Called as the header begins to count.</param>
    /// <param name="counted">Called when it has.</param>
    protected void Fly(SceneObject template, float scale, Vector2 from, Vector3 to, float seconds,
        HeaderRenderer.UpdateType count, Action? arrived = null, Action? counted = null)
    {
        var common = CommonUIManager.Instance;
        var effect = common.CreateEffect(template, common.CommonCanvas.Transform, new(from, 1), new(scale), "")!;
        // Effects release themselves, so the ones already gone are dropped here before the new one
        // is added.
        flying.RemoveAll(static old => old == null);
        flying.Add(effect);
        effect.Owner.Active = true;
        effect.ReleasesItself = true;
        effect.Play();
        GameSound.PlaySe((uint)SeId.Absorp);
        effect.Transform.MoveWorldTo(to, seconds).With(Ease.InCubic).OnComplete(() =>
        {
            effect.KickTrigger(EffectTrigger.End);
            // Runs before the header is asked to count, so whatever the caller held back is
            // released by then.
            arrived?.Invoke();
            // If the header is gone or has no count to run, Done follows at once.
            if (Header != null && Header.ApplyAssetsAreaMap(count) is { } counting) counting.OnComplete(Done);
            else Done();
        });

        void Done()
        {
            // The count can outlast this component, and then the callback is dropped.
            if (this != null) counted?.Invoke();
        }
    }

    /// <summary>The cover outlives the map.</summary>
    protected override void OnDestroyed()
    {
        foreach (var effect in flying)
            if (effect != null) Destroy(effect.Owner);
    }
}

public sealed class GoldMineGet : HarvestFlight
{
    [Authored("template")] SceneObject getEffects;

    public void PlayGetEffect(Vector3 pos, IDisposable? harvest)
    {
        if (Header == null) return;
        Fly(getEffects, MapScale, OnScreen(pos), Header.GetGoldIconPos(), MapFlightTime,
            HeaderRenderer.UpdateType.Zell, arrived: harvest is null ? null : harvest.Dispose);
    }
}
