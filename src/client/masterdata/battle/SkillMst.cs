using Ovrane.Localization;

namespace Tessary.Battle.Data;

/// <summary>A skill as the battle reads it. Shared: whoever wants to change one takes a <see cref="Clone"/>.</summary>
public sealed class SkillMst
{
    /// <summary>An animation and what a unit withstands while it plays. Without an asset name there is none.</summary>
    public struct Motion
    {
        public string? AssetName;
        public string? Bundlename;
        public int SuperArmor;

        public readonly bool IsValid() => !string.IsNullOrEmpty(AssetName);

        public void Clear() => AssetName = null;
    }

    public int SkillId;
    public string? SkillName;
    public string? SkillNameML;
    public int SkillType;
    public SkillRole SkillRole;
    public int SkillRoleDetail;
    public int Element;
    public bool ElementFromWeapon;
    public int Killer;
    public int KillerValue;
    /// <summary>In 1/1000.</summary>
    public int Sp;
    public int SpStack;
    public int DispType;
    public int AbsoluteLv;
    public int TargetSide;
    public int TargetType;
    public int TargetCond;
    public int TargetRange;
    public int AccessType;
    public int AccessRange;
    public int AccessRangeMin;
    public int AccessRangeMax;
    public int AccessRangeZ;
    /// <summary>Negative when the unit does not warp.</summary>
    public int AccessWarpFrame;
    public int AfterAction;
    public int TLCameraCtrl;
    public Motion Standby;
    public Motion Main;
    /// <summary>Timelines name bullets, effects and sounds by their place in the three lists below.</summary>
    public bool IndexMode;
    public int[]? BulletIds;
    /// <summary>Pairs of an effect id and its colour trigger.</summary>
    public int[]? EffectIds;
    public int[]? SoundIds;
    public string? Description;
    public int SerialNo;
    public int BundleId;
    public int MovieResourceID;

    /// <summary>The second form of the name is the one for other languages.</summary>
    public string ShownName => LanguageManager.Instance.CurrentLang != LanguageManager.Instance.DefaultLang
        && !string.IsNullOrEmpty(SkillNameML) ? SkillNameML : SkillName ?? "";

    public SkillMst Clone() => (SkillMst)MemberwiseClone();

    /// <summary>Turns a bullet's place into its id; a skill without places keeps the id that it is given.</summary>
    public bool GetBulletIdByIndex(ref int index)
    {
        if (BulletIds == null) return true;
        if ((uint)index >= BulletIds.Length) return false;
        index = BulletIds[index];
        return true;
    }
}
