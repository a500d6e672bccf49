namespace Tessary.UI.Data;

/// <summary>An ark as screens show it.</summary>
public partial class UIArkData : UIData
{
    public int purity;
}
