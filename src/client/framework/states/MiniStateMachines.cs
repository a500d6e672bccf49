namespace Tessary.Common;

/// <summary>An ordered set of named jobs; its owner steps the active ones once a frame.</summary>
public class MiniStateMachines : IDisposable
{
    List<MiniStateMachine>? stateMachines;

    /// <summary>The first machine of that name; a missing one is appended.</summary>
    public MiniStateMachine GetSM(string name)
    {
        if (Find(name) is { } known) return known;
        var machine = new MiniStateMachine { name = name };
        (stateMachines ??= []).Add(machine);
        return machine;
    }

    /// <summary>Null for a missing one, unless it is to be made.</summary>
    public MiniStateMachine? GetSM(string name, bool create) => create ? GetSM(name) : Find(name);

    public void AddSM(MiniStateMachine machine)
    {
        stateMachines ??= [];
        if (!stateMachines.Contains(machine)) stateMachines.Add(machine);
    }

    public void RemoveSM(MiniStateMachine? machine)
    {
        if (machine != null && stateMachines != null && stateMachines.Remove(machine)) machine.Stop();
    }

    public bool IsActiveSM(string name) => Find(name) is { active: true };

    public bool IsAnyActive()
    {
        if (stateMachines != null)
        {
            foreach (var machine in stateMachines)
                if (machine.active) return true;
        }
        return false;
    }

    public void StopSM(string name)
    {
        if (Find(name) is { active: true } machine) machine.Stop();
    }

    public void Update() => Update(Time.Delta);

    /// <summary>Machines appended by a step run in the same walk; clearing the set ends the walk.</summary>
    public void Update(float seconds)
    {
        var machines = stateMachines;
        for (var i = 0; machines != null && machines == stateMachines && i < machines.Count; i++)
            if (machines[i].active) machines[i].Update(seconds);
    }

    public void StopAllStateMachines()
    {
        if (stateMachines == null) return;
        foreach (var machine in stateMachines)
            machine.Stop();
    }

    public void Clear()
    {
        StopAllStateMachines();
        stateMachines = null;
    }

    public void Dispose() => Clear();

    MiniStateMachine? Find(string name)
    {
        if (stateMachines != null)
        {
            foreach (var machine in stateMachines)
                if (machine.name == name) return machine;
        }
        return null;
    }
}
