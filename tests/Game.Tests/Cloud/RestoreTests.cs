namespace Zuvivi.Tests.Cloud;

public sealed class RestoreTests : CloudGameTest
{
    [Test]
    public void ASecondComputerTakesOverTheCampAndTheOneBehindIsAsked()
    {
        string first, second;
        using (var home = Start("home"))
        {
            home.Run("finish 2");
            home.Until(() => Game.GameState == GameStateID.InLevel && !Game.IsChangingScenes);
            home.Run("merge 3 false; wait 3");
            Play(home, 500);
            ClickCopyFolder(home);
            home.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
            first = Progress();
            home.Close();
        }
        using (var laptop = Start("laptop"))
        {
            ClickCopyFolder(laptop);
            laptop.Click(Control(laptop.Panel<Component_ModalDialog2ButtonPlain>(), "Main"));
            laptop.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
            Assert.That(Progress(), Is.EqualTo(first));
            Play(laptop, 900);
            second = Progress();
            laptop.Close();
        }
        using (var home = Start("home"))
        {
            home.Click(Control(home.Panel<Modal_CloudSaveFound>(), "Keep"));
            Play(home, 1);
            Assert.That(ServerManager.IsCanSend(), Is.False);
            home.Close();
        }
        using (var home = Start("home"))
        {
            TakeTheCopy(home);
            Assert.That(Progress(), Is.EqualTo(second));
        }
        using var again = Start("home");
        Assert.That((Progress(), ServerManager.IsCanSend()), Is.EqualTo((second, true)));
    }

    [Test]
    public void AnUnreadableSaveIsReplacedByTheCopyThatTheDialogNames()
    {
        string played;
        using (var game = Start("home"))
        {
            Play(game, 500);
            played = Progress();
            game.Close();
        }
        File.WriteAllText(Path.Combine(Folder, "home", "tq_db.db"), new string('x', 5000));
        using var damaged = Start("home", waits: false);
        Session.Log.Expect("postQVServicesInitAwake error");
        Session.Log.Expect("ShowFatalFailurePopup error!");
        AppLoader.StartGame(false);
        damaged.Until(() => Game.Instance?.fatalFailurePopup is { ActiveInHierarchy: true });
        damaged.Host.Frames(5);
        Assert.That(Game.Instance!.fatalFailureText!.Text, Does.Contain("saved copy").And.Match(@"\d\d/\d\d/\d{4}"));
        damaged.Click(Game.Instance.startAnewButton);
        damaged.WaitForLevel();
        TakeTheCopy(damaged);
        Assert.That(Progress(), Is.EqualTo(played));
    }

    [Test]
    public void DuringALessonAButtonOffersTheCopy()
    {
        string played;
        using (var game = Start("home"))
        {
            Play(game, 500);
            ClickCopyFolder(game);
            game.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
            played = Progress();
            game.Close();
        }
        // A new data folder that has kept only the services' store.
        Directory.CreateDirectory(Path.Combine(Folder, "new"));
        File.Copy(Path.Combine(Folder, "home", "services.db"), Path.Combine(Folder, "new", "services.db"));
        using var anew = Start("new", waits: false).StartUp(withLessons: true);
        anew.Until(() => CommonUISystem.Instance!.UI_Restore!.ActiveInHierarchy);
        anew.Host.Frames(60);
        anew.Click(CommonUISystem.Instance!.UI_Restore!.Find("Restore"));
        anew.Click(Control(anew.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        anew.Click(Control(anew.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        anew.Until(ServerManager.IsCanSend);
        anew.Run("wait 2");
        Assert.That((Progress(), UI_TutorManager.Instance.IsTutoring()), Is.EqualTo((played, false)));
    }

    [Test]
    public void TheDialogUploadsNowAndStopsCopying()
    {
        using var game = Start("home");
        ClickCopyFolder(game);
        game.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
        game.Run("give Premium 5; wait 2");
        game.Click(Control(game.Panel<Modal_CloudSaveSettings>(), "Buttons/Upload"));
        game.Click(Control(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        Assert.That(Player_CurrencyInfo.Instance.premium, Is.EqualTo(Currencies.Premium));
        game.Click(Control(game.Panel<Modal_CloudSaveSettings>(), "Buttons/Folder"));
        Assert.That((NorvikSdk.GetCopyFolder(), RestoreUtils.isConnectGoogle), Is.EqualTo(("", true)));
    }

    [TestCase("play_data", null, null)]
    [TestCase("play_shopinfo", "{}", null)]
    [TestCase("play_currencyinfo", """{"emblems":[1]}""", "can't be read")]
    [TestCase("level_stats_list", """{"../x":"AA=="}""", "EndToReLoadGame error!")]
    [TestCase("level_home", """{"points":5,"stream":"","mk_monsters":"AQAAAAA="}""", "EndToReLoadGame error!")]
    public void ARestoreWithABadDocumentChangesNothingAndSaysSo(string collection, string? answer, string? report)
    {
        using var game = Start("home");
        Play(game, 500);
        game.Run("give Premium 11");
        Game.AutoSaveIfInLevel();
        int gems = Currencies.Premium;
        if (answer is null)
            NorvikSdk.Own!.Script.Never("readFirestore " + collection);
        else
            NorvikSdk.Own!.Script.Instead("readFirestore " + collection, $"{collection}|{answer}");
        if (report is not null)
            Session.Log.Expect(report);
        ServerManager.RequestFirestoreData();
        game.Panel<Component_ModalDialog1ButtonPlain>();
        Assert.That((ServerManager.IsRestoring, Currencies.Premium, QVSaveLoad.LoadPlayerData()!.m_premium), Is.EqualTo((false, gems, gems)));
    }

    [TestCase(1)]
    [TestCase(4)]
    public void ARestoreThatIsKilledLeavesTheOldGameOrTheCopy(int frames)
    {
        string copy, local;
        using (var game = Start("home"))
        {
            Play(game, 500);
            copy = Progress();
            game.Run("give Premium 11; place Mushroom_3 1; wait 1");
            Game.AutoSaveIfInLevel();
            local = Progress();
            NorvikSdk.Own!.Script.Late("readFirestore level_home", 0.04);
            ServerManager.RequestFirestoreData();
            game.Host.Frames(frames);
        }
        using var next = Start("home");
        Assert.That(Progress(), Is.EqualTo(frames == 1 ? local : copy));
    }

    [Test]
    public void TheBackupBringsBackTheGameOfItsDay()
    {
        using var game = Start("home");
        Play(game, 500);
        string then = Progress();
        Player_Backup.Instance.Debug_sendData();
        game.Run("give Premium 11; place Mushroom_3 1; wait 1");
        NorvikSdk.UpdateFirestore(Player_BaseInfo.CollectionName, "flag", """{"is_3Days":true}""");
        ServerManager.UploadCampAndZuvivis();
        game.Until(() => Game.m_gameDataReloadLevel);
        game.Until(ServerManager.IsCanSend);
        Assert.That((Progress(), Player_BaseInfo.Instance.is_3Days), Is.EqualTo((then, false)));
    }

    [Test]
    public void AGrantPaysOnceAlsoWhenItsAcknowledgementIsLost()
    {
        int gems;
        using (var game = Start("home"))
        {
            gems = Currencies.Premium;
            ServerManager.TakeOffCanSendServerMessage();
            string? grant = null;
            NorvikSdkListener.OnFirestoreSnapshot += text => grant ??= text["messages|".Length..];
            game.Run("server-grant gems 50; wait 1");
            NorvikSdk.SetFirestore(Snap_Message.CollectionName, grant!);
            Assert.That(Currencies.Premium, Is.EqualTo(gems + 50));
        }
        using var next = Start("home");
        next.Run("server-grant gems 1; server-grant gems 2; wait 1");
        Assert.That(Currencies.Premium, Is.EqualTo(gems + 53));
    }

    [TestCase(0, 0, "10.0.0", ServerManager.Allowed)]
    [TestCase(1, 0, "10.0.0", ServerManager.CloudIsAhead)]
    [TestCase(-1, 1, "", ServerManager.CloudIsAhead)]
    [TestCase(0, 0, "10.0.1", ServerManager.AppTooOld)]
    public void OnlyAGameThatIsNotBehindMayUpload(int morePoints, int moreLevels, string version, int expected)
    {
        using var game = Start("home");
        Play(game, 500);
        var cloud = Player_BaseInfo.Instance;
        (cloud.score, cloud.max_unLock_level, cloud.app_version) = (Level.TryGetCampHighScore() + morePoints, cloud.max_unLock_level + moreLevels, version);
        Assert.That((ServerManager.RequestBestInfoSuccess(RestoreShowID.ShowNone), ServerManager.IsCanSend()), Is.EqualTo((expected, expected == ServerManager.Allowed)));
    }
}
