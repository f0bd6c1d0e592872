namespace Zuvivi.Presentation;

/// <summary>The little motions of items and cells.</summary>
[Pending]
public static partial class ObjectAnim
{
    public static void PlayNewUIIconObjectAppear(SceneObject icon)
    {
    }

    public static void PlayPotentialMatch(DrawnObject drawnObject, DrawnObject partner, MetaCell? targetCell)
    {
    }

    public static void StopPotentialMatch(DrawnObject partner)
    {
    }

    public static void PlayPotentialMatch_OnOwner(DrawnObject owner)
    {
    }

    public static void StopPotentialMatch_OnOwner(DrawnObject owner)
    {
    }

    public static void PlayDropFromCarry(DrawnObject drawnObject, Vector2 worldSpaceDestination)
    {
    }

    public static void PlayDropFromCarry_ScaleUpOnly(DrawnObject drawnObject)
    {
    }

    public static void PlaySpawnedSomething(DrawnObject drawnObject)
    {
    }

    public static void PlayDieFromTimeout(DrawnObject drawnObject)
    {
    }

    public static void PlayHitBoundary(DrawnObject drawnObject)
    {
    }

    public static void PlayGrabbed(DrawnObject drawnObject)
    {
    }

    public static void PlayPushed(DrawnObject pushedObj, MetaCell? pushZone)
    {
    }

    public static void StopPushed(DrawnObject pushedObj)
    {
    }

    public static void PlayNewObjectAppear(DrawnObject drawnObject, bool resetToRestingScaleFirst = true)
    {
    }

    public static void PlayGreenArrowAppear(DrawnObject greenDownArrow)
    {
    }

    public static void PlayTapBehaviorJitter(DrawnObject target)
    {
    }

    public static void PlayCellAppears(int x, int y)
    {
    }
}
