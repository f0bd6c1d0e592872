namespace Zuvivi.Ads;

/// <summary>The cloud document that mirrors the purchases by day.</summary>
[Pending]
public sealed class User_Property
{
    public static User_Property Instance => Session.Of<User_Property>();

    public void SendDayData(UserDayAction todayData)
    {
    }
}
