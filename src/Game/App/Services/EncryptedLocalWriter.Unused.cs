namespace Zuvivi.App;

/// <summary>Writes each line enciphered.</summary>
public sealed class EncryptedLocalWriter(string fileName, string key, byte[] initialisationVector) : LocalFileWriter(fileName)
{
    private readonly Crypter crypter = new(key, initialisationVector);

    public override void WriteLine(string line) => base.WriteLine(crypter.encrypt(line));
}
