namespace Ovrane.Sound;

/// <summary>The sound ended by itself or couldn't start. Nothing is told of sounds that were stopped.</summary>
public delegate void SoundComplete();

/// <summary>A fade of that sound is over.</summary>
public delegate void SoundFadeComplete(uint handle);
