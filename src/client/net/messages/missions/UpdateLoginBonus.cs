using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UpdateLoginBonus()
    : UserRequest(AT_UPDATE_LOGIN_BONUS, ATK_UPDATE_LOGIN_BONUS, URL_UPDATE_LOGIN_BONUS);
