namespace Zuvivi.Tests;

/// <summary>A new folder that goes with the test.</summary>
internal sealed class TestFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("zuvivi-test-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
