/*
 * Sends the BOOT action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("BOOT", "aQJ1fA9S", "KE3s7RVGor4sJptS", "YtrqL6vNLjaHki5N")]
public sealed class BootRequest : UserRequest;
