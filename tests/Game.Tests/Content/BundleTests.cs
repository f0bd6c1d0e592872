using System.Text;

namespace Zuvivi.Tests;

/// <summary>The catalogue and the bundles: built in, and from a content server that can't be trusted.</summary>
public class BundleTests : GameTest
{
    private const string Bundle = "common.assetbundle";

    private readonly Dictionary<string, byte[]> server = [];
    private string builtIn = "";

    [SetUp]
    public void BuildIn()
    {
        builtIn = Directory.CreateDirectory(Path.Combine(DataFolder.Path, "built in")).FullName;
        byte[] pack = PackOf("as built");
        File.WriteAllBytes(Path.Combine(builtIn, Bundle), pack);
        File.WriteAllText(Path.Combine(builtIn, "assetmap_a.json"), Map(1, pack));
        AssetBundleUtil.BuiltInFolder = builtIn;
    }

    [Test]
    public void WithoutAServerTheGameStartsAtOnceFromBuiltInBundles()
    {
        WebRequest.AnswerWith(address => throw new AssertionException("nobody may ask for " + address));
        AssetMap.Load();
        Assert.That((AssetBundleService.IsReady(), AssetMap.bundlesToUpdate.Count), Is.EqualTo((true, 0)));
        Assert.That(Read(), Is.EqualTo("as built"));
        Assert.That(QVServices.GetAssetBundleService.LoadBundles(["nobody.assetbundle"]), Is.False);
    }

    [Test]
    public void ANewerBundleIsFetchedAndStaysForTheNextStart()
    {
        Serve(2, PackOf("news"));
        Start();
        Assert.That(AssetMap.bundlesToUpdate, Is.EqualTo(new[] { Bundle }));
        AssetBundleDownloader.DownLoadBundles(AssetMap.bundlesToUpdate);
        Frames(3);
        Assert.That(
            (AssetBundleDownloader.IsDownloadAllAssets(), AssetBundleDownloader.GetDownloadByteNum()),
            Is.EqualTo((true, server[Bundle].Length))
        );
        Assert.That(Read(), Is.EqualTo("news"));

        // A file of the same length that isn't the wanted one doesn't count.
        string folder = DataFolder.Path;
        using var next = new Session(1, new ManualClock());
        using var scope = next.Enter();
        DataFolder.Use(folder);
        AssetBundleUtil.BuiltInFolder = builtIn;
        Start();
        Assert.That((AssetMap.bundlesToUpdate.Count, Read()), Is.EqualTo((0, "news")));
    }

    [Test]
    public void ADownloadedBundleReplacesAssetsOfEveryKind()
    {
        string content = Path.Combine(AppContext.BaseDirectory, "content");
        byte[] wav = File.ReadAllBytes(Directory.GetFiles(content, "*.wav", SearchOption.AllDirectories)[0]);
        byte[] png = File.ReadAllBytes(Directory.GetFiles(content, "*.png", SearchOption.AllDirectories)[0]);
        string sound = Resources.Names<Sound>()[0];
        string material = Resources.Names<Material>()[0];
        object?[] before = Assets();
        Serve(
            2,
            Pack.Make([
                new("Lock.template", """<Template name="Lock"><Object name="News"/></Template>"""u8.ToArray()),
                new(sound + ".wav", wav),
                new("icon_star.png", png),
                new("index.txt", "scale 1\nicon_coin 0 1 2 3 4 0 0 0"u8.ToArray()),
                new("page0.png", png),
                new("materials.txt", Encoding.UTF8.GetBytes($"{material} {Enum.GetNames<ShaderKind>()[0]}")),
            ])
        );
        Start();
        AssetBundleDownloader.DownLoadBundles(AssetMap.bundlesToUpdate);
        Frames(3);
        Assert.That(QVServices.GetAssetBundleService.LoadBundles([Bundle]));
        Assert.That(Assets().Zip(before, static (now, old) => now is not null && now != old), Has.All.True);
        Assert.That(TemplateDB.GetTemplate("Lock")!.Find("News"), Is.Not.Null);
        Assert.That(Resources.Load<Sprite>("icon_star")!.Texture.Name, Is.EqualTo("icon_star"), "its own file, not an atlas page");
        Assert.That(Resources.Load<Sprite>("icon_coin")!.Area, Is.EqualTo(new Rect(1, 2, 3, 4)), "from the bundle's own atlas");
        Assert.That(Resources.Load<Sprite>("host_capling"), Is.Not.Null, "the built-in atlas still serves the rest");

        object?[] Assets() =>
            [
                TemplateDB.GetTemplate("Lock"),
                Resources.Load<Sound>(sound),
                Resources.Load<Sprite>("icon_star"),
                Resources.Load<Sprite>("icon_coin"),
                Resources.Load<Material>(material),
            ];
    }

    [TestCase("cut off")]
    [TestCase("an error page")]
    [TestCase("other bytes of the same length")]
    public void AnInvalidBundleIsRefusedAndTheBuiltInOneIsUsed(string what)
    {
        byte[] pack = PackOf("news");
        Serve(2, pack);
        server[Bundle] = what switch
        {
            "cut off" => pack[..^2],
            "an error page" => "<html>"u8.ToArray(),
            _ => [.. pack[..^1], (byte)(pack[^1] ^ 1)],
        };
        Start();
        Session.Log.Expect("is not that bundle");
        AssetBundleDownloader.DownLoadBundles(AssetMap.bundlesToUpdate);
        Frames(3);
        Assert.That(
            (AssetBundleDownloader.IsTaskWaitDownloaded(Bundle), AssetBundleDownloader.GetDownloadByteNum()),
            Is.EqualTo((true, 0))
        );
        Assert.That(Read(), Is.EqualTo("as built"));
        server[Bundle] = pack;
        Frames(60 * 6);
        Assert.That(AssetBundleDownloader.IsDownloadAllAssets());
    }

    [TestCase("""{"version":2,"bundles":[{"name":"../x","assets":[],"deps":[]}]}""")]
    [TestCase("""{"version":2,"bundles":[{"assets":null}]}""")]
    [TestCase("<html>")]
    public void ACatalogueThatCantBeTrustedIsRefused(string map)
    {
        Serve(2, PackOf("news"));
        server["assetmap_a.json"] = Encoding.UTF8.GetBytes(map);
        Session.Log.Expect("Failed to deserialize asset map");
        Session.Log.Expect("Failed to deserialize asset map");
        Start();
        Assert.That((AssetMap.assetMap!.Version, Read()), Is.EqualTo((1, "as built")));
    }

    [Test]
    public void WithoutAnyCatalogueTheGameTriesAgain()
    {
        File.Delete(Path.Combine(builtIn, "assetmap_a.json"));
        Session.Log.Expect("No catalogue of the content can be found");
        Start();
        Assert.That(AssetMap.IsLoaded(), Is.False);
        Serve(2, PackOf("news"));
        Frames(60 * 6);
        Assert.That(AssetMap.IsLoaded());
    }

    private void Start()
    {
        RemoteConfig.Instance.CDNDownLoadPath = "https://content";
        WebRequest.AnswerWith(address => server.GetValueOrDefault(address[(address.LastIndexOf('/') + 1)..]));
        AssetMap.Load();
        Frames(5);
    }

    private void Serve(long version, byte[] pack)
    {
        server["assetmap_version.json"] = Encoding.UTF8.GetBytes($"{version}");
        server["assetmap_a.json"] = Encoding.UTF8.GetBytes(Map(version, pack));
        server[Bundle] = pack;
    }

    private static string? Read() => QVServices.GetAssetBundleService.GetAsset<TextFile>("Greeting")?.Text;

    private static byte[] PackOf(string text) => Pack.Make([new("Greeting.txt", Encoding.UTF8.GetBytes(text))]);

    private static string Map(long version, byte[] pack) =>
        new AssetMapObject
        {
            Version = version,
            Bundles =
            [
                new BundleInfo
                {
                    Name = Bundle,
                    Version = (uint)version,
                    Crc = Checksum.Of(pack),
                    Bytes = pack.Length,
                    Assets = ["Greeting"],
                },
            ],
        }.ToJson();

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(1 / 60f);
    }
}
