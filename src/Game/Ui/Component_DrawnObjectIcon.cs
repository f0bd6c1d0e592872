namespace Zuvivi.Ui;

/// <summary>A widget that shows a live item.</summary>
[Pending]
public partial class Component_DrawnObjectIcon : Component
{
    [Pending] public void AttachDrawnObject(DrawnObject item, bool anchorToBottom, RenderQueueModifierID modifier, bool scaleByChainSize) { }
    [Pending] public void ResetRenderQueue() { }
}
