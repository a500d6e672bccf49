namespace Ovrane.Sound;

/// <summary>Music and long speech play apart from short sounds, so that neither takes the other's voices.</summary>
public enum SoundSourceType { Stream, OnMemory }
