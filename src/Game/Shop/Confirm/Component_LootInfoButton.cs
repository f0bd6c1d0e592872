/*
 * Builds the text of a loot popup from the loot tables and shows it. On a click, SetData picks the
 * header and body by Type, and the popup then shows these two fields. Chest texts come from
 * GetObjectLootInfo, which lists guaranteed items and then the drops of up to three tables, with
 * chances worked out by GetChances. SetObject can also fill the fields beforehand; they stay in
 * use when no case of SetData applies.
 */
using System.Globalization;

namespace Zuvivi.Shop;

/// <summary>Shows what a chest can give, and with what chance.</summary>
public sealed class Component_LootInfoButton : Component
{
    /// <summary>
    /// Limits how deep GetChances follows nested tables, so a table that contains itself can't
    /// recurse without end.
    /// </summary>
    private const int DeepestTable = 16;

    private string header = "";
    private string body = "";

    [Authored]
    public LootInfoType Type { get; set; } = LootInfoType.GENERIC;

    public static string GetObjectLootInfo(MatchObjectDefinition def)
    {
        // An object without tap behavior has no loot to tell of and gets an empty text.
        if (def.TapBehavior is not { } tap)
            return "";
        var lines = new List<string>();
        // The tap count is mentioned only if more than one tap can be needed.
        if (def.NumTaps.Max > 1)
            lines.Add(Format(LocalizedText.LootDropRates_TapCount, def.NumTaps.ToReadableString()));
        if (tap.BonusLootList is { } guaranteed)
        {
            lines.Add(LocalizedText.LootDropRates_GuaranteedReward);
            lines.AddRange(
                guaranteed.Items.Select(static pair =>
                    Format("{0} ({1}x)", MatchObjectDefinition.GetDefinition(pair.ItemID)?.Name, pair.Count)
                )
            );
        }
        AddTable(tap.CreateOnTap, Format(LocalizedText.LootDropRates_General_Body1, tap.CreationCount_Range.ToReadableString()));
        AddTable(tap.BonusLoot, Format(LocalizedText.LootDropRates_General_Body1, tap.BonusLootCount_Range.ToReadableString()));
        AddTable(
            tap.BonusLoot_2,
            Format(LocalizedText.LootDropRates_General_Body2, tap.BonusLoot_2_Chance, tap.BonusLoot_2_CountRange.ToReadableString())
        );
        return string.Join('\n', lines);

        void AddTable(LootTable? table, string heading)
        {
            if (table is null)
                return;
            lines.Add(heading);
            lines.AddRange(GetChances(table).Select(static drop => ChanceLine(drop.Chance, drop.Item)));
        }
    }

    /// <summary>The chances of the real roll: an entry is tried only when all before it have failed.</summary>
    /// <param name="reached">The chance that this table is rolled at all.</param>
    public static IEnumerable<(MatchObjectDefinition Item, float Chance)> GetChances(LootTable table, float reached = 1, int depth = 0)
    {
        // As this is an iterator, the level loot is cached when the caller starts to enumerate,
        // not at the call.
        table.TryCacheLevelLoot();
        foreach (var pair in table.GetAllLootPairs())
        {
            // Entries of 0.5, 0.5 and 1 come out as 0.5, 0.25 and 0.25, since each takes its share
            // of what is still left. The clamp keeps a modified chance from taking more than that
            // or a negative amount.
            float chance = reached * Math.Clamp(pair.DropChanceModifiedByABTest, 0, 1);
            // Subtracted even if the entry names no known item, because the entries after it are
            // still reached less often.
            reached -= chance;
            // A nested table splits the chance of its own entry: an inner 0.5 under an outer 0.2
            // gives 0.1. At the depth limit the entry is looked up as an item instead.
            if (pair.m_subLootTable is { } inner && depth < DeepestTable)
                foreach (var drop in GetChances(inner, chance, depth + 1))
                    yield return drop;
            else if (MatchObjectDefinition.GetDefinition(pair.LootItemTemplateName) is { } item)
                yield return (item, chance);
        }
    }

    public void SetObject(MatchObjectDefinition def) => (header, body) = (def.Name, GetObjectLootInfo(def));

    [Authored]
    public void ShowLootInfo()
    {
        SetData();
        UIManager.Show(ModalGeneric1ButtonDefinition.Presets.Scrollable1Button(header, body));
    }

    protected override void OnStarted() => SetActive(TolmiraAppConfig.LOOT_BOX_INFO_ENABLED);

    private static string Format(string format, params object?[] values) => string.Format(CultureInfo.InvariantCulture, format, values);

    /// <summary>
    /// Takes a share from 0 to 1. The trim removes the spaces left over when the item or its level
    /// text is missing.
    /// </summary>
    private static string ChanceLine(float chance, MatchObjectDefinition? item) =>
        Format("[c92f5e]{0}[-]  {1} {2}", NumberText.Percent(chance * 100.0), item?.Name, item?.GetVisibleLevelTextShortParenthetical())
            .TrimEnd();

    private static string GetMysterySlotInfo()
    {
        var rows = Component_TimedShopMenu.SlotMysteryMenuItemDefinitions;
        // Weights 3 and 1 give 75% and 25%. The minimum of 1 avoids dividing by zero when there
        // are no rows or no weights.
        float total = Math.Max(1, rows.Sum(static row => row.Weight));
        var lines = rows.Select(row => $"{ChanceLine(row.Weight / total, row.ObjectDef)} ({row.SaleLimitRange.ToReadableString()}x)");
        return string.Join('\n', lines.Prepend(LocalizedText.LootDropRates_SharedMysteryItemBody));
    }

    private void SetData()
    {
        switch (Type)
        {
            // The enum value doubles as the index into the chest inventory, so the two orders must
            // match. A slot without a definition leaves the previous header and body.
            case <= LootInfoType.VICTORY_CHEST_3 when VictoryChestManager.chestsInventory[(int)Type].Definition is { } chest:
                SetObject(chest);
                break;
            case LootInfoType.ZEVI_MYSTERY_ITEM:
                (header, body) = (LocalizedText.Get("Dialogs/Smart_Timed_Shop_Zevi_Mystery_Item_Label"), GetMysterySlotInfo());
                break;
            case LootInfoType.EGG_BANK_MYSTERY_ITEM:
                (header, body) = (
                    MatchObjectDefinition.GetDefinition("EggBankMystery")?.Name ?? "",
                    LocalizedText.LootDropRates_SharedMysteryItemBody
                );
                break;
        }
    }
}
