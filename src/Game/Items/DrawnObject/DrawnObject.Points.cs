/*
 * Pays out what a merge earns beside its result. Both Try methods act only on items created by a
 * match and grow with ChainReactionDepth: one adds points to the level and may drop a bonus gift,
 * the other makes an orb of essence and sends it to a free cell.
 */
namespace Zuvivi.Items;

// What a merge gives beside its outputs: points, now and then a gift, and essence for long chains.
public partial class DrawnObject
{
    public void TryGiveCreationPoints()
    {
        if (!CreatedByMatch || Definition is not { CreationScore: >= 1 and var score })
            return;
        // Depth 1 gives the plain score. With score 10, depth 3 and a multiplier of 0.5, the extra
        // is 2 * 0.5 * 10, so 20 points; fractions of the extra are cut off.
        int points = score + (int)((ChainReactionDepth - 1) * Game.k_additionalMultiplierPerChainDepthForCreationPoints * score);
        FloatingText.CreateObjectMatchedPointsText(points, FloatingTextManager.PointsAmountTemplates.FirstOrDefault(), this);
        Game.CurrentLevel?.UpdatePointsCount(points);
        if (Globals.Chance(ChainReactionDepth * Game.k_chanceIncreasePerChainDepth + Game.k_chanceForBonusPointsOnMatch))
            DropBonusPoints();
    }

    public void DropBonusPoints()
    {
        // The loot table is asked last, so nothing is drawn from it when the area, the stars or
        // the settings forbid a gift.
        if (Game.InAnEventArea || LevelDataManager.TotalStarsEarned < Globals.DropBonusPoints_MinStars
            || !(Game.InAHomeArea ? Globals.DropBonusPoints_InHomeLevels : Globals.DropBonusPoints_InAwayLevels)
            || Definition?.ChainBonusLootTable?.DropTemplate() is not { } gift)
            return;
        CreateAtPointAndSwoopToFreeCell(gift, DrawnObjectPosition);
    }

    public void TryCreateChainBonusEssence()
    {
        if (ChainReactionDepth < 2 || !CreatedByMatch || !WasTheMasterMatchOutput || Game.InAnEventArea_Type2_ScorePuzzle
            || Board.Instance is not { HasDeadCells: true })
            return;
        // From depth 4 on the second template is used, and the count starts low again.
        string essence = TemplateDB.kTemplateNames_LifeParticles[ChainReactionDepth >= 4 ? 1 : 0];
        int count = ChainReactionDepth switch
        {
            2 => Globals.RandomInt(2, 5),
            3 => Globals.RandomInt(6, 9),
            4 => 1,
            _ => Globals.RandomInt(2, 3),
        };
        if (LootOrb.Create(essence) is not { } item)
            return;
        item.SetRootPosition(Position3D);
        item.SetLabel("Script/ComboBonus");
        if (item.m_loot.OrNone() is not { } orb)
        {
            GuiManager.ErrorMessage("Null Loot Orb Component in TryCreateChainBonusEssence()");
            return;
        }
        // Starts at 1 because the orb itself stands for the first piece; a count of 1 adds
        // nothing.
        for (int i = 1; i < count; i++)
            orb.AddTreasure(essence);
        Globals.SwoopDropToFreeMetaCell(item);
    }
}
