/*
 * Names the choices for blending; Alpha is the default value.
 */
namespace Vantrel.Rendering;

public enum BlendMode { Alpha, Additive, None }
