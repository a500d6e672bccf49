/*
 * Holds the handle of the playing count sound, so Set starts no second one while it has one and
 * stops it once.
 */
namespace Tessary.UI;

/// <summary>Sounds while numbers count.</summary>
public sealed class RollingSound
{
    uint? rollSeHandle;

    public void Set(bool isOn)
    {
        if (isOn) rollSeHandle ??= GameSound.PlaySceneSe((uint)SeId.Count, allowLoop: true);
        else if (rollSeHandle is { } handle)
        {
            GameSound.StopSe(handle, 0);
            rollSeHandle = null;
        }
    }
}
