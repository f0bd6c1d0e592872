namespace Zuvivi.Stores;

// What the cloud copy needs.
public sealed partial class ThreeChooseOneManager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
