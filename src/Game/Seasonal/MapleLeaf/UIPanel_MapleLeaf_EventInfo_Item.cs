namespace Zuvivi.Seasonal;

/// <summary>One building in the season's chain with the leaves it gives; grey until it is discovered.</summary>
public sealed class UIPanel_MapleLeaf_EventInfo_Item : Component
{
    private MatchObjectDefinition definition = null!;

    /// <summary>The icon's own colour while it is grey.</summary>
    private Color? defaultColor;

    [Authored]
    private KitIcon ItemIcon { get; set; } = null!;

    [Authored]
    private SceneObject Arrow { get; set; } = null!;

    [Authored]
    private Label leaves { get; set; } = null!;

    public void SetItemInfo(MatchObjectDefinition definition, bool isLastInChain, UIScrollViewEffectClip clip)
    {
        this.definition = definition;
        ItemIcon.ShowReward(definition.TemplateName);
        clip.AddToSpriteRenderStack(ItemIcon.Item?.Root);
        Arrow.SetActive(!isLastInChain);
        leaves.Text = (
            MatchObjectDefinition.GetDefinition(definition.LeafActivityBuildCreateObjName)?.LeafActivityObjPoint ?? 0
        ).ToThousandthString();
    }

    public void UpdateChainDiscovery()
    {
        if (ItemIcon.Item is not { } icon)
            return;
        bool isKnown = definition.m_discoveryState is DiscoveryItemStateID.JustDiscoveredAndUnlockable or DiscoveryItemStateID.Discovered;
        if (isKnown && defaultColor is { } own)
        {
            foreach (var sprite in icon.Object.GetAllBelow<SpriteRenderer>(includeInactive: true))
                sprite.Color = own;
            foreach (var resetter in icon.Object.GetAllBelow<DudorovMaterialResetter>(includeInactive: true))
                resetter.ResetMaterial();
            defaultColor = null;
        }
        else if (!isKnown && defaultColor is null)
        {
            UIUtil.SetDrawnIconColorToGray(icon, out var before);
            defaultColor = before;
        }
    }

    [Authored]
    public void Event_DrawnObjClicked() => SeasonItems.ShowInfo_Item(definition.TemplateName);
}
