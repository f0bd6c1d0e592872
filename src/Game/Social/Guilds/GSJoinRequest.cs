namespace Zuvivi.Social;

/// <summary>A player's request to join a guild.</summary>
public sealed partial class GSJoinRequest(string id, string name, int star, int power, int secondsFromNow)
{
    public string m_userId { get; } = id;
    public string m_userName { get; } = name;
    public int m_zuviviPower { get; } = power;
}
