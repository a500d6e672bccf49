/*
 * Flattens a tree of clips into lists, one for each class of clip, and writes them as JSON.
 * AddChildren copies the children of a clip into these lists through Record, notes for each list
 * where they begin and how many there are, and then does the same for each child. The lists and
 * the guid counter belong to one writer, so Write makes a new one for each timeline.
 * LeaveOutDefaults then trims the JSON before the asset name is put in front.
 */
using System.Collections;
using System.Text;
using System.Text.Json.Nodes;
using Ovrane.Timeline;
using Vantrel.Platform;

namespace Vantrel.Content.Timelines;

/// <summary>Brings a tree of clips into the stored form. Clips and stored records name their fields alike.</summary>
public sealed class TimelineWriter
{
    const int Version = 1;

    /// <summary>The list that holds each class of clip.</summary>
    static readonly Dictionary<Type, string> lists = new()
    {
        [typeof(TLBaseClip)] = nameof(ClipContainer.generics),
        [typeof(TLEventClip)] = nameof(ClipContainer.events),
        [typeof(TLColliderClip)] = nameof(ClipContainer.colliders),
        [typeof(TLAnchorClip)] = nameof(ClipContainer.anchors),
        [typeof(TLMuzzleClip)] = nameof(ClipContainer.muzzles),
        [typeof(TLShadowClip)] = nameof(ClipContainer.shadows),
        [typeof(TLColorFadeClip)] = nameof(ClipContainer.colorFades),
        [typeof(TLBulletClip)] = nameof(ClipContainer.bullets),
        [typeof(TLMoveClip)] = nameof(ClipContainer.moves),
        [typeof(TLMotionClip)] = nameof(ClipContainer.motions),
        [typeof(TLCameraClip)] = nameof(ClipContainer.cameras),
        [typeof(TLGeneralClip)] = nameof(ClipContainer.generals),
        [typeof(TLCurveClip)] = nameof(ClipContainer.curves),
    };

    readonly TLSaveData saved = new() { version = Version };
    /// <summary>
    /// Counted up before use, so the first guid is 1. The same tree gets the same guids each time,
    /// while an added clip shifts those recorded after it.
    /// </summary>
    int lastGuid;

    /// <summary>A data asset. Each clip gets a guid by its place.</summary>
    public static byte[] Write(TLData timeline)
    {
        var writer = new TimelineWriter();
        writer.AddChildren(timeline, writer.saved.childs);
        var json = JsonNode.Parse(Json.Write(writer.saved))!.AsObject();
        LeaveOutDefaults(json);
        // Put in after the trimming, and at the first place in the object.
        json.Insert(0, "asset", nameof(TLSaveData));
        return Encoding.UTF8.GetBytes(json.ToJsonString());
    }

    /// <summary>Siblings of one kind must lie side by side, so their own children come after them all.</summary>
    void AddChildren(TLBaseClip parent, ChildInfo ranges)
    {
        var added = new List<(TLBaseClip Clip, TLSaveClip Record)>();
        // The lookup goes by exact class: one missing from lists throws, even if its base class is
        // there. A new class needs its entry and a field of that name in both ClipContainer and
        // ChildInfo.
        foreach (var siblings in parent.childs.GroupBy(static clip => lists[clip.GetType()]))
        {
            var field = typeof(ClipContainer).GetField(siblings.Key)!;
            var list = (IList)field.GetValue(saved.clips)!;
            // Start and count, taken before the records are added: two siblings in a list that
            // already holds 3 give [3, 2].
            typeof(ChildInfo).GetField(siblings.Key)!.SetValue(ranges, new[] { list.Count, siblings.Count() });
            foreach (var clip in siblings)
            {
                added.Add((clip, Record(clip, field.FieldType.GenericTypeArguments[0])));
                list.Add(added[^1].Record);
            }
        }
        // Going down inside the loop above could put grandchildren of the same class between
        // siblings, and the range would then cover the wrong records.
        foreach (var (clip, record) in added) AddChildren(clip, record.childs);
    }

    TLSaveClip Record(TLBaseClip clip, Type type)
    {
        var record = (TLSaveClip)Activator.CreateInstance(type)!;
        // Copies by name, so each public field of the record must exist on the clip with a fitting
        // type. The childs differ, being clips on one side and ranges on the other, and
        // AddChildren fills them.
        foreach (var field in type.GetFields().Where(static field => field.Name != nameof(TLSaveClip.childs)))
            field.SetValue(record, clip.GetType().GetField(field.Name)!.GetValue(clip));
        record.guid = ++lastGuid;
        return record;
    }

    /// <returns>True when nothing is left of it.</returns>
    static bool LeaveOutDefaults(JsonNode? node)
    {
        switch (node)
        {
            case JsonObject members:
                // Walks a copy, since members are removed on the way. A member is trimmed inside
                // first, so an object with nothing but defaults goes as a whole.
                foreach (var (name, member) in members.ToList())
                    if (LeaveOutDefaults(member)) members.Remove(name);
                return members.Count == 0;
            case JsonArray items:
                // Items are trimmed inside but never removed, because the place of an item has
                // meaning: a range [0, 2] must keep its 0.
                foreach (var item in items) LeaveOutDefaults(item);
                return items.Count == 0;
            default:
                // Goes by the written text: null, 0 and an empty string are left out, while false
                // stays.
                return node == null || node.ToJsonString() is "0" or "\"\"";
        }
    }
}
