using Zuvivi.Tests.Cloud;

namespace Zuvivi.Tests.Playing;

/// <summary>A player's days from the first lesson on: three visits a day, each a start of the program, with a diary.</summary>
internal sealed class Month(string folder, DateTime firstDay, int seed, Action<string> print)
{
    private const int LastPassLevel = 30;
    private const int PurseSize = 100;

    private static readonly int[] visitHours = [8, 13, 19];

    private readonly HashSet<(int Day, string What)> done = [];
    private int? vouchersAtFirst;
    private int vouchersLost;

    /// <summary>Buys nothing for vouchers and watches no show.</summary>
    public bool IsThrifty { get; init; }

    /// <summary>Saves up for the gold pass instead of the gem card.</summary>
    public bool PrefersGoldPass { get; init; }

    /// <summary>From the second day on, comes only in the evening.</summary>
    public bool ComesOnceADay { get; init; }

    /// <summary>Clicks everything twice, declines each question at first, and plays the cheapest level again and again.</summary>
    public bool IsGreedy { get; init; }

    /// <summary>Goes on with a save of whose purchases the player knows nothing.</summary>
    public bool IsResumed { get; init; }

    /// <summary>Also prints every click and panel.</summary>
    public bool IsVerbose { get; init; }

    public int Day { get; private set; }

    /// <summary>0 in the morning, 2 in the evening.</summary>
    public int Visit { get; private set; }

    /// <summary>Reported errors, and whatever left the player stuck.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The day on which each HUD button first showed, each panel first opened and each area was cleared.</summary>
    public Dictionary<string, int> Doors { get; } = [];

    /// <summary>The panels that opened by themselves at each start.</summary>
    public List<string[]> PopUps { get; } = [];

    /// <summary>For each visit, the longest time in which the camp had nothing to do, in seconds.</summary>
    public List<float> Waits { get; } = [];

    /// <summary>What the player did how often: shows, wishes, eggs and so on.</summary>
    public Dictionary<string, int> Counts { get; } = [];

    /// <summary>Clicks and drags that the hand couldn't do, and what was in the way.</summary>
    public Dictionary<string, int> Misses { get; } = [];

    public Ledger Ledger { get; } = new();

    /// <summary>How far the camp was at the end of the last visit.</summary>
    public Standing? Standing { get; private set; }

    /// <summary>The highest level of a monthly pass so far.</summary>
    public int BestPassLevel { get; private set; }

    /// <summary>The first pass lasts for a whole month.</summary>
    public bool StartsWithThePass => firstDay.Day == 1;

    /// <summary>The day of the month on which a pass was completed.</summary>
    public int? PassDays { get; private set; }

    /// <summary>The phases reached in each merge challenge that was open from its first day; the last may still run.</summary>
    public OrderedDictionary<string, int> ChallengePhases { get; } = [];

    public int VouchersPaid { get; set; }

    /// <summary>Since the first round.</summary>
    public int VouchersEarned { get; private set; }

    /// <summary>Five at the start, and one for each further day, while the purse has room.</summary>
    public int Vouchers => 4 + Day - VouchersPaid - vouchersLost;

    public int Count(string what, int more = 1) => Counts[what] = Counts.GetValueOrDefault(what) + more;

    public void Miss(string what)
    {
        Misses[what] = Misses.GetValueOrDefault(what) + 1;
        if (IsVerbose)
            Write("missed: " + what);
    }

    /// <summary>True once a day for each thing.</summary>
    public bool IsFirstToday(string what) => done.Add((Day, what));

    public void Write(string text) => print($"day {Day, 2}.{Visit + 1}  {text}");

    public void Fault(string text)
    {
        if (!Faults.Contains(text))
            Write("FAULT " + text);
        Faults.Add(text);
    }

    /// <summary>Notes how far the camp is now.</summary>
    public void TakeStock()
    {
        Standing = Standing.Of(this);
        BestPassLevel = Math.Max(BestPassLevel, Standing.PassLevel);
        if (Standing.PassLevel == LastPassLevel)
            PassDays ??= firstDay.AddDays(Day - 1).Day;
        if (MergeChallengeManager.Instance is { isStartActivity: true, currentEventID: { Length: > 0 } theme } challenge)
            NotePhase($"{theme} {challenge.currentStartTime:dd.MM.}", challenge);
    }

    // A challenge whose first day the player missed, because the feature unlocked later, can't be finished.
    private void NotePhase(string name, MergeChallengeManager challenge)
    {
        if (ChallengePhases.ContainsKey(name) || TimeUtils.UtcNow < challenge.currentStartTime.AddDays(1))
            ChallengePhases[name] = challenge.currentPhase;
    }

    public void Meet(string door)
    {
        if (Doors.TryAdd(door, Day) && IsVerbose)
            Write("new: " + door);
    }

    public void PlayDay(int day)
    {
        for (int visit = ComesOnceADay && day > 1 ? visitHours.Length - 1 : 0; visit < visitHours.Length; visit++)
            PlayVisit(day, visit, static player => player.PayVisit());
    }

    /// <summary>Starts the program at the hour of a visit, lets the player do something, and closes the window.</summary>
    public void PlayVisit(int day, int visit, Action<SensiblePlayer> play)
    {
        (Day, Visit) = (day, visit);
        vouchersLost += Math.Max(0, Vouchers - PurseSize);
        Run(folder, visitHours[visit], play);
        Ledger.TakeEventLog(folder);
    }

    /// <summary>A short stay at any hour. A program that is killed keeps what was saved.</summary>
    public void PlayRound(int day, double hour, bool isKilled, Action<SensiblePlayer> play)
    {
        (Day, Visit) = (day, 0);
        Run(
            folder,
            hour,
            player =>
            {
                Ledger.TakeBack();
                vouchersAtFirst ??= NorvikSdk.Own!.HeldVouchers;
                play(player);
                VouchersEarned = NorvikSdk.Own!.HeldVouchers - vouchersAtFirst.Value;
            },
            isKilled: isKilled
        );
        Ledger.TakeEventLog(folder);
    }

    /// <summary>Late on the last day, takes the camp through the cloud copy to an empty data folder; every difference is a fault.</summary>
    public void MoveToAnotherComputer(string scratchFolder)
    {
        string copies = Directory.CreateDirectory(Path.Combine(scratchFolder, "copies")).FullName;
        string before = "";
        string after = "";
        Run(folder, 22, player => before = player.UploadCamp(), copies);
        Run(
            Directory.CreateDirectory(Path.Combine(scratchFolder, "laptop")).FullName,
            22.2,
            player => after = player.TakeOverCamp(),
            copies,
            withLessons: false
        );
        string[] sent = before.Split('\n');
        string[] got = after.Split('\n');
        foreach (
            string line in sent.Except(got)
                .Select(static line => "lost: " + line)
                .Concat(got.Except(sent).Select(static line => "new: " + line))
        )
            Fault("the cloud copy differs, " + line);
        if (sent.Length != got.Length)
            Fault($"the cloud copy has {got.Length} lines instead of {sent.Length}");
        Write($"the cloud copy was compared in {sent.Length} lines");
    }

    private void Run(
        string dataFolder,
        double hour,
        Action<SensiblePlayer> play,
        string? copyFolder = null,
        bool withLessons = true,
        bool isKilled = false
    )
    {
        using var host = new HeadlessHost(
            seed * 1000 + Day * 10 + Visit,
            new ManualClock(firstDay.AddDays(Day - 1).AddHours(hour)),
            dataFolder
        );
        NorvikSdk.Use(OwnServices.Open(logsEvents: true), copyFolder is null ? null : new PickingScreen(copyFolder));
        AppLoader.StartGame(withLessons);
        try
        {
            if (!host.FramesUntil(static () => Game.GameState == GameStateID.InLevel))
                throw new InvalidOperationException("The game never got to its level.");
            play(new SensiblePlayer(this));
        }
        catch (Exception error)
        {
            // The next visit may get on, and the diary tells more with it.
            Fault(error.ToString());
        }
        if (!isKilled)
            World.Current.TellQuit();
        foreach (string error in Session.Log.UnexpectedErrors)
            Fault("reported: " + error);
    }
}
