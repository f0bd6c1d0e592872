using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

// The search for merge partners. The searching item reserves those it finds, so that no item belongs to two groups, and releases them when they are too few.
public partial class DrawnObject
{
    private const int PartnersOfThree = 2;
    private const int PartnersOfFive = 4;

    private static bool OverlapNeeded => Game.InAHomeArea ? Game.CampMergeRequiresOverlapToInitiate : Game.OverlapInEvent;

    private static bool CampChainsAllowed => Game.CampAllowChainReactions && !MergeItemManager.IsRunning;

    private static bool ChainsAllowed => Game.InAHomeArea ? CampChainsAllowed : Game.CombosInEvent;

    private static bool ElvesMergeByFives => Game.InAHomeArea ? Game.PreferZuviviMerge5 : Game.Merge5InEvent;

    private bool CanLookForPartners => Definition is { } definition && (definition.Matchable || definition.IsSoulEgg || definition.IsSoulPowerful);

    /// <summary>Looks anew for a group around the block that the item is on its way to.</summary>
    public void CheckForMatchPartners()
    {
        if (!CanLookForPartners || WasUnlockedWithGems)
            return;
        ClearMatchPartners();
        CheckForMatchPartners_CellBased();
        CheckForMatchSameObjects_CellBased();
        if (EnoughMatchPartners())
            AddVisualsToPotentialMatchPartners();
        else
            ClearMatchPartners();
    }

    public void CheckForMatchPartners_CellBased()
    {
        if (leafConstructible.Exists())
        {
            ClearMatchPartners();
            return;
        }
        if (!ChainsAllowed && ChainReactionDepth >= 1 || (m_targetMetaCell ?? m_metaCell) is not { } block
            || OverlapNeeded && ChainReactionDepth <= 0 && !LiesOverItsLike(block))
            return;
        block.FindAvailableMatchesFor_Recursive(Definition!, ref m_matchPartners, this);
        if (m_matchPartners is not { Count: >= 3 })
            return;
        foreach (var partner in m_matchPartners.ToArray())
        {
            if (partner._matchState != SwoopingToCell)
                continue;
            // On landing it must not begin a merge of its own.
            partner.ClearMatchPartners(resetWildcard: false);
            partner.SwoopToCell_ForceComplete();
            partner.SetMatchState(ReservedForMatch);
        }
    }

    /// <summary>The search of off-grid items. It runs while they are dragged, and keeps the partners found before.</summary>
    public void CheckForMatchPartners_OffGrid()
    {
        if (leafConstructible.Exists())
        {
            ClearMatchPartners();
            return;
        }
        if (Definition is not { Matchable: true } || this is Monster { Summoned: true } || !CampChainsAllowed && ChainReactionDepth > 0)
            return;
        var before = m_matchPartners;
        m_matchPartners = null;
        foreach (var old in before ?? [])
            if (old.Exists())
                old.SetMatchState(ReservedForMatchRecheck);
        CheckForMatchPartners_OffGridSubroutine();
        foreach (var old in before ?? [])
            if (old.Exists() && m_matchPartners?.Contains(old) != true)
                old.ReleaseMatchReservation();
        if (!EnoughMatchPartners())
        {
            ClearMatchPartners();
            return;
        }
        foreach (var partner in m_matchPartners!)
            if (before?.Contains(partner) != true)
                partner.AddVisualsAsAMatchPartner(this, null);
        ObjectAnim.PlayPotentialMatch_OnOwner(this);
    }

    public void CheckForMatchPartners_OffGridSubroutine()
    {
        if (Definition is not { } definition || GetObjectCountOfType(definition) <= PartnersOfThree || Board.Instance is not { } board)
            return;
        board.UpdateOffGridMatchLocations(DrawnObjectLists[definition]!);
        if (board.GetCell(X, Y) is { Fogged: false } cell)
            cell.FindAvailableMatchesFor_OffGrid(this, ref m_matchPartners, this);
    }

    /// <summary>Whether the item would merge on another block. A group that is found stays claimed.</summary>
    public bool CheckForEnoughMatchPartnersWithRespectToCell(MetaCell block)
    {
        if (!CanLookForPartners || WasUnlockedWithGems)
            return false;
        ClearMatchPartners();
        block.FindAvailableMatchesFor_Recursive(Definition!, ref m_matchPartners, this);
        if (EnoughMatchPartners())
            return true;
        ClearMatchPartners();
        return false;
    }

    /// <summary>Finds a group around a block without claiming anything.</summary>
    public void CheckForMatchPartnersInCell(MetaCell block, List<DrawnObject> partners)
    {
        List<DrawnObject>? found = partners;
        block.FindAvailableMatchesFor_Recursive_NoReservation(Definition!, ref found, this, []);
    }

    public bool EnoughMatchPartners()
    {
        if (m_matchPartners is not { Count: > 0 } partners || !CheckPartnersOnlyOneSoulEgg(partners, showTip: true) || partners.Count == 0)
            return false;
        bool byFives = ElvesMergeByFives && partners[0].HasCategory(CategoryID.EggsandZuvivis);
        return partners.Count >= (byFives ? PartnersOfFive : PartnersOfThree);
    }

    /// <summary>Only one wildcard takes part in a merge, and never with its own kind alone.</summary>
    public bool CheckPartnersOnlyOneSoulEgg(List<DrawnObject> partners, bool showTip)
    {
        int wildcards = 0;
        foreach (var partner in partners)
            if (partner.Definition is { IsWildcard: true })
                wildcards++;
        if (Definition is not { IsWildcard: true })
            return wildcards <= 1;
        if (wildcards == 0)
            return true;
        if (partners.Count - wildcards < PartnersOfThree)
        {
            if (showTip && wildcards == partners.Count && partners.Count >= PartnersOfThree)
                FloatingText.CreateInfoText(LocalizedText.Get("UI/SoulEggMergeTips"), InfoTextColorID.Green, this, TextAppearLocationID.Above);
            return false;
        }
        for (int i = partners.Count - 1; i >= 0; i--)
        {
            if (partners[i].Definition is not { IsWildcard: true })
                continue;
            partners[i].SetMatchState(MatchStateID.Idle);
            partners.RemoveAt(i);
        }
        return true;
    }

    /// <summary>Whether an item of another kind can join the group.</summary>
    public bool IsValidInputCategoryMatch(DrawnObject other)
    {
        if (!other.Verify())
            return false;
        if (soulMasterMatchFirstDef is { } first)
            return other.Definition == first || other.Definition is { IsWildcard: true };
        return Definition is { IsWildcard: false, MatchRecipe: { HasInputCategory: true } recipe } && !leafConstructible.Exists()
            && other.Definition?.HasCategory(recipe.m_inputCategory) == true;
    }

    public virtual bool TryClaimForMatch(DrawnObject? claimer)
    {
        if (leafConstructible.Exists() || claimer == this)
            return false;
        // A dragged item follows the pointer: a merge that included it would wait forever.
        if (_matchState == SwoopingToCell && !m_selected && SwoopToCell_IsCloseEnoughToForceComplete())
            return true;
        if (_matchState is not (MatchStateID.Idle or ReservedForMatchRecheck) || this is Monster monster && !Monster.ActiveMonsters.Contains(monster) || WasUnlockedWithGems)
            return false;
        SetMatchState(ReservedForMatch);
        return true;
    }

    public void ReleaseMatchReservation()
    {
        RemoveHighlight();
        ObjectAnim.StopPotentialMatch(this);
        if (_matchState is ReservedForMatch or ReservedForMatchRecheck)
            SetMatchState(MatchStateID.Idle);
    }

    public void ClearMatchPartners(bool resetWildcard = true)
    {
        if (m_matchPartners is { } partners)
        {
            m_matchPartners = null;
            foreach (var partner in partners)
                if (partner.Exists())
                    partner.ReleaseMatchReservation();
            if (Object.Exists())
                ObjectAnim.StopPotentialMatch_OnOwner(this);
        }
        if (resetWildcard)
            ResetSoulMasterMatchFirstDef();
    }

    /// <summary>Forgets what a wildcard was to merge as, unless that is being settled or done just now.</summary>
    public void ResetSoulMasterMatchFirstDef()
    {
        if (soulOverlapOccupy)
            soulOverlapOccupy = false;
        else if (!soulMatching)
            soulMasterMatchFirstDef = null;
    }

    private bool LiesOverItsLike(MetaCell block)
    {
        if (block.GetOccupants() is not { } there)
            return false;
        foreach (var item in there)
        {
            if (item == this || item.leafConstructible.Exists())
                return false;
            bool isLike = item.Definition == Definition
                || Definition is { IsWildcard: true, IsSoulPowerful: true }
                || Definition is { IsWildcard: true, IsSoulEgg: true } && item.HasCategory(CategoryID.Eggs)
                || IsValidInputCategoryMatch(item);
            if (!isLike)
                return false;
        }
        return true;
    }
}
