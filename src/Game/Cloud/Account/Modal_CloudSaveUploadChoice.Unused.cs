namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Modal_CloudSaveUploadChoice
{
    public static void Event_UploadSuccessful() => Tell("Cloud/Upload/DoneTitle", "Cloud/Upload/Done");

    public static void Event_UploadFailed() => Tell("Cloud/Upload/FailedTitle", "Cloud/Upload/Failed");
}
