namespace Zuvivi.Cloud;

/// <summary>A running buff, in the battle pass's cloud document.</summary>
public sealed record JSonBuffImprove(int id, string value, string end);
