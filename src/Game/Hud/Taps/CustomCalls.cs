/*
 * Turns the hook names in item rows into delegates, so that sheet data can choose code.
 * `MatchObjectDefinition.ReadEvents` asks `FindHook` or `FindDestroyedHook` while it loads a row
 * and keeps the result in the definition. Both go through `Find`, which reports an unknown name
 * and returns null. There are two tables because the hooks for destruction also take the reason of
 * death.
 */
using System.Collections.Frozen;

namespace Zuvivi.Hud;

/// <summary>The hooks that item rows can name for creation, destruction and the healing of neighbouring land.</summary>
public static partial class CustomCalls
{
    /// <summary>
    /// A hook can be named in a row only if it is listed here; adding a method alone isn't enough.
    /// The keys come from `nameof`, so renaming a method also changes the name that the sheets must
    /// use. `NeighborHealerActivate` stands among the creation hooks because it takes the same
    /// single argument, and the column for restored neighbouring tiles is looked up here too.
    /// </summary>
    private static readonly FrozenDictionary<string, Action<DrawnObject>> hooks = new Dictionary<string, Action<DrawnObject>>
    {
        [nameof(Created_CurrencyStorage)] = Created_CurrencyStorage,
        [nameof(Created_EnemyNexus_Grimling1)] = Created_EnemyNexus_Grimling1,
        [nameof(Created_EnemyNexus_Grimling2)] = Created_EnemyNexus_Grimling2,
        [nameof(Created_EnemyNexus_Grimling3)] = Created_EnemyNexus_Grimling3,
        [nameof(Created_EnemyNexus_Grimling4)] = Created_EnemyNexus_Grimling4,
        [nameof(Created_EnemyNexus_Grimling5)] = Created_EnemyNexus_Grimling5,
        [nameof(Created_EnemyNexus_Grimling6)] = Created_EnemyNexus_Grimling6,
        [nameof(Created_EnemyNexus_Grimling7)] = Created_EnemyNexus_Grimling7,
        [nameof(Created_EnemyNexus_Grimling8)] = Created_EnemyNexus_Grimling8,
        [nameof(Created_EnemyNexus_Grimling9)] = Created_EnemyNexus_Grimling9,
        [nameof(Created_EnemyNexus_Grimling10)] = Created_EnemyNexus_Grimling10,
        [nameof(Created_ZuviviPortal_Random)] = Created_ZuviviPortal_Random,
        [nameof(Created_ZuviviPortal_Harvester)] = Created_ZuviviPortal_Harvester,
        [nameof(Created_ZuviviPortal_Trophy)] = Created_ZuviviPortal_Trophy,
        [nameof(Created_ZuviviPortal_Defender)] = Created_ZuviviPortal_Defender,
        [nameof(Created_ZuviviPortal_Zoomer)] = Created_ZuviviPortal_Zoomer,
        [nameof(Created_PlayFireworks_1)] = Created_PlayFireworks_1,
        [nameof(Created_Home)] = Created_Home,
        [nameof(Created_GoldChest_SetCustomLootContents)] = Created_GoldChest_SetCustomLootContents,
        [nameof(Created_GoldVault_SetCustomLootContents)] = Created_GoldVault_SetCustomLootContents,
        [nameof(Created_TimeBundleChest)] = Created_TimeBundleChest,
        [nameof(Created_ZuviviGrass_1_Root)] = Created_ZuviviGrass_1_Root,
        [nameof(Created_ProgressionDupe_Case)] = Created_ProgressionDupe_Case,
        [nameof(Created_ProgressionDupe_Case_Purchased)] = Created_ProgressionDupe_Case_Purchased,
        [nameof(Created_TimeChest)] = Created_TimeChest,
        [nameof(Created_TimeChoiceChest)] = Created_TimeChoiceChest,
        [nameof(NeighborHealerActivate)] = NeighborHealerActivate,
    }.ToFrozenDictionary(StringComparer.Ordinal);

    /// <summary>
    /// Names from this table aren't found by `FindHook`, nor the other way round: a destruction
    /// hook in a creation column is reported as unknown.
    /// </summary>
    private static readonly FrozenDictionary<string, Action<DrawnObject, DeathReasonID>> destroyedHooks = new Dictionary<
        string,
        Action<DrawnObject, DeathReasonID>
    >
    {
        [nameof(Destroyed_CurrencyStorage)] = Destroyed_CurrencyStorage,
        [nameof(Destroyed_MonsterHome)] = Destroyed_MonsterHome,
    }.ToFrozenDictionary(StringComparer.Ordinal);

    /// <summary>The hook that a cell names for created items and revived neighbours. A name that isn't one is reported.</summary>
    public static Action<DrawnObject>? FindHook(string name) => Find(hooks, name);

    /// <summary>The same for items that go.</summary>
    public static Action<DrawnObject, DeathReasonID>? FindDestroyedHook(string name) => Find(destroyedHooks, name);

    /// <summary>
    /// `T` is the delegate type, and the class constraint lets null stand for "no such hook".
    /// </summary>
    private static T? Find<T>(FrozenDictionary<string, T> known, string name)
        where T : class
    {
        // The comparison is ordinal, so `created_home` doesn't find `Created_Home`.
        if (known.TryGetValue(name, out var hook))
            return hook;
        // Loading goes on after the report, and the definition is left without that hook.
        GuiManager.ErrorMessage($"No item hook has the name [{name}].");
        return null;
    }
}
