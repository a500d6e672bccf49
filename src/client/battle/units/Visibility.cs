using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

/// <summary>What is seen of a unit: its figure and shadow, its plate, and the ring that marks it as a target.</summary>
public sealed class Visibility(BattleUnit unit)
{
    /// <summary>Who wants it shown; saves know them by their numbers.</summary>
    [Flags]
    enum Wish { Unit = 1, Timeline = 2 }

    /// <summary>The timelines that hide its ring.</summary>
    readonly List<int> ringHiders = [];

    Wish figure = Wish.Unit, shadow = Wish.Unit;

    /// <summary>0 for a stage without shadows.</summary>
    public int ShadowType { get; set; } = 1;

    /// <summary>On its way onto the field or off it, it has none.</summary>
    public bool HasPlate { get; set; }

    public bool HasRing => ringHiders.Count == 0;

    /// <summary>Its figure is to be seen, and not only for as long as a timeline runs.</summary>
    public bool IsForGood => (figure & Wish.Unit) != 0;

    /// <summary>Somebody wants its figure to be seen.</summary>
    public bool IsWanted => figure != 0;

    /// <param name="forGood">Else a timeline does it, for as long as it runs.</param>
    public void Show(bool show, bool forGood)
    {
        Set(ref figure, show, forGood);
        Apply();
        if (show) unit.Presence.IsAway = false;
        else unit.MoveClear();
    }

    public void ShowShadow(bool show, bool forGood)
    {
        Set(ref shadow, show, forGood);
        ApplyShadow();
    }

    static void Set(ref Wish wishes, bool show, bool forGood)
    {
        var wish = forGood ? Wish.Unit : Wish.Timeline;
        wishes = show ? wishes | wish : wishes & ~wish;
    }

    public void ComeIntoView()
    {
        Show(true, forGood: true);
        ShowShadow(true, forGood: true);
    }

    /// <summary>It is away until it appears again.</summary>
    public void GoAway()
    {
        unit.Presence.IsAway = true;
        Show(false, forGood: true);
    }

    /// <summary>It stays where it is, unseen.</summary>
    public void Hide()
    {
        unit.Aura.End();
        Show(false, forGood: true);
    }

    /// <summary>What only a timeline showed is hidden again.</summary>
    public void ForgetTimelines()
    {
        figure &= ~Wish.Timeline;
        shadow &= ~Wish.Timeline;
        Apply();
        ApplyShadow();
        foreach (var sub in unit.SubUnits) sub.Visibility.ForgetTimelines();
    }

    public void Apply() => ShowFigure(IsWanted && !unit.Holds.IsHidden);

    void ApplyShadow() => unit.Rindle.Rindle.shadowHidden = ShadowType == 0 || shadow == 0;

    /// <summary>Now, whatever anybody else wants.</summary>
    public void ShowFigure(bool show)
    {
        if (unit.Owner.Active == show) return;
        unit.Owner.Active = show;
        if (show) unit.Rindle.Rindle.StartAttachedEffects(RindlePlayer.ControllerTypes.Battle);
        else unit.Aura.Hide();
    }

    public void ShowRing(bool show, int puid)
    {
        ringHiders.Remove(puid);
        if (!show) ringHiders.Add(puid);
    }

    public void ForgetRingHiders() => ringHiders.Clear();

    /// <summary>For when its looks are next applied.</summary>
    public void Plan(bool show)
    {
        Set(ref figure, show, forGood: true);
        Set(ref shadow, show, forGood: true);
    }

    public (int Figure, int Shadow) Save() => ((int)figure, (int)shadow);

    public void Restore(int figure, int shadow)
    {
        this.figure = (Wish)figure;
        this.shadow = (Wish)shadow;
    }
}
