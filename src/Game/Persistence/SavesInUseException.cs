namespace Zuvivi.Persistence;

/// <summary>Another copy of the game is running and has the saves open.</summary>
public sealed class SavesInUseException() : IOException("Another copy of the game is running.");
