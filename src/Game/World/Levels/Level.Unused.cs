namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Level
{
    public LevelDefeatedStateID DefeatedState => m_defeatedState;
}
