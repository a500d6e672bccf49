namespace Tessary.Constants.Game;

/// <summary>Which part of the premium currency a price takes.</summary>
public enum PayType
{
    PayTypeFree = 0,
    PayTypePay = 1,
    PayTypeGive = 3,
    PayTypePriority = 9,
}
