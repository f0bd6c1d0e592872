namespace Zuvivi.Cloud;

/// <summary>Keeps the cloud's copy of the player's progress.</summary>
[Pending]
public sealed partial class QVCloudSaveManager
{
    [Pending] public void Init(Action callback) => callback();
    [Pending] public void OnAppPause() { }
}
