using Tessary.Master;

namespace Tessary.UI;

/// <summary>
/// The way to one of the screens that footer, menu and banners lead to. It lies with its screen and is found by itself.
/// </summary>
public abstract class PageDoor(UIPageManager.Page page)
{
    public UIPageManager.Page Page => page;

    /// <summary>For screens that must not open twice.</summary>
    public virtual bool IsShown => false;

    /// <summary>False when the screen didn't open.</summary>
    public abstract bool Open(PageCall call);

    public virtual void Close() { }
}

/// <summary>The door of a page that is made when it is first opened.</summary>
public abstract class PageDoor<T>(UIPageManager.Page page) : PageDoor(page) where T : UISingletonPageBase<T>
{
    public override bool Open(PageCall call)
    {
        if (UISingletonPageBase<T>.CreateInstance() is not { } made) return false;
        Enter(made, call);
        return true;
    }

    public override void Close()
    {
        if (UISingletonPageBase<T>.Instance is { Exists: true } made) Leave(made);
    }

    protected abstract void Enter(T page, PageCall call);

    protected virtual void Leave(T page) { }
}

/// <summary>What a caller wishes of the screen that it opens.</summary>
public readonly record struct PageCall(Action? Closed = null)
{
    /// <summary>The quest or outfit to show first; 0 for none.</summary>
    public int Param { get; init; }

    /// <summary>The home itself lies below, no other page.</summary>
    public bool IsOverHome { get; init; }

    /// <summary>A banner leads there, not the menu.</summary>
    public bool IsJump { get; init; }
}

/// <summary>All doors by their page.</summary>
public sealed class PageDoors(IEnumerable<PageDoor> all)
{
    readonly Dictionary<UIPageManager.Page, PageDoor> doors = all.ToDictionary(static door => door.Page);

    /// <summary>The game's own, whose names all end in "Door".</summary>
    public static PageDoors FindAll() => new(NamedTypes<PageDoor>.EndingIn("Door")
        .Where(static type => type.Assembly == typeof(PageDoor).Assembly)
        .Select(static type => (PageDoor)Activator.CreateInstance(type)!));

    public bool IsShown(UIPageManager.Page page) => doors.GetValueOrDefault(page) is { IsShown: true };

    /// <summary>False also for the pages that only another page opens, which have no door.</summary>
    public bool Open(UIPageManager.Page page, PageCall call = default) =>
        doors.TryGetValue(page, out var door) && door.Open(call);

    public void Close(UIPageManager.Page page) => doors.GetValueOrDefault(page)?.Close();
}

/// <summary>The two questions between the choice of a quest and its start.</summary>
public interface IQuestRoad
{
    /// <param name="answered">Told whether a support was chosen, and which.</param>
    /// <param name="npcId">Non-player characters to choose from; null for none.</param>
    void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId);

    void ConfirmDeparture(QuestMst quest, Action<Departure> answered, SupportUnitInfo[]? supports);

    void HideDeparture();
}

public enum Departure
{
    TurnsBack,
    Departs,
    /// <summary>Crystals pay for the souls that are missing.</summary>
    DepartsWithCrystals,
}
