using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Ovrane.Timeline.TLBaseEvent;

namespace Tessary.Battle.Unit;

// Which way it faces, and what timelines make of its size and tint. All art faces left.
public abstract partial class BattleUnit
{
    public int Layer;
    public bool ToUpperLayer;
    public int ScaleType;
    public int CameraZoomRate;

    public DirectionType Direction { get; set; }
    public float UnitScale { get; set; }
    public TransparentFlag transparentFlg { get; set; }

    /// <summary>It is away, or a time stop keeps it out of the picture.</summary>
    public bool HideFlg => Presence.IsAway || Holds.IsHidden;

    /// <summary>An offset that was given for a unit facing left, for the way this one faces.</summary>
    public Vector3 Mirrored(Vector3 offset) =>
        Direction == DirectionType.Right ? offset with { X = -offset.X } : offset;

    public void ChangeDirection(DirectionType dir, bool applyToSubUnit)
    {
        Direction = dir;
        Rindle.SetDirection(dir);
        if (!applyToSubUnit) return;
        foreach (var sub in SubUnits)
            if (sub.attachment is not { IsTurned: false }) sub.ChangeDirection(dir, true);
    }

    public void SetDirection(DirType code, bool applyToSubUnit)
    {
        DirectionType? dir = code switch
        {
            DirType.Target when TargetUnit != null => BattleUtils.ConvertToDirection(WayToTarget.x),
            DirType.Reverse => BattleUtils.OppositDir(Direction),
            DirType.Left => DirectionType.Left,
            DirType.Right => DirectionType.Right,
            DirType.SameAsMain when MainUnit != null => MainUnit.Direction,
            _ => null,
        };
        if (dir != null) ChangeDirection(dir.Value, applyToSubUnit);
    }

    /// <param name="unit">Its target when none is given.</param>
    public void ChangeDirectionToTarget(BattleUnit? unit = null)
    {
        if (unit == null) unit = TargetUnit;
        if (unit != null) TurnTowards(unit.position.x - position.x);
    }

    internal bool TurnTowards(int diffX)
    {
        var before = Direction;
        if (diffX != 0) ChangeDirection(BattleUtils.ConvertToDirection(diffX), true);
        return Direction != before;
    }

    public void SetScaleEvent(TLGeneralClip clip, int guid, int skipFrame) => Size.Follow(clip, guid, skipFrame);

    public void SetColorFadeEvent(TLColorFadeClip clip, int guid)
    {
        if (clip.hasCFlg(TLColorFadeClip.CFlags.useXYZ) && clip.xyz != null) SkillTint.Add(clip.xyz, clip.len, guid);
        if (clip.hasCFlg(TLColorFadeClip.CFlags.useW) && clip.w != null) SkillTint.Add(clip.w, clip.len, guid);
        SkillTint.Apply(Rindle, steps: false);
    }

    /// <summary>Whatever skill had taken it out of sight: if it is on its way back, it is there now.</summary>
    public void EndFadeIn()
    {
        Rindle.Rindle.EndFadeIn();
        SkillTint.EndFade(Rindle);
        Rindle.ApplyColor();
    }

    /// <summary>Takes back what that timeline did to its looks.</summary>
    public void OnStopTimeline(int guid)
    {
        Size.OnStopTimeline(guid);
        SkillTint.OnStopTimeline(guid);
        Visibility.ShowRing(true, guid);
    }

    public void SetLayer(int layer)
    {
        if (Layer == layer || !Rindle.IsReady()) return;
        Layer = layer;
        Owner.SetLayer(layer, recursive: true);
    }
}
