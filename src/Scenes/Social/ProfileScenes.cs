namespace Zuvivi.Scenes;

/// <summary>The profile and its pickers.</summary>
internal static class ProfileScenes
{
    private static FirestoreSocialDataManager Social => FirestoreSocialDataManager.Instance;

    [Scene("profile", Backdrop.Garden)]
    public static void Own() => OpenOwn();

    [Scene("profile-neighbour", Backdrop.Garden)]
    public static void Neighbour()
    {
        var panel = Open(new(true, "n7"));
        Social.GetEventRankUserBaseInfo(
            new()
            {
                campName = "Lantern Hill",
                avatarUrl = "Profile_picture_17",
                friendTag = "LANTERN7",
                sex = 2,
                elfPower = 4000,
                homeStar = 212,
                maxUnlockedLevelIdx = 74,
                playGameTime = 912_000,
                likeCount = 196,
                friendCount = 31,
                wonderItems = [new("Maple_Spring_7", 2), new("Maple_Autumn_7", 1), new("Maple_Winter_7", 1)],
            }
        );
        panel.Event_LevelProgressClicked();
    }

    [Scene("profile-portraits", Backdrop.Garden)]
    public static void Portraits() => OpenOwn().Event_ProfileClicked();

    [Scene("profile-gender", Backdrop.Garden)]
    public static void Gender() => OpenOwn().Event_GenderClicked();

    [Scene("profile-small", Backdrop.Garden)]
    public static void SmallEditor() => UIManager.Show(ModalDialogDefinition.Create("UIPanel_EditProfile"));

    [Scene("profile-photo", Backdrop.Garden)]
    public static void Photo()
    {
        var button = Spawn("UI_EditProfile_UploadPhoto");
        button.Get<UiEvents>()!.Click();
        button.Destroy();
    }

    [Scene("profile-follow", Backdrop.Garden)]
    public static void Follow()
    {
        var button = Spawn("UI_TwitterButton");
        button.Get<Twitter_Button>()!.Event_Pressed();
        button.Destroy();
    }

    private static SceneObject Spawn(string template) => UIPoolManager.Instance!.Spawn(template, UIManager.GetUIParent(UILayer.Normal))!;

    private static UIPanel_EditProfile_new OpenOwn()
    {
        var me = QVServices.GetFriendService.GetMyUserModel()!;
        (me.Id, me.CampName, me.ProfilePicUrl) = ("7f3c9a1e5b2d48c6a04be97d13f8c250", "Moss Hollow", KitPortrait.NameOf(3));
        return Open(new());
    }

    private static UIPanel_EditProfile_new Open(ProfileModalDefinition profile) =>
        (UIPanel_EditProfile_new)UIManager.Instance!.OpenUIPanel(profile)!;
}
