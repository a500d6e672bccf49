namespace Ovrane.Localization;

/// <summary>Holds the place of something that differs between languages, and takes a copy of it below itself.</summary>
public abstract class ProxyComponentBase : CustomComponent
{
    protected LangLoadState loadState;

    public abstract void OnLoaded(LocalizeResolvers resolvers);

    public virtual LangLoadState GetLoadState() => loadState;
}
