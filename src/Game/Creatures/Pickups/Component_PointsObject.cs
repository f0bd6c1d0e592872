/*
 * Adds the item's Strength to the current level as bonus points, cutting off fractions (2.9 gives
 * 2); without a level nothing happens.
 */
namespace Zuvivi.Creatures;

/// <summary>A points pickup.</summary>
public sealed class Component_PointsObject : Component
{
    public void Event_PointsHitUI() => Game.CurrentLevel?.UpdatePointsCount((int)(Get<DrawnObject>()?.Strength ?? 0), isBonusPoints: true);
}
