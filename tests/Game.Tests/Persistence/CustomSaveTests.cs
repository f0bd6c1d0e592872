/*
 * Drives the custom save through its whole circle: Load hands a JSON text to CustomSaveData as a
 * player record would bring it, the recorders read and change their sections, and Saved or
 * GetDataJson builds the text anew. The recorders are single instances, so state carries over from
 * step to step within a test and the order of the steps matters. The last two tests cover the
 * neighbours of that text: values by name in MyEasySave, and event mails in LocalRecorder.
 */
namespace Zuvivi.Tests.Persistence;

/// <summary>The small state of many features: in sections, by name, and on this device only.</summary>
public class CustomSaveTests : GameTest
{
    /// <summary>
    /// Returns the player record so that a test can also check what loading did to the text inside
    /// it.
    /// </summary>
    private static SaveData_PlayerData Load(string json)
    {
        var player = new SaveData_PlayerData { customSaveDataJson = json };
        CustomSaveData.GetInstance().OnLoad(player);
        return player;
    }

    /// <summary>
    /// Every use builds the text again, so reading this property is a save in itself;
    /// CountersGoByWeekDayAndPause uses it just for that.
    /// </summary>
    private static Dictionary<string, object?> Saved => Json.ReadDict(CustomSaveData.GetInstance().GetDataJson());

    [Test]
    public void SectionsLoadSaveAndKeepUnloadedData()
    {
        // Counts on nothing having been loaded yet; the same pair is asked again after the load,
        // to show that both values come from it.
        Assert.That((UtilRecorder.Instance.GetElfChestBuyNum(), CustomSaveData.isParseOver), Is.EqualTo((0, false)));
        Load(
            """{"UtilRecorder":{"Util":{"elfChestBuyNum":3}},"EventRecorder":{"a":1},"worldCup2022Data":"x","diamondDeplete":"{\"usedScore\":40}"}"""
        );
        Assert.That((UtilRecorder.Instance.GetElfChestBuyNum(), CustomSaveData.isParseOver), Is.EqualTo((3, true)));
        UtilRecorder.Instance.SetThemePackBuyRecord(7, true);
        UtilRecorder.Instance.SetDailyLimitPackRefreshTime(TimeUtils.UtcNow);

        string saved = CustomSaveData.GetInstance().GetDataJson();
        // No recorder is asked for EventRecorder here, and its data must still come through
        // unchanged. The value of diamondDeplete is JSON within a JSON string, hence the escaped
        // quotes. Pack 7 is stored under a name with two digits, pack_07.
        Assert.That(saved, Does.Contain("\"EventRecorder\":{\"a\":1}").And.Contains("usedScore\\\":40").And.Contains("\"pack_07\":true"));
        Assert.That(saved, Does.Not.Contain("worldCup2022Data"));
        // Loading the saved text shows that the recorder can read what it wrote. The comparison of
        // times below needs a clock that stands still between the two calls.
        Load(saved);
        Assert.That(UtilRecorder.Instance.GetThemePackBuyRecord(7));
        Assert.That(UtilRecorder.Instance.GetDailyLimitPackRefreshTime(), Is.EqualTo(TimeUtils.UtcNow));
    }

    [Test]
    public void DamagedSectionsStartEmptyAndKeepTheirText()
    {
        Session.Log.Expect("A section of the custom save can't be read: TimeRecorder");
        // The section is a string that breaks off after its brace, so the text as a whole is good
        // JSON and just this section fails.
        Load("""{"TimeRecorder":"{damaged","MailRecorder":{"serverMailReceived":"[\"1\"]"}}""");
        Assert.That(TimeRecorder.Instance.GetWeekOnlineSecond(), Is.Zero);
        // One more round of saving and loading: the damaged text must outlive it under its own
        // name with _unreadable added, and not be replaced by the empty section.
        Load(CustomSaveData.GetInstance().GetDataJson());
        Assert.That(Saved["TimeRecorder_unreadable"], Is.EqualTo("{damaged"));
        Session.Log.Expect("The custom save can't be read.");
        // When the whole text can't be read, it must turn up in the next saved text and also stay
        // in the player record.
        var player = Load("no json at all, but longer than thirty characters");
        Assert.That(CustomSaveData.GetInstance().GetDataJson(), Does.Contain("no json at all"));
        Assert.That(player.customSaveDataJson, Does.StartWith("no json"));
    }

    [Test]
    public void OldKeysMoveIntoTheirSections()
    {
        Load(
            """{"superValue3DayRecord":"2|2024-05-01 10:00:00Z|pay","themePackBuyRecord":"101","oneLoopPackIndex":4,"dailyLimitPackBuyCount":2}"""
        );
        // The old record "2|2024-05-01 10:00:00Z|pay" is split at its bars: index 2 comes from the
        // first piece and the name from the last.
        var util = UtilRecorder.Instance;
        Assert.That(
            (
                util.GetSV3DayPack_WaitReceiveIndex(),
                util.GetSV3DayPack_PayName(),
                util.GetOneloopPackIndex(),
                util.GetDailyLimitPackBuyNum()
            ),
            Is.EqualTo((2, "pay", 4, 2))
        );
        // The old text "101" has one character for each pack, counted from 1, so packs 1 and 3 are
        // bought and pack 2 isn't.
        Assert.That(
            (util.GetThemePackBuyRecord(1), util.GetThemePackBuyRecord(2), util.GetThemePackBuyRecord(3)),
            Is.EqualTo((true, false, true))
        );
        Assert.That(Saved.Keys, Does.Not.Contain("superValue3DayRecord").And.Not.Contains("themePackBuyRecord"));
    }

    [Test]
    public void ListsOfTheShopAreTexts()
    {
        var shop = ShopRecorder.Instance;
        // Without data the list of items holds a single 0 and isn't empty, while the dictionary
        // is.
        Assert.That(
            (shop.GetActivityDiamondStore_ItemIds(), shop.GetActivityDiamondStore_AllBuyTimes()),
            Is.EqualTo((new List<int> { 0 }, new Dictionary<int, int>()))
        );
        shop.SetActivityDiamondStore_ItemIds([12, 15]);
        // An empty list is ignored: the items set just before are still there below.
        shop.SetActivityDiamondStore_ItemIds([]);
        shop.SetActivityDiamondStore_AllBuyTimes(new() { [12] = 1, [15] = 3 });
        Assert.That(shop.GetActivityDiamondStore_ItemIds(), Is.EqualTo(new[] { 12, 15 }));
        Assert.That(shop.GetActivityDiamondStore_AllBuyTimes()[15], Is.EqualTo(3));
        Assert.That(Saved["ShopRecorder"], Has.Property("Count").GreaterThan(0));
        // The dictionary is stored as one text, with a comma between id and count and a semicolon
        // after each pair, the last one included.
        Assert.That(CustomSaveData.GetInstance().GetDataJson(), Does.Contain("12,1;15,3;"));
    }

    [Test]
    public void CountersGoByWeekDayAndPause()
    {
        TimeRecorder.Instance.UpdatePerSecond();
        // One second is counted on the first day. Six days later it is still the same week, and
        // the seventh day starts a new one at zero, so the test needs a clock that starts on a
        // Monday.
        Clock.Advance(TimeSpan.FromDays(6));
        Assert.That(TimeRecorder.Instance.GetWeekOnlineSecond(), Is.EqualTo(1), "from Monday to Sunday");
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.That(TimeRecorder.Instance.GetWeekOnlineSecond(), Is.Zero);

        // The id of the mail is the present time in milliseconds, so its age can be told from the
        // id alone.
        string mail = UExt.ToUnixTimeMilliseconds(TimeUtils.UtcNow).ToString();
        MailRecorder.Instance.SetServerMailReceived(mail);
        SpacePotADTimesRecorder.Instance.UpdateWatchADTimes("pot");
        // After 29 minutes and a save both entries are still there; after 31 more days and another
        // save both are gone.
        Clock.Advance(TimeSpan.FromMinutes(29));
        _ = Saved;
        Assert.That(
            (SpacePotADTimesRecorder.Instance.GetWatchADTimes("pot"), MailRecorder.Instance.GetServerMailReceiveState(mail)),
            Is.EqualTo((1, true))
        );
        Clock.Advance(TimeSpan.FromDays(31));
        _ = Saved;
        Assert.That(
            (SpacePotADTimesRecorder.Instance.GetWatchADTimes("pot"), MailRecorder.Instance.GetServerMailReceiveState(mail)),
            Is.EqualTo((0, false))
        );
    }

    [Test]
    public void ValuesByNameMoveOutOfThePreferences()
    {
        Preferences.SetText("flag", UEncryptionUtil.Encrypt("1"));
        Preferences.SetText("empty", "");
        // The parts of the tuple are worked out from left to right, so the first Load has already
        // moved the flag when Preferences.Has is asked. In another order the expected values would
        // be wrong.
        Assert.That(
            (MyEasySave.Load("flag", false), MyEasySave.Load("empty", 7), Preferences.Has("flag"), MyEasySave.HasKey("flag")),
            Is.EqualTo((true, 7, false, true))
        );
        MyEasySave.Save("when", TimeUtils.UtcNow);
        MyEasySave.Save("count", 5L);
        MyEasySave.Save("text", "true");
        MyEasySave.Save("", "nothing");

        var stored = new QVSyncObject(MyEasySave.GetSyncData().WriteToJson());
        // Null empties the store, so the values read after the next call can come from nothing but
        // the stored text.
        MyEasySave.ParseSyncData(null);
        Assert.That(MyEasySave.Load("count", -2), Is.EqualTo(-2));
        MyEasySave.ParseSyncData(stored);
        // The text "true" isn't turned into a bool: a value of another type gives the default. The
        // flag that came from the preferences has travelled with the others.
        Assert.That(
            (
                MyEasySave.Load("when", DateTime.MinValue),
                MyEasySave.Load("count", 0L),
                MyEasySave.Load("text", false),
                MyEasySave.Load("flag", false)
            ),
            Is.EqualTo((TimeUtils.UtcNow, 5L, false, true))
        );
        MyEasySave.TryDeleteKey("count");
        Assert.That(MyEasySave.HasKey("count"), Is.False);
    }

    [Test]
    public void MailsOfEventsWaitOnTheDevice()
    {
        SaveHost.Open();
        var local = LocalRecorder.Instance;
        // Asking for the state and the mails must not create the file; HasGameData comes last in
        // the tuple to show that.
        Assert.That(
            (local.GetDiscoverRewardTipState(), local.GetAllEventMails().Count, QVSaveLoad.HasGameData(LocalRecorder.FileId)),
            Is.EqualTo((false, 0, false))
        );
        local.AddEventMail(new Mail_Reward { id = 1 });
        local.AddEventMail(new Mail_Reward { id = 1 });
        local.DeleteEventMail(new Mail_Reward { id = 1 });
        // No save is called before this, so the mails must come back without one. Two adds and one
        // delete with the same id leave one mail.
        local.LoadData();
        Assert.That(local.GetAllEventMails(), Has.Count.EqualTo(1));
    }
}
