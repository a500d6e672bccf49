using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Vantrel.Platform;

/// <summary>
/// The runtime compiles a method when it is first called, and the frame waits. Where many are first called while
/// everything moves, they are better compiled beside the loading before.
/// </summary>
public static class EarlyCode
{
    static readonly HashSet<string> asked = [];

    /// <summary>Each namespace once, with those below it. Where nothing is drawn, nobody sees frames wait.</summary>
    public static void Compile(Assembly assembly, params ReadOnlySpan<string> namespaces)
    {
        if (Graphics.Device is null) return;
        foreach (var name in namespaces)
            if (asked.Add(name)) Task.Run(() => CompileAll(assembly, name));
    }

    /// <summary>By tokens: asked the usual way, the runtime would keep an object for each method.</summary>
    internal static unsafe void CompileAll(Assembly assembly, string name)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length)) return;
        var reader = new MetadataReader(start, length);
        var module = assembly.ManifestModule.ModuleHandle;
        foreach (var handle in reader.TypeDefinitions)
        {
            var type = reader.GetTypeDefinition(handle);
            if (type.GetGenericParameters().Count > 0 || !Lies(type, name, reader)) continue;
            foreach (var method in type.GetMethods())
                if (HasCode(reader.GetMethodDefinition(method)))
                    RuntimeHelpers.PrepareMethod(
                        module.GetRuntimeMethodHandleFromMetadataToken(MetadataTokens.GetToken(method)));
        }
    }

    static bool HasCode(in MethodDefinition method) =>
        method.RelativeVirtualAddress != 0 && method.GetGenericParameters().Count == 0;

    static bool Lies(TypeDefinition type, string name, MetadataReader reader)
    {
        while (type.GetDeclaringType() is { IsNil: false } outer) type = reader.GetTypeDefinition(outer);
        var own = reader.GetString(type.Namespace);
        return $"{own}.".StartsWith($"{name}.", StringComparison.Ordinal);
    }
}
