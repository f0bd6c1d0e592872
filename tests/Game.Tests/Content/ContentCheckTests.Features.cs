namespace Zuvivi.Tests;

// Names in code, the files that features add, and the faults of the picture and sound kits.
public partial class ContentCheckTests
{
    [Test]
    public void ANameInCodeWithoutContentIsFoundWithItsLine()
    {
        using var content = new ScratchContent(root, "tables", "levels", "texts", "pictures", "sounds", "templates", "settings");
        content.Replace("texts/en/services.txt", "OneVoucher:", "OneVouchr:");
        content.Replace("texts/en/elves.txt", "Tip/NoElf:", "Tip/NoElv:");
        content.ReplaceEverywhere("tables", "Fallen_Star_1", "Fallen_Stra_1");
        content.ReplaceEverywhere("tables", "Level_Home", "Level_Hoem");
        content.ReplaceEverywhere("pictures", "button_common_red", "button_common_rde");
        content.ReplaceEverywhere("sounds", "SFX_SelectObject1", "SFX_SelectObjetc1");
        content.Delete("UIPanel_Setting.xml");
        content.Delete("WorldUI_KeyObject_Popup.xml");
        content.Delete("ParticleRoot_SpeedUp.xml");
        content.Write("settings/link_exceptions.txt", "name ParticleRoot_SpeedUp // excused\nname Fog_Purple\n");
        content.Replace("texts/it/elves.txt", "Name_2: Nima", "Name_2: Mona");

        string faults = string.Join('\n', Check(content.Folder).Faults);
        foreach (
            string expected in new[]
            {
                @"Orders\.cs\(\d+,1\): error CONTENT: no term is called ""Shop/OneVoucher""",
                @"\.cs\(\d+,1\): .*no term is called ""UI/Tip/NoElf""",
                @"\.cs\(\d+,1\): .*no item is called ""Fallen_Star_1""",
                @"\.cs\(\d+,1\): .*no level is called ""Level_Home""",
                @"\.cs\(\d+,1\): .*no picture is called ""button_common_red""",
                @"\.cs\(\d+,1\): .*no sound is called ""SFX_SelectObject1""",
                @"\.cs\(\d+,1\): .*no panel is called ""[\w/]*UIPanel_Setting""",
                @"\.cs\(\d+,1\): .*no template is called ""WorldUI_KeyObject_Popup""",
                @"elves\.txt\(\d+,1\): .*Name_2 is ""Mona""",
                @"link_exceptions\.txt\(2,1\): .*""name Fog_Purple"" is no longer needed",
            }
        )
            Assert.That(faults, Does.Match(expected));
        Assert.That(faults, Does.Not.Contain("is called \"ParticleRoot_SpeedUp\""));
    }

    [Test]
    public void FeatureFilesAreJoinedInOrderAndMayNotRepeatAKey()
    {
        using var content = new ScratchContent(root, "tables", "levels", "texts", "services");
        // A loot table may only name those above it: camp.csv comes first, then the features by file name.
        content.Write(
            "tables/LootTables/aa.csv",
            "Loot Table Name,Default Item\nLoot_A,Loot_HomeEggProxyBelowMinDP\nLoot_TooEarly,Loot_Z\n"
        );
        content.Write("tables/LootTables/zz.csv", "Default Item,Loot Table Name\nLoot_A,Loot_Z\n");
        content.Write("texts/en/zz.txt", "[Services]\nYes: Aye\n");
        content.Write("services/remote/zz.json", """{ "ri_opt_in": 1 }""");

        string[] faults =
        [
            .. Check(content.Folder)
                .Faults.Where(fault => fault.Contains("aa.", StringComparison.Ordinal) || fault.Contains("zz.", StringComparison.Ordinal)),
        ];
        Assert.That(faults, Has.Length.EqualTo(3));
        Assert.That(faults, Has.One.Match(@"aa\.csv\(3,2\): .*the table Loot_Z must stand above"));
        Assert.That(faults, Has.One.Match(@"zz\.txt\(2,1\): .*Services/Yes stands twice: also in services\.txt"));
        Assert.That(faults, Has.One.Match(@"zz\.json.*sets ""ri_opt_in"" too"));
    }

    [TestCase("shapekit", "a.art", "art Speck\n  bal berry 0,-2 r 2", @"a\.art\(2,1\): error CONTENT: 'bal")]
    [TestCase("shapekit", "a.art", "\nart Speck\n  ball berry 0,-2 r 2", @"a\.art\(2,1\): error CONTENT: Speck: wide outside")]
    [TestCase("soundkit", "a.snd", "sound SFX_A\n  nobody C5", @"a\.snd\(2,1\): error CONTENT: 'nobody")]
    [TestCase("soundkit", "a.snd", "voice beep 1 1\nsound SFX_A level -3\n  beep C5", @"a\.snd\(2,1\): error CONTENT: SFX_A: .*outside")]
    public void KitsReportWithFileAndLine(string kit, string file, string recipe, string expected)
    {
        using var content = new ScratchContent(root);
        content.Write("palette.txt", File.ReadAllText(Path.Combine(root, "content", "pictures", "palette.txt")));
        content.Write("feature/" + file, recipe);
        var (faults, code) = Check(content.Folder, kit);
        Assert.That(faults, Has.Some.Match(expected));
        Assert.That(code, Is.Not.Zero);
    }

    [Test]
    public void ArtInSubFoldersIsBaked()
    {
        var authored = Directory
            .GetDirectories(Path.Combine(root, "content", "pictures"))
            .SelectMany(folder => Directory.GetFiles(folder, "*.art", SearchOption.AllDirectories))
            .SelectMany(File.ReadLines)
            .Where(line => line.StartsWith("art ", StringComparison.Ordinal))
            .Select(line => line.Split(' ')[1])
            .ToList();
        using var session = new Session();
        using var scope = session.Enter();
        Assert.That(authored, Is.Not.Empty);
        Assert.That(authored.Where(name => !Resources.Has<Sprite>(name)), Is.Empty);
    }
}
