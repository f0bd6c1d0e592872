namespace Zuvivi.Ads;

/// <summary>Skipping a goal for videos: how many a day, and how many gems each after the first takes off the price.</summary>
public sealed record StarAD(bool show, int times, int reducegems);
