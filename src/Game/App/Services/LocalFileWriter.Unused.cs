namespace Zuvivi.App;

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
