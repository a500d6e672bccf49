/*
 * Checks the older timeline format on a small group read from JSON: how its keys become curves,
 * and what copying a group or a flow shares. Flow 2 has a single event and flow 1 has none, which
 * makes flow 1 useful as an empty source. Both tests read the group that the constructor builds.
 */
using Ovrane.TimeLine;
using Tessary.Battle.Skill;

namespace Vantrel.Tests;

public sealed class OlderTimelineTests : EngineTest
{
    readonly TimeLineGroup group;

    public OlderTimelineTests() => group = (TimeLineGroup)DataAsset.Read("""
        { "asset": "TimeLineGroup", "motionGuid": 6, "TimeLines": [
          { "TimeLineId": 1 },
          { "TimeLineId": 2, "Length": 30, "TimeLineDatas": [
            { "RaiseFrame": 4, "EventType": 2, "MoveEvent": { "X": { "ActiveCount": 2,
              "Key1": { "outTangent": 4 },
              "Key2": { "time": 1, "value": 4, "inTangent": 4 },
              "Key3": { "time": 2, "value": 9 } } } } ] } ] }
        """u8, "older.asset", null);

    [Fact]
    public void ACurveGoesThroughTheActiveKeysOnly()
    {
        var move = group.GetTimeLine(2)!.TimeLineDatas[0].MoveEvent;
        var curve = SkillTimeLinePlayerManager.CreateCurve(move.X);
        // ActiveCount 2 leaves out the third key. The first two form a line of slope 4, giving 1
        // at 0.25, and past the last active key the value stays at 4 instead of reaching 9.
        Assert.Equal((1f, 4f), (curve.Evaluate(0.25f), curve.Evaluate(2)));
        Assert.True(SkillTimeLinePlayerManager.CreateCurve(move.Y).Keys.IsEmpty);
    }

    [Fact]
    public void AGroupSharesItsFlowsAndAFlowCopiesItsEvents()
    {
        var copy = new TimeLineGroup();
        var flow = new TimeLineFlowData { TimeLineId = 7 };
        copy.Copy(group);
        // Copying an empty group does not clear the flows already there. The id of 6, stored as
        // motionGuid, is not copied.
        copy.Copy(new TimeLineGroup());
        Assert.Same(group.GetTimeLine(2), copy.GetTimeLine(2));
        Assert.Equal((6u, 0u, null), (group.EnemyMasterId, copy.EnemyMasterId, copy.GetTimeLine(3)));

        flow.Copy(group.GetTimeLine(2)!);
        // An empty flow likewise leaves the copied event in place. Raising its frame gives 5 here
        // and leaves 4 in the source, and the flow keeps its own id 7.
        flow.Copy(group.GetTimeLine(1)!);
        flow.TimeLineDatas[0].RaiseFrame++;
        Assert.Equal((7u, 5, 4),
            (flow.TimeLineId, flow.TimeLineDatas[0].RaiseFrame, group.TimeLines[1].TimeLineDatas[0].RaiseFrame));
    }
}
