namespace Zuvivi.Goals;

// What the cloud copy needs.
public sealed partial class LoginRewardSystem
{
    [Pending] public SaveData_LoginReward? GetSaveData() => null;
    [Pending] public void ParseSnapMessageToReset(string json) { }
}
