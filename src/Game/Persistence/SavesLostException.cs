namespace Zuvivi.Persistence;

/// <summary>The save database is missing or empty, though somebody has played here.</summary>
public sealed class SavesLostException() : IOException("The save database is missing or empty, though it held a game.");
