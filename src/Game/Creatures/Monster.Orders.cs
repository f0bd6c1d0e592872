/*
 * Accepts orders for creatures and leaves the creatures unchanged: the bodies are empty or return
 * a constant. A false result tells the caller that nothing was sent or interrupted.
 */
namespace Zuvivi.Creatures;

public partial class Monster
{
    [Pending] public void DroppedOnPotentialActionObjectFromGuide(DrawnObject target) { }
    [Pending] public static void TrySendZuviviToInteractWithTarget_FromDoubleTap(DrawnObject target) { }
    [Pending] public static void SendAllAvailableToWorkOn(DrawnObject target) { }
    [Pending] public static bool TrySendAttackerToTarget(DrawnObject target) => false;
    [Pending] public static void TrySendAllAttackersToTarget(DrawnObject target) { }
    /// <summary>
    /// Null stands for no available creature, so check the result before using it.
    /// </summary>
    [Pending] public static Monster? FindAvailableZuvivi(DrawnObject target) => null;
    [Pending] public static void PopupWithNoElf(DrawnObject target) { }
    [Pending] public static void JumpToWakeUpElf() { }
    [Pending] public void PlayUserDirectedFeedback() { }

    [Pending] public bool SetToIdleIfInterruptible(bool allowForceDropOfItem) => false;
}
