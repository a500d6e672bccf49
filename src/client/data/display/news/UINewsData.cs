using Tessary.Connect;

namespace Tessary.UI.Data;

/// <summary>A notice as the news list shows it.</summary>
public class UINewsData : UIData
{
    public NoticeMst Mst;
    /// <summary>The tab under which it stands.</summary>
    public int Type;
    public string Url;
    /// <summary>Empty for none.</summary>
    public string Banner;
    public DateTime DateTime;
    public DateTime StartTime;
    public DateTime EndTime;
    /// <summary>It is open, and the player hasn't read it.</summary>
    public bool IsNew;
}
