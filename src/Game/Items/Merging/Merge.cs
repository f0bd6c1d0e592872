namespace Zuvivi.Items;

/// <summary>
/// A merge under way: the partners close in on the leader, and when the last one is there, they all become something new. Until then each
/// is what it was, with a cell of its own, so that nothing is lost whenever the merge, the level or the game ends.
/// </summary>
public sealed partial class Merge
{
    private const float GatherShare = 0.2f;
    private const float Arrival = 0.01f;
    private const float SixtyASecond = 60;

    private readonly DrawnObject leader;
    private readonly List<DrawnObject> partners;
    private readonly HashSet<DrawnObject> arrived = [];

    // A wildcard merges as its partners, whatever another one is dragged over meanwhile.
    private readonly MatchObjectDefinition? input;

    private Merge(DrawnObject leader, List<DrawnObject> partners)
    {
        (this.leader, this.partners) = (leader, partners);
        input = leader.Definition is { IsWildcard: true }
            ? partners.Find(static partner => partner.Definition is { IsWildcard: false })?.Definition
            : leader.Definition;
        Tally = Game.InAnEventArea_Type2_ScorePuzzle ? new MergeTally { Inputs = partners.Count + 1 } : MergeTally.Of(partners.Count + 1);
    }

    public DrawnObject Leader => leader;

    public MergeTally Tally { get; }

    /// <summary>What its outputs add to the power of the camp.</summary>
    public int PowerCreated { get; private set; }

    /// <summary>Begins the merge of a group that is large enough.</summary>
    /// <returns>False when others have taken too many of the partners meanwhile, or the leader never merges.</returns>
    public static bool TryBegin(DrawnObject leader, List<DrawnObject> partners)
    {
        if (leader.Definition is not { CanMerge: true })
            return false;
        partners.RemoveAll(static partner => !partner.Exists() || partner.IsTaken && partner._matchState != MatchStateID.ReservedForMatch);
        if (partners.Count < MatchGroup.PartnersOfThree)
            return false;
        new Merge(leader, partners).Begin();
        return true;
    }

    /// <summary>A frame of one of its items.</summary>
    public void Step(DrawnObject item)
    {
        if (item == leader)
            TryFinish();
        else if (!leader.Exists() || leader.Merge != this)
            Cancel();
        else if (!arrived.Contains(item))
            Gather(item);
    }

    public bool HasArrived(DrawnObject partner) => arrived.Contains(partner);

    private void Begin()
    {
        leader.Join(this);
        foreach (var partner in partners)
        {
            ObjectAnim.StopPotentialMatch(partner);
            partner.Join(this);
        }
        var stats = Session.Of<LevelStats>();
        stats.mergeCount++;
        if (leader.Chain.Depth > 0)
            stats.comboCount++;
    }

    private void Gather(DrawnObject partner)
    {
        var way = leader.Position2D - partner.Position2D;
        var step = way * Math.Min(Session.Clock.FrameTime * SixtyASecond * GatherShare, 1);
        if (step.Length() + Arrival >= way.Length())
            arrived.Add(partner);
        else
            partner.MoveRootPosition(step);
    }

    private void TryFinish()
    {
        foreach (var partner in partners)
        {
            // Without one that was destroyed or taken out of the merge, the others are another number, and give something else.
            if (!partner.Exists() || partner.Merge != this)
            {
                Cancel();
                return;
            }
            if (!arrived.Contains(partner))
                return;
        }
        // The outputs are determined before any input is destroyed.
        if (input is null || RollOutputs(input) is not { Count: > 0 } outputs)
        {
            GuiManager.ErrorMessage(
                input is null
                    ? "Soul Egg Master Match Outputs for matching error:::first partners def is null"
                    : $"Match Outputs for matching [{input.Name}] has zero elements! The items stay what they are."
            );
            Cancel();
            return;
        }
        for (int i = partners.Count - 1; i >= 0; i--)
            partners[i].DestroyDrawnObject(DeathReasonID.SlaveMatched);
        if (UI_TutorManager.Instance.BoardStep?.WaitsForMergeOf(leader) == true)
            UI_TutorManager.Instance.GoNextTutor();
        BecomeOutputs(input, outputs);
    }

    private void Cancel()
    {
        foreach (var item in partners.Append(leader))
            if (item.Exists() && item.Merge == this)
                SendBack(item);
        leader.Chain.Fail();
    }

    private static void SendBack(DrawnObject item)
    {
        item.ReleaseMatchReservation();
        ObjectAnim.StopPotentialMatch_OnOwner(item);
        if (item.m_metaCell is not { } block)
            item.SetMatchState(MatchStateID.Idle);
        else if (block.IsOverlapObject(item))
            item.InvalidPlacementDrop();
        else
            item.GoTo(block);
    }
}
