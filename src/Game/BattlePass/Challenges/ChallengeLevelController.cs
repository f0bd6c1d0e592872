namespace Zuvivi.BattlePass;

/// <summary>The clock of a challenge level.</summary>
[Pending]
public sealed partial class ChallengeLevelController : Singleton<ChallengeLevelController>
{
    public float timeLeftInSeconds;
    public int numPurchasesMade;

    public static bool IsTeachingItsShop => false;

    /// <summary>Starts the clock of a challenge, for its next attempt.</summary>
    public static void Begin(LevelData level)
    {
    }

    public void SetPaused(bool paused)
    {
    }

    public void SetSavedData(float timeLeft, int numPurchases)
    {
    }

    [Pending] public static void OnSave(SaveData_PlayerData record) { }
    [Pending] public static void OnLoad(SaveData_PlayerData record) { }
    [Pending] public static void Disable() { }
    [Pending] public void Deactivate() { }
}
