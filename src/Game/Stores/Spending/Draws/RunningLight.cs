namespace Zuvivi.Stores;

/// <summary>The light of one draw: it speeds up, slows down, stops on a card and rests there.</summary>
public sealed class RunningLight(int firstCard, int stopCard)
{
    private const float Beat = 0.3f;
    private const float SlowDownAt = 5.5f;
    private const float ReadyToStopAt = 7;
    private const float RestSeconds = 2;
    private const float LongestSeconds = 15;
    private const int SpeedUpRounds = 9;
    private const int SlowDownRounds = 6;

    private float elapsed;
    private float sinceStep;

    /// <summary>The lit card.</summary>
    public int Card { get; private set; } = firstCard;

    public bool HasStopped { get; private set; }

    public bool IsOver => HasStopped && sinceStep >= RestSeconds;

    private float StepSeconds =>
        0.6f
        - 0.06f * Math.Min((int)(elapsed / Beat), SpeedUpRounds)
        + (elapsed < SlowDownAt ? 0 : 0.04f * Math.Min((int)((elapsed - SlowDownAt) / Beat) + 1, SlowDownRounds));

    /// <returns>Whether the light has moved.</returns>
    public bool Advance(float seconds)
    {
        elapsed += seconds;
        sinceStep += seconds;
        if (HasStopped || sinceStep < StepSeconds)
            return false;
        sinceStep = 0;
        // With very slow frames the light would take too long, and jumps to its card.
        Card = elapsed >= LongestSeconds ? stopCard : (Card + 1) % DrawBoard.Cards;
        HasStopped = elapsed >= ReadyToStopAt && Card == stopCard;
        return true;
    }
}
