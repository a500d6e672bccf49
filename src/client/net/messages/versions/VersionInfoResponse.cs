/*
 * Pairs T_VERSION_INFO with IgnoredResponse and adds no handling of its own.
 */
namespace Tessary.Connect;

public sealed class VersionInfoResponse : IgnoredResponse<T_VERSION_INFO>;
