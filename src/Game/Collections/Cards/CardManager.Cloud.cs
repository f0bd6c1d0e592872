namespace Zuvivi.Collections;

// What the cloud copy needs.
public sealed partial class CardManager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
