namespace Zuvivi.Presentation;

public sealed partial class AudioManager
{
    /// <summary>The player wants to hear sounds.</summary>
    public static bool IsSoundOn { get => Session.Of<Setting>().IsOn; set => Session.Of<Setting>().IsOn = value; }

    private sealed class Setting
    {
        public bool IsOn = true;
    }
}
