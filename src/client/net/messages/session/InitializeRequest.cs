/*
 * Sends the INITIALIZE action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("INITIALIZE", "9MkJHd1t", "HgoqSIsJKvhR7Zwa", "Q4biDKJO47qLic27", Error = "0101")]
public sealed class InitializeRequest : UserRequest;
