namespace Tessary.Common;

/// <summary>What a scene wants to find again after the program was ended in it. Scenes derive their own.</summary>
public class TempData
{
    [Authored] public string scene = "";
}
