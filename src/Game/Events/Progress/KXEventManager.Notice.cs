namespace Zuvivi.Events;

// The contents of an event's notice.
public static partial class KXEventManager
{
    /// <summary>The elf power that an event asks for. The events of new players have their own.</summary>
    public static int GetRequiredPower(string eventName) =>
        UtilRecorder.Instance.GetNewPlayerEventInfo()?.activeName == eventName ? GetMinZuviviPowerOfNewPlayerEvent()
        : UtilRecorder.Instance.GetNewPlayerEvent2Info()?.activeName == eventName
            ? ServerUtils.GetInt(MainMember("newPlayerEvent2Config_V2"), "elfPower")
        : NewPlayerPower + 1;
}
