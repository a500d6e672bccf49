namespace Tessary.UI;

/// <summary>Marks the icons of the unit details in battle.</summary>
public sealed class BattleUiUnitDetailIcon : Component;
