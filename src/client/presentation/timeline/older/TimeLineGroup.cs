using Vantrel.Assets;

namespace Ovrane.TimeLine;

/// <summary>The timelines of one figure in their older form: flat lists of events. Battles don't play it.</summary>
public sealed class TimeLineGroup : DataAsset
{
    [Authored] public int Version;
    [Authored] uint motionGuid;
    [Authored] public TimeLineFlowData[] TimeLines = [];

    public uint MotionGuid { set => motionGuid = value; }

    public uint EnemyMasterId => motionGuid;

    public TimeLineFlowData? GetTimeLine(uint timeLineId) =>
        Array.Find(TimeLines, flow => flow.TimeLineId == timeLineId);

    /// <summary>The flows are shared with the base. One that has none changes nothing.</summary>
    public void Copy(TimeLineGroup? baseGroup)
    {
        if (baseGroup != null && baseGroup.TimeLines.Length > 0) TimeLines = [.. baseGroup.TimeLines];
    }
}

[AuthoredRecord]
public sealed class TimeLineFlowData
{
    public uint TimeLineId;

    /// <summary>In frames.</summary>
    public ushort Length;

    public TimeLineData[] TimeLineDatas = [];

    /// <summary>Takes the base's events, if it has any, and keeps its own id and length.</summary>
    public void Copy(TimeLineFlowData baseTimeLine)
    {
        if (baseTimeLine.TimeLineDatas.Length > 0) TimeLineDatas = [.. baseTimeLine.TimeLineDatas];
    }
}

/// <summary>One event. Of its records only that of its type counts.</summary>
[AuthoredRecord]
public struct TimeLineData
{
    public int RaiseFrame;
    public TimeLineEventType EventType;
    public int Frame;
    public uint GUID, LinkGUID;
    public int Order;
    public BulletPlayEvent BulletPlayEvent;
    public SoundPlayEvent SoundPlayEvent;
    public MoveEvent MoveEvent;
    public UnitStopEvent UnitStopEvent;
    public CameraEvent CameraEvent;
    public MotionChangeEvent MotionChangeEvent;
}

public enum TimeLineEventType
{
    BulletPlay, SoundPlay, MoveEvent, UnitStopEvent, TargetMoveEvent, CameraEvent, ConditionsEvent, MotionChange,
    GroundCancel, GroundRestart, SkyCancel, SkyRestart, TimeStop,
}

public enum DirChangeType { Self, ToEnemy }

public enum EffectBindType { None, Self, TargetNode }

public enum SoundPlayerType { Bgm, Common, Voice, Home, Battle, Enemy, Ambient }

public enum MotionMode { Standby, Main }
