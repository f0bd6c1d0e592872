namespace Zuvivi.Scenes;

public static class ShowcaseScene
{
    [Scene("legendary-showcase", Backdrop.Camp)]
    public static void Show() => CommonUISystem.Instance!.LegendaryItemsShowcase!.SetActive(true);
}
