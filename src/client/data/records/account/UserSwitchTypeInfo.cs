/*
 * Pairs a numeric switch type with the flags kept for it.
 */
namespace Tessary.Data;

public struct UserSwitchTypeInfo
{
    public int SwitchType;
    /// <summary>Flag text.</summary>
    public string SwitchInfo;
}
