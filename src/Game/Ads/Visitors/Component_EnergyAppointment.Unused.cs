namespace Zuvivi.Ads;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_EnergyAppointment
{
    /// <summary>For testers who moved the appointment.</summary>
    public void Cheat_ApptChanged() => UpdateCountdown();
}
