namespace Zuvivi.Seasonal;

/// <summary>The progress of one window of the merge challenge, as the custom save holds it.</summary>
public sealed record MergeChallengeSaveData
{
    public const int MostPhases = 20;

    public DateTime currentStartTime { get; set; }

    public DateTime currentEndTime { get; set; }

    /// <summary>The score inside the phase that is being filled.</summary>
    public int currentScore { get; set; }

    /// <summary>The number of phases passed.</summary>
    public int currentPhase { get; set; }

    public bool[] receiveState_Normal
    {
        get;
        set => field = OnePerPhase(value);
    } = new bool[MostPhases];

    public bool[] receiveState_VIP
    {
        get;
        set => field = OnePerPhase(value);
    } = new bool[MostPhases];

    /// <summary>Written to keep the save format, never read.</summary>
    public int lastEventNum_Normal => 0;

    /// <inheritdoc cref="lastEventNum_Normal"/>
    public int lastEventNum_Plus => 0;

    public bool hasPopupFinishedPanel { get; set; }

    public bool hasBuyVip { get; set; }

    /// <summary>The player has pressed Begin.</summary>
    public bool isStartActivity { get; set; }

    private static bool[] OnePerPhase(bool[]? flags)
    {
        Array.Resize(ref flags, MostPhases);
        return flags;
    }
}
