namespace Zuvivi.Items;

// What a merge becomes.
public sealed partial class Merge
{
    private const int PowerWhenOffersBegin = 13;

    private bool IsOfFive => Tally.Inputs >= MergeTally.GroupOfFive;

    private void BecomeOutputs(MatchObjectDefinition kind, List<string> outputs)
    {
        var place = leader.Position3D;
        if (IsOfFive)
            Tell(GameActionTypeID.Match5Plus);
        Tell(GameActionTypeID.Match);
        GuidePlayManager.PlayAction(GameActionTypeID.Match, leader);
        ChainMatchInfo.MasterCreatedAMatch(leader, kind.TemplateName);
        leader.DestroyDrawnObject(DeathReasonID.MasterMatched);

        if (DrawnObject.CreateAtPointAndSwoopToFreeCell(outputs[0], place) is not { } first)
        {
            ChainMatchInfo.MatchLeaderRetired(leader);
            ChainMatchInfo.ChainMatchInfos[leader.Chain.Key]?.CheckForChainEnd();
            return;
        }
        outputs.RemoveAt(0);
        NoteOutput(first, isFirst: true);
        ObjectAnim.PlayNewObjectAppear(first, resetToRestingScaleFirst: true);
        ObjectAnim.PlayMergeFeltAround(first);
        DrawnObject.CreateMatchParticlesFor(first);
        CreateSpecialParticles(first);
        DrawnObject.PlayMatchCreatedSound(first);
        if (first is Monster elf && leader.AsMonster?.FirstName is { Length: > 0 } name)
            elf.FirstName = name;

        if (!Game.InAnEventArea_Type2_ScorePuzzle)
            Drop(outputs, place);
        DropRest(first, kind);
        ChainMatchInfo.MatchLeaderRetired(leader);
        ShowPowerGained(first);
        MergeCelebration.TryBegin(first);
        OfferAfter(first);
        DrawnObject.CheckIfLeafBuild(first);
    }

    /// <summary>Makes what a list names at one point. On a full board it all goes into one loot orb.</summary>
    /// <returns>The first thing made.</returns>
    public DrawnObject? Drop(List<string> names, Vector3 place)
    {
        DrawnObject? first = null;
        LootOrb? orb = null;
        foreach (string name in names)
        {
            if (DrawnObject.CreateAtPointAndSwoopToFreeCell(name, place, orb, null, false, -0.5f) is not { } item)
                continue;
            bool isWrapped = item.m_loot.Exists() && item.GetTemplateName != name;
            if (!isWrapped || item.m_loot != orb)
            {
                NoteOutput(item);
                DrawnObject.CheckIfLeafBuild(item);
            }
            if (isWrapped)
                orb = item.m_loot;
            first ??= item;
        }
        return first;
    }

    /// <summary>What the items beyond the first group give.</summary>
    public void DropRest(DrawnObject firstOutput, MatchObjectDefinition kind)
    {
        var place = firstOutput.Position3D;
        for (int i = 0; i < Tally.Further; i++)
            if (Drop(RollOutputs(kind), place) is { } further)
                DrawnObject.PlayMatchCreatedSound(further);
        for (int i = 0; i < Tally.Bonuses; i++)
        {
            if (Drop(RollOutputs(kind), place) is not { } bonus)
                continue;
            DrawnObject.TreatAsBonusDrop(bonus);
            DrawnObject.PlayMatchCreatedSound(bonus);
            bonus.Chain.BecomeBonus();
            if (Game.InAHomeArea || Game.InAnEventArea)
                QVProgressionDupeController.Instance.CreateCase(bonus);
        }
        int left = Tally.Left;
        if (left > 0 && leader.Definition is { IsWildcard: true } wildcard)
        {
            DrawnObject.CreateAtPointAndSwoopToFreeCell(wildcard.TemplateName, place);
            left--;
        }
        for (; left > 0; left--)
        {
            if (DrawnObject.CreateAtPointAndSwoopToFreeCell(kind.TemplateName, place) is not { } back)
                continue;
            back.Chain.BecomeLeftoverOf(leader);
            ChainMatchInfo.MatchOutputCreated(back);
        }
    }

    /// <summary>Shows how much stronger the camp has become.</summary>
    public void ShowPowerGained(DrawnObject firstOutput)
    {
        int gain = PowerCreated - Tally.Used * (leader.Definition?.ZuviviPower ?? 0);
        if (gain > 0)
            Globals.Instance?.Specific_ThrowZuviviPowerFloatingText(firstOutput, gain);
    }

    private void NoteOutput(DrawnObject output, bool isFirst = false)
    {
        output.Chain.BecomeOutputOf(leader, isFirst);
        (output as Monster)?.Cheer();
        PowerCreated += output.Definition?.ZuviviPower ?? 0;
        ChainMatchInfo.MatchOutputCreated(output);
    }

    private void Tell(GameActionTypeID action)
    {
        GameActionHandler.RegisterAction(action, leader);
        GameTaskHandler.TryTriggerAction(action, leader);
    }

    // Unknown names are skipped, so that one bad name doesn't cost the player the rest.
    private static List<string> RollOutputs(MatchObjectDefinition kind)
    {
        var usable = new List<string>();
        foreach (string? name in kind.GetMatchOutputList() ?? [])
        {
            if (MatchObjectDefinition.ContainsKey(name))
                usable.Add(name!);
            else
                GuiManager.ErrorMessage($"Merging {kind.TemplateName} gives [{name}], which no item is called.");
        }
        return usable;
    }

    // Hatching and a merge of five each have an effect of their own, on top of the sparks.
    private void CreateSpecialParticles(DrawnObject output)
    {
        if (output.IsAMonster && !leader.IsAMonster)
        {
            Globals.CreateFromTemplateAt("ParticleRoot_Hatch", output.Position3D);
            AudioManager.PlayAt(AudioManager.SFX_MonsterCreated, output.Position3D);
        }
        if (IsOfFive)
        {
            Globals.CreateFromTemplateAt("ParticleRoot_MatchFive", output.Position3D + DrawnObject.BehindIt);
            AudioManager.PlayAt(AudioManager.SFX_Bundle_SpecialMatchMade, BundlePlayTypeID.Random, output.Position3D);
        }
    }

    private void OfferAfter(DrawnObject firstOutput)
    {
        InputManager.NotePlay();
        if (!Game.InAHomeArea)
            return;
        if (firstOutput.Chain.Depth <= 1)
            LessonRecord.Instance.CountAction();
        if (leader.IsAMonster && PowerCreated + DrawnObject.TotalZuviviPower > PowerWhenOffersBegin && !MergeItemManager.pauseElfPopup)
            Shop_2_Mgr.TryOpenElfPackPanel(leader.GetTemplateName, Tally.Used < MergeTally.GroupOfFive ? "3to1" : "5to2");
        if (Game.DailyQuestManager is { HasQuest: true })
            AutoPanelManager.totalMergeCounts_WeekBP++;
    }
}
