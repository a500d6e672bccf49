/*
 * Tells whether a Coord has no place, a fixed point or a transform to follow.
 */
namespace Ovrane.Sound;

public enum SoundPositionType { None, Point, Follow }
