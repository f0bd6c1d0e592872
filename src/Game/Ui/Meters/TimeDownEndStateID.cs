namespace Zuvivi.Ui;

/// <summary>What a countdown does at its end.</summary>
public enum TimeDownEndStateID
{
    KillMeter = 0,
    ShowExpired = 1,
}
