/*
 * Names the states that Control chooses from; all but Normal have a look of their own.
 */
namespace Vantrel.UI;

public enum ControlState { Normal, Highlighted, Pressed, Disabled }
