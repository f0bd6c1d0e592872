namespace Zuvivi.Social;

/// <summary>One cloud function of friends: at most one request in flight, its callback and its time-out.</summary>
/// <typeparam name="T">The type of the callback's argument.</typeparam>
/// <param name="name">The operation's name in the log.</param>
internal sealed class SocialCall<T>(string function, string name, T failure, T timedOut, float seconds = 5)
{
    private Action<T>? callback;
    private Action<T>? overdue;
    private Routine? timer;

    public bool IsInFlight { get; private set; }

    /// <summary>
    /// Replies are applied also while nothing is in flight. A callback that timed out then still is notified of a late success,
    /// since the server has given the goods away.
    /// </summary>
    public bool TakesLateReplies { get; init; }

    /// <summary>False while a request is in flight: the new one is dropped, and its callback never called.</summary>
    public bool Send(Action<T>? done, params (string Name, string Value)[] parameters)
    {
        Session.Log.Info($"Request{name}:{IsInFlight}");
        if (IsInFlight)
            return false;
        (callback, IsInFlight) = (done, true);
        // The time-out is started first, so that it also ends a call that throws.
        timer?.Stop();
        timer = DelayInvoke.DelayDo(TimeOut, seconds);
        if (parameters.Length == 0)
            NorvikSdk.CloudFunction(function);
        else
            NorvikSdk.CloudFunction(
                function,
                NorvikJson.Serialize(parameters.ToDictionary(static pair => pair.Name, static object? (pair) => pair.Value))
            );
        return true;
    }

    /// <summary>Ends the request in flight. True for an "ok" reply that is to be applied; any other reply to a request fails it.</summary>
    public bool Accept(Dictionary<string, object?>? reply)
    {
        if (!IsInFlight && !TakesLateReplies)
            return false;
        IsInFlight = false;
        if (FirestoreSocialDataManager.IsResultOK(reply))
            return true;
        Session.Log.Info($"Response{name}:{(reply.IsNullOrEmpty() ? "Result null!" : "Result not OK!")}");
        Fail();
        return false;
    }

    /// <summary>The "data" object of an accepted reply; a reply without one fails the request.</summary>
    public SocialReply? AcceptData(Dictionary<string, object?>? reply)
    {
        if (!Accept(reply))
            return null;
        var data = new SocialReply(reply).Object("data");
        if (data is null)
            Fail();
        return data;
    }

    public void Succeed(T outcome)
    {
        callback ??= overdue;
        overdue = null;
        Finish(outcome);
    }

    public void Fail() => Finish(failure);

    /// <summary>Ends the request and runs its callback, once.</summary>
    public void Finish(T outcome)
    {
        var told = callback;
        timer?.Stop();
        (callback, timer, IsInFlight) = (null, null, false);
        told?.Invoke(outcome);
    }

    private void TimeOut()
    {
        Session.Log.Info($"Request{name}:Time Out!");
        timer = null;
        if (TakesLateReplies)
            overdue = callback;
        Finish(timedOut);
    }
}
