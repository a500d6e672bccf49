/*
 * Gives a quest's script its hold on what the player sees and hears: background, effects, camera,
 * shakes, texts and sound. The published methods hand their arguments on to the battle or to the
 * sound helpers, and the defaults stand in for what a script leaves out. Effects are what has
 * state here: PlayEffect and PlayEffectToUnit pass the new controller through Keep, which lists it
 * and returns its id, and KickEffectTrigger and StopEffect turn that id back into a controller
 * through FindEffect. The two preloads collect ids from the script's stack, start the loading and
 * then raise isEffLoading.
 */
using LuaNative;
using Tessary.Battle;
using Tessary.Battle.Effect;
using Tessary.Battle.Vibration;
using static Tessary.Battle.BattleCameraManager;
using static Tessary.Battle.BattleManager;

namespace Tessary.Lua;

// What a quest's script shows and lets hear. Whole numbers for places are thousandths; times are seconds.
public sealed partial class QuestLuaExecuter
{
    const int ScriptTag = 1;
    const float UsualVolume = 0.8f;
    const float CameraTime = 2;
    const float CameraFov = 70;

    /// <summary>An effect's id is its place here, from 1; those that were stopped leave a gap.</summary>
    readonly List<BaseEffectController?> effects = [];

    /// <param name="color">Of the fade, as 0xRRGGBB.</param>
    [Published]
    static void ChangeBg(BattleManager battle, int bgID, int color = 0, float fadeOutTime = 0.5f,
        float fadeInTime = 1) =>
        battle.ChangeBg(bgID, color, fadeOutTime, fadeInTime);

    /// <summary>When this wave is won, the party dashes on to the next one.</summary>
    [Published] static void PrepareWaveChange(BattleManager battle) => battle.Exit.PrepareDash();

    [Published] static void SetTerrainEffect(BattleManager battle, int terrainID) =>
        battle.Terrain.ChangeTo(terrainID);

    [Published(Arguments = "effectID, …")]
    void PreloadEffect(BattleManager battle)
    {
        // The ids fill the stack from index 0, as the battle takes no place on it. All of them are
        // ordered first, and one start after the loop sets off the whole batch.
        for (var i = 0; i < _script.GetStackCount(); i++) ScriptOrders.LoadEffect(ReadInt(i));
        battle.ScriptOrders.LoadStartEffect();
        isEffLoading = true;
    }

    [Published(Arguments = "skillID, …")]
    void PreloadSkill(BattleManager battle)
    {
        // Works as in PreloadEffect, but with orders and a start for skills. Both raise the same
        // flag, so it doesn't tell which of the two was asked for.
        for (var i = 0; i < _script.GetStackCount(); i++) battle.ScriptOrders.LoadSkill(ReadInt(i));
        battle.ScriptOrders.LoadStartSkill();
        isEffLoading = true;
    }

    /// <summary>For the battle's effects and for the script's: 1 hides, 2 stops what shows, 3 stops all.</summary>
    [Published]
    static void HideEffect(BattleManager battle, EffectControl mode, EffectControl scriptMode)
    {
        // The second argument picks the group: false for the battle's effects, true for the
        // script's. A mode of 0 leaves its group as it is, so a script can change one without the
        // other.
        if (mode != 0) battle.ControlEffect(mode, false);
        if (scriptMode != 0) battle.ControlEffect(scriptMode, true);
    }

    /// <summary>
    /// Mode 0 undoes the hiding, which HideEffect can't do because it skips 0. Only the battle's
    /// own effects are meant here.
    /// </summary>
    [Published] static void ShowEffect(BattleManager battle) => battle.ControlEffect(0, false);

    /// <summary>
    /// The place is absolute, as no unit is given: an x of 1500 becomes 1.5. Returns the id for
    /// later calls, or 0 when no effect came of it.
    /// </summary>
    [Published]
    int PlayEffect(BattleManager battle, int effectID, int x, int y, int z, bool right = false) =>
        Keep(battle.PlayEffect(effectID, null, new IntVector(x, y, z).ToVector3(), Facing(right)));

    [Published]
    int PlayEffectToUnit(
        BattleManager battle, BattleUnit unit, int effectID, BulletMuzzleAim muzzle, bool attach, int x, int y, int z,
        bool flip)
    {
        // Flipping mirrors the offset sideways only: an x of 500 becomes −500, thus −0.5, while y
        // and z stay.
        var offset = new IntVector(flip ? -x : x, y, z).ToVector3();
        // An attached effect gets the muzzle and the bare offset. Otherwise the muzzle's position
        // is read once, now, and the effect starts at that fixed place, facing right if flipped.
        return Keep(attach
            ? PlayAttachEffect(unit, effectID, muzzle, offset)
            : battle.PlayEffect(effectID, unit, unit.GetMuzzlePosition(muzzle, default) + offset, Facing(flip)));
    }

    [Published]
    void KickEffectTrigger(int uid, int no, int frame)
    {
        // Only a SparkController has triggers to set. For an unknown id or another kind of effect,
        // nothing happens.
        if (FindEffect(uid) is SparkController effect) effect.SetTrigger(no, frame);
    }

    [Published]
    void StopEffect(int uid)
    {
        if (FindEffect(uid) is var effect && effect == null) return;
        effect.KickStopTrigger();
        // The place is emptied and not removed, since ids are places: removing the entry of id 3
        // would make id 4 find the effect of id 5.
        effects[uid - 1] = null;
    }

    /// <summary>
    /// These places are fractions and go on unscaled, unlike the whole thousandths that PlayEffect
    /// takes.
    /// </summary>
    [Published]
    static void SetCameraPos(
        BattleManager battle, float x, float y, float z, float ax, float ay, float az, float duration = CameraTime,
        Interp interp = Interp.Linear, float fov = CameraFov) =>
        battle.CameraMng.SetAdvCameraPos(new(x, y, z), new(ax, ay, az), fov, duration, interp);

    [Published]
    static void SetCameraAim(
        BattleManager battle, float x, float y, float z, float dx, float dy, float dz, float duration = CameraTime,
        Interp interp = Interp.Linear, float fov = CameraFov) =>
        battle.CameraMng.SetAdvCameraAim(new(x, y, z), new(dx, dy, dz), fov, duration, interp);

    [Published]
    static void FollowCamera(
        BattleManager battle, BattleUnit unit, float x, float y, float z, float duration = CameraTime,
        Interp interp = Interp.Linear) => battle.CameraMng.FollowCamera(unit, new(x, y, z), duration, interp);

    [Published]
    static void FollowCameraBody(BattleManager battle, float dmx = 10, float dmy = 10, float dzx = 0.1f,
        float dzy = 0.1f) =>
        battle.CameraMng.SetFollowCameraBody(dmx, dmy, dzx, dzy);

    [Published]
    static void FollowCameraAim(BattleManager battle, float x, float y, float z) =>
        battle.CameraMng.SetFollowCameraAim(new(x, y, z));

    [Published]
    static void StartShake(BattleManager battle, ShakeMode mode, float width, float speed) =>
        battle.CameraMng.Shakes.Start(mode, width, speed);

    [Published]
    static void StopShake(BattleManager battle, float delay, float decay) => battle.CameraMng.Shakes.Stop(delay, decay);

    [Published] static void SetTextInterval(BattleManager battle, int value) => battle.Hud.SetTextInterval(value);
    [Published] static void HideText(BattleManager battle) => battle.Hud.HideText();

    /// <summary>An interface text, in the player's language.</summary>
    [Published] static string GetText(int textID) => Wording.Of(textID);

    [Published]
    static void DrawText(BattleManager battle, string message)
    {
        // An empty message leaves the present text standing; HideText is what takes it away.
        // "A<br>B" comes out as two lines.
        if (message != "") battle.Hud.DrawText(message.Replace("<br>", "\n"));
    }

    [Published]
    static void PlayBgm(int reqNo, float volume = UsualVolume, float fadeOutTime = 2, float delay = -1,
        float fadeInTime = -1) =>
        GameSound.PlayBgm((uint)reqNo, volume, fadeOutTime, false, delay, fadeInTime);

    [Published] static void StopBgm(float time = 2) => GameSound.FadeOutBgm(time);
    /// <summary>
    /// The handle is dropped, so a script can't stop this sound with StopSe; PlayLoopSe returns it
    /// for that.
    /// </summary>
    [Published] static void PlaySe(int reqNo, float volume = UsualVolume) => BattleUtils.PlaySe2(reqNo, false, volume);
    [Published]
    static int PlayLoopSe(int reqNo, float volume = UsualVolume) => (int)BattleUtils.PlaySe2(reqNo, true, volume);
    /// <summary>
    /// Takes the number from PlayLoopSe. The casts to int and back keep the bits, so a handle that
    /// looked negative to the script still fits.
    /// </summary>
    [Published] static void StopSe(int handle, float fadeTime = 0.3f) => BattleUtils.StopSe((uint)handle, fadeTime);

    [Published]
    static void PlayVoice(BattleUnit unit, string voiceTag, float volume = 1) =>
        BattleUtils.PlayVoice(unit.Status.UnitDressID, voiceTag, volume);

    static DirectionType Facing(bool right) => right ? DirectionType.Right : DirectionType.Left;

    /// <summary>
    /// The request carries no direction, so flipping an attached effect shows only in the offset
    /// that the caller has mirrored.
    /// </summary>
    static BaseEffectController? PlayAttachEffect(BattleUnit unit, int effectID, BulletMuzzleAim muzzle,
        Vector3 offset) =>
        EffectManager.Instance.PlayAttachEffect(new()
        {
            effectId = effectID,
            unit = unit,
            scale = Vector3.One,
            muzzle = muzzle,
            offset = offset,
        });

    int Keep(BaseEffectController? effect)
    {
        // 0 is free to mean "no effect" because ids start at 1; FindEffect finds nothing for it.
        if (effect == null) return 0;
        effect.EffectTag = ScriptTag;
        // Appended even if there are gaps, so an old id doesn't come to mean a new effect. If the
        // same controller is kept at places 1 and 5, FindEffect accepts only 5, the latest.
        effects.Add(effect);
        return effects.Count;
    }

    /// <summary>An effect that has ended may be somebody else's by now.</summary>
    BaseEffectController? FindEffect(int uid) =>
        effects.ElementAtOrDefault(uid - 1) is var effect && effect != null && effect.IsOfScript
        && effects.LastIndexOf(effect) == uid - 1 ? effect : null;
}
