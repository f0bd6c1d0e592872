namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class LowFramerateSimulator
{
    public float TargetFrameTime => 1 / m_targetFPS;
}
