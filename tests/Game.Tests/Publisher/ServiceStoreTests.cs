using Microsoft.Data.Sqlite;
using Zuvivi.Publisher;

namespace Zuvivi.Tests;

public class ServiceStoreTests
{
    [Test]
    public void ValuesKeepTheirType()
    {
        using var folder = new TestFolder();
        using (var bench = new Bench(folder.Path))
        {
            bench.Call("mmSetStringValue", "text", "a|b 'c'");
            bench.Call("mmSetIntValue", "int", 7);
            bench.Call("mmSetLongValue2", "box", "long", 1L << 40);
            bench.Call("mmSetBoolValue", "bool", true);
            bench.Call("mmSetIntValue", "gone", 1);
            bench.Call("mmRemoveKey", "gone");
        }
        using var again = new Bench(folder.Path);
        Assert.Multiple(() =>
        {
            Assert.That(again.Call("mmGetStringValue", "text", ""), Is.EqualTo("a|b 'c'"));
            Assert.That(again.Call("mmGetStringValue", "int", "default"), Is.EqualTo("default"));
            Assert.That(again.Call("mmGetIntValue", "int", 0), Is.EqualTo(7));
            Assert.That(again.Call("mmGetLongValue", "int", 0L), Is.EqualTo(7L));
            Assert.That(again.Call("mmGetLongValue2", "box", "long", 0L), Is.EqualTo(1L << 40));
            Assert.That(again.Call("mmGetIntValue2", "box", "long", 3), Is.EqualTo(3), "too large for an int");
            Assert.That(again.Call("mmGetLongValue", "long", 5L), Is.EqualTo(5L), "in another collection");
            Assert.That(again.Call("mmGetBoolValue", "bool", false), Is.True);
            Assert.That(again.Call("mmContainsKey", "bool"), Is.True);
            Assert.That(again.Call("mmContainsKey", "gone"), Is.False);
        });
    }

    [Test]
    public void TheStoreOpensWhereNoFurtherFileHasRoom()
    {
        using var folder = new TestFolder();
        using (var bench = new Bench(folder.Path))
            bench.Call("mmSetIntValue", "a", 1);
        // On a full disk, the log's index couldn't be made either.
        Directory.CreateDirectory(Path.Combine(folder.Path, "services.db-shm"));
        using var again = new Bench(folder.Path);
        Assert.That(again.Call("mmGetIntValue", "a", 0), Is.EqualTo(1));
    }

    [Test]
    public void ASecondStartFindsTheSameIdsAndDocuments()
    {
        using var folder = new TestFolder();
        var first = Visit("""{"score":1}""");
        Assert.That(first.Document, Is.EqualTo("onFirestoreReadData play_data|{}"));
        Assert.That(Visit(null), Is.EqualTo((first.Installation, first.Account, """onFirestoreReadData play_data|{"score":1}""")));

        (string Installation, string Account, string Document) Visit(string? write)
        {
            using var bench = new Bench(folder.Path);
            bench.Call("initFirestoreAfterSignIn", "anonymously");
            bench.Frame();
            bench.Call("readFirestore", "play_data");
            string document = bench.Frame().Single();
            if (write is not null)
                bench.Call("setFirestore", "play_data", write);
            return ((string)bench.Call("getConfig", 11)!, (string)bench.Call("getFirebaseUserId")!, document);
        }
    }

    [Test]
    public void ADeletedAccountIsGoneAtTheNextStart()
    {
        using var folder = new TestFolder();
        string before = Start("""{"score":1}""", out _);
        Assert.That(Start(null, out string document), Is.Not.EqualTo(before));
        Assert.That(document, Is.EqualTo("onFirestoreReadData play_data|{}"));
        using var last = new Bench(folder.Path);
        Assert.That(last.Call("mmContainsKey", "lifetime card"), Is.False);

        string Start(string? write, out string document)
        {
            using var bench = new Bench(folder.Path);
            bench.Call("initFirestoreAfterSignIn", "anonymously");
            if (write is not null)
            {
                bench.Call("setFirestore", "play_data", write);
                bench.Call("mmSetBoolValue", "lifetime card", true);
                bench.Call("cloudfunction", "admin-delete_data", "{}");
            }
            bench.Frame();
            bench.Call("readFirestore", "play_data");
            document = bench.Frame().Single();
            return (string)bench.Call("getFirebaseUserId")!;
        }
    }

    [Test]
    public void AfterAnErrorTheStoreWaitsForItsFile([Values] bool isEmptyMeanwhile)
    {
        using var folder = new TestFolder();
        string path = Path.Combine(folder.Path, "services.db");
        using var file = new StoreFile(path);
        var (first, second) = (new RowKey(StoreTable.Fact, "", "test", "a"), new RowKey(StoreTable.Fact, "", "test", "b"));
        file.Write(new() { [first] = ["1"] });
        Assert.That(
            () => file.Write(new() { [new(StoreTable.Purchase, "no number", "")] = [1, "", 1, ""] }),
            Throws.InstanceOf<SqliteException>()
        );
        File.Move(path, path + "-away");
        if (isEmptyMeanwhile)
            File.WriteAllBytes(path, []);
        Assert.That(() => file.Write(new() { [second] = ["2"] }), Throws.InstanceOf<FileNotFoundException>());
        File.Move(path + "-away", path, overwrite: true);
        file.Write(new() { [second] = ["2"] });
        Assert.That(file.Read().Whole.Keys, Is.EqualTo(new[] { first, second }));
    }

    [Test]
    public void AnUnreadableStoreIsSetAside()
    {
        using var folder = new TestFolder();
        string path = Path.Combine(folder.Path, "services.db");
        byte[] damaged = [.. Enumerable.Repeat((byte)'x', 5000)];
        File.WriteAllBytes(path, damaged);
        using (var bench = new Bench(folder.Path))
        {
            Assert.That(bench.Reports.Single(), Does.Contain("set aside"));
            Assert.That(File.ReadAllBytes(Path.Combine(folder.Path, bench.Services.StoreSetAside!)), Is.EqualTo(damaged));
            bench.Call("mmSetIntValue", "a", 1);
        }
        using var again = new Bench(folder.Path);
        Assert.That(again.Services.StoreSetAside, Is.Null);
        Assert.That(again.Call("mmGetIntValue", "a", 0), Is.EqualTo(1));
    }

    [TestCase("delete")]
    [TestCase("empty")]
    [TestCase("overwrite")]
    [TestCase("update value set value = '3' where name = 'a'")]
    [TestCase("update value set name = 'c' where name = 'a'")]
    [TestCase("update fact set json = replace(json, '7', '6')")]
    [TestCase("update document set account = 'x'")]
    public void WhatIsLostOfTheStoreComesBack(string harm)
    {
        using var folder = new TestFolder();
        string path = Path.Combine(folder.Path, "services.db");
        Play(isFirst: true);
        switch (harm)
        {
            case "delete":
                File.Delete(path);
                break;
            case "empty":
                File.WriteAllBytes(path, []);
                break;
            case "overwrite":
                File.WriteAllBytes(path, new byte[5000]);
                break;
            default:
                using (var disk = new SqliteConnection($"Data Source={path};Pooling=False"))
                {
                    disk.Open();
                    using var command = disk.CreateCommand();
                    command.CommandText = harm;
                    Assert.That(command.ExecuteNonQuery(), Is.Positive);
                }
                break;
        }
        Play(isFirst: false);
        Play(isFirst: false);

        void Play(bool isFirst)
        {
            using var bench = new Bench(folder.Path);
            bench.Call("initFirestoreAfterSignIn", "anonymously");
            bench.Frame();
            if (isFirst)
            {
                bench.Call("mmSetIntValue", "a", 1);
                bench.Call("setFirestore", "play_data", """{"score":1}""");
                bench.Services.Store.SetFact("", "test", "vouchers", "7");
                return;
            }
            bench.Call("readFirestore", "play_data");
            Assert.That(
                (
                    bench.Call("mmGetIntValue", "a", 0),
                    bench.Services.Store.Fact("", "test", "vouchers"),
                    bench.Frame()[^1],
                    bench.Services.StoreSetAside
                ),
                Is.EqualTo((1, "7", """onFirestoreReadData play_data|{"score":1}""", (string?)null))
            );
            Assert.That(bench.Reports, Is.Empty);
        }
    }

    [Test]
    public void AStoreThatIsEmptiedMeanwhileLeavesItsCopyAlone()
    {
        using var folder = new TestFolder();
        string path = Path.Combine(folder.Path, "services.db");
        using (var bench = new Bench(folder.Path))
            bench.Call("mmSetIntValue", "a", 1);
        using (new Bench(folder.Path))
        {
            File.Delete(path);
            File.WriteAllBytes(path, []);
        }
        using var again = new Bench(folder.Path);
        Assert.That(again.Call("mmGetIntValue", "a", 0), Is.EqualTo(1));
    }

    /// <param name="format">The first one had neither checksums nor a copy of the last end.</param>
    [Test]
    public void APageOfNoiseInTheStoreCostsOnlyItsOwnRows([Values(1, 2)] int format)
    {
        using var folder = new TestFolder();
        string path = Path.Combine(folder.Path, "services.db");
        using (var bench = new Bench(folder.Path))
        {
            for (int i = 0; i < 100; i++)
                bench.Services.Store.SetFact("", "test", $"{i}", $"\"{new string('a', 400)}\"");
        }
        File.Delete(Path.Combine(folder.Path, "services.last.db"));
        if (format == 1)
        {
            using var disk = new SqliteConnection($"Data Source={path};Pooling=False");
            disk.Open();
            using var command = disk.CreateCommand();
            command.CommandText =
                string.Concat(
                    ((string[])["value", "document", "fact", "purchase"]).Select(static table => $"alter table {table} drop column sum; ")
                ) + "pragma user_version = 1;";
            command.ExecuteNonQuery();
        }
        byte[] bytes = File.ReadAllBytes(path);
        const int Page = 4096;
        int page = Enumerable
            .Range(1, bytes.Length / Page - 1)
            .Where(i => bytes[i * Page] == 13 && bytes.AsSpan(i * Page, Page).IndexOf("aaaaaaaa"u8) > 0)
            .ElementAt(3);
        new Random(1).NextBytes(bytes.AsSpan(page * Page, Page));
        File.WriteAllBytes(path, bytes);

        using var again = new Bench(folder.Path);
        Assert.That(again.Services.Store.FactNames("", "test").Count(), Is.InRange(85, 99));
        Assert.That(again.Reports.Single(), Does.Contain(again.Services.StoreSetAside));
    }

    [Test]
    public void AStoreThatIsGoneBesideAUsedGardenIsTold()
    {
        using var folder = new TestFolder();
        var setup = new ServiceSetup
        {
            Folder = folder.Path,
            Frame = static () => 0,
            WasUsed = true,
        };
        using (var lost = new PublisherServices(setup))
        {
            Assert.That(lost.StoreSetAside, Is.Empty);
            lost.Call("mmSetIntValue", "a", 1);
        }
        using var next = new PublisherServices(setup);
        Assert.That(next.StoreSetAside, Is.Null);
    }

    [Test]
    public void AStoreWithADamagedIndexIsRebuilt()
    {
        using var folder = new TestFolder();
        using (var bench = new Bench(folder.Path))
            bench.Call("mmSetIntValue", "a", 1);
        DamagedIndex.In(Path.Combine(folder.Path, "services.db"));
        using (var bench = new Bench(folder.Path))
            bench.Call("mmSetIntValue", "b", 2);
        using var again = new Bench(folder.Path);
        Assert.That(
            (again.Call("mmGetIntValue", "a", 0), again.Call("mmGetIntValue", "b", 0), again.Services.StoreSetAside),
            Is.EqualTo((1, 2, (string?)null))
        );
    }

    [Test]
    public void AStoreOfANewerGameStaysClosedUntilThatGameIsBack()
    {
        using var folder = new TestFolder();
        using (var bench = new Bench(folder.Path))
            bench.Call("mmSetIntValue", "a", 1);
        SetFormat(99);
        Assert.That(() => new Bench(folder.Path), Throws.InstanceOf<NotSupportedException>());
        SetFormat(StoreFile.Format);
        using var again = new Bench(folder.Path);
        Assert.That(again.Call("mmGetIntValue", "a", 0), Is.EqualTo(1));

        void SetFormat(int format)
        {
            using var store = new SqliteConnection($"Data Source={Path.Combine(folder.Path, "services.db")};Pooling=False");
            store.Open();
            using var command = store.CreateCommand();
            command.CommandText = $"pragma user_version = {format}";
            command.ExecuteNonQuery();
        }
    }

    [Test]
    public void FeedbackAndFaultsAreWrittenToFiles()
    {
        using var folder = new TestFolder();
        using (var bench = new Bench(folder.Path))
        {
            bench.Call("cloudfunction", "admin-app_feedback", """{"body":"Hello","info":"uid:1"}""");
            bench.Call("logError", "oh\nno");
            bench.Call("trackEvent", "merge", "guid,secret,level,2,");
        }
        Assert.That(File.ReadAllText(Directory.GetFiles(Path.Combine(folder.Path, "letters")).Single()), Does.StartWith("Hello"));
        Assert.That(File.ReadAllText(Path.Combine(folder.Path, "events.log")), Does.EndWith("error oh / no\n"));
    }

    [Test]
    public void BatchedChangesSurviveAKilledProcess()
    {
        using var folder = new TestFolder();
        KilledProcess.Run(folder.Path);
        using var bench = new Bench(folder.Path);
        Assert.That(bench.Call("mmGetIntValue", "old", 0), Is.EqualTo(1));
        bench.Call("readFirestore", "play_data");
        Assert.That(
            bench.Frame().Single(),
            Is.EqualTo("""onFirestoreReadData play_data|{"score":1}"""),
            "the second score was still being gathered"
        );
    }

    [Test]
    public void AValueSurvivesAKilledProcessAfterItsFrame()
    {
        using var folder = new TestFolder();
        KilledProcess.Run(folder.Path, "set");
        using var bench = new Bench(folder.Path);
        Assert.That(bench.Call("mmGetIntValue", "new", 0), Is.EqualTo(1));
    }

    [Test]
    public void APurchaseSurvivesAKilledProcessAtOnce()
    {
        using var folder = new TestFolder();
        KilledProcess.Run(folder.Path, "pay");
        using var bench = new Bench(folder.Path);
        bench.Call("pay", 49, "");
        Assert.That(bench.Host.Asked, Is.EqualTo(new[] { "buy for 1 of 2" }));
    }

    [TestCase("gift", "no", TestName = "ATakenGiftCannotBeTakenAgainAfterAKilledProcess")]
    [TestCase("ask for gift", "ok", TestName = "AGiftStillWaitsAfterAProcessWasKilledBeforeTheGameReceivedIt")]
    public void AGiftIsPaidOnce(string lastDeed, string result)
    {
        using var folder = new TestFolder();
        KilledProcess.Run(folder.Path, lastDeed);
        using var bench = new Bench(folder.Path, content: KilledProcess.Friend);
        bench.Services.ClockShift = TimeSpan.FromDays(1);
        bench.Call("cloudfunction", "social-my_friends", "{}");
        bench.Call("cloudfunction", "social-accept_gift", """{"friend_uid":"a"}""");
        string[] answers = bench.Frame();
        Assert.That(answers[0], Does.Contain("\"uid\":\"a\""), "the friend is still there");
        Assert.That(answers[1], Does.Contain($"\"result\":\"{result}\""));
    }

    [Test]
    public void GrantsSurviveAKilledProcessAtOnce()
    {
        using var folder = new TestFolder();
        KilledProcess.Run(folder.Path, "grants");
        using var bench = new Bench(folder.Path);
        bench.Call("initFirestoreAfterSignIn", "anonymously");
        bench.Call("snapshotFirestore", "messages");
        foreach (int gems in (int[])[1, 2])
        {
            Assert.That(string.Concat(bench.Frame().Concat(bench.Frame())), Does.Contain($"\"add_gem\":{gems}"));
            bench.Call("setFirestore", "messages", """{"snap":false}""");
        }
    }
}
