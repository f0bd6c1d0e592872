namespace Zuvivi.Presentation;

/// <summary>Leaves effects out when there are too many.</summary>
public static partial class CriticalMassRemoval
{
    [Pending] public static void SceneChangeCleanup() { }
}
