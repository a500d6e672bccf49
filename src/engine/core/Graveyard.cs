namespace Vantrel;

/// <summary>Destroyed components wait here for their last calls at the end of the frame.</summary>
static class Graveyard
{
    static readonly List<Component> dead = [];

    /// <summary>Changes with each one that comes.</summary>
    public static int Stamp { get; private set; }

    public static void Add(Component component)
    {
        dead.Add(component);
        Stamp++;
    }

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
