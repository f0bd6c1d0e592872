namespace Zuvivi.Seasonal;

// What the cloud copy needs.
public sealed partial class Halloween2024Manager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
