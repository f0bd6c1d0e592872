namespace Zuvivi.Scenes;

/// <summary>The card of a visited camp. The camps themselves are seen with the command "visit".</summary>
internal static class VisitScenes
{
    [Scene("visit-card", Backdrop.Garden)]
    public static void Card()
    {
        var social = FirestoreSocialDataManager.Instance;
        (social.VisitLikesCount, social.VisitLikesClicked) = (197, true);
        var card = UIPoolManager.Instance!.Spawn("UIPanel_FriendPanel", UIManager.GetUIParent(UILayer.Normal))!.Get<UIPanel_FriendPanel>()!;
        card.SetPanelForFriends("Keeper's Garden", KitPortrait.NameOf(18), 300, 8000, 2600000);
        card.ResizeFriendsPanel();
    }
}
