namespace Zuvivi.Persistence;

/// <summary>The saves hold what only a later version of the game can read.</summary>
public sealed class NewerSavesException() : Exception("The saves come from a newer game.");
