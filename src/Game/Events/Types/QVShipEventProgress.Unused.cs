namespace Zuvivi.Events;

/// <summary>A point level, with the points gathered in it and those that it needs.</summary>
public readonly record struct QVShipEventProgress(int level, int currentPoint, int maxPoint);
