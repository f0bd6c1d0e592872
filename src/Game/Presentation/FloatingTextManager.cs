namespace Zuvivi.Presentation;

/// <summary>Holds the templates of floating texts.</summary>
public static partial class FloatingTextManager
{
    [Pending] public static List<SceneObject> PointsAmountTemplates => [];
}
