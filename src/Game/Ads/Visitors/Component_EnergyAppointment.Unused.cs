namespace Zuvivi.Ads;

// The game itself doesn't call these.
public sealed partial class Component_EnergyAppointment
{
    /// <summary>For testers who moved the appointment.</summary>
    public void Cheat_ApptChanged() => UpdateCountdown();
}
