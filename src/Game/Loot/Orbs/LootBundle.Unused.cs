/*
 * Answers yes-or-no questions by null-testing the bundle's own definition lookups, and hands out
 * the ids as a new list.
 */
namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class LootBundle
{
    public bool CheckContentsFor_Category(CategoryID category) => CheckContentsFor_Category_AndGetDef(category) is not null;

    public bool CheckContentsFor_Tier2Nest() => CheckContentsFor_Tier2Nest_AndGetDef() is not null;

    public List<string> GetLootListTemplateNames() => [.. TemplateLoot];
}
