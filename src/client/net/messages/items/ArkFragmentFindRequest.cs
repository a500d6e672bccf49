using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArkFragmentFindRequest(int arkID, int fragmentNo)
    : UserRequest(AT_ARK_FRAGMENT_FIND, ATK_ARK_FRAGMENT_FIND, URL_ARK_FRAGMENT_FIND,
        T_OPE_ARK.GetJsonArkFragmentFind(arkID, fragmentNo));
