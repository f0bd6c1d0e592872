namespace Zuvivi.Stores;

/// <summary>An orb with an offer in it.</summary>
public sealed partial class Element_GiftChestOrb : Component
{
    [Pending] public void Event_ChestClicked(bool autoPush = false) { }
}
