namespace Zuvivi.Offers;

// What the cloud copy needs.
public sealed partial class HalloweenPackManager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
