namespace Zuvivi.Events;

/// <summary>The live state of a wheel slot. Once it is won, it carries the final prize's reward id.</summary>
public sealed record EventCoinConfigDate(int phase, string rewardID, int chance);
