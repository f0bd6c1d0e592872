namespace Zuvivi.Loot;

/// <summary>The places of the reward ball on the screen.</summary>
public enum OFFSETCONST
{
    LeftTop = 0,
    LeftTopToMid = 1,
    RightTop = 2,
    RightTopToMid = 3,
    LeftMid = 4,
    LeftTopToDown = 5,
    Center = 6,
    RightTopToLeftALittle = 7,
    Test = 8,
}
