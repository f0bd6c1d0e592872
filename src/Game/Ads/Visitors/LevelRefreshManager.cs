namespace Zuvivi.Ads;

/// <summary>Things that drift by and offer something for a video.</summary>
[Pending]
public static partial class LevelRefreshManager
{
    /// <summary>They are looked after at once.</summary>
    public static bool isForceResetTimer { get => Session.Of<State>().Resets; set => Session.Of<State>().Resets = value; }

    private sealed class State
    {
        public bool Resets;
    }
}
