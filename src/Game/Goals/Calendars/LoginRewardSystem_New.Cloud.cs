namespace Zuvivi.Goals;

// What the cloud copy needs.
public sealed partial class LoginRewardSystem_New
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
}
