using Vantrel.Assets;

namespace Tessary.Battle.Data;

/// <summary>Where the units of a party stand, by their place in the deck.</summary>
public sealed class FormationData : DataAsset
{
    public Vector3[] PositionList = [];
}
