namespace Zuvivi.App;

/// <summary>Reads a text file line by line; a missing file is made first.</summary>
public class LocalFileReader : IDisposable
{
    private StreamReader? reader;

    public LocalFileReader(string fileName) => reader = new StreamReader(new FileStream(fileName, FileMode.OpenOrCreate, FileAccess.Read));

    public virtual string? ReadLine() => reader?.ReadLine();

    public string? ReadToEnd() => reader is { EndOfStream: false } ? reader.ReadToEnd() : null;

    public void Close()
    {
        reader?.Dispose();
        reader = null;
    }

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}

/// <summary>Writes a text file anew, each line at once.</summary>
public class LocalFileWriter(string fileName) : IDisposable
{
    private readonly StreamWriter writer = new(fileName) { AutoFlush = true };

    public virtual void WriteLine(string line) => writer.WriteLine(line);

    public void Close() => writer.Dispose();

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}

/// <summary>Reads lines that <see cref="EncryptedLocalWriter"/> wrote.</summary>
public sealed class EncryptedLocalReader(string fileName, string key, byte[] initialisationVector) : LocalFileReader(fileName)
{
    private readonly Crypter crypter = new(key, initialisationVector);

    public override string? ReadLine() => base.ReadLine() is { } line ? crypter.decrypt(line) : null;
}

/// <summary>Writes each line enciphered.</summary>
public sealed class EncryptedLocalWriter(string fileName, string key, byte[] initialisationVector) : LocalFileWriter(fileName)
{
    private readonly Crypter crypter = new(key, initialisationVector);

    public override void WriteLine(string line) => base.WriteLine(crypter.encrypt(line));
}
