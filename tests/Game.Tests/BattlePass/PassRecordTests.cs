using Zuvivi.Tests.App;

namespace Zuvivi.Tests.BattlePass;

public sealed class PassRecordTests : SavedGameTest
{
    private static SaveData_BattlePassActivity Sample() =>
        new()
        {
            curentLevel = 12,
            receiveNormal = [true, false, true],
            receivePay = [false, true],
            monthly = 3,
            year = 2027,
            isPayGoldPass = true,
            payGoldTime = new(1000),
            nextLevelTimesDoneSoFar = 4,
            hasPayLastCard_PayGoldPass = true,
            togiveCards = ["639000000000000000"],
        };

    [Test]
    public void AllThreeFormsKeepTheRecord()
    {
        using var host = new HeadlessHost();
        byte[] bytes = QVSaveLoad.Serialize(Sample())!;
        SaveData_BattlePassActivity synced = new();
        SaveData_BattlePassActivity restored = new();
        synced.Import(Sample().Export());
        using var writer = new QVBinaryWriter();
        Sample().Backup(writer);
        restored.Restore(new QVBinaryReader(writer.ToArray()));
        Assert.That(
            new[] { QVSaveLoad.Deserialize<SaveData_BattlePassActivity>(bytes)!, synced, restored }.Select(QVSaveLoad.Serialize),
            Is.All.EqualTo(bytes)
        );
        Assert.That(QVSaveLoad.Deserialize<SaveData_BattlePassActivity>(bytes[..20]), Is.Null);
    }

    [TestCase(23, 34, false)]
    [TestCase(25, 60, true)]
    public void OlderFormatsEndEarlier(byte format, int length, bool hasLastCard)
    {
        using var host = new HeadlessHost();
        byte[] bytes = QVSaveLoad.Serialize(Sample())![..length];
        bytes[0] = format;
        var record = QVSaveLoad.Deserialize<SaveData_BattlePassActivity>(bytes)!;
        Assert.That(
            (record.nextLevelTimesDoneSoFar, record.hasPayLastCard_PayGoldPass, record.togiveCards.Count, record.year),
            Is.EqualTo((4, hasLastCard, 0, 0))
        );
    }

    [Test]
    public void ATruncatedRecordIsKeptAside()
    {
        using var game = new RunningGame(Folder).StartUp();
        QVSaveLoad.SaveBattlePassActivity(new SaveData_BattlePassActivity { curentLevel = 12 });
        Session.Log.Expect("A saved record can't be read");
        BattlePassActivity.Instance.ReLoadGameFromSave();
        Assert.That(File.ReadAllText(Path.Combine(UnreadableSaves.Folder, "BattlePassActivity.1")), Does.Contain("12"));
        Assert.That(BattlePassActivity.Instance.GetCurrentLevel(), Is.Zero);
    }

    [TestCase(3, true, 5)]
    [TestCase(30, true, 10)]
    [TestCase(2, false, 7)]
    public void ACommonTaskNeverFallsAndStopsAtItsTarget(int count, bool isTotal, int done)
    {
        var task = new CommonTaskData { TaskId = "T1", TimesToComplete = 10 };
        task.ParseSaveData("5,n");
        task.SatisfyCount(count, isTotal);
        Assert.That(task.GetSaveData(), Is.EqualTo($"T1;{done},n;"));
    }
}
