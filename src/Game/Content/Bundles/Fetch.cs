namespace Zuvivi.Content;

/// <summary>A short download that a routine waits for, but no longer than a limit.</summary>
internal sealed class Fetch(string address, float timeoutSeconds, float longestWait) : IPending, IDisposable
{
    private readonly double began = Session.Clock.RealTime;

    public WebRequest Request { get; } = WebRequest.Get(address, timeoutSeconds);

    public bool IsDone => Request.IsDone || Session.Clock.RealTime - began > longestWait;

    public bool Failed => !Request.IsDone || Request.Failed;

    public int Seconds => (int)(Session.Clock.RealTime - began);

    public string Flags => $"netError:{Request.IsNetworkError},httpError:{Request.IsHttpError},done:{Request.IsDone}";

    public void Dispose() => Request.Abort();
}
