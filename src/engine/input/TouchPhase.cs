/*
 * Names the state of a touch; the last two finish it.
 */
namespace Vantrel;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
