/*
 * Ties an effect to its resource and size; BulletMst and SkillMst name effects by this id.
 */
namespace Tessary.Master;

[Table]
public partial struct EffectMst
{
    [Key] public int EFFECT_ID;
    [Text] public uint NAME;
    [Number(1, 4)] public int EFFECT_TYPE;
    [Row<ResourceMst>] public int RESOURCE_ID;
    [Unused] public uint PARAM;
    /// <summary>
    /// At least 1, so no row shrinks its effect to nothing; 150 is one and a half times the size.
    /// </summary>
    [Number(1)] public int SCALE; // percent
    public uint crc32;
}
