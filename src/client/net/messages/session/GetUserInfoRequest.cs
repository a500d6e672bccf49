/*
 * Sends the GET_USER_INFO action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("GET_USER_INFO", "sZ7J9tWH", "4uSrx2oH5gGYQIBd", "sLlgMSoSX8lnHx8P", Error = "0103")]
public sealed class GetUserInfoRequest : UserRequest;
