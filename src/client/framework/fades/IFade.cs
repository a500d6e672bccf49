namespace Tessary.Common;

/// <summary>Shows a cover as far as the range tells: 0 not at all, 1 fully.</summary>
public interface IFade
{
    float Range { get; set; }
}
