namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class Component_PlayingAudio
{
    public void ResetVolume() => Volume = m_baselineVolume;
}
