namespace Zuvivi.Presentation;

public sealed partial class MusicManager
{
    /// <summary>The player wants to hear music.</summary>
    public static bool IsMusicOn { get => Session.Of<Setting>().IsOn; set => Session.Of<Setting>().IsOn = value; }

    private sealed class Setting
    {
        public bool IsOn = true;
    }
}
