namespace Tessary.Data;

/// <summary>A record of which there is one, filled from a table whose column order the server chooses.</summary>
public abstract class BaseDataSingleton<T> : Singleton<T> where T : class, new()
{
    public virtual void ParseResponse(JsonKeyValue json) { }

    /// <summary>For each wanted column its position in the table, −1 when the table lacks it.</summary>
    public static int[] ParseJsonKey(string[] jsonKeys, string[] keys) =>
        Array.ConvertAll(keys, key => Array.IndexOf(jsonKeys, key));
}
