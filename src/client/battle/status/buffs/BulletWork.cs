namespace Tessary.Battle.Unit;

/// <summary>The numbers that a scripted process keeps on a unit from one run to the next.</summary>
public sealed class BulletWork
{
    public int Affiliation;
    public int LocalId;
    public int ProcessId;
    public int[] Work = new int[ScriptWork.Count];
    /// <summary>A bit for each number that has been written.</summary>
    public int Flag;

    public int GetWork(int index, out bool isNil) => ScriptWork.Get(Work, Flag, index, out isNil);

    public void SetWork(int index, int value) => ScriptWork.Set(Work, ref Flag, index, value);
}

/// <summary>A unit's, for the wave and for the whole quest.</summary>
public sealed class BulletWorks
{
    public readonly List<BulletWork> OfWave = [], OfQuest = [];

    /// <summary>A new one where there is none yet.</summary>
    public BulletWork Get(int affiliation, int localID, int processID, bool forQuest)
    {
        var works = forQuest ? OfQuest : OfWave;
        foreach (var work in works)
            if (work.Affiliation == affiliation && work.LocalId == localID && work.ProcessId == processID) return work;
        works.Add(new BulletWork { Affiliation = affiliation, LocalId = localID, ProcessId = processID });
        return works[^1];
    }
}

/// <summary>A script's numbers, which are nil until it writes them.</summary>
static class ScriptWork
{
    public const int Count = 5;

    public static int Get(int[] work, int written, int index, out bool isNil)
    {
        isNil = (uint)index >= work.Length || (written & 1 << index) == 0;
        return isNil ? 0 : work[index];
    }

    public static void Set(int[] work, ref int written, int index, int value)
    {
        if ((uint)index >= work.Length) return;
        work[index] = value;
        written |= 1 << index;
    }
}
