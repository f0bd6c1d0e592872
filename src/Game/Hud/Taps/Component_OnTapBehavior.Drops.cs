/*
 * Hands out the loot of a tap, packed into orbs by DropIntoLootOrbs or as single items by
 * DropOntoCells. Both count m_lootLeftToDrop down to 0. The item's own CustomLootBundle goes
 * before the table and sets that count; without one the count must be set beforehand. When the
 * board is full, DropOntoCells stores the rest in that bundle, so a later tap drops exactly what
 * was rolled.
 */
namespace Zuvivi.Hud;

// Loot that a tap drops, into orbs or onto free cells.
public sealed partial class Component_OnTapBehavior
{
    private const float PushOfPrizes = 1.5f;

    /// <summary>Orbs of up to five things each; what is given besides goes into the last one.</summary>
    private void DropIntoLootOrbs(LootTable? loot)
    {
        var own = m_owner.CustomLootBundle;
        if (own.HasLoot)
            m_lootLeftToDrop = own.Count;
        DrawnObject? orb = null;
        while (m_lootLeftToDrop > 0)
        {
            // The last orb takes what remains: with 12 left and capacities rolled as 5, 4 and 5,
            // the orbs hold 5, 4 and 3.
            int count = Math.Min(m_lootLeftToDrop, m_lootOrbCapacity.Random());
            if (own.HasLoot)
            {
                // The item's own loot goes into a single orb whole, whatever the capacity, so the
                // loop ends after one pass.
                count = m_lootLeftToDrop;
                orb = LootOrb.Create(own);
            }
            else if (loot is not null)
            {
                orb = LootOrb.Create(loot, count);
            }
            // Reached when there is neither own loot nor a table, or no orb could be made. The
            // count would not go down, so the loop has to be left.
            if (orb is null)
                break;
            orb.SetRootPosition(m_owner.Position3D);
            Globals.SwoopDropToFreeMetaCell(orb);
            m_lootLeftToDrop -= count;
        }
        if (orb is not null && orb.HasCustomLoot)
            AddBonusTo(orb.CustomLootBundle);
        Flasher.FlashWhite(m_owner);
    }

    private void AddBonusTo(LootBundle bundle)
    {
        if (m_behavior!.BonusLoot is { } first)
            bundle.AddLoot(first, m_behavior.BonusLootCount_Range.Random());
        // The chance is rolled once for the whole second bonus, not for each thing in it.
        if (m_behavior.BonusLoot_2 is { } second && Globals.Chance(m_behavior.BonusLoot_2_Chance))
            bundle.AddLoot(second, m_behavior.BonusLoot_2_CountRange.Random());
        if (m_behavior.BonusLootList is { } list)
            bundle.AddLoot(list);
    }

    private void DropOntoCells(LootTable? loot)
    {
        var own = m_owner.CustomLootBundle;
        // Read before the loop, which drops out of this same bundle.
        bool isReward = own.IsLevelReward;
        if (own.HasLoot)
            m_lootLeftToDrop = own.Count;
        var dropped = new List<string>();
        while (m_lootLeftToDrop > 0)
        {
            bool isOwn = own.HasLoot;
            // Null means that no drop could be placed, or that there is no loot at all. The tap
            // then counts as failed and is refunded, though what has already dropped stays.
            if ((isOwn ? own.TryDrop_CheckFreeCells() : loot?.TryDrop_CheckFreeCells()) is not { } drop)
            {
                m_tapBehaviorSuccess = false;
                // Own loot is still in the bundle and needs no saving; only loot from the table
                // has yet to be rolled.
                if (!isOwn && loot is not null)
                    KeepLootLeft(loot);
                m_owner.Deselect();
                RefundTap();
                break;
            }
            if (isOwn)
                drop.Flight.SlowDown();
            AddDropParticles(drop);
            Flasher.FlashWhite(m_owner);
            PositionTapSpawn(drop);
            dropped.Add(drop.GetTemplateName);
            // Comes on top of the regular drop and doesn't lower the count.
            if (!isOwn && loot!.DropVaultTemplate() is { } extra)
                CreateBeside(extra, dropped);
            m_lootLeftToDrop--;
            // Rolled once, after the last regular drop. If the board fills up first, KeepLootLeft
            // rolls it instead, and since the later tap drops own loot, it isn't rolled twice.
            if (m_lootLeftToDrop == 0 && !isOwn && loot!.m_lootPLus)
                for (int i = loot.GetEventPlusCreationRandomCount(); i > 0; i--)
                    CreateBeside(loot.DropEventPlusTemplate(), dropped);
        }
        // A refunded tap gives no bonus.
        if (m_tapBehaviorSuccess)
            DropBonus();
        if (m_owner.m_loot.OrNone() is { } orb)
            orb.UpdateIcons();
        // Sent for a partial drop too. The list holds the extras made by CreateBeside, but not the
        // bonus.
        if (isReward && dropped.Count > 0)
            QVAnalyticsHelper.SendRewardClaimEvent(string.Join(',', dropped), "claimed");
    }

    // What a full board still owes is rolled at once and saved with the item, or a restart would roll the whole tap anew.
    private void KeepLootLeft(LootTable loot)
    {
        var own = m_owner.CustomLootBundle;
        // With 2 drops left and an event count of 1, up to 2 + 2 + 1 = 5 items are kept.
        for (int i = 0; i < m_lootLeftToDrop; i++)
        {
            Keep(loot.DropTemplate());
            Keep(loot.DropVaultTemplate());
        }
        for (int i = loot.GetEventPlusCreationRandomCount(); i > 0; i--)
            Keep(loot.DropEventPlusTemplate());

        // A roll may give nothing, and such a result is not stored.
        void Keep(string? item)
        {
            if (!string.IsNullOrEmpty(item))
                own.AddLoot(item);
        }
    }

    /// <summary>
    /// The counterpart of AddBonusTo for loose items: what goes into the bundle there is created on
    /// the board here. A missing table or list adds nothing.
    /// </summary>
    private void DropBonus()
    {
        if (m_behavior!.BonusLoot is { } first)
            Drop(first, m_behavior.BonusLootCount_Range.Random());
        if (m_behavior.BonusLoot_2 is { } second && Globals.Chance(m_behavior.BonusLoot_2_Chance))
            Drop(second, m_behavior.BonusLoot_2_CountRange.Random());
        foreach (var (item, count) in m_behavior.BonusLootList?.Items ?? [])
            for (int i = 0; i < count; i++)
                DrawnObject.CreateAtPointAndSwoopToFreeCell(item, m_owner.Position3D);

        void Drop(LootTable table, int count)
        {
            for (int i = 0; i < count; i++)
                if (table.DropTemplate() is { } item)
                    DrawnObject.CreateAtPointAndSwoopToFreeCell(item, m_owner.Position3D);
        }
    }

    // Without room it comes as a loot orb.
    private void CreateBeside(string? item, List<string> dropped)
    {
        if (string.IsNullOrEmpty(item) || DrawnObject.CreateAtPointAndSwoopToFreeCell(item, m_owner.Position3D) is not { } made)
            return;
        dropped.Add(item);
        AddDropParticles(made);
    }

    private void PositionTapSpawn(DrawnObject drop)
    {
        // A failure in placing is reported and goes no further, so the loop in DropOntoCells still
        // counts the item and carries on with the next.
        try
        {
            if (drop.Definition is { SpawnAtSpawnersRoot: true })
                drop.SetRootPosition(m_owner.Position3D);
            else
                drop.SetRootPosition(m_owner.DrawnX, m_owner.DrawnY, m_owner.Z);
            Globals.SwoopDropToFreeMetaCell(drop);
        }
        catch (Exception e)
        {
            GuiManager.ErrorMessage(e, "[PositionTapSpawn]error ,name:" + drop.GetTemplateName);
        }
    }

    // Eggs, nests and elves out of chests and orbs get a small celebration.
    private void AddDropParticles(DrawnObject drop)
    {
        bool isPrize = drop.HasCategory(CategoryID.Eggs) || drop.HasCategory(CategoryID.Nests) || drop.HasCategory(CategoryID.Zuvivis);
        // Both ends must fit: an egg out of a treasure chest gets the particles, an egg out of any
        // other item but a loot orb doesn't.
        if (isPrize && (m_owner.HasCategory(CategoryID.TreasureChests) || m_owner.HasCategory(CategoryID.LootOrbs)))
            drop.AttachParticles(TemplateDB.GetTemplate("ParticleRoot_ShopBuyImpact"), PushOfPrizes);
    }
}
