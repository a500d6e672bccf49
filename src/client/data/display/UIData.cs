namespace Tessary.UI.Data;

/// <summary>Base of what screens show: a master row joined with what the player has of it.</summary>
public class UIData
{
    public static readonly string NoDataText = "(no data)";

    /// <summary>The record's key in its holder, as a rule the master id; 0 for none.</summary>
    public int id;
    /// <summary>Only a holder's shared empty record is.</summary>
    public bool empty;
    public bool selected;
    public int order;
    public string name;
    public string nameShort;
    public string nameMl;
}
