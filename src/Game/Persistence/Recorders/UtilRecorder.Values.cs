namespace Zuvivi.Persistence;

// One reader and one writer for each value.
public sealed partial class UtilRecorder
{
    public int GetOneloopPackIndex() => GetInt("Util", "oneLoopPackIndex");

    public void SetOneloopPackIndex(int value) => SetData("Util", "oneLoopPackIndex", value);

    public int GetElfChestBuyNum() => GetInt("Util", "elfChestBuyNum");

    public void SetElfChestBuyNum(int value) => SetData("Util", "elfChestBuyNum", value);

    public int GetFreshManEnergyADNum() => GetInt("Util", "freshManEnergyADNum");

    public void SetFreshManEnergyADNum(int value) => SetData("Util", "freshManEnergyADNum", value);

    public DateTime GetStarterOneTimePackEndTime() => GetTime("Util", "starterOneTimePackEndTime");

    public void SetStarterOneTimePackEndTime(DateTime time) => SetTime("Util", "starterOneTimePackEndTime", time);

    public int GetSV3DayPack_WaitReceiveIndex() => GetInt("SV3DayPack", "waitReceiveIndex");

    public void SetSV3DayPack_WaitReceiveIndex(int value) => SetData("SV3DayPack", "waitReceiveIndex", value);

    public DateTime GetSV3DayPack_LastReceiveTime() => GetTime("SV3DayPack", "lastReceiveTime");

    public void SetSV3DayPack_LastReceiveTime(DateTime time) => SetTime("SV3DayPack", "lastReceiveTime", time);

    public string GetSV3DayPack_PayName() => GetText("SV3DayPack", "payName");

    public void SetSV3DayPack_PayName(string value) => SetData("SV3DayPack", "payName", value);

    public int GetNewPlayer7Day_SignInDayNum() => GetInt("NewPlayer7Day", "signInDayNum");

    public void SetNewPlayer7Day_SignInDayNum(int value) => SetData("NewPlayer7Day", "signInDayNum", value);

    public DateTime GetNewPlayer7Day_LastSignInTime() => GetTime("NewPlayer7Day", "lastSignInTime");

    public void SetNewPlayer7Day_LastSignInTime(DateTime time) => SetTime("NewPlayer7Day", "lastSignInTime", time);

    public int GetNewPlayerInfinityEnergy_AcquireDayNum() => GetInt("NewPlayerInfinityEnergy", "acquireDayNum");

    public void SetNewPlayerInfinityEnergy_AcquireDayNum(int value) => SetData("NewPlayerInfinityEnergy", "acquireDayNum", value);

    public int GetNewPlayerInfinityEnergy_TodayAcquireNum() => GetInt("NewPlayerInfinityEnergy", "todayAcquireNum");

    public void SetNewPlayerInfinityEnergy_TodayAcquireNum(int value) => SetData("NewPlayerInfinityEnergy", "todayAcquireNum", value);

    public DateTime GetNewPlayerInfinityEnergy_LastAcquireTime() => GetTime("NewPlayerInfinityEnergy", "lastAcquireTime");

    public void SetNewPlayerInfinityEnergy_LastAcquireTime(DateTime time) => SetTime("NewPlayerInfinityEnergy", "lastAcquireTime", time);

    public DateTime GetUnlockInfinityEnergyDate() => GetTime("NewPlayerInfinityEnergy", "unlockInfinityEnergyDate");

    public void SetUnlockInfinityEnergyDate(DateTime time) => SetTime("NewPlayerInfinityEnergy", "unlockInfinityEnergyDate", time);

    public void SetNewPlayerInfinityEnergy_OnlineSecond(int value) => SetData("NewPlayerInfinityEnergy", "onlineSecond", value);

    public bool GetADShopPushedState() => GetBool("NewPlayerInfinityEnergy", "ADShopPushedState");

    public void SetADShopPushedState(bool state) => SetData("NewPlayerInfinityEnergy", "ADShopPushedState", state);

    public DateTime GetDailyLimitPackRefreshTime() => GetTime("DailyLimitPack", "refreshTime");

    public void SetDailyLimitPackRefreshTime(DateTime time) => SetTime("DailyLimitPack", "refreshTime", time);

    public int GetDailyLimitPackBuyNum() => GetInt("DailyLimitPack", "buyNum");

    public void SetDailyLimitPackBuyNum(int value) => SetData("DailyLimitPack", "buyNum", value);

    public DateTime GetThemePackPackRefreshTime() => GetTime("ThemePack", "refreshTime");

    public void SetThemePackPackRefreshTime(DateTime time) => SetTime("ThemePack", "refreshTime", time);

    public bool GetFriend_HasAddCoralune() => GetBool("Friend", "hasAddCoralune");

    public void SetFriend_HasAddCoralune(bool state) => SetData("Friend", "hasAddCoralune", state);

    public int GetFriend_TotalGiveGiftCountToday() => GetInt("Friend", "totalGiveGiftCountToday");

    public void SetFriend_TotalGiveGiftCountToday(int value) => SetData("Friend", "totalGiveGiftCountToday", value);

    public DateTime GetFriend_LastGiveGiftCountSaveDateTime() => GetTime("Friend", "lastGiveGiftCountSaveDateTime");

    public void SetFriend_LastGiveGiftCountSaveDateTime(DateTime time) => SetTime("Friend", "lastGiveGiftCountSaveDateTime", time);
}
