namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class AudioManager
{
    public static void SoundToggled(bool isOn) => IsSoundOn = isOn;
}
