namespace Zuvivi.Worlds;

/// <summary>Marks what others turn around.</summary>
public sealed class Component_RotationToAround : Component;
