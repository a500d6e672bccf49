namespace Ovrane.Localization;

/// <summary>Waits for proxies, one after the other, and switches each off until its owner shows it.</summary>
public class ProxyComponentHelper
{
    int index;

    public static void OnLoadedComps(ProxyComponentBase[]? comps, LocalizeResolvers resolvers)
    {
        if (comps == null) return;
        foreach (var proxy in comps) proxy.OnLoaded(resolvers);
    }

    public void InitLoad() => index = 0;

    /// <summary>True once every proxy is loaded or has failed.</summary>
    public bool UpdateLoad(ProxyComponentBase[]? comps)
    {
        if (comps == null) return true;
        for (; index < comps.Length; index++)
        {
            if (comps[index].GetLoadState() == LangLoadState.Loading) return false;
            comps[index].Owner.Active = false;
        }
        return true;
    }
}
