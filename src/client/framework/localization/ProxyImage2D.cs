/*
 * Asks the resolvers for a copy of the named image below this object and settles the load state in
 * the same call: Loaded with a copy, Error without.
 */
namespace Ovrane.Localization;

public class ProxyImage2D : ProxyComponentBase
{
    [Authored("among the resolvers' entries")]
    public string imageName = "";

    public Image? image;

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        image = resolvers.GetGraphicComponent<Image>(imageName, Transform);
        loadState = image != null ? LangLoadState.Loaded : LangLoadState.Error;
    }
}
