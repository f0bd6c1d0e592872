namespace Zuvivi.Scenes;

internal static class TesterScenes
{
    [Scene("tester", Backdrop.Garden)]
    public static void Panel()
    {
        GameUtil.ListAsTester();
        UIPanel_TestUserPanel.Open();
    }
}
