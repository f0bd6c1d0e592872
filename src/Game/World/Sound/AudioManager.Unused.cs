namespace Zuvivi.Worlds;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class AudioManager
{
    public static void SoundToggled(bool isOn) => IsSoundOn = isOn;
}
