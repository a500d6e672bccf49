/*
 * Gates playback: AudioSource starts a clip only while Loaded, and Failed is final.
 */
namespace Vantrel.Audio;

public enum AudioDataState { Unloaded, Loaded, Failed }
