namespace Zuvivi.Tests.Social;

/// <summary>The name rules, and the records and device values behind the profile.</summary>
public sealed class ProfileDataTests
{
    private HeadlessHost host = null!;

    [SetUp]
    public void StartHost() => host = new();

    [TearDown]
    public void StopHost() => host.Dispose();

    [TestCase("", false)]
    [TestCase("qj", false)]
    [TestCase("aqj", true)]
    [TestCase("SHIT", true)]
    [TestCase("5h!7 hill", true)]
    [TestCase("s*h*i*t", true)]
    [TestCase("sh it", false)]
    [TestCase("Мой сад", false)]
    [TestCase("\"Akshita\"", false)]
    [TestCase("Akshitas", true)]
    [TestCase("Grass Grape Peacock Cucumber Raccoon Spice Saltwater Saturday Titan Canal Sussex Shiitake", false)]
    public void TheFilterFindsBannedWords(string name, bool isProfane) =>
        Assert.That(ProfanityCheck.IsProfane(name), Is.EqualTo(isProfane));

    [TestCase("", false)]
    [TestCase("oh  SH*T", true)]
    [TestCase("5hit akshita", false)]
    public void ChatIsTestedByWholeWords(string text, bool isLimited) =>
        Assert.That(ProfanityCheck.IsLimitChat(text), Is.EqualTo(isLimited));

    [TestCase("Moss-Hill_2!", true)]
    [TestCase("", false)]
    [TestCase("A+B", false)]
    [TestCase("Fern 🌿", false)]
    [TestCase("s h.i_t", false)]
    [TestCase("WWW.moss", false)]
    [TestCase("a://b", false)]
    [TestCase("moss.com", false)]
    public void CampNamesFollowTheRule(string name, bool isValid) => Assert.That(CampNames.IsValidCampName(name), Is.EqualTo(isValid));

    [Test]
    public void TheSavedProfileSurvivesBothForms()
    {
        var record = new SaveData_UserModalPlayer
        {
            ProfilePicUrl = "p",
            Name = "n",
            CampName = "庭",
            Tag = "t",
            ZuviviPower = 1,
            ZuvivisDiscovered = 2,
            Score = 5_000_000_000,
            StarCount = 3,
            BestLevelId = "b",
            LintrovaId = "l",
            Disabled = true,
            GuildId = "g",
            GuildRole = 4,
            m_googleAchieveMonsterNumber = [true, false],
            Sex = 2,
            playGameTime = 5,
            wonderItems = "[]",
        };
        using var writer = new QVBinaryWriter();
        record.Write(writer);
        Assert.That(Json.Write(new SaveData_UserModalPlayer(new QVBinaryReader(writer.ToArray()))), Is.EqualTo(Json.Write(record)));
        Assert.That(
            Json.Write(new SaveData_UserModalPlayer(new QVSyncObject(record.Export().WriteToJson()))),
            Is.EqualTo(Json.Write(record))
        );
        Assert.That(new SaveData_UserModalPlayer(new QVSyncObject()).m_googleAchieveMonsterNumber, Is.EqualTo(new bool[6]));
        Assert.That(new SaveData_UserModalPlayer(new QVBinaryReader([32, 0, 0, 0])).CampName, Is.Empty);
    }

    [TestCase("""[null,{"name":"A","count":0},{"name":"A","count":3}]""", 3)]
    [TestCase("""[{"name":"A","count":"many"}]""", 0)]
    [TestCase("""[{"name":"A","cou""", 0)]
    [TestCase("[7]", 0)]
    [TestCase("null", 0)]
    public void WonderListsAreReadLeniently(string json, int count)
    {
        var info = new SaveData_RankUserExtraInfo();
        info.Import(new SaveData_RankUserExtraInfo { wonderItems = SaveData_RankUserExtraInfo.GetDudorov(json) }.Export());
        Assert.That(info.GetWonderItemCount("A"), Is.EqualTo(count));
    }

    [TestCase("1,2,3", 0, 0)]
    [TestCase("1,x,3,4,5", 1, 0)]
    [TestCase("9,5000000000,0,0,0,0,7", 9, 5_000_000_000)]
    public void TheHomeSnapshotIsRead(string text, int power, long score)
    {
        Preferences.SetText(LocalDB.HOME_DATA_BEFORE_ENTER_LEVEL, text);
        Assert.That((LocalDB.GetHomeDataBeforeEnterLevel()[0], LocalDB.GetHomeScoreBeforeEnterLevel()), Is.EqualTo((power, score)));
    }

    [Test]
    public void PlayTimeCountsBetweenFrequentSavesAndIsNeverLowered()
    {
        LocalDB.UpdateUserPlayTime(500);
        while (Session.Clock.UnscaledTime < 3.2)
        {
            host.Frames(10);
            LocalDB.UpdateUserPlayTime(300);
        }
        Assert.That(LocalDB.GetUserPlayTime(), Is.EqualTo(503));
    }

    [TestCase(false, 0, false, true)]
    [TestCase(true, 0, false, false)]
    [TestCase(false, QVUserModel.Friend.NonPlayerCamp, true, false)]
    public void HiddenFriendsAndBuiltInCampsAreLeftOut(bool isHidden, int profileType, bool editMode, bool appears) =>
        Assert.That(new QVUserModel.Friend { IsHidden = isHidden, ProfileType = profileType }.ShouldAppear(editMode), Is.EqualTo(appears));

    [TestCase("host/a.png", 9, true)]
    [TestCase("host/a.png", 8, false)]
    [TestCase("../a.png", 9, false)]
    public void OnlyRealPicturesInsideTheCacheFolderAreCached(string path, int height, bool isCached)
    {
        using var bitmap = new SkiaSharp.SKBitmap(8, height);
        byte[] png = bitmap.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray();
        WebRequest.AnswerWith(_ => png);
        var cache = new SceneObject("Cache").Add<DownloadTextureManager>();
        cache.StartRoutine(
            DownloadTextureManager.GetRemoteTexture("https://" + path, Path.Join(DownloadTextureManager.CacheFolder, path), _ => { })
        );
        host.Frames(5);
        Sprite? found = null;
        cache.SetSpriteFromFileOrRemote(true, "https://" + path, sprite => found = sprite);
        host.Frames(5);
        Assert.That(
            (found is not null, File.Exists(Path.Join(DownloadTextureManager.CacheFolder, path))),
            Is.EqualTo((isCached, isCached))
        );
    }
}
