namespace Zuvivi.Tests.App;

/// <summary>Base of tests that run the whole program, more than once if they like: its saves have a folder for as long as one test takes.</summary>
public abstract class SavedGameTest
{
    protected string Folder { get; private set; } = "";

    [SetUp]
    public void MakeFolder() => Folder = Directory.CreateTempSubdirectory("zuvivi").FullName;

    [TearDown]
    public void DeleteFolder() => Directory.Delete(Folder, recursive: true);
}
