namespace Zuvivi.App;

/// <summary>Reads lines that <see cref="EncryptedLocalWriter"/> wrote.</summary>
public sealed class EncryptedLocalReader(string fileName, string key, byte[] initialisationVector) : LocalFileReader(fileName)
{
    private readonly Crypter crypter = new(key, initialisationVector);

    public override string? ReadLine() => base.ReadLine() is { } line ? crypter.decrypt(line) : null;
}
