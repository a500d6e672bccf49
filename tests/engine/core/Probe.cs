/*
 * Notes its life calls, each with its Label, in one static list that the tests compare with the
 * expected order. The list is shared by all probes, so it is cleared before each test.
 */
using System.Collections;

namespace Vantrel.Tests;

/// <summary>Writes down every call it gets.</summary>
class Probe : Component
{
    public static readonly List<string> Calls = [];

    [Authored] public string Label = "probe";
    [Authored] public Transform? Target;
    [Authored] public List<Transform?> Targets = [];
    /// <summary>
    /// Not Authored, so a copy starts with 0 whatever the source holds.
    /// </summary>
    public int RunTimeState;

    protected internal override void OnCreated() => Calls.Add($"{Label} created");
    protected internal override void OnEnabled() => Calls.Add($"{Label} enabled");
    protected internal override void OnDisabled() => Calls.Add($"{Label} disabled");
    protected internal override void OnStart() => Calls.Add($"{Label} start");
    protected internal override void OnUpdate() => Calls.Add($"{Label} update");
    protected internal override void OnDestroyed() => Calls.Add($"{Label} destroyed");
}
