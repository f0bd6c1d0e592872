namespace Zuvivi.Events;

/// <summary>The chart on which players rise.</summary>
public sealed partial class RisingOnTheChartsManager : SingletonClass<RisingOnTheChartsManager>
{
    [Pending] public void OnUpdatePer3s() { }
    [Pending] public void ReloadOrNewDay() { }
    [Pending] public void ResetMainUIIcon() { }
}
