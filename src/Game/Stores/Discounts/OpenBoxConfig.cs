namespace Zuvivi.Stores;

/// <summary>When treasure chests on the board are cheaper to open, and the factor on their price.</summary>
public sealed record OpenBoxConfig(DateTime startTime, DateTime endTime, float takeOff);
