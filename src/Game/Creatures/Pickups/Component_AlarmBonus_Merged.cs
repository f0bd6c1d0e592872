namespace Zuvivi.Creatures;

/// <summary>On the item that merged alarm clocks make: it grants the whole sleep reduction.</summary>
public sealed class Component_AlarmBonus_Merged : Component
{
    // Not on creation: only now is it known whether this is a mere picture in a panel, or stands in a friend's camp.
    protected override void OnStarted()
    {
        if (!Get<DrawnObject>()!.IsIcon && Game.GameState != GameStateID.InFriendCamp)
            QVAlarmClockManager.OnAlarmsMerge();
    }
}
