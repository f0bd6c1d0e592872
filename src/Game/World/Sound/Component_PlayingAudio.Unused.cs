namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_PlayingAudio
{
    public void ResetVolume() => Volume = m_baselineVolume;
}
