namespace Zuvivi.Persistence;

/// <summary>When the player first came into the game, ever and today.</summary>
public sealed class PlayerRecorder() : FlatRecorder(recordKey, "ABTestFlag")
{
    public const string recordKey = "PlayerRecorder";
    private const string FirstLogin = "firstLoginGameTime";
    private const string FirstLoginToday = "firstLoginGameTime_today";
    private const string HasInit = "hasInitRecorder";

    public static PlayerRecorder Instance => CustomSaveData.GetInstance().GetRecorder<PlayerRecorder>(recordKey)!;

    public DateTime GetFirstLoginGameTime() => GetTime(FirstLogin);

    public DateTime GetFirstLoginGameTime_Today() => GetTime(FirstLoginToday);

    public void InitRecorder()
    {
        if (Since.IsNewDay(GetFirstLoginGameTime_Today()))
        {
            SetTime(FirstLoginToday, TimeUtils.UtcNow);
            Telemetry.Track("firstLoginGame_today");
        }
        if (ServerUtils.GetString(Record, FirstLogin).Length == 0)
        {
            SetTime(FirstLogin, TimeUtils.UtcNow);
            Telemetry.Track("firstLoginGame");
        }
        Record[HasInit] = true;
    }
}
