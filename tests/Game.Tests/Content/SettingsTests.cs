/*
 * Drives the settings panels of a running game by clicks, taps and typed keys, and checks what
 * they change in the game and in its save folder. A test starts a RunningGame on Folder, opens a
 * panel, acts on its parts by path and then reads the static state of the game. To show that a
 * change was stored, several tests start the game a second time on the same folder, often after a
 * kill that skips the orderly close. The helpers at the end find parts, type into fields, scroll
 * the list and collect the switches.
 */
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Content;

/// <summary>The panels of the player's settings, with real clicks.</summary>
public sealed class SettingsTests : SavedGameTest
{
    [Test]
    public void EverySwitchWorksAndSurvivesAKill()
    {
        using var game = new RunningGame(Folder).StartUp();
        bool[] before = All();
        var panel = Open(game);
        // The NoPurchase switch is left out because it opens a dialog that asks for a code instead
        // of flipping at once.
        foreach (var toggle in panel.Object.GetAllBelow<ToggleButton>().Where(static toggle => toggle.Object.Parent!.Name != "NoPurchase"))
        {
            // The list is scrolled before this switch is tapped, since a tap is a real touch at
            // the place where the object is shown.
            if (toggle.Object.Parent!.Name == "Notifications")
                ScrollToEnd(game, panel);
            game.Host.Hand.Tap(toggle.Object);
        }
        bool[] after = All();
        // The comparison goes by position, so a switch that stayed as it was, or flipped a
        // neighbour instead, fails the test.
        Assert.That(after, Is.EqualTo(before.Select(static isOn => !isOn)));
        game.Host.Hand.Tap(In(panel, "CloseBtn"));
        using var second = game.Restart(kill: true);
        Assert.That(All(), Is.EqualTo(after));
    }

    [Test]
    public void LostPreferencesDontHalveTheFrameRate()
    {
        using (var game = new RunningGame(Folder).StartUp())
            game.Close();
        // The game is closed first, so that it can't write the file again after the deletion. The
        // second start then has a save but no preferences.
        File.Delete(Path.Combine(Folder, "preferences.json"));
        using var second = new RunningGame(Folder).StartUp();
        Assert.That(Application.FrameRate, Is.EqualTo(60));
    }

    [Test]
    public void TheSwitchesOfLevelsSurviveAKill()
    {
        using var game = new RunningGame(Folder).StartUp();
        UIManager.Instance!.OpenUIPanel("UIPanel_SettingInEvent");
        var panel = game.Panel<UIPanel_SettingInEvent>();
        foreach (var toggle in panel.Object.GetAllBelow<ToggleButton>())
            game.Host.Hand.Tap(toggle.Object);
        game.Click(In(panel, "Overlap/Icon"));
        // The result isn't used; asking for the panel is the check that the icon opened it.
        game.Panel<UIPanel_SettingTip>();
        using var second = game.Restart(kill: true);
        Assert.That(
            (AudioManager.IsSoundOn, MusicManager.IsMusicOn, Game.OverlapInEvent, Game.CombosInEvent, Game.Merge5InEvent),
            Is.EqualTo((false, false, true, false, true))
        );
    }

    [Test]
    public void AnotherLanguageShowsAtOnce()
    {
        using var game = new RunningGame(Folder).StartUp();
        var panel = Open(game);
        game.Click(In(panel, "Buttons/Language"));
        var languages = game.Panel<Modal_LanguageSelector>();
        game.Click(languages.GridChildren.Find(static row => row.LanguageCode == "de")!.Object);
        game.Click(In(languages, "Main"));
        // The title is read from the settings panel that was open all along, without a restart,
        // once the change has had 90 frames to show.
        game.Host.Frames(90);
        Assert.That((LanguageManager.CurrentLanguageCode, panel.m_title.Text), Is.EqualTo(("de", "Einstellungen")));
    }

    [Test]
    public void NoTextStaysInTheLanguageBefore()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("finish 30; signed-in 7; pass 5 2; give Premium 12000; close; wait 5");
        game.Click(In(Panel(), "CloseBtn"));
        // Both numbers are above a thousand, so the label must show the German separator: "1.305 /
        // 5.000".
        var (goals, goal) = (CommonUISystem.Instance!.mainPanel!.GoalContainer!, GoalManager.StarGoals![0]);
        (goal.TimesDoneSoFar, goal.TimesToComplete) = (1305, 5000);
        goal.ShowCount(goals, 0);
        // This popup hangs in the world and not in a panel, so the search below covers such labels
        // too.
        Globals.CreateFromTemplate("MapleLeaf_ActivityBuild_Popup", Board.InWorldUIRoot);
        LanguageManager.PlayerSelectedNewLanguage("Deutsch");
        CommonUISystem.Refresh_ByChangeLanguage();
        var gems = CommonUISystem.Instance.mainPanel.Bar_Premium!;
        // The remainder is padded to three digits: a balance of 12,050 would give "12.050". This
        // holds while the balance lies between 12,000 and 12,999, which is why 12,000 was given
        // above.
        Assert.That(
            (gems.m_valueLabel!.Text, goals.GoalButtons_Empty[0].Find("Count_Label")!.Get<Label>()!.Text),
            Is.EqualTo(($"12.{Currencies.Premium % 1000:000}", "1.305 / 5.000"))
        );
        // The panel was shown and closed in English before the change; it is opened again so that
        // its labels are part of the search.
        Panel();
        var german = TextTable.Read(ContentFiles.Find("Texts_de")!.Text);
        // Texts that are spelled the same in both languages are taken out, since they can't tell
        // which language a label is in. Intersect then compares whole labels, so an English word
        // inside a longer text isn't found.
        var before = TextTable.Read(ContentFiles.Find("Texts_en")!.Text).Values.Except(german.Values);
        Assert.That(World.Current.FindAll<Label>().Select(static label => label.Text).Intersect(before), Is.Empty);

        Modal_MysticCloudLock Panel()
        {
            UIManager.Instance!.OpenUIPanel("UIPanel_CloudLockInfo");
            return game.Panel<Modal_MysticCloudLock>();
        }
    }

    [Test]
    public void TipsToggleAndOnlyTestersHaveTheTestButton()
    {
        using var game = new RunningGame(Folder).StartUp();
        var panel = Open(game);
        // The first click must show the bubble and the second must hide it.
        foreach (bool shows in (bool[])[true, false])
        {
            game.Click(In(panel, "List/Overlap/Icon"));
            Assert.That(In(panel, "List/OverlapTip/Bubble").Active, Is.EqualTo(shows));
        }
        Assert.That(In(panel, "Buttons/Test").Active, Is.False);
        game.Click(In(panel, "CloseBtn"));
        // The panel is closed before the player becomes a tester and opened anew afterwards, when
        // the button has to be there to click.
        game.Run("tester; wait 1");
        game.Click(In(Open(game), "Buttons/Test"));
        game.Panel<UIPanel_TestUserPanel>();
    }

    [Test]
    public void NoPurchaseModeNeedsTheCodeAndHoldsAfterAKill()
    {
        using var game = new RunningGame(Folder).StartUp();
        var settings = Open(game);
        ScrollToEnd(game, settings);
        game.Click(In(settings, "List/NoPurchase/Switch"));
        game.Click(In(game.Panel<Modal_NoPurchaseModeEntry>(), "Main"));
        var gate = game.Panel<Modal_NoPurchaseModeToggle>();
        // A wrong code must leave purchases allowed and the gate open for another try.
        Write(game, gate, "12");
        Assert.That(Game.CanMakePurchase, Is.True);
        string[] words = "zero one two three four five six seven eight nine".Split(' ');
        // The gate shows its code in words. The place of a word in the array is its digit, so
        // "four zero seven" is typed as "4 0 7".
        Write(game, gate, string.Join(' ', In(gate, "Code").Get<Label>()!.Text.Split(' ').Select(word => Array.IndexOf(words, word))));
        using var second = game.Restart(kill: true);
        // The price is zero, so the action can't be stopped by a lack of gems; only the mode can
        // keep the callback from running.
        Currencies.PayGemButtonAction(0, () => Assert.Fail("gems were spent"));
        Assert.That(Game.CanMakePurchase, Is.False);
    }

    [Test]
    public void FeedbackKeepsItsTextOnFailureAndThenBecomesAFile()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Click(In(Open(game), "Buttons/Contact"));
        var letter = game.Panel<UIPanel_Feedback>();
        // The failure is scripted before the letter is sent, so the first attempt meets it.
        NorvikSdk.Own!.Script.Fail(UIPanel_Feedback.Function);
        Write(game, letter, "More hats");
        game.Click(In(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        // Nothing is typed before this second attempt, so the letter found at the end proves that
        // the panel kept its text.
        game.Click(In(game.Panel<UIPanel_Feedback>(), "Main"));
        game.Click(In(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        game.Until(static () => !UIManager.HasUI);
        // The clipboard holds the path of a folder, whose files are read after the game has
        // closed.
        string shown = Application.Clipboard;
        game.Close();
        Assert.That(Directory.GetFiles(shown).Select(File.ReadAllText), Has.Some.Contains("More hats"));
    }

    [Test]
    public void DeletingTakesAnOkAndThenLeavesNothing()
    {
        using var game = new RunningGame(Folder).StartUp();
        // The starting amount is noted before 7 more are given; a new game after the deletion must
        // show this amount again.
        int bricks = Currencies.Stone;
        game.Run("give Stone 7");
        File.WriteAllText(Path.Combine(Folder, "unrelated.png"), "");
        // The first deletion is made to fail. The game must then neither quit nor hold back its
        // saving as erased, so that the player can go on.
        NorvikSdk.Own!.Script.Fail(Modal_Settings.DeleteData);
        game.Click(In(Open(game), "Delete"));
        game.Click(In(game.Panel<UIPanel_CommonPopupDoubleBtn>(), "Left"));
        game.Click(In(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        Assert.That((Application.IsQuitting, QVSaveLoad.IsHeld(SavingHold.Erased)), Is.EqualTo((false, false)));

        game.Click(In(game.Panel<Modal_Settings>(), "Delete"));
        game.Host.Hand.Tap(In(game.Panel<UIPanel_CommonPopupDoubleBtn>(), "Left"));
        game.Until(static () => Application.IsQuitting);
        game.Close();
        // What may remain is the unrelated file, lock files and the files whose names begin with
        // services.db or services.last.db. The pattern applies to each file in the folder and
        // below it.
        Assert.That(
            Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName),
            Has.Member("unrelated.png").And.All.Match(@"^unrelated|^services\.(last\.)?db|\.lock$")
        );
        using var second = new RunningGame(Folder).StartUp();
        Assert.That(Currencies.Stone, Is.EqualTo(bricks));
    }

    [Test]
    public void DeletingSparesThePlayersOwnTextFiles()
    {
        File.WriteAllText(Path.Combine(Folder, "notes.txt"), "Buy milk");
        using var game = new RunningGame(Folder).StartUp();
        // One text file is there before the start and the other appears during play in UTF-16, so
        // neither the time of writing nor the encoding may decide what is spared.
        File.WriteAllText(Path.Combine(Folder, "poem.txt"), "Roses", System.Text.Encoding.Unicode);
        // Saves under two ids are written, so the deletion has data of the game to remove beside
        // the player's own files.
        foreach (string fileId in (string[])[QVSaveLoad.SETTINGS, "SomeEvent"])
            QVSaveLoad.localManager.SaveBinaryData(QVSaveLoad.Serialize(SaveData_Settings.GetSaveDataObject())!, fileId);
        Modal_Settings.ConfirmDeleteUserData();
        game.Until(static () => Application.IsQuitting);
        Assert.That(Directory.GetFiles(Folder, "*.txt").Select(Path.GetFileName), Is.EquivalentTo((string[])["notes.txt", "poem.txt"]));
    }

    [Test]
    public void UndeletableFilesAreNamedAndTheRestIsDeleted([Values] bool byEscape)
    {
        using var game = new RunningGame(Folder).StartUp();
        Directory.CreateDirectory(UIPanel_Feedback.LettersFolder);
        var disk = Session.Of<PlayerDataEraser.Disk>();
        var delete = disk.Delete;
        // The real delete is kept and wrapped. For "letters" the exception is thrown while the
        // argument is worked out, so the real delete isn't reached; other entries are deleted as
        // usual.
        disk.Delete = entry => delete(entry.Name == "letters" ? throw new IOException("in use") : entry);
        game.Click(In(Open(game), "Delete"));
        game.Click(In(game.Panel<UIPanel_CommonPopupDoubleBtn>(), "Left"));
        var message = game.Panel<Component_ModalDialog1ButtonPlain>();
        Assert.That(
            message.Object.GetAllBelow<Label>().Select(static label => label.Text),
            Has.Some.Contains(": letters.").And.Some.Contains(Folder)
        );
        // While the message is open the game hasn't quit, yet the database files are already gone:
        // one failure doesn't stop the rest.
        Assert.That((Application.IsQuitting, Directory.GetFiles(Folder, "tq_db*").Length), Is.EqualTo((false, 0)));
        if (byEscape)
            game.Host.Hand.Type(Key.Escape);
        else
            game.Host.Hand.Tap(In(message, "Main"));
        game.Until(static () => Application.IsQuitting);
    }

    /// <summary>
    /// Paths start below Container/Window. A wrong path gives null here and fails only where the
    /// result is used.
    /// </summary>
    private static SceneObject In(PopupUIBase panel, string path) => panel.Object.Find("Container/Window/" + path)!;

    /// <summary>
    /// Works for panels that have both a Field and a Main button, such as the feedback letter and
    /// the gate. The click on the field comes first, so that the typed keys go there.
    /// </summary>
    private static void Write(RunningGame game, PopupUIBase panel, string text)
    {
        game.Click(In(panel, "Field"));
        game.Host.Hand.Type(text);
        game.Click(In(panel, "Main"));
    }

    private static void ScrollToEnd(RunningGame game, Modal_Settings panel)
    {
        // A height of 1 is the end of the list, and the frames let the new position take effect
        // before the next tap.
        In(panel, "List").Get<ScrollView>()!.DragPosition = new Vector2(0, 1);
        game.Host.Frames(10);
    }

    private static Modal_Settings Open(RunningGame game)
    {
        CommonUISystem.Instance!.mainPanel!.ClickSettingBtn();
        return game.Panel<Modal_Settings>();
    }

    /// <summary>
    /// Values are compared by position, before and after, so the order must stay fixed. A new
    /// switch in the list needs an entry here, or nothing checks that its tap works.
    /// </summary>
    private static bool[] All() =>
        [
            AudioManager.IsSoundOn,
            MusicManager.IsMusicOn,
            Game.CampAutonomyOn,
            Game.TapConfirmSettingOn,
            Game.PreferZuviviMerge5,
            Game.UseRewardContainer,
            Game.CampMergeRequiresOverlapToInitiate,
            Game.CampAllowChainReactions,
            Game.TutorialOn,
            UPushNotification.isLocalNotificationsOn,
        ];
}
