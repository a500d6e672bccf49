namespace Vantrel.Rendering;

public enum BlendMode { Alpha, Additive, Multiply, None }
