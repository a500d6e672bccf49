/*
 * Leaves the debug table of a reply to IgnoredResponse, adding nothing.
 */
namespace Tessary.Connect;

public sealed class DebugToolResponse : IgnoredResponse<T_OPE_DEBUG_INFO>;
