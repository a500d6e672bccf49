namespace Vantrel;

/// <summary>Destroyed components wait here for their last calls at the end of the frame.</summary>
static class Graveyard
{
    static readonly List<Component> dead = [];

    public static bool IsEmpty => dead.Count == 0;

    public static void Add(Component component) => dead.Add(component);

    public static void Bury()
    {
        for (var i = 0; i < dead.Count; i++)
        {
            var component = dead[i];
            Routines.StopAll(component);
            ComponentLife.Refresh(component);
            if (component.IsCreated) Guard.Run(component, static c => c.OnDestroyed());
        }
        dead.Clear();
    }
}
