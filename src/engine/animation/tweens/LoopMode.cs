/*
 * Restart repeats a pass from its start; BackAndForth plays every second pass backwards.
 */
namespace Vantrel.Animation;

public enum LoopMode { Restart, BackAndForth }
