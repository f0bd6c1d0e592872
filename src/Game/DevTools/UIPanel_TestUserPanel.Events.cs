namespace Zuvivi.DevTools;

public sealed partial class UIPanel_TestUserPanel
{
    private static string TagText => $"{LocalizedText.Get("UI/Tester/Tag")} {EventConfigRecorder.GetPlayerEventTag()}".TrimEnd();

    public void ClickTagBtn()
    {
        bool isOld = EventConfigRecorder.GetPlayerEventTag() == EventConfigRecorder.OldPlayerTag;
        EventConfigRecorder.SetPlayerEventTag(isOld ? EventConfigRecorder.NewPlayerTag : EventConfigRecorder.OldPlayerTag);
        tagBtn.SetText(TagText);
    }
}
