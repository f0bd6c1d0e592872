namespace Zuvivi.DevTools;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class LowFramerateSimulator
{
    public float TargetFrameTime => 1 / m_targetFPS;
}
