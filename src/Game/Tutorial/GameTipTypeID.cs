namespace Zuvivi.Tutorial;

/// <summary>The tips.</summary>
public enum GameTipTypeID
{
    Tip_ScreenDragLock = 16,
    Tip_FirstUnfog = 20,
    Tip_Challenge_Stage1 = 30,
    Tip_Challenge_Stage2 = 31,
    Tip_Challenge_Stage3 = 32,
}
