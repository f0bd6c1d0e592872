namespace Zuvivi.Creatures;

/// <summary>An alarm clock that waits on the board.</summary>
public partial class Component_AlarmBonus : Component
{
    [Pending] public string AlarmClockID => "";
    [Pending] public long StartingTime => 0;
    [Pending] public void InitFromSaveData(SaveData_DrawnObject record) { }
}
