using Ovrane.Timeline;
using Vantrel.Content.Timelines;

namespace Vantrel.Tests;

/// <summary>Timelines that a test writes in the source form, brought through the stored one.</summary>
static class WrittenTimeline
{
    /// <param name="lines">Joined by "|".</param>
    public static TLBaseClip Segment(string lines, string head = "skill test")
    {
        var source = $"{head}\n  {lines.Replace("|", "\n  ")}";
        var stored = TimelineWriter.Write(TimelineSource.Read([(source, "test")], _ => null)[0].Timeline);
        return ((TLSaveData)DataAsset.Read(stored, "test", null)).ToClip().childs[0];
    }
}
