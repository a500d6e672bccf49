/*
 * Turns muzzle names into BulletMuzzleAim numbers: numbered muzzles are computed from
 * OwnerMuzzle1, named points are looked up in a table.
 */
namespace Tessary.Battle.Common;

public static partial class BattleUtils
{
    public readonly record struct MuzzleEntry(BulletMuzzleAim muzzle, string text);

    static readonly MuzzleEntry[] MuzzleEntries =
    [
        new(BulletMuzzleAim.TargTop, "top"),
        new(BulletMuzzleAim.TargCenter, "center"),
        new(BulletMuzzleAim.TargBottom, "bottom"),
        new(BulletMuzzleAim.SaveTargTop, "savetop"),
        new(BulletMuzzleAim.SaveTargCenter, "savecenter"),
        new(BulletMuzzleAim.SaveTargBottom, "savebottom"),
        new(BulletMuzzleAim.WorldCenter, "worldcenter"),
        new(BulletMuzzleAim.Between, "between"),
    ];

    /// <summary>The <see cref="BulletMuzzleAim"/> of "muzzle1" and up or of a named point; 0 for others.</summary>
    public static int MuzzleNameToInt(string name)
    {
        // Only these two spellings of the prefix pass, whereas the table below is compared without
        // regard to case.
        if (name.StartsWith("muzzle", StringComparison.Ordinal) || name.StartsWith("Muzzle", StringComparison.Ordinal))
        {
            // A failed parse leaves number at 0, so "muzzle" and "muzzleX" end as 0 just like
            // "muzzle0". "muzzle3" gives OwnerMuzzle1 + 2.
            _ = int.TryParse(name.AsSpan("muzzle".Length), CultureInfo.InvariantCulture, out var number);
            return number >= 1 ? (int)BulletMuzzleAim.OwnerMuzzle1 + number - 1 : 0;
        }
        foreach (var entry in MuzzleEntries)
            if (entry.text.Equals(name, StringComparison.OrdinalIgnoreCase)) return (int)entry.muzzle;
        return 0;
    }
}
