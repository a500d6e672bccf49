using Tessary.Scene;

namespace Tessary.UI.Shop;

/// <summary>What draws and shops do step by step, written as routines: ask, send, tell.</summary>
static class Flows
{
    /// <summary>
    /// Runs a routine as the machine of that name, in place of what it ran before. Unlike a component's routine it
    /// only rests while its page is hidden.
    /// </summary>
    public static void Run(this MiniStateMachines machines, string name, IEnumerator flow)
    {
        var open = new Stack<IEnumerator>([flow]);
        Operation? awaited = null;
        machines.GetSM(name).Start(machine =>
        {
            while (awaited is not { IsDone: false })
            {
                if (!open.TryPeek(out var inner))
                {
                    machine.Stop();
                    return;
                }
                if (!inner.MoveNext()) open.Pop();
                else if (inner.Current is Operation operation) awaited = operation;
                else if (inner.Current is IEnumerator nested) open.Push(nested);
                else return;
            }
        });
    }

    /// <summary>Done when the dialog that it opens calls back.</summary>
    public static Answer<T> Await<T>(Action<Action<T>> open)
    {
        var answer = new Answer<T>();
        open(answer.Give);
        return answer;
    }

    public static Operation Await(Action<Action> open) => Await<bool>(give => open(() => give(true)));

    public static IEnumerator Wait(float seconds)
    {
        for (; seconds > 0; seconds -= Time.Delta) yield return null;
    }

    public static Operation Tell(int title, int text) => Tell(Wording.Of(title), Wording.Of(text));

    /// <summary>A message box with one button.</summary>
    public static Operation Tell(string title, string text) =>
        Await(closed => MessageBox.Tell(title, text, closed: closed));

    /// <summary>Tells the server which new products were shown, if any, and goes on however that ends.</summary>
    public static void MarkRead(Component page, UpdateShopReadRequest? request, Action goOn)
    {
        if (request is null) goOn();
        else ServerCall.Send(page, request, goOn, goOn);
    }
}
