/*
 * Builds the bodies of the ark requests and reads ark operations into DataManager's OpeArkList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_FRAGMENT_NO has no field: it can be sent, but a received row drops it.
/// </summary>
[Wire("Claxuf0V")]
public sealed class T_OPE_ARK() : RecordTable<T_OPE_ARK, OpeArk>(
    Column(P_ARK_ID, (ref r) => ref r.ArkId),
    Column(P_FRAGMENT_NO))
{
    public static JsonKeyValue GetJsonArkLvUp(int arkID, bool isUseCrystal) =>
        Row([P_ARK_ID, P_ADDITION_DIA], arkID, isUseCrystal);

    public static JsonKeyValue GetJsonArkTune(int arkID, int matTypeID, string item) =>
        Row([P_ARK_ID, P_MATERIAL_TYPE, P_MATERIAL_INFO], arkID, matTypeID, item);

    /// <summary>
    /// Names no codes, so the values follow the column order.
    /// </summary>
    public static JsonKeyValue GetJsonArkFragmentFind(int arkID, int fragmentNo) => Row(arkID, fragmentNo);
}

public sealed class OpeArkResponse : ListResponse<T_OPE_ARK, OpeArk>
{
    protected override List<OpeArk> Target => DataManager.Instance.OpeArkList;
}
