namespace Tessary.UI;

/// <summary>Chooses what the details of a unit tell.</summary>
public class UnitDetailToggle : BaseToggle
{
    [Authored("shown while it is on", Optional = true)] public UIRect? infoRect;
}
