/*
 * Decodes effects, camera vibrations and motion names for the getters of MstManager. GetEffectMst
 * stores the effects it is given, while the other two parsers store their own results, because
 * they can also answer without a record to keep.
 */
using Tessary.Master;

namespace Tessary.Battle.Data;

public sealed partial class MstManager
{
    static EffectMst ParseEffectMst(int id)
    {
        var row = MasterUtil.GetEffectMst(id);
        MasterUtil.GetResourceFile(row.RESOURCE_ID, out var assetName, out var bundleName);
        // SCALE counts in hundredths: 150 becomes 1.5.
        return new EffectMst
        {
            EffectId = row.EFFECT_ID,
            ResourceId = row.RESOURCE_ID,
            BundleName = bundleName,
            AssetName = assetName,
            EffectType = row.EFFECT_TYPE,
            Scale = row.SCALE * 0.01f,
        };
    }

    VibrationMst? ParseVibrationMst(int id)
    {
        if (id < 1) return null;
        var row = MasterUtil.GetVibrationMst(id);
        var param = new PackedText(row.PARAMValue());
        return vibrationMstList[id] = new VibrationMst
        {
            VibrationId = row.VIBRATION_ID,
            Type = param.Number(0),
            Width = param.Number(1) / 1000f,
            Time = param.Number(2),
            Speed = param.Number(3) / 1000f,
        };
    }

    string ParseMotionMst(int motionId)
    {
        var motions = MasterManager.Instance.Current.GetAccessor<MotionMst>(MasterConst.MotionMstCrc32);
        // A missing table or row gives an empty name that is not stored, so the next request
        // searches again.
        if (motions == null || motions.FindInt32(motionId, out var row) < 0) return "";
        return motionMstList[motionId] = row.MOTION_NAMEValue(motions) ?? "";
    }
}
