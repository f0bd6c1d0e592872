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
