/*
 * Plays the flight of light that shows experience being gained. SpawnGetExpEffect copies the
 * effect, and one sequence dims the screen, kicks the effect's triggers, moves it to the header's
 * bar and reports back. Only at its end does the effect enter effectList, where OnUpdate destroys
 * it once it stops playing. Dispose cuts this short by completing the sequence and destroying what
 * is listed.
 */
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>A light that bursts in the middle of the screen and flies into the header's experience bar.</summary>
public class ExpGetEffect : Component
{
    public const int TrailBlueTrigger = 1, TrailRedTrigger = 2, TrailYellowTrigger = 3, TrailWhiteTrigger = 4;
    public const int TrailUnlockTrigger = 7;
    public const int HitBlueTrigger = 11, HitRedTrigger = 12, HitYellowTrigger = 13, HitWhiteTrigger = 14;
    public const int HitBlueLTrigger = 21, HitRedLTrigger = 22;

    const float EffectScale = 500;
    const float MaskAlpha = 0.5f;
    const float PhaseSeconds = 0.25f, FlightSeconds = 0.33f;
    const uint BurstSe = 100680, ArrivalSe = 100500;

    [Authored("switched off")] SceneObject effectTemplate;
    [Authored("dims the screen meanwhile")] Image grayMask;

    /// <summary>They may still be dying down.</summary>
    readonly List<EffectInstance> effectList = [];
    Sequence? seq;

    public void SpawnGetExpEffect(Action? callback)
    {
        var effect = Create();
        effect.Play();
        effect.KickTrigger(HitYellowTrigger);
        GameSound.PlaySe(BurstSe);
        grayMask.Color = grayMask.Color.WithAlpha(0);
        grayMask.Owner.Active = true;
        var header = CommonUIManager.Instance.HeaderRenderer;
        // Without a header the target is where the effect already stands, so it stays in place but
        // the steps and the callback still run.
        var target = header != null ? header.GetExpUIPos() : effect.Transform.Position;
        // With the constants above, the trail starts at 0.25 s, the flight at 0.5, the second hit
        // comes at 0.83, the unlock at 1.08 and the end at 1.33.
        seq = new Sequence().OwnedBy(this)
            .Append(grayMask.FadeTo(MaskAlpha, PhaseSeconds))
            .Append(() => effect.KickTrigger(TrailYellowTrigger))
            .AppendPause(PhaseSeconds)
            .Append(effect.Transform.MoveWorldTo(target, FlightSeconds))
            .Append(() =>
            {
                effect.KickTrigger(HitYellowTrigger);
                GameSound.PlaySe(ArrivalSe);
            })
            .AppendPause(PhaseSeconds)
            .Append(() => effect.KickTrigger(TrailUnlockTrigger))
            .Append(grayMask.FadeTo(0, PhaseSeconds))
            .OnComplete(() =>
            {
                effectList.Add(effect);
                grayMask.Owner.Active = false;
                callback?.Invoke();
            });
    }

    /// <summary>Ends what runs, with its callback.</summary>
    public void Dispose()
    {
        // Comes first, because completing puts the running effect into effectList, and the loop
        // below then destroys it too.
        seq?.Complete();
        seq = null;
        foreach (var effect in effectList) Destroy(effect.Owner);
        effectList.Clear();
    }

    /// <summary>In the middle of the screen, on the plane of the interface.</summary>
    EffectInstance Create()
    {
        var effect = effectTemplate.Copy(Transform);
        effect.SetLayer(Layers.Find("UI"), recursive: true);
        effect.Transform.LocalScale = new Vector3(EffectScale);
        effect.Active = true;
        if (CommonUIManager.Instance.GetCoverCamera() is { } camera)
        {
            // The distance along the camera's view to this object, which ScreenToWorld takes as z:
            // an object 100 ahead gives 100, even if it is also 30 to the side.
            var depth = Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward);
            effect.Transform.Position = camera.ScreenToWorld(new Vector3(Screen.Width / 2, Screen.Height / 2, depth));
        }
        return effect.Need<EffectInstance>("");
    }

    protected override void OnUpdate()
    {
        // Backwards, so that RemoveAt doesn't shift entries still to be checked.
        for (var i = effectList.Count - 1; i >= 0; i--)
        {
            if (effectList[i].IsPlaying) continue;
            Destroy(effectList[i].Owner);
            effectList.RemoveAt(i);
        }
    }
}
