using Zuvivi.Publisher;
using Zuvivi.Tests.App;

namespace Zuvivi.Tests;

public sealed class CopyFolderTests : SavedGameTest
{
    private string Copies => Path.Combine(Folder, "copies");

    private string CopyPath => Directory.GetFiles(Copies, "*.copy").Single();

    [Test]
    public void ACopyThatIsFurtherAlongIsTakenOverAndNeverOverwritten()
    {
        using var home = Linked("home", 100);
        using var laptop = SignedIn("laptop");
        laptop.Call("loginGoogle");
        laptop.Call("initFirestoreAfterSignIn", "play");
        Assert.That(laptop.Frame(), Has.Member("onFirestoreLinkError {}"));
        laptop.Call("signOutFirestore");
        laptop.Call("initFirestoreAfterSignIn", "play");
        Upload(laptop, 300);
        Upload(home, 200);
        home.Call("readFirestore", "play_baseinfo");
        Assert.That(home.Frame().Single(), Does.Contain("300"));
    }

    [TestCase("cut")]
    [TestCase("flipped")]
    [TestCase("nested")]
    public void ADamagedCopyIsReportedAndLeftAlone(string damage)
    {
        using var home = Linked("home", 100);
        byte[] bytes = File.ReadAllBytes(CopyPath);
        bytes = damage switch
        {
            "cut" => bytes[..^9],
            "flipped" => [.. bytes[..^30], (byte)(bytes[^30] ^ 1), .. bytes[^29..]],
            _ => [.. Enumerable.Repeat((byte)'[', 100_000)],
        };
        File.WriteAllBytes(CopyPath, bytes);
        Upload(home, 200);
        using var laptop = SignedIn("laptop");
        laptop.Call("loginGoogle");
        Assert.That(laptop.Frame(), Is.EqualTo(new[] { "onLoginGoogleFailure " }));
        Assert.That(new[] { home.Host.Asked, laptop.Host.Asked }, Has.All.Member("tell " + CopyFile.Damaged));
        Assert.That(File.ReadAllBytes(CopyPath), Is.EqualTo(bytes));
    }

    [TestCase(true, CopyFile.Gone)]
    [TestCase(false, CopyFile.Unwritable)]
    public void AFolderThatFailsIsReportedOnceAndTheLinkStays(bool isGone, string problem)
    {
        using (var home = Linked("home", 100))
        {
            if (isGone)
                Directory.Delete(Copies, recursive: true);
            else
                Directory.CreateDirectory(CopyPath + ".tmp");
            Upload(home, 200);
            Upload(home, 300);
            Assert.That(home.Host.Asked, Is.EqualTo(new[] { "tell " + problem }));
        }
        using var next = new Bench(Path.Combine(Folder, "home"));
        next.Call("loginGoogle");
        Assert.That(next.Frame().Single(), Does.StartWith("onLoginGoogleSuccess"));
    }

    private static void Upload(Bench bench, int score)
    {
        foreach (string collection in new[] { "play_baseinfo", "play_currencyinfo", "play_shopinfo", "play_data", "activity_battlepass", "daily_quest", "level_home" })
            bench.Call("setFirestore", collection, $$"""{"score":{{score}}}""");
        bench.Frame(11);
        bench.Services.Store.WaitForWriter();
        bench.Frame();
    }

    private Bench SignedIn(string computer)
    {
        var bench = new Bench(Path.Combine(Folder, computer));
        bench.Host.Folder = Directory.CreateDirectory(Copies).FullName;
        bench.Call("initFirestoreAfterSignIn", "anonymously");
        bench.Frame();
        return bench;
    }

    private Bench Linked(string computer, int score)
    {
        var bench = SignedIn(computer);
        Upload(bench, score);
        bench.Call("loginGoogle");
        bench.Frame();
        return bench;
    }
}
