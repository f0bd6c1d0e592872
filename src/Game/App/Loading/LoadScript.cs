namespace Zuvivi.App;

/// <summary>Adds the parts of loading up to one progress, each by its weight.</summary>
public static class LoadScript
{
    private const int Mebibyte = 1_048_576;

    private static readonly (LoadScriptID Script, float Weight)[] weights =
    [
        (LoadScriptID.AssetMap, 0),
        (LoadScriptID.AssetBundles, 0),
        (LoadScriptID.Billing, 1),
        (LoadScriptID.Globals, 1),
        (LoadScriptID.TomeTips, 1),
        (LoadScriptID.PrimeTilesets, 1),
        (LoadScriptID.Currencies, 1),
        (LoadScriptID.LootTables, 2),
        (LoadScriptID.MatchRecipes, 2),
        (LoadScriptID.MatchObjectDefinitions, 5),
        (LoadScriptID.ProjectileDefinitions, 2),
        (LoadScriptID.MonsterDefinitions, 3),
        (LoadScriptID.EnemyDefinitions, 1),
        (LoadScriptID.EnemyScenarioDefinitions, 1),
        (LoadScriptID.LevelData, 3),
        (LoadScriptID.BuildMenu_ItemDefinitions, 1),
        (LoadScriptID.ShopMenu_ItemDefinitions, 1),
        (LoadScriptID.Goals, 3),
        (LoadScriptID.Shouts, 1),
        (LoadScriptID.RetentionChests, 1),
        (LoadScriptID.EggNestChestMap, 0.5f),
        (LoadScriptID.MatchRecipeCleanup, 1),
        (LoadScriptID.LoadPlayerData, 1),
        (LoadScriptID.LoadSettings, 0.2f),
        (LoadScriptID.LoadAllOwnedMonsters, 1),
        (LoadScriptID.LoadTutorial, 0.5f),
        (LoadScriptID.LoadObjectDefState, 2),
        (LoadScriptID.LoadInnerMetrics, 0.2f),
        (LoadScriptID.TimedShopMenu_ItemDefinitions, 1),
        (LoadScriptID.SleepingTimeData, 0.2f),
        (LoadScriptID.LoadAudioManager, 0.2f),
        (LoadScriptID.LoadPurchaseHistory, 0.2f),
        (LoadScriptID.LoadWorldMap, 0.2f),
        (LoadScriptID.LoadBreeds, 0.2f),
        (LoadScriptID.OtherAll, 10),
        (LoadScriptID.DiscoveryTask, 1),
    ];

    private static State My => Session.Of<State>();

    /// <summary>Notes how far a part has come, from 0 to 1, and shows the whole.</summary>
    public static void IncLoadProgress(LoadScriptID id, float fraction)
    {
        if (Array.FindIndex(weights, part => part.Script == id) is >= 0 and var index)
            My.Done[index] = fraction;
        else
            GuiManager.ErrorMessage("Script not present in LoadScript: " + id);
        GameLoader.Instance?.SetLoadProgressTo(GetTotalLoadProgress());
    }

    public static float GetTotalLoadProgress()
    {
        var my = My;
        // What is to be downloaded is known once the first part reports.
        my.BundleWeight ??= AssetMap.bundlesToUpdate.Sum(name => AssetMap.GetBundleInfo(name)?.Bytes ?? 0) / Mebibyte * 2;
        float done = 0;
        float all = 0;
        for (int i = 0; i < weights.Length; i++)
        {
            float weight = weights[i].Script == LoadScriptID.AssetBundles ? my.BundleWeight.Value : weights[i].Weight;
            done += weight * my.Done[i];
            all += weight;
        }
        return done / all;
    }

    public static void FinishLoadProgress() => GameLoader.Instance?.SetLoadProgressTo(1);

    public static void CleanUpAfterLoad()
    {
        FinishLoadProgress();
        Session.Forget<State>();
    }

    private sealed class State
    {
        public readonly float[] Done = new float[weights.Length];
        public float? BundleWeight;
    }
}
