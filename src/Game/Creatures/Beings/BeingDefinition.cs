namespace Zuvivi.Creatures;

/// <summary>A kind of being: what an item has, and how fast it walks.</summary>
public class BeingDefinition : MatchObjectDefinition
{
    public const float k_WanderSpeedFactor = 0.65f;

    public float WalkSpeed;
    public float FastSpeed;
    public float CarrySpeed;
    public int InteractionRange;
}
