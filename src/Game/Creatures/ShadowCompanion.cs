namespace Zuvivi.Creatures;

/// <summary>The shadow on the ground under an item.</summary>
public partial class ShadowCompanion : Component
{
    [Pending] public void TurnOffShadow() { }

    [Pending] public void TurnOnShadow() { }
}
