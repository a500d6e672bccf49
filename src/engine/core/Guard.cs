/*
 * Runs a callback inside a catch-all: an exception becomes a logged error and the caller's loop
 * goes on to its next item. Nothing is rethrown or returned to tell of it.
 */
namespace Vantrel;

/// <summary>Keeps a fault of one component from stopping the frame.</summary>
static class Guard
{
    public static void Run(Component component, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception fault)
        {
            Log.Error($"{component.GetType().Name} on {component.Owner.Path}", fault);
        }
    }

    public static void Run(string where, Action call)
    {
        try
        {
            call();
        }
        catch (Exception fault)
        {
            Log.Error(where, fault);
        }
    }
}
