using System.Collections;

namespace Vantrel;

/// <summary>Steps the running routines, in the order they were started.</summary>
public static class Routines
{
    static readonly List<Routine> running = [];

    /// <summary>Without an owner the routine lives until it ends, across scenes.</summary>
    public static Routine Start(Component? owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Run();
        if (!routine.IsDone) running.Add(routine);
        return routine;
    }

    public static void Stop(Routine? routine) => routine?.Stop();

    internal static void StopAll(Component owner)
    {
        // What they let go of may start others.
        for (var i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Owner, owner)) running[i].Stop();
    }

    internal static void Step() => Step(atEndOfFrame: false);

    internal static void StepEndOfFrame() => Step(atEndOfFrame: true);

    static void Step(bool atEndOfFrame)
    {
        var count = running.Count;
        for (var i = 0; i < count && i < running.Count; i++)
        {
            var routine = running[i];
            if (routine.IsDone || ReferenceEquals(routine.WaitingFor, Wait.EndOfFrame) != atEndOfFrame) continue;
            if (!routine.IsReady) continue;
            routine.WaitingFor = null;
            routine.Run();
        }
        if (atEndOfFrame) running.RemoveAll(static r => r.IsDone);
    }

    internal static void Reset() => running.Clear();
}
