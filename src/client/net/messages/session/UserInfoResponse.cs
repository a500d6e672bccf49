/*
 * Copies the reply onto the stored user info, then derives the numeric user id from its text.
 */
using System.Globalization;
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserInfoResponse : RecordResponse<T_USER_INFO, UserInfo>
{
    public override void Receive()
    {
        var user = DataManager.Instance.UserInfo;
        CopyTo(ref user);
        // Gives 0 if the id does not parse.
        _ = int.TryParse(user.UserID, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out user.UserIDInt);
    }
}
