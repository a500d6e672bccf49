/*
 * Reads a material from the first node of a text. Make creates it from the shader that the node
 * names, then sets each remaining word as a property: a texture if the value begins with @,
 * otherwise a colour or up to four numbers. Mistakes are thrown with their place in the source, so
 * the first one ends the reading.
 */
using System.Text;

namespace Vantrel.Templates;

/// <summary>Materials as text: "name shader="UI/Glow" _Color=#ff8800 _Scale=2 _MainTex=@noise".</summary>
public static class MaterialFile
{
    public static AssetKind Kind { get; } = AssetKind.InSteps("material",
        static source => TemplateText.Read(Encoding.UTF8.GetString(source.Bytes), source.Name)[0],
        static (source, node) => Make(node, source.Find),
        static () => Material.Plain);

    /// <exception cref="ContentException">The shader, a property or a value is wrong.</exception>
    public static Material Make(TemplateNode node, Func<string, Type, EngineObject?> findAsset)
    {
        // Without a match, Find gives a default word, whose Name is null.
        var shader = node.Words.Find(static word => word.Name == "shader");
        if (shader.Name is null) throw node.Mistake("a material needs shader=…");
        var material = new Material(Shader.Find(TextValue.Unquote(shader.Value))
            ?? throw shader.Mistake($"no shader {shader.Value}")) { Name = node.Name };
        foreach (var word in node.Words)
        {
            if (word.Name == "shader") continue;
            var id = ShaderProperty.Id(word.Name);
            if (!material.Has(id)) throw word.Mistake($"{shader.Value} has no property {word.Name}");
            try
            {
                if (word.Value.StartsWith('@')) material.Set(id, (Texture?)findAsset(word.Value[1..], typeof(Texture)));
                else material.Set(id, ReadNumbers(word.Value));
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        return material;
    }

    static Vector4 ReadNumbers(string text)
    {
        // Only a text with # counts as a colour; whatever else Color can read goes on to the
        // numbers.
        if (Color.TryParse(text, out var color) && text.StartsWith('#')) return color.ToVector();
        var n = TextValue.Numbers(text, 1, 4);
        // Missing numbers become 0: "2" gives (2, 0, 0, 0).
        return new Vector4(n[0], n.Length > 1 ? n[1] : 0, n.Length > 2 ? n[2] : 0, n.Length > 3 ? n[3] : 0);
    }
}
