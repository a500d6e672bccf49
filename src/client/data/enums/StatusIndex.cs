namespace Tessary.Constants.Game;

/// <summary>The parameters that the menus show.</summary>
public enum StatusIndex
{
    Hp = 0,
    Mp = 1,
    Atk = 2,
    Def = 3,
    Matk = 4,
    Mdef = 5,
}
