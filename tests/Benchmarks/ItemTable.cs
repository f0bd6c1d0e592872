namespace Zuvivi.Benchmarks;

/// <summary>Loads the item definitions for benchmarks that don't start the whole game.</summary>
internal static class ItemTable
{
    private const int MostSteps = 10_000;

    /// <exception cref="TimeoutException">The loader never reports its end.</exception>
    public static void Load()
    {
        var state = DataLoadStateID.MoreDataToLoad;
        float fraction = 0;
        for (int step = 0; step < MostSteps && state != DataLoadStateID.AllDataLoaded; step++)
            MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction);
        if (state != DataLoadStateID.AllDataLoaded)
            throw new TimeoutException("The item definitions never finished loading.");
    }
}
