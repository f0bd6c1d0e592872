namespace Zuvivi.Worlds;

/// <summary>The kinds of live-event levels.</summary>
public enum EventTypeID
{
    NONE = 0,
    Type1_ResourceCollection = 1,
    Type2_ScorePuzzle = 2,
}
