namespace Zuvivi.Items;

/// <summary>A size in integers.</summary>
public record struct SSH_IntVector2(int width, int height);
