using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>
/// Receives all messages of the publisher's services, and raises them as typed events. A purchase that succeeded before any listener
/// subscribed is kept and raised later; other messages without a listener are dropped.
/// </summary>
public sealed partial class NorvikSdkListener : Component
{
    private const string objectName = "NorvikSdkListener";
    private const string defaultTag = "Default";

    private static readonly Dictionary<string, Action<NorvikSdkListener, string>> messages = Messages();

    /// <summary>The listener; made on first use, and kept over all scenes.</summary>
    public static NorvikSdkListener Instance
    {
        get
        {
            var my = My;
            if (my.Instance.Exists())
                return my.Instance!;
            my.Instance = World.Current.FindFirst<NorvikSdkListener>();
            if (my.Instance is null)
            {
                var made = new SceneObject(objectName) { StaysOnSceneChange = true };
                my.Instance = made.Add<NorvikSdkListener>();
            }
            return my.Instance;
        }
    }

    /// <summary>The order of the purchase being raised; "" when it has no number.</summary>
    public static string OrderNumber => My.OrderNumber;

    /// <summary>Billing ids of purchases that no listener has received yet.</summary>
    public static List<string>? LastPaySuccessData => My.LastPaySuccessData;

    /// <summary>The same with their payloads.</summary>
    public static List<string>? LastPayWithLoadSuccessData => My.LastPayWithLoadSuccessData;

    private static State My => Session.Of<State>();

    /// <summary>Hands one message to its callback. An error in it ends only that message.</summary>
    public static void Receive(string message, string text)
    {
        if (!messages.TryGetValue(message, out var callback))
        {
            Session.Log.Error($"The services sent \"{message}\", which nobody knows.");
            return;
        }
        try
        {
            callback(Instance, text);
        }
        catch (Exception error)
        {
            World.Current.Report(error, message);
        }
    }

    /// <summary>Raises the purchases that came before any listener subscribed, oldest first. Without a listener they stay queued.</summary>
    public void CompletedLoadPayData()
    {
        var my = My;
        if (my.OnPaymentEvent is not null)
            Replay(my.LastPaySuccessData, onPaymentSuccess);
        if (my.OnPaymentWithPayloadEvent is not null)
            Replay(my.LastPayWithLoadSuccessData, onPaymentSuccessWithPayload);

        // Each is tried once: one that finds no listener is queued again.
        static void Replay(List<string>? queue, Action<string> tell)
        {
            for (int left = queue?.Count ?? 0; left > 0; left--)
            {
                string first = queue![0];
                queue.RemoveAt(0);
                tell(first);
            }
        }
    }

    protected override void OnCreated() => NorvikSdk.OnStart();

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            NorvikSdk.OnPause();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused)
            NorvikSdk.OnResume();
    }

    protected override void OnAppQuit()
    {
        NorvikSdk.OnStop();
        NorvikSdk.OnDestroy();
    }

    private static int Number(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static int NumberOr(string text, int otherwise) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : otherwise;

    private static string Field(string[] fields, int index, string otherwise = "") => index < fields.Length ? fields[index] : otherwise;

    // "1" and nothing mean failure.
    private static bool IsFailure(string status) => status is "" or "1";
}
