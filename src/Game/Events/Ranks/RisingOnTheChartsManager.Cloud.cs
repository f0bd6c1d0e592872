namespace Zuvivi.Events;

// What the cloud copy needs.
public sealed partial class RisingOnTheChartsManager
{
    [Pending] public void SaveToCloud_Total() { }
}
