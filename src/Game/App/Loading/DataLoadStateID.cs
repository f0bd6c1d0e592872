namespace Zuvivi.App;

/// <summary>What a step of loading data says of itself.</summary>
public enum DataLoadStateID
{
    /// <summary>It wants to be called again.</summary>
    MoreDataToLoad = 0,
    AllDataLoaded = 1,
}
