using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>
/// The colour that timelines give a unit. Their fades multiply their colours, and the most transparent one wins.
/// </summary>
public sealed class SkillTint
{
    readonly List<VectorCurveEvaluator> colors = [];
    readonly List<FloatCurveEvaluator> opacities = [];
    bool isTinted;
    float opacity = 1;

    public void Add(TLVectorCurve curve, int length, int puid)
    {
        var cursor = new VectorCurveEvaluator();
        cursor.Setup(curve, length, puid);
        colors.Add(cursor);
    }

    public void Add(TLFloatCurve curve, int length, int puid)
    {
        var cursor = new FloatCurveEvaluator();
        cursor.Setup(curve, length, puid);
        opacities.Add(cursor);
    }

    /// <param name="steps">Or else the fades stay where they are.</param>
    public void Apply(BattleUnitRindle figure, bool steps)
    {
        var isFading = colors.Count + opacities.Count > 0;
        if (!isFading && !isTinted) return;
        // Once more after the last fade, to be white again.
        isTinted = isFading;
        var color = Vector3.One;
        opacity = 1;
        for (var i = colors.Count - 1; i >= 0; i--)
        {
            var cursor = colors[i];
            if (steps && cursor.AddFrame()) colors.RemoveAt(i);
            else colors[i] = cursor;
            color *= cursor.Curve!.Evaluate(cursor.CurFrame * BattleUnit.Fps, Vector3.One);
        }
        for (var i = opacities.Count - 1; i >= 0; i--)
        {
            var cursor = opacities[i];
            if (steps && cursor.AddFrame()) opacities.RemoveAt(i);
            else opacities[i] = cursor;
            opacity = MathF.Min(opacity, cursor.Curve!.Evaluate(cursor.CurFrame * BattleUnit.Fps, 1f));
        }
        figure.SetSkillColor(new Color(color.X, color.Y, color.Z, opacity));
    }

    /// <summary>Who is half in sight is solid from now on; who is gone comes back when the timeline says so.</summary>
    public void EndFade(BattleUnitRindle figure)
    {
        if (opacity is <= 0 or >= 1) return;
        opacities.Clear();
        Apply(figure, steps: false);
    }

    public void OnStopTimeline(int puid)
    {
        for (var i = colors.Count - 1; i >= 0; i--)
            if (colors[i].guid == puid) colors.RemoveAt(i);
        for (var i = opacities.Count - 1; i >= 0; i--)
            if (opacities[i].guid == puid) opacities.RemoveAt(i);
    }

    public void Clear()
    {
        colors.Clear();
        opacities.Clear();
    }
}
