/*
 * Reports a found ark fragment, sending the ark's id and the fragment's number.
 */
namespace Tessary.Connect;

[ServerAction("ARK_FRAGMENT_FIND", "az8MDZp9", "gmai4ToiOxwdSlDJ", "yQH3TfVmbaDwCaWE", Error = "1103")]
public sealed class ArkFragmentFindRequest(int arkID, int fragmentNo)
    : UserRequest(T_OPE_ARK.GetJsonArkFragmentFind(arkID, fragmentNo));
