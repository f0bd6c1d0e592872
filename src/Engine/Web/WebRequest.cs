using System.Text;

namespace Zuvivi.Engine;

/// <summary>One HTTP download in the background; poll its progress, or wait for it in a routine.</summary>
public sealed class WebRequest : IPending
{
    private static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    private readonly CancellationTokenSource abort = new();
    private long received;
    private volatile bool isDone;

    private WebRequest(string address) => Address = address;

    public string Address { get; }

    public bool IsDone => isDone;

    /// <summary>Bytes that have arrived so far.</summary>
    public long ReceivedBytes => Interlocked.Read(ref received);

    /// <summary>The server could not be reached, or the connection broke.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The server answered with an error status.</summary>
    public bool IsHttpError { get; private set; }

    public bool Failed => IsNetworkError || IsHttpError;

    public string Error { get; private set; } = "";

    public byte[] Body { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>Begins to fetch an address.</summary>
    /// <param name="timeoutSeconds">After so long it counts as a network error; 0 for never.</param>
    public static WebRequest Get(string address, float timeoutSeconds = 0)
    {
        var request = new WebRequest(address);
        if (Session.Of<Stand>().In is { } answer)
            request.Finish(answer(address));
        else
            _ = request.Run(timeoutSeconds);
        return request;
    }

    /// <summary>Replaces the network for this session: the function returns the body, or null for an error.</summary>
    public static void AnswerWith(Func<string, byte[]?> answer) => Session.Of<Stand>().In = answer;

    public void Abort() => abort.Cancel();

    private void Finish(byte[]? body)
    {
        Body = body ?? [];
        received = Body.Length;
        IsHttpError = body is null;
        Error = body is null ? "HTTP 404" : "";
        isDone = true;
    }

    private async Task Run(float timeoutSeconds)
    {
        try
        {
            if (timeoutSeconds > 0)
                abort.CancelAfter(TimeSpan.FromSeconds(timeoutSeconds));
            using var response = await client
                .GetAsync(Address, HttpCompletionOption.ResponseHeadersRead, abort.Token)
                .ConfigureAwait(false);
            if (!response.IsSuccessStatusCode)
            {
                IsHttpError = true;
                Error = $"HTTP {(int)response.StatusCode}";
                return;
            }
            using var stream = await response.Content.ReadAsStreamAsync(abort.Token).ConfigureAwait(false);
            using var body = new MemoryStream();
            byte[] part = new byte[65536];
            for (int count; (count = await stream.ReadAsync(part, abort.Token).ConfigureAwait(false)) > 0; )
            {
                body.Write(part, 0, count);
                Interlocked.Add(ref received, count);
            }
            Body = body.ToArray();
        }
        catch (Exception e)
            when (e
                    is HttpRequestException
                        or IOException
                        or OperationCanceledException
                        or UriFormatException
                        or InvalidOperationException
                        or NotSupportedException
            )
        {
            IsNetworkError = true;
            Error = e.Message;
        }
        finally
        {
            isDone = true;
        }
    }

    private sealed class Stand
    {
        public Func<string, byte[]?>? In;
    }
}
