namespace Zuvivi.Presentation;

/// <summary>Plays the music of a place.</summary>
[Pending]
public sealed partial class MusicManager : Singleton<MusicManager>
{
    public static void StartTrack()
    {
    }

    public static void TryStartOrContinueTrack()
    {
    }
}
