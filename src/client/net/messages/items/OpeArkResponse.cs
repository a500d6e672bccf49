/*
 * Puts the received ark operation rows into DataManager's OpeArkList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeArkResponse : ListResponse<T_OPE_ARK, OpeArk>
{
    protected override List<OpeArk> Target => DataManager.Instance.OpeArkList;
}
