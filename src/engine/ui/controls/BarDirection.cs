namespace Vantrel.UI;

/// <summary>From the low end of a bar to its high end.</summary>
public enum BarDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
