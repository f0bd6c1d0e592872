namespace Zuvivi.Creatures;

/// <summary>The house that creatures sleep and rest in.</summary>
public partial class Component_MonsterHome : Component
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public Component_MonsterHome? FocusedHome, currentWaveSleeperHome;
    }

    public static Component_MonsterHome? FocusedHome { get => My.FocusedHome; set => My.FocusedHome = value; }

    public static Component_MonsterHome? currentWaveSleeperHome { get => My.currentWaveSleeperHome; set => My.currentWaveSleeperHome = value; }

    [Authored] public SceneObject? m_doorLocator;
    [Authored] public SceneObject? m_chimneyLocator;
    public DrawnObject? m_drawnObject;
    public readonly List<Monster> Sleepers = [];
    public readonly List<Monster> Relaxers = [];
    public Monster? currentSleeper;
    public TimeStamp? sleepAppointmentFinishTime;

    public int TotalElfNum => Sleepers.Count + Relaxers.Count;

    [Pending] public int SoftCapacity => 0;
    [Pending] public bool HasSleepSpace => Sleepers.Count < SoftCapacity;
    [Pending] public float SleepSeconds => 0;
    [Pending] public void EnterHome(Monster monster, HomeEnterReasonID reason, bool loadedFromSave) { }
    [Pending] public void ExitHome(Monster monster, bool spreadOut, bool setToWander) { }
    [Pending] public void ForceZuviviOutOfHome(Monster monster, bool spreadOut, bool setToWander) { }
    [Pending] public void EjectARelaxer() { }
    [Pending] public void Tapped() { }
    [Pending] public List<Monster> Wake_N_Sleepers(int numToWake, int bonusEnergy) => [];
    [Pending] public int WakeAllSleepers() => 0;
    [Pending] public int EjectAllMonstersWithoutRest() => 0;
    [Pending] public void SleeperDone() { }
    [Pending] public int GetNewPlayerBonusEnergyForSingleZuvivi() => 0;
    [Pending] public void CheckForAppointmentProgress() { }
    [Pending] public void UnSuspended() { }
    [Pending] public static void Application_UnSuspended() { }
    [Pending] public float GetSleepSecondsLeftForAllOccupants() => 0;
    [Pending] public static List<Component_MonsterHome>? GetAllMonsterHomes() => null;
    [Pending] public static int GetAllMonsterHomeCount() => 0;
    [Pending] public void SetFocused() { }
    [Pending] public SaveData_MonsterHome GetSaveDataObject() => new();
    [Pending] public void InitFromSaveData(SaveData_MonsterHome record) { }
}
