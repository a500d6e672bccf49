/*
 * Sends the GET_RSC_VERSION action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("GET_RSC_VERSION", "FC95BaKr", "1n1z4pZMoOUWdYKX", "cBU39gsVmvSie2iN", Error = "0105")]
public sealed class GetResourceVersion : UserRequest;
