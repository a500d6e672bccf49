namespace Tessary.Data;

/// <summary>The controls that the option dialogs are built from.</summary>
public enum UIType
{
    Toggle = 0,
    Slider = 1,
    Choice = 2,
    MultiToggle = 3,
    Separator = 4,
}
