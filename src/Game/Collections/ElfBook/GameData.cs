namespace Zuvivi.Collections;

/// <summary>Table rows that are loaded once at the start.</summary>
public static class GameData
{
    /// <summary>All breeds in table order.</summary>
    public static ElvesBreed[] breeds
    {
        get => Session.Of<State>().Breeds;
        set => Session.Of<State>().Breeds = value;
    }

    private sealed class State
    {
        public ElvesBreed[] Breeds = [];
    }
}
