namespace Vantrel.UI;

/// <summary>What content ties to an event: a method by name on some object.</summary>
[AuthoredRecord]
public class EventBinding
{
    public SceneObject? Target;
    public string Method = "";
    /// <summary>Handed over in place of the event's own value.</summary>
    public string Argument = "";

    public void Call(object? value = null)
    {
        if (Target == null) return;
        if (!Messages.Send(Target, Method, Argument.Length > 0 ? Argument : value))
            Log.Once($"{Target.Path} has no method {Method} for its event.");
    }
}
