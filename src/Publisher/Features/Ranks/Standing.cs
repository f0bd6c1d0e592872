namespace Zuvivi.Publisher;

/// <summary>A member of a rank group, with the time at which the score last rose.</summary>
internal sealed record Standing(string Uid, string Name, string Avatar, int Score, DateTime Updated);
