namespace Zuvivi.Events;

/// <summary>The widget that event points fly to.</summary>
public static partial class EventPointSystem
{
    [Pending] public static SceneObject? Container => null;
}
