namespace Zuvivi.Presentation;

/// <summary>Picks items up and puts them down.</summary>
public static partial class MasterObjectMover
{
    [Pending] public static void SceneChangeCleanup() { }

    [Pending] public static DrawnObject? m_downExhangeLootObject => null;
    [Pending] public static void DeselectIfActiveObject(DrawnObject item, bool calledFromObject) { }
    [Pending] public static bool TrySelectObject(DrawnObject item) => false;
}
