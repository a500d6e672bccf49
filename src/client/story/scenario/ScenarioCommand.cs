/*
 * Gives names to the numbers that PelamScenarioBinaryReader takes from a scenario file, first the
 * commands and then the choices for parameters. The numbers are the file format, so moving or
 * inserting a member changes what existing files mean. GetEnumValue copies a word's bits
 * unchecked: an enum read through it must stay four bytes wide, and its users must expect values
 * without a name.
 */
namespace Ovrane.Pelam;

/// <summary>The commands, by their numbers in a scenario file.</summary>
public enum ScenarioCommand
{
    INVALID, BG, BG3D, TEXT_MAIN, TEXT_SCREEN, TEXT_SCREENBACK, TEXT_CLEAR, ILLUST_BASE, ILLUST_FACE, ILLUST_HIGHLIGHT,
    /// <summary>
    /// Written numbers restart the count at every tenth command, so a slip in one group can't shift
    /// the next.
    /// </summary>
    DOLL_BASE = 10, DOLL_MOVE, DOLL_ACTION, DOLL_EMOTION, SCREEN_CINEMA, SCREEN_FLASH, SCREEN_MASK, SCREEN_FADE,
    SCREEN_EFFECT, CAMERA_CINEMA,
    CAMERA_MAP = 20, CAMERA_SLIDE, EFFECT, SHAKE, STILL, SOUND_BGM, SOUND_SE, SOUND_JINGLE, MOVIE_PLAY, COMMAND_LOOP,
    COMMAND_LOOPEND = 30, WAIT, SKIP, RETURN, RUN, END, DOLL_DELETE, CAMERA_FOLLOW, ILLUST_MOVE, ILLUST_DELETE,
    SHAKE_STOP = 40, BG_COLOR, DOLL_ALPHA, EFFECT_MOVE, MOVIE_LOAD, BG_ANIM, EFFECT_TRIGGER, DOLL_FLIP, OBJECT_ATTACH,
    SOUND_SEALLSTOP,
    SOUND_VOICE = 50, SOUND_AMBIENT, SOUND_REVERB, JUMP, JUMP_POINT, POPUP_SELECT, POPUP_ITEM, NOTCLEAR, ENCOUNT_EFFECT,
    SKIP_TAPDISABLE,
    SKIP_FORBIDDEN = 60,
    /// <summary>
    /// Apart from END, which is 35: GetCommand also answers this when fewer than four bytes are
    /// left.
    /// </summary>
    EOD = 32767,
}

// What their parameters choose from.
public enum PelamSwitch { Off, On }
public enum PelamOnOff { Off, On, Fade }
public enum PelamDispPtn { Off, On, Move }
public enum PelamSendMsg { All, Step, Line }
/// <summary>
/// Not interchangeable with PelamMoveDirection: 0 is Left here but Up there.
/// </summary>
public enum PelamDirection { Left, Right, Up, Down }
public enum PelamMoveDirection { Up, Down, Left, Right, Center }
public enum PelamEase { Linear, EaseIn, EaseOut, EaseInOut }
public enum PelamFade { None, In, Out }
public enum PelamPlayback { Start, Stop, Pause }
public enum PelamSoundPlay { Start, Stop, VolumeChange }
public enum PelamScreenEffectType { Invalid, PostEffect, EnvEffect }
public enum PelamSKip { NonSkip, NonSkipOnce, Skip }
public enum PelamStart { Start, Stop }
public enum PelamPlayType { Loop, Count, Time }
public enum PelamCinema { Down, Up, Both }
public enum PelamLoop { Off, On, Keep }
public enum PelamMoveType { Speed, Time }
public enum PelamEffectStopType { Trigger, Force }
public enum PelamCameraType { Position, LookAt }
public enum PelamObjectType { None, Doll, Effect }
public enum PelamJumpCondition { Switch, Zel }

public enum PelamTextAlignment
{
    /// <summary>
    /// 0 is MidlineCenter, while ConvertTextAlignment turns numbers outside this list into
    /// TopCenter.
    /// </summary>
    MidlineCenter, MidlineLeft, MidlineRight, TopCenter, TopLeft, TopRight, BottomCenter, BottomLeft, BottomRight,
}
