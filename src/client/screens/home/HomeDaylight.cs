using Vantrel.Platform;

namespace Tessary.UI.Home;

/// <summary>
/// Gives the square the light of the hour. The player on its object has one clip, in which a second stands for an hour.
/// </summary>
public sealed class HomeDaylight : Component
{
    const float Interval = 20;

    [Authored] ClipPlayer day;
    [Authored("take the colour of the light")] Graphic[] lit = [];
    [Authored("take half of it")] Graphic[] halfLit = [];
    [Authored("lamps and windows")] Graphic[] lamps = [];

    float wait;

    [Authored] public Color Light { get; set; } = Color.White;

    [Authored("0 by day, 1 by night")] public float Lamps { get; set; }

    protected override void OnEnabled() => wait = 0;

    protected override void OnUpdate()
    {
        wait -= Time.Delta;
        if (wait > 0) return;
        wait = Interval;
        day[day.DefaultClip!.Name].Time = (float)Clock.Now.TimeOfDay.TotalHours;
        day.Play();
    }

    /// <summary>Once the clip has set the hour, it rests until the next one.</summary>
    protected override void OnLateUpdate()
    {
        if (!day.IsPlaying) return;
        day.Stop();
        var half = Color.Lerp(Color.White, Light, 0.5f);
        foreach (var graphic in lit) graphic.Color = Light;
        foreach (var graphic in halfLit) graphic.Color = half with { A = graphic.Color.A };
        foreach (var graphic in lamps)
        {
            graphic.Owner.Active = Lamps > 0;
            graphic.Color = Color.White with { A = Lamps };
        }
    }
}
