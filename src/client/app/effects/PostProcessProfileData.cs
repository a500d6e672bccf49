/*
 * Holds the profiles that PostProcessController loads and picks by PostProcessTypes value.
 */
using Vantrel;
using Vantrel.Assets;
using Vantrel.Rendering;

namespace Tessary;

public sealed class PostProcessProfileData : DataAsset
{
    [Authored("one for each of PostProcessTypes")] public PostProfile?[] profiles = [];
}
