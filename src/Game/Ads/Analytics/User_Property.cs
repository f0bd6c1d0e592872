namespace Zuvivi.Ads;

/// <summary>The cloud document of the purchases of each day.</summary>
[Pending]
public sealed partial class User_Property : MapDocument
{
    public const string CollectionName = "user_property";

    public static User_Property Instance => GetMessage<User_Property>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public void SendDayData(UserDayAction todayData)
    {
    }

    /// <summary>The record that a restore saves together with all others; none when the cloud has none. Parsing saves nothing.</summary>
    public SaveData_UserActions? GetRestoredRecord() => null;
}
