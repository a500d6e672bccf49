using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>How large a unit is seen: its own size, what a timeline makes of it, and what it hangs on.</summary>
public sealed class UnitSize(BattleUnit unit)
{
    VectorCurveEvaluator curve = new() { LastValue = Vector3.One };
    bool isOutdated;

    public void Apply() => Stretch(1);

    /// <summary>So many times as high as its own size has it.</summary>
    public void Stretch(float height)
    {
        isOutdated = false;
        unit.Trans.LocalScale = unit.Mirrored(curve.LastValue * unit.UnitScale) * unit.HeldScale
            * new Vector3(1, height, 1);
    }

    public void Follow(TLGeneralClip clip, int puid, int skipFrame)
    {
        if (clip.unitScale is not { IsEmpty: false } || skipFrame >= clip.len)
        {
            DropCurve();
            return;
        }
        curve.Setup(clip.unitScale, clip.len, puid);
        curve.CurFrame = skipFrame;
    }

    public void OnStopTimeline(int puid)
    {
        if (!curve.Enabled || curve.guid != puid) return;
        DropCurve();
        Apply();
    }

    public void DropCurve() => curve = new VectorCurveEvaluator { LastValue = Vector3.One };

    /// <summary>With the next step, what it hangs on counts anew.</summary>
    public void Outdate() => isOutdated = true;

    public void Step()
    {
        if (curve.Enabled)
        {
            if (curve.AddFrame()) DropCurve();
            else curve.LastValue = curve.Curve!.Evaluate(curve.CurFrame * BattleUnit.Fps, Vector3.One);
            isOutdated = true;
        }
        if (isOutdated) Apply();
    }
}
