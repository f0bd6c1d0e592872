namespace Zuvivi.Worlds;

/// <summary>Where an item sorts against the widget that shows it.</summary>
public enum RenderQueueModifierID
{
    FRONT = 0,
    BACK = 1,
    CustomAdd = 2,
    CustomQueue = 3,
}
