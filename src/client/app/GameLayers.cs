namespace Tessary;

/// <summary>The layers that code and content know by name.</summary>
public static class GameLayers
{
    /// <summary>Before any content is loaded.</summary>
    public static void Define()
    {
        Layers.Define(5, "UI");
        Layers.Define(6, "Adv");
        Layers.Define(7, "AdvBg");
        Layers.Define(8, "Unit2");
        Layers.Define(9, "Unit1");
        Layers.Define(10, "Ground");
        Layers.Define(11, "Unit3");
        // Battles sort their units into 13 to 23, and capture in 27.
        Layers.Define(25, "EnvEffect");
        Layers.Define(26, "Board");
        Layers.Define(28, "BoardBg");
        Layers.Define(29, "AreaMap");
        SortingLayers.Define("Background", "Default", "Battle", "Cover");
    }
}
