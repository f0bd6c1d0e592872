namespace Zuvivi.Worlds;

/// <summary>Steps of counting up the score.</summary>
public enum PointsTallyStateID
{
    NONE = 0,
    SpeedBonusTickUp = 1,
    SpeedBonusQualityStamp = 2,
    PlayerScoreTickUp = 3,
    PlayerScoreQualityStamp = 4,
    NewHighScoreRecord = 5,
    WaitForContinueTap = 6,
}
