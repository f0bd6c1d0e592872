namespace Zuvivi.Seasonal;

public sealed partial class LeafActivityManager
{
    /// <summary>Sends the leaf to an area that is still closed; false when there is none.</summary>
    [Pending] public bool TryFlyLeafBallToFog(DrawnObject item) => false;
}
