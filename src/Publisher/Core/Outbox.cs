namespace Zuvivi.Publisher;

/// <summary>The queue of messages to the game. A message never arrives in the frame in which it was caused.</summary>
internal sealed class Outbox(Func<int> frame, ServiceClock clock)
{
    private readonly List<Letter> waiting = [];

    /// <summary>The script by which tests change the next answers.</summary>
    public AnswerScript Script { get; } = new();

    /// <summary>The subject of the running call: a function's name, or an operation with its collection.</summary>
    public string Subject { get; set; } = "";

    public void Send(string message, string text) => Send(Subject, message, text);

    /// <summary>Answers a question of an earlier call, after the player was asked.</summary>
    public void Send(string subject, string message, string text)
    {
        foreach (var letter in Script.Change(new Letter(subject, message, text)))
            waiting.Add(letter with { Frame = frame(), Due = clock.Seconds + letter.Due });
    }

    public void Deliver(Action<string, string> message)
    {
        int now = frame();
        for (int i = 0; i < waiting.Count; )
        {
            var letter = waiting[i];
            if (letter.Frame >= now || letter.Due > clock.Seconds || letter.HeldFor is not null)
            {
                i++;
                continue;
            }
            waiting.RemoveAt(i);
            for (int other = 0; other < waiting.Count; other++)
                if (waiting[other].HeldFor is { } subject && letter.IsAbout(subject))
                    waiting[other] = waiting[other] with { HeldFor = null, Frame = now };
            message(letter.Message, letter.Text);
        }
    }

    /// <summary>Delivers the waiting answers about these subjects at once; all others stay.</summary>
    public void DeliverNow(string[] subjects, Action<string, string> message)
    {
        var letters = waiting.FindAll(letter => subjects.Contains(letter.Subject));
        waiting.RemoveAll(letters.Contains);
        foreach (var letter in letters)
            message(letter.Message, letter.Text);
    }
}
