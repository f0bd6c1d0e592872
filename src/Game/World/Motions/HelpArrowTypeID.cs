/*
 * Gives each target of a help arrow a fixed number, so reordering the members changes no values.
 */
namespace Zuvivi.Worlds;

/// <summary>What an arrow points at.</summary>
public enum HelpArrowTypeID
{
    NONE = 0,
    ExitLevel = 1,
    LevelWinGoal = 2,
    InWorld_Generic = 3,
    TomeTipPointer = 4,
    MapButton = 5,
    QuestStar = 6,
    ScrollLock = 7,
    ShopButton = 8,
    ZuviviBook = 9,
    Friends = 10,
}
