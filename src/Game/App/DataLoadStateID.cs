namespace Zuvivi.App;

/// <summary>Whether a step of the data load wants to be called again.</summary>
public enum DataLoadStateID
{
    MoreDataToLoad = 0,
    AllDataLoaded = 1,
}
