namespace Zuvivi.Creatures;

// Waking them early, for gems, for an advert or with unlimited energy.
public partial class Component_MonsterHome
{
    [Pending] public int GetSpeedUpCost() => 0;
    [Pending] public void Event_SpeedUpClicked() { }
    [Pending] public void Event_SpeedUpConfirmed() { }
    [Pending] public void SpedUp_WakeAllZuvivis() => m_spedUp = false;
    [Pending] public static Monster? GetBestMonster() => null;
    [Pending] public static void ForceWakeUpZuvivi() { }
    [Pending] public static void ForceWakeUpZuvivis() { }
    [Pending] public static void WakeUpZuvivis_OnInfinityEnergy() { }
    [Pending] public void ShowSleepGameTips() { }
}
