namespace Zuvivi.Social;

/// <summary>One wonder in a profile's collection.</summary>
public sealed class UI_EditProfile_Item : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    public MatchObjectDefinition? matchObjectDefinition { get; private set; }

    public bool isDiscoveryed { get; private set; }

    public void SpawnNewItem(MatchObjectDefinition definition)
    {
        if (!MatchObjectDefinition.ContainsKey(definition.TemplateName))
        {
            Session.Log.Error($"The wonder {definition.TemplateName} has no item definition.");
            return;
        }
        matchObjectDefinition = definition;
        cell.Show(
            definition.TemplateName,
            0,
            definition.m_discoveryState == DiscoveryItemStateID.Undiscovered ? KitCellState.Unknown : KitCellState.ToCome
        );
        cell.SetClick(() => UIUtil.ShowDrawnObjectInfoWindow(definition));
    }

    public void UpdateChainDiscovery(bool discovered, int wonderCount)
    {
        isDiscoveryed = discovered;
        cell.SetState(discovered ? KitCellState.ToCome : KitCellState.Unknown);
        cell.SetAmount(discovered && wonderCount > 0 ? NumberText.Of($"x{wonderCount}") : "");
    }
}
