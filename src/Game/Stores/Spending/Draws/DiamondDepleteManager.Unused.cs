using System.Text.Json;

namespace Zuvivi.Stores;

// The game itself doesn't call these.
public sealed partial class DiamondDepleteManager
{
    /// <summary>Replaces the running period's pools until the remote values are parsed again.</summary>
    public void SerializeDrawInfoFromFireBase(string json)
    {
        try
        {
            cfgData!.poolData = Json.Read<DiamondDepletePoolData>(json) ?? throw new JsonException("The pools are missing.");
            SetCardInfo();
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e.ToString());
            throw;
        }
    }

    public string CheckTimeLeft() => TimeLeft();
}
