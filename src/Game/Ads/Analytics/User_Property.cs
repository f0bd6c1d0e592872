namespace Zuvivi.Ads;

/// <summary>The cloud document that mirrors the purchases by day.</summary>
public sealed class User_Property : MapDocument
{
    public const string CollectionName = "user_property";

    private SaveData_UserActions? received;

    public static User_Property Instance => GetMessage<User_Property>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override void SyncLocal() => (Data, is_SyncData) = (SaveData_UserActions.GetSaveDataObject().GetMessage(), false);

    /// <summary>Saves nothing: a restore writes the record together with all others.</summary>
    public override void Parse(string jsonStr)
    {
        base.Parse(jsonStr);
        received = SaveData_UserActions.Parse(Data);
    }

    /// <summary>The record for a restore; null when the cloud has none.</summary>
    public SaveData_UserActions? GetRestoredRecord() => HasCloudData ? received : null;

    /// <summary>Updates one day and the totals, after a purchase.</summary>
    public void SendDayData(UserDayAction todayData)
    {
        if (!ServerManager.IsCanSend())
            return;
        var day = todayData.GetSaveData();
        NorvikSdk.UpdateFirestore(
            GetMessageName(),
            day.Date,
            Json.Write(
                new Dictionary<string, object?>
                {
                    [day.Date] = day.GetMessage(),
                    ["calc_pay_money"] = UserDayAction.calc_days_payment,
                    ["total_pay_money"] = AnalyticsEvent.Text(InnerMetrics.TotalPurchasePrice),
                    ["last_pay_time"] = TimeText(InnerMetrics.MostRecentSpend ?? TimeStamp.Current),
                }
            )
        );
    }
}
