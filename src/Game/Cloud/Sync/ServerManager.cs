namespace Zuvivi.Cloud;

/// <summary>Decides what goes into the cloud, and when.</summary>
[Pending]
public static partial class ServerManager
{
    public static void SendAutoSaveInfo()
    {
    }

    public static void TakeOffCanSendServerMessage()
    {
    }

    public static void UploadCampAndZuvivis()
    {
    }

    /// <summary>Something may be sent to the cloud now.</summary>
    public static bool IsCanSend() => false;
}
