/*
 * Keeps at most one visible mark for each bad status of a unit, from its attachment until its
 * effect ends or the status is removed. Add looks the status up in the effect table and either
 * attaches a new mark or refreshes the one shown. Step has to run once per step: it counts down to
 * the fade and drops marks whose effect has ended. Whatever the way out, RemoveAt is what takes a
 * mark off the list.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle.Unit;

/// <summary>The effects by which one sees a unit's bad statuses. They go along with it.</summary>
public sealed class StatusMarks(BattleUnit unit)
{
    /// <summary>A mark, and the steps until it is told to fade; 0 for never.</summary>
    record struct Mark(int Id, BadStatusType Type, BaseEffectController Effect, int FadeDelay);

    readonly List<Mark> marks = [];
    int lastId;

    /// <summary>Shows a bad status, or shows it anew when its mark's id is given.</summary>
    /// <returns>That id; −1 for a status without an effect, 0 when it can't be played.</returns>
    public int Add(BadStatusType type, int id, int colorTrig)
    {
        foreach (var row in BattleConstants.BadStatusEffInfos)
        {
            if (row.type != type) continue;
            if (colorTrig == 0) colorTrig = row.trig;
            // A mark already shown is refreshed only for its own id; another id just learns which
            // mark is there. This keeps one mark per type, on which Find and Remove rely.
            if (Find(type) is >= 0 and var index)
            {
                var shown = marks[index];
                if (shown.Id == id) Refresh(shown.Effect as SparkController, colorTrig, row.behind);
                return shown.Id;
            }
            return Attach(row, colorTrig);
        }
        return -1;
    }

    public void Remove(BadStatusType type)
    {
        if (Find(type) is >= 0 and var index) RemoveAt(index);
    }

    public void Clear()
    {
        while (marks.Count > 0) RemoveAt(marks.Count - 1);
    }

    public void Step()
    {
        // Backwards, so that a removal doesn't shift marks still to be visited.
        for (var i = marks.Count - 1; i >= 0; i--)
        {
            var mark = marks[i];
            if (!mark.Effect.IsPlayOrWillPlay())
            {
                RemoveAt(i);
                continue;
            }
            if (mark.FadeDelay == 0) continue;
            // A delay of 2 becomes 1, then 0, and the second step kicks the fade. The 0 then reads
            // as never, so it is kicked once, and the mark stays until its effect has ended.
            if (--mark.FadeDelay == 0 && mark.Effect is SparkController spark)
                spark.KickTrigger(UnitEffects.FadeTrigger);
            // The mark is a copy, so the count is lost unless it is written back.
            marks[i] = mark;
        }
    }

    int Attach(in BattleConstants.BadStatusEffInfo row, int colorTrig)
    {
        const float Scale = 1.2f;
        var effect = unit.Effects.Attach(row.effectID, row.muzzle, Vector3.Zero, Scale);
        // No mark is kept, so the next Add tries again.
        if (effect == null) return 0;
        var spark = UnitEffects.Colored(effect, colorTrig);
        spark.IfExists?.SetLoop(row.loop);
        effect.BehindUnit = row.behind;
        // Ids start at 1 and Clear doesn't reset them, which keeps them apart from the results 0
        // and −1.
        marks.Add(new(++lastId, row.type, effect, row.frames));
        return lastId;
    }

    static void Refresh(SparkController? spark, int colorTrig, bool behind)
    {
        if (spark == null) return;
        // A running spark only changes colour. One that ended since the last Step is still listed,
        // so it is replayed and given its colour and depth again.
        if (spark.IsPlayOrWillPlay())
        {
            spark.KickTrigger(colorTrig);
            return;
        }
        spark.ReplayAttachEffect(0);
        spark.SetColorTrigger(colorTrig);
        spark.BehindUnit = behind;
    }

    int Find(BadStatusType type)
    {
        var index = marks.Count - 1;
        while (index >= 0 && marks[index].Type != type) index--;
        return index;
    }

    void RemoveAt(int index)
    {
        var effect = marks[index].Effect;
        // Told to stop first, as nothing here refers to it once the mark is gone.
        effect.IfExists?.KickStopTrigger();
        marks.RemoveAt(index);
    }
}
