/*
 * Supplies BlendEffect with the grayscale shader's name; the base does the drawing.
 */
namespace Tessary.Common;

public sealed class Grayscale() : BlendEffect("Hidden/Custom/Grayscale");
