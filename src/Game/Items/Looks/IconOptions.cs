namespace Zuvivi.Items;

/// <summary>How an item shown as an icon sits in its widget.</summary>
public struct IconOptions
{
    public Component_DrawnObjectIcon? container;
    public RenderQueueModifierID renderQueueModifier;
    public SortOrderTransferTypeID sortOrderRemapType;
    public bool anchorToBottomOfBounds;
    public bool removeParticleSystems;
    public bool changeSortingLayer;
}
