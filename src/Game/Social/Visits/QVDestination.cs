namespace Zuvivi.Social;

/// <summary>Where a wanderer goes next.</summary>
public sealed record QVDestination(Vector3 position);
