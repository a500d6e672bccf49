/*
 * Turns text into a Mesh in one pass: "v" and "vt" lines collect in lists, and "f" lines pick from
 * them and add triangles. Because of that, a face can use only lines above it. Helpers throw
 * FormatException, to which Read adds file and line as a ContentException. Kind hands the same
 * reader to the assets, with the cube as replacement.
 */
using System.Globalization;
using System.Text;

namespace Vantrel.Rendering;

/// <summary>
/// Meshes as text, in the common lines of .obj files: "v x y z [r g b]", "vt u v" and "f 1/1 2/2 3/3 …" with corners
/// counted from 1. Places are taken as they stand: x to the right, y up, z away.
/// </summary>
public static class MeshFile
{
    /// <summary>A cube where a mesh should be.</summary>
    static Mesh Missing { get; } = Read("""
        v -.5 -.5 -.5 1 0 1
        v -.5  .5 -.5 1 0 1
        v  .5  .5 -.5 0 0 0
        v  .5 -.5 -.5 0 0 0
        v -.5 -.5  .5 0 0 0
        v -.5  .5  .5 0 0 0
        v  .5  .5  .5 1 0 1
        v  .5 -.5  .5 1 0 1
        f 1 2 3 4
        f 5 6 7 8
        f 1 2 6 5
        f 4 3 7 8
        f 2 6 7 3
        f 1 5 8 4
        """, "missing");

    public static AssetKind Kind { get; } = AssetKind.Beside<Mesh>("mesh",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name), static () => Missing);

    /// <exception cref="ContentException">With the place of the mistake.</exception>
    public static Mesh Read(string text, string file)
    {
        var mesh = new Mesh { Name = Path.GetFileNameWithoutExtension(file) };
        var places = new List<Vertex>();
        var uvs = new List<Vector2>();
        // From place and texture coordinate to the vertex already made for them, so faces share
        // vertices. The cube above names 24 corners but gets 8 vertices; a place used with two
        // coordinates becomes two vertices.
        var corners = new Dictionary<(int, int), int>();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Counted before empty lines are skipped, so that the number in a message fits the
            // text.
            number++;
            // Without separators it splits at white space, which also removes the "\r" of Windows
            // line ends.
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (words[0] == "v") places.Add(ReadPlace(words));
                else if (words[0] == "vt") uvs.Add(new Vector2(Number(words, 1), Number(words, 2)));
                else if (words[0] == "f") AddFace(words);
                // Names, groups and normals say nothing here.
            }
            catch (FormatException fault)
            {
                throw new ContentException(file, number, fault.Message);
            }
        }
        mesh.Changed();
        return mesh;

        void AddFace(string[] words)
        {
            // Four words: the "f" and three corners.
            if (words.Length < 4) throw new FormatException("a face needs three corners");
            var first = Corner(words[1]);
            var before = Corner(words[2]);
            // A fan around the first corner: "f 1 2 3 4" gives the triangles 1 2 3 and 1 3 4. That
            // fills convex faces.
            for (var i = 3; i < words.Length; i++)
            {
                var corner = Corner(words[i]);
                mesh.AddTriangle(first, before, corner);
                before = corner;
            }
        }

        int Corner(string word)
        {
            var parts = word.Split('/');
            var place = Index(parts[0], places.Count);
            // "3" and "3//5" have no texture coordinate: −1 stands for it in the key, and the
            // vertex gets zero. A third part is ignored.
            var uv = parts.Length > 1 && parts[1].Length > 0 ? Index(parts[1], uvs.Count) : -1;
            if (corners.TryGetValue((place, uv), out var known)) return known;
            return corners[(place, uv)] = mesh.Add(places[place] with { Uv0 = uv < 0 ? Vector2.Zero : uvs[uv] });
        }
    }

    static Vertex ReadPlace(string[] words)
    {
        // Seven words are the "v", three coordinates and three colour parts. With fewer the vertex
        // is white, and a lone fourth number is ignored.
        var color = words.Length >= 7 ? new Color(Number(words, 4), Number(words, 5), Number(words, 6)) : Color.White;
        return new Vertex(new Vector3(Number(words, 1), Number(words, 2), Number(words, 3)), color, default);
    }

    static float Number(string[] words, int index) =>
        index < words.Length && float.TryParse(words[index], CultureInfo.InvariantCulture, out var value) ? value
        : throw new FormatException($"\"{string.Join(' ', words)}\" needs a number as its part {index}");

    /// <summary>
    /// From counting by 1 to counting by 0: among 8 lines "8" gives 7, while "0", "9" and negative
    /// numbers throw.
    /// </summary>
    static int Index(string word, int count) =>
        int.TryParse(word, CultureInfo.InvariantCulture, out var index) && index >= 1 && index <= count ? index - 1
        : throw new FormatException($"corner {word} isn't among the {count} lines before");
}
