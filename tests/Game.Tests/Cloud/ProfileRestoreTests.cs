namespace Zuvivi.Tests.Cloud;

public sealed class ProfileRestoreTests : CloudGameTest
{
    private const string Wonder = "Maple_Summer_7";

    [Test]
    public void ASecondComputerGetsTheProfileAndTheFriends()
    {
        string profile;
        using (var home = Start("home"))
        {
            home.Run($"place {Wonder}; wait 1; close");
            QVServices.GetFriendService.SetProfileInfo("Moss Hollow", "Profile_picture_18", 2, null, null);
            LocalDB.UpdateUserPlayTime(9000);
            FirestoreSocialDataManager.Instance.RequestAcceptFriend("n1", null);
            Play(home, 500);
            LinkCopyFolder(home);
            ServerManager.SendAutoSaveInfo();
            profile = Profile(home);
            Assert.That(profile, Does.StartWith("Moss Hollow Profile_picture_18 2, 2 hours, 1 friends").And.Contain(Wonder));
            home.Close();
        }
        using (var laptop = Start("laptop"))
        {
            RestoreFromCopyFolder(laptop);
            Assert.That(Profile(laptop), Is.EqualTo(profile));
            Assert.That(CommonUISystem.Instance!.profileCom!.Texture, Is.SameAs(UIUtil.GetProfileTexture("Profile_picture_18")));
            laptop.Close();
        }
        using var again = Start("laptop");
        Assert.That(Profile(again), Is.EqualTo(profile));
    }

    [Test]
    public void AFriendsGiftTakenRightBeforeTheMoveIsInTheCopy()
    {
        const string gift = "Magic_Coin_3_Root";
        static int Owned() =>
            CampStock.Count(gift)
            + World
                .Current.FindAll<LootOrb>()
                .Sum(orb => orb.Get<DrawnObject>()!.CustomLootBundle.GetAllListTemplateNames().Count(name => name == gift));
        var social = () => FirestoreSocialDataManager.Instance;
        int owned;
        using (var home = Start("home"))
        {
            home.Run("place Zuvivi_Grass_4_Root; wait 1; close");
            social().RequestAcceptFriend("n1", null);
            Play(home, 500);
            LinkCopyFolder(home);
            social().RequestSendGift("n1", null);
            home.Run("close; clock +1d; wait 2; close");
            social().RequestSocialInit(false, null);
            home.Host.Frames(5);
            UIPanel_MainPanel.ShowOrHideFriendBtn();
            home.Click(CommonUISystem.Instance!.mainPanel!.friendBtn);
            home.Host.Frames(60);
            home.Click(Control(home.Panel<UIPanel_Friend>(), "Gifts/TakeAll"));
            home.Host.Frames(30);
            owned = Owned();
            Assert.That(owned, Is.EqualTo(1));
        }
        using var laptop = Start("laptop");
        RestoreFromCopyFolder(laptop);
        Assert.That(Owned(), Is.EqualTo(owned));
    }

    private static string Profile(App.RunningGame game)
    {
        var social = FirestoreSocialDataManager.Instance;
        social.RequestSocialInit(false, null);
        game.Host.Frames(5);
        var me = QVServices.GetFriendService.GetMyUserModel()!;
        return $"{me.CampName} {me.ProfilePicUrl} {me.Sex}, {LocalDB.GetUserPlayTime() / 3600} hours, {social.MyFriendCount} friends, {social.FriendTag} {LocalDB.GetDudoroVtringJson()}";
    }
}
