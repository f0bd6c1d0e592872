namespace Zuvivi.Loot;

/// <summary>Reserved for chests that stars open; it has no state or behaviour.</summary>
public sealed class StarTreasureChestSystem : SingletonClass<StarTreasureChestSystem>;
