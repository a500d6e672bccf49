/*
 * Asks the resolvers for a copy of the named label below this object and settles the load state in
 * the same call: Loaded with a copy, Error without.
 */
namespace Ovrane.Localization;

public class ProxyText : ProxyComponentBase
{
    [Authored("among the resolvers' entries")]
    public string textName = "";

    public Label? text;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        text = resolvers.GetGraphicComponent<Label>(textName, Transform);
        loadState = text != null ? LangLoadState.Loaded : LangLoadState.Error;
    }
}
