/*
 * Names what can be asked of a sound; Voice.Obey acts on all but None and Play.
 */
namespace Ovrane.Sound;

public enum SoundCommand { None, Play, Stop, Pause, Resume, FadeIn, FadeOut, MoveVol }
