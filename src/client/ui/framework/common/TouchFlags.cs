namespace Tessary.UI;

/// <summary>Who keeps the interface from taking touches. Each owner sets and clears its own flag alone.</summary>
[Flags]
public enum TouchFlags
{
    AreaMapRelease = 1,
    ArkFragment = 2,
    GetExp = 4,
    Tutorial = 8,
    /// <summary>A window opens or closes.</summary>
    Dialog = 16,
    FunctionCutin = 32,
    Purchase = 64,
    APIProcess = 128,
}
