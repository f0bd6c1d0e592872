namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class UtilRecorder
{
    public bool GetSaveNewPlayerDataState() => GetBool("NewPlayer7Day", "saveNewPlayerDataState");

    public void SetSaveNewPlayerDataState(bool state) => SetData("NewPlayer7Day", "saveNewPlayerDataState", state);

    public int GetNewPlayerInfinityEnergy_OnlineSecond() => GetInt("NewPlayerInfinityEnergy", "onlineSecond");

    public Dictionary<string, object?> GetUtilDict() => GetDict("Util");

    public void SetUtilData(string dataName, object? value) => SetData("Util", dataName, value);

    public ActiveInfo? GetNewPlayerEvent2_V2Info() => GetJson<ActiveInfo>("Util", "newPlayerEvent2_V2Info");

    public void SetNewPlayerEvent2_V2Info(ActiveInfo? info) => SetJson("Util", "newPlayerEvent2_V2Info", info);
}
