namespace Tessary.Sandbox;

/// <summary>For helpers of the layouts that things are tried out in.</summary>
public static class SandboxUtils { }
