/*
 * Scatters sparks over the picture while it dissolves. ReadAlphaMap reduces the small picture to a
 * grid of alphas, PrepareEffect picks cells that the figure covers and gives each pick a frame,
 * and DrawEffect counts the frames down and emits what is due. They share alphaMap, alphaDim and
 * effEntries, so the map has to be read before the effects are prepared, as CaptureComplete does.
 * PlayOneShotEffect stands apart from this and plays a single effect near the unit's centre.
 */
namespace Tessary.Battle.Common;

/// <summary>The small effects that spring from where the picture shows something.</summary>
public sealed partial class DieController
{
    public enum EffWipe { None, LeftToRight, RightToLeft, TopToBottom, BottomToTop }

    /// <param name="interval">Frames until it comes.</param>
    /// <param name="position">On the quad, −0.5 to 0.5.</param>
    record struct EffEntry(int interval, Vector3 position);

    /// <summary>A cell with this much alpha belongs to the figure.</summary>
    const byte DotThreshold = 32;
    const int SparkColor = 11;

    [Authored] public int NumParticles = 7;
    [Authored("more for larger units")] public bool IncreaseByUnitSize;
    [Authored("percent of the duration")] public float ParticleStartTime, ParticleEndTime = 80;
    [Authored("percent by which a gap may be shorter")] public float ParticleEmitRoughness = 20;
    [Authored("in which order they spring")] public EffWipe EffectWipe;
    [Authored("played when the clip calls for it")] public int OneShotEffectID, OneShotEffectTrigger;
    [Authored("from the unit's centre")] public Vector3 OneShotEffectOffset;

    readonly List<EffEntry> effEntries = [];
    readonly List<int> cells = [];
    readonly byte[] alphaMap = new byte[LargestMap * LargestMap];
    int alphaDim;

    /// <summary>Called by the clip.</summary>
    public void PlayOneShotEffect()
    {
        // Clear sets the owner to null, so a clip that calls after it plays nothing.
        if (OneShotEffectID == 0 || owner is not BattleUnit unit) return;
        var centre = unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Linked);
        manager.PlayEffect(unit, OneShotEffectID, centre + OneShotEffectOffset, unit.Direction, OneShotEffectTrigger);
    }

    void ReadAlphaMap(RenderTexture picture)
    {
        // A picture 8 wide is read as it is; one 64 wide gives 16 cells a side from mip level 2.
        // After a small map the array still holds old values past alphaDim * alphaDim, which is
        // why the loops stop there.
        alphaDim = picture.Width <= SmallestMap ? SmallestMap : LargestMap;
        var pixels = picture.ReadPixels(CalcMipLevel(picture.Width, alphaDim));
        for (var cell = 0; cell < alphaDim * alphaDim; cell++) alphaMap[cell] = pixels[cell * 4 + 3];
    }

    void PrepareEffect()
    {
        effEntries.Clear();
        var count = IncreaseByUnitSize ? (int)(NumParticles * unitScale) : NumParticles;
        if (count <= 0) return;
        var time = ParticleStartTime * Duration / 100;
        // With the defaults, 7 sparks share the frames 0 to 96 of 120, a gap of about 13.7. An end
        // before the start makes the gap 0, and all come together.
        var gap = (Math.Max(ParticleEndTime * Duration / 100, time) - time) / count;
        var roughness = Math.Clamp(ParticleEmitRoughness / 100, 0, 1);
        var slices = EffectWipe == EffWipe.None ? 1 : alphaDim;
        for (var slice = 0; slice < slices; slice++)
        {
            FindCells(slice);
            // These bounds share out the count without loss: 7 sparks over 16 slices fall to the
            // slices 2, 4, 6, 9, 11, 13 and 15.
            for (var i = count * slice / slices; i < count * (slice + 1) / slices; i++)
            {
                // In a wipe, a slice without the figure loses its sparks, but the time still moves
                // on, so the later slices keep their pace.
                if (cells.Count > 0) RegisterEffect(cells[BattleRandom.Looks.Range(0, cells.Count)], time);
                else if (EffectWipe == EffWipe.None) RegisterEffect(0, time);
                time += gap * (1 - BattleRandom.Looks.Range(0f, roughness));
            }
        }
    }

    /// <summary>
    /// The figure's cells in a column or row, counted the way of the wipe; without a wipe all of them.
    /// </summary>
    void FindCells(int slice)
    {
        var isAcross = EffectWipe is EffWipe.LeftToRight or EffWipe.RightToLeft;
        // A mirrored dissolve swaps left and right: for a unit that faces right, LeftToRight
        // begins at the last column. Rows count upwards on the quad, so TopToBottom is the
        // reversed one.
        var isReversed = isAcross
            ? EffectWipe == EffWipe.RightToLeft != (UseDirection && direction == DirectionType.Right)
            : EffectWipe == EffWipe.TopToBottom;
        var line = isReversed ? alphaDim - 1 - slice : slice;
        cells.Clear();
        for (var cell = 0; cell < alphaDim * alphaDim; cell++)
        {
            var isInSlice = EffectWipe == EffWipe.None || (isAcross ? cell % alphaDim : cell / alphaDim) == line;
            if (isInSlice && alphaMap[cell] >= DotThreshold) cells.Add(cell);
        }
    }

    void RegisterEffect(int cell, float frame)
    {
        // The middle of the cell: cell 17 of a map 16 wide is column 1, row 1, and gives −0.40625
        // both ways.
        var place = (new Vector2(cell % alphaDim, cell / alphaDim) + new Vector2(0.5f)) / alphaDim - new Vector2(0.5f);
        effEntries.Add(new EffEntry((int)frame, new Vector3(place, 0)));
    }

    void DrawEffect()
    {
        for (var i = 0; i < effEntries.Count; i++)
        {
            // Counted down inside the list, since the indexer would return a copy of the struct.
            // Intervals of 0 and 1 both come in the first step.
            if (--CollectionsMarshal.AsSpan(effEntries)[i].interval > 0) continue;
            EmitEffect(effEntries[i].position);
            // The next entry moves into the gap, so the index steps back to meet it.
            effEntries.RemoveAt(i--);
        }
    }

    void EmitEffect(Vector3 position)
    {
        var before = quad.Transform.ToWorld(position) - manager.GetMainCamera(layer).Transform.Forward * 0.1f;
        manager.PlayEffect(owner!, BattleConstants.MonsterDeadEffectID, before, direction, SparkColor);
    }
}
