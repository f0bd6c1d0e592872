namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Level
{
    public LevelDefeatedStateID DefeatedState => m_defeatedState;
}
