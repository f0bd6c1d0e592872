namespace Zuvivi.App;

/// <summary>What the game as a whole is doing.</summary>
public enum GameStateID
{
    GameLoad = 0,
    LoadingLevel = 1,
    LoadingWorldMap = 2,
    LoadingFriendCamp = 3,
    WorldMap = 4,
    InLevel = 5,
    InFriendCamp = 6,
    Error = 7,
}
