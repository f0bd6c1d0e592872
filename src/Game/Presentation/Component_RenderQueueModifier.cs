namespace Zuvivi.Presentation;

/// <summary>Draws things before or behind a widget.</summary>
[Pending]
public sealed partial class Component_RenderQueueModifier : Component
{
    public void Init(Widget widget, RenderQueueModifierID place)
    {
    }
}
