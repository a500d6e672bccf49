/*
 * Checks which Enter, Execute and Exit signals StateMachineDelegator sends, and in what order. A
 * and B write what they hear into calls; Passing writes nothing and moves on to B as soon as it is
 * entered, which is why the machine is a field.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class StateMachineDelegatorTests
{
    readonly List<string> calls = [];
    StateMachineDelegator machine = null!;

    void A(StateMachineDelegator.Signal signal) => calls.Add($"A {signal}");

    void B(StateMachineDelegator.Signal signal) => calls.Add($"B {signal}");

    void Passing(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter) machine.Transition(B);
    }

    [Fact]
    public void StatesHearEachChange()
    {
        machine = new StateMachineDelegator(A);
        machine.UpdateMe();
        // Without force, a transition to the current state is ignored; by default it leaves and
        // enters the state again.
        machine.Transition(A, force: false);
        Assert.Equal(["A Enter", "A Execute"], calls);

        calls.Clear();
        machine.Transition(A);
        machine.Transition(B);
        // Null leaves the machine without a state, so the update after it reaches nobody.
        machine.Transition(null);
        machine.UpdateMe();
        Assert.Equal(["A Exit", "A Enter", "A Exit", "B Enter", "B Exit"], calls);
    }

    [Fact]
    public void ATransitionWhileEnteringDecidesTheState()
    {
        machine = new StateMachineDelegator();
        machine.UpdateMe();
        machine.Transition(Passing);
        machine.UpdateMe();
        // Passing is never executed, because B has replaced it before the next update.
        Assert.Equal(["B Enter", "B Execute"], calls);
    }
}
