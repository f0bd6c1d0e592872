namespace Zuvivi.Seasonal;

/// <summary>Finds a season's items for the button and the panels, and shows their info.</summary>
internal static class SeasonItems
{
    public static MatchObjectDefinition? Find(LeafActivityType season, string genericName) =>
        season == LeafActivityType.NONE ? null : Find(LeafChestConfig.GetLeafChestItemName(season, genericName));

    /// <summary>The season's buildings, from the smallest to its wonder; empty when the tables lack them.</summary>
    public static List<MatchObjectDefinition> Buildings(LeafActivityType season)
    {
        if (Find(season, LeafActivityManager.TargetObjectType) is not { } target)
            return [];
        if (DiscoveryChain.DiscoveryChains[target.EnglishChainName] is not { } chain)
        {
            Session.Log.Warning("UIPanel_MapleLeaf_EventInfo 无法根据英文匹配链名称找到匹配链; 英文匹配链名称:" + target.EnglishChainName);
            return [];
        }
        var buildings = chain.Chain.TakeWhile(static link => link is not null).OfType<MatchObjectDefinition>().ToList();
        if (buildings.Count < chain.ChainSize)
            MyDebug.LogErrorSp($"Chain has null!{target.EnglishChainName}:{buildings.Count}");
        return buildings;
    }

    public static void ShowInfo_Item(string name)
    {
        if (Find(name) is not { } item)
            return;
        string body =
            (item.HasVisibleLevel ? item.GetVisibleLevelText() + "\n" : "")
            + (
                item.HasZuviviPower && item.IsAMonsterDef
                    ? LocalizedText.Valued(LocalizedText.ZuviviPower, item.ZuviviPower)
                    : item.DescriptionShort_Base
            );
        UIManager.Instance?.OpenUIPanel(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                item.Name,
                body,
                LocalizedText.Button_Okay,
                obscureScreen: true,
                item,
                showSpinningRaysForFocalObject: true,
                null
            ),
            UILayer.Tip,
            ShowUIType.RefreshSame
        );
    }

    private static MatchObjectDefinition? Find(string name)
    {
        if (MatchObjectDefinition.Definitions.TryGetValue(name, out var definition))
            return definition;
        GuiManager.ErrorMessage("Cannot find Definition for item: " + name);
        return null;
    }
}
