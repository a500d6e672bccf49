using Vantrel;
using Vantrel.Rendering;

namespace Tessary;

/// <summary>The layers that code and content know by name.</summary>
public static class GameLayers
{
    /// <summary>Before any content is loaded.</summary>
    public static void Define()
    {
        Layers.Define(5, "UI");
        Layers.Define(8, "EnvEffect");
        Layers.Define(9, "Unit1");
        Layers.Define(10, "Unit2");
        Layers.Define(11, "Unit3");
        Layers.Define(16, "Adv");
        Layers.Define(17, "AdvBg");
        SortingLayers.Define("Background", "Default", "Battle", "Cover");
    }
}
