namespace Zuvivi.Worlds;

/// <summary>Steps of a defeat.</summary>
public enum LevelDefeatedStateID
{
    NONE = 0,
    SummonOnslaught = 1,
    ShowDefeatHeadline = 2,
    CameraFade = 3,
    ReturnToWorldMap = 4,
}
