namespace Zuvivi.Presentation;

/// <summary>Picks items up and puts them down.</summary>
public static partial class MasterObjectMover
{
    [Pending] public static void SceneChangeCleanup() { }
}
