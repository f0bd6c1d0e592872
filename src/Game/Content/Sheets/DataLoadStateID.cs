namespace Zuvivi.Content;

/// <summary>The result of a data loading step.</summary>
public enum DataLoadStateID
{
    /// <summary>The step must be called again.</summary>
    MoreDataToLoad = 0,
    AllDataLoaded = 1,
}
