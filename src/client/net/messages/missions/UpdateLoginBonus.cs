/*
 * Sends the UPDATE_LOGIN_BONUS action, adding no body of its own.
 */
namespace Tessary.Connect;

[ServerAction("UPDATE_LOGIN_BONUS", "ANPy3j5i", "1rGVcZDmYRqilVkB", "prnOBRTcNttgRNj1", Error = "0901")]
public sealed class UpdateLoginBonus : UserRequest;
