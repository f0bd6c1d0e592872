namespace Zuvivi.Cloud;

/// <summary>Repairs of cloud saves.</summary>
[Pending]
public static partial class QVCloudSaveFix
{
    public static void OnLaunch(IPersistencyService persistency)
    {
    }
}
