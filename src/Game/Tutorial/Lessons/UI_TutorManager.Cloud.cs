namespace Zuvivi.Tutorial;

// What the cloud copy needs.
public sealed partial class UI_TutorManager
{
    [Pending] public Dictionary<string, object?>? GetSaveData() => null;
    [Pending] public void ParseSaveData(string json) { }
    [Pending] public void StopCurrentTutor() { }
}
