/*
 * Turns the command codes of a scenario into command objects. TypeList holds a factory for each
 * supported code, and each factory is Make bound to one command class, so looking a code up
 * creates nothing until the delegate is called. The object that comes out is still blank:
 * PelamCommandEventBase.Prepare has to give it its host, accessor and row and let it read its
 * parameters before ExecuteBegin may run. The static import lets the enum members stand here as
 * bare keys.
 */
using static Ovrane.Pelam.ScenarioCommand;

namespace Ovrane.Pelam;

/// <summary>
/// A new command needs its enum member, its class and an entry here. Codes that do nothing when
/// played, such as COMMAND_LOOP, need an entry too. The entries are written through the indexer, so
/// a second one for the same code replaces the first without an error, where Add would throw.
/// </summary>
public static class PelamCommandConst
{
    /// <summary>What makes the command of each code. A code that isn't here ends the scenario.</summary>
    public static readonly Dictionary<ScenarioCommand, Func<PelamCommandEventBase>> TypeList = new()
    {
        [BG] = Make<PelamCommandEventBg>,
        [BG3D] = Make<PelamCommandEventBg3d>,
        [TEXT_MAIN] = Make<PelamCommandEventTextMain>,
        [TEXT_SCREEN] = Make<PelamCommandEventTextScreen>,
        [TEXT_SCREENBACK] = Make<PelamCommandEventTextScreenBack>,
        [TEXT_CLEAR] = Make<PelamCommandEventTextClear>,
        [ILLUST_BASE] = Make<PelamCommandEventIllustBase>,
        [ILLUST_FACE] = Make<PelamCommandEventIllustFace>,
        [ILLUST_HIGHLIGHT] = Make<PelamCommandEventIllustHighlight>,
        [DOLL_BASE] = Make<PelamCommandEventDollBase>,
        [DOLL_MOVE] = Make<PelamCommandEventDollMove>,
        [DOLL_ACTION] = Make<PelamCommandEventDollAction>,
        [DOLL_EMOTION] = Make<PelamCommandEventDollEmotion>,
        [SCREEN_CINEMA] = Make<PelamCommandEventScreenCinema>,
        [SCREEN_FLASH] = Make<PelamCommandEventScreenFlash>,
        [SCREEN_MASK] = Make<PelamCommandEventScreenMask>,
        [SCREEN_FADE] = Make<PelamCommandEventScreenFade>,
        [SCREEN_EFFECT] = Make<PelamCommandEventScreenEffect>,
        [CAMERA_MAP] = Make<PelamCommandEventCameraMap>,
        [CAMERA_SLIDE] = Make<PelamCommandEventCameraSlide>,
        [EFFECT] = Make<PelamCommandEventEffect>,
        [SHAKE] = Make<PelamCommandEventShake>,
        [STILL] = Make<PelamCommandEventStill>,
        [SOUND_BGM] = Make<PelamCommandEventSoundBgm>,
        [SOUND_SE] = Make<PelamCommandEventSoundSe>,
        [SOUND_JINGLE] = Make<PelamCommandEventSoundJingle>,
        [MOVIE_PLAY] = Make<PelamCommandEventMoviePlay>,
        [COMMAND_LOOP] = Make<PelamCommandEventCommandLoop>,
        [COMMAND_LOOPEND] = Make<PelamCommandEventCommandLoopEnd>,
        [WAIT] = Make<PelamCommandEventWait>,
        [RUN] = Make<PelamCommandEventRun>,
        [END] = Make<PelamCommandEventEnd>,
        [DOLL_DELETE] = Make<PelamCommandEventDollDelete>,
        [CAMERA_FOLLOW] = Make<PelamCommandEventCameraFollow>,
        [ILLUST_MOVE] = Make<PelamCommandEventIllustMove>,
        [ILLUST_DELETE] = Make<PelamCommandEventIllustDelete>,
        [SHAKE_STOP] = Make<PelamCommandEventShakeStop>,
        [BG_COLOR] = Make<PelamCommandEventBgColor>,
        [DOLL_ALPHA] = Make<PelamCommandEventDollAlpha>,
        [EFFECT_MOVE] = Make<PelamCommandEventEffectMove>,
        [MOVIE_LOAD] = Make<PelamCommandEventMovieLoad>,
        [BG_ANIM] = Make<PelamCommandEventBgAnim>,
        [EFFECT_TRIGGER] = Make<PelamCommandEventEffectTrigger>,
        [DOLL_FLIP] = Make<PelamCommandEventDollFlip>,
        [OBJECT_ATTACH] = Make<PelamCommandEventObjectAttach>,
        [SOUND_SEALLSTOP] = Make<PelamCommandEventSoundSeAllStop>,
        [SOUND_VOICE] = Make<PelamCommandEventSoundVoice>,
        [SOUND_REVERB] = Make<PelamCommandEventSoundReverb>,
        [JUMP] = Make<PelamCommandEventJump>,
        [JUMP_POINT] = Make<PelamCommandEventJumpPoint>,
        [POPUP_SELECT] = Make<PelamCommandEventPopupSelect>,
        [POPUP_ITEM] = Make<PelamCommandEventPopupItem>,
        [NOTCLEAR] = Make<PelamCommandEventNotClear>,
        [ENCOUNT_EFFECT] = Make<PelamCommandEventEncountEffect>,
        [SKIP_TAPDISABLE] = Make<PelamCommandEventSkipTapDisable>,
        [SKIP_FORBIDDEN] = Make<PelamCommandEventSkipForbidden>,
    };

    /// <summary>
    /// Its return type is the base class, so it fits the delegate type without a cast. Each call
    /// must give a new object, because commands keep their parameters and progress in fields: if
    /// two WAIT records of 1 and 3 seconds shared one, both would wait 3.
    /// </summary>
    static PelamCommandEventBase Make<T>() where T : PelamCommandEventBase, new() => new T();
}
