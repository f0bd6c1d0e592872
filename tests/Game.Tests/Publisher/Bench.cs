using Zuvivi.Publisher;

namespace Zuvivi.Tests;

/// <summary>The services alone: frames and time move as told, and messages are kept as they come.</summary>
internal sealed class Bench : IDisposable
{
    private int frame;

    /// <param name="folder">Where the store lies; without one everything stays in memory.</param>
    public Bench(
        string? folder = null,
        ManualClock? clock = null,
        Dictionary<string, string>? content = null,
        DateTime builtOn = default,
        bool dateIsRight = true
    )
    {
        Clock = clock ?? new ManualClock();
        Services = new PublisherServices(
            new ServiceSetup
            {
                Folder = folder,
                Time = new SessionTime(Clock),
                Frame = () => frame,
                Content = file => content?.GetValueOrDefault(file),
                Report = Reports.Add,
                Country = "DE",
                Version = "10.0.0",
                BuiltOn = builtOn,
            }
        );
        Host.DateIsRight = dateIsRight;
        Services.Call("onCreate", Host);
        Services.Call("onStart");
    }

    public ManualClock Clock { get; }

    public PublisherServices Services { get; }

    public ScriptedHost Host { get; } = new();

    public List<string> Reports { get; } = [];

    public object? Call(string operation, params object?[] arguments) => Services.Call(operation, arguments);

    /// <summary>Runs a frame and gives what came in it, each as "message text".</summary>
    public string[] Frame(double seconds = 1 / 60.0)
    {
        var came = new List<string>();
        frame++;
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Services.Deliver((message, text) => came.Add($"{message} {text}"));
        return [.. came];
    }

    public void Dispose() => Services.Dispose();
}

/// <summary>A host that notes what it is asked and answers as told.</summary>
internal sealed class ScriptedHost : IServiceHost
{
    public List<string> Asked { get; } = [];

    public bool DateIsRight { get; set; } = true;

    public bool HasFocus { get; set; } = true;

    public bool Buys { get; set; } = true;

    /// <summary>Keeps what answers a purchase in <see cref="Answer"/>.</summary>
    public bool HoldsAnswers { get; set; }

    public Action<bool>? Answer { get; private set; }

    public bool StaysToTheEnd { get; set; } = true;

    public string? Folder { get; set; }

    public void ShowIntermission(string placement, Action<bool> seenToTheEnd)
    {
        Asked.Add($"show {placement}");
        seenToTheEnd(StaysToTheEnd);
    }

    public void AskToBuy(OrderQuestion question, Action<bool> answered)
    {
        Asked.Add($"buy for {question.Price} of {question.Held}");
        if (HoldsAnswers)
            Answer = answered;
        else
            answered(Buys);
    }

    public void AskDate(Func<DateTime> today, Action<bool> isRight)
    {
        Asked.Add($"date {today():yyyy-MM-dd}");
        isRight(DateIsRight);
    }

    public void PickFolder(string purpose, Action<string?> picked) => picked(Folder);

    public void ShowBusy(bool busy) => Asked.Add($"busy {busy}");

    public void Notify(string title, string body) => Asked.Add($"notify {title}");

    public void Tell(string term) => Asked.Add($"tell {term}");

    public void CopyText(string text) => Asked.Add($"copy {text}");

    public string Translate(string term) => term;

    public void Quit() => Asked.Add("quit");
}
