namespace Tessary.Data;

public sealed partial class DataManager
{
    static int version;

    /// <summary>Rises with each reply and each edit: what was read at another one is out of date.</summary>
    public int Version => version;

    /// <summary>To be called by whoever has written into the store. Replies do it themselves.</summary>
    public void OnEdited() => version++;
}
