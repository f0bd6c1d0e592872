using System.Globalization;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>
/// The services' persistent state. It is read from memory and written by a background thread: key-value pairs at the end of
/// their frame, since the game keeps what a used item gave there, all else in batches.
/// </summary>
internal sealed class ServiceStore : IDisposable
{
    /// <summary>Seconds for which changes are batched.</summary>
    public const double GatherTime = 2;

    private readonly Dictionary<(string Collection, string Name), object> values = [];
    private readonly Dictionary<(string Account, string Collection, string Name), string> documents = [];
    private readonly Dictionary<(string Account, string Feature, string Name), string> facts = [];
    private readonly SortedDictionary<long, Purchase> purchases = [];
    private readonly ServiceClock clock;
    private readonly Action<string> log;
    private readonly Action<string> report;
    private readonly string path = "";
    private readonly StoreWriter? writer;
    private Dictionary<RowKey, object?[]?> changes = [];
    private double firstChange;
    private bool hasNewValues;
    private bool writesThrough;
    private Task elsewhere = Task.CompletedTask;

    public ServiceStore(ServiceSetup setup, ServiceClock clock)
    {
        this.clock = clock;
        (log, report) = (setup.Log, setup.Report);
        if (setup.Folder is null)
            return;
        Directory.CreateDirectory(setup.Folder);
        path = Path.Combine(setup.Folder, "services.db");
        writer = new StoreWriter(Open(setup.WasUsed));
    }

    /// <summary>The store as it was when the game ended last. Lost or damaged rows come back from it.</summary>
    private string LastPath => Path.Combine(Path.GetDirectoryName(path)!, "services.last.db");

    /// <summary>Name under which an unreadable store was set aside at this start, or null. Empty when there was nothing left of it.</summary>
    public string? SetAside { get; private set; }

    /// <summary>The data folder.</summary>
    public string Folder => Path.GetDirectoryName(path) ?? "";

    public IEnumerable<Purchase> Purchases => purchases.Values;

    public object? Value(string collection, string name) => values.GetValueOrDefault((collection, name));

    public IEnumerable<KeyValuePair<string, object>> ValuesOf(string collection) =>
        values.Where(value => value.Key.Collection == collection).Select(value => KeyValuePair.Create(value.Key.Name, value.Value));

    /// <summary>Stores a string, int, long or bool; null removes it.</summary>
    public void SetValue(string collection, string name, object? value)
    {
        if (Equals(Value(collection, name), value))
            return;
        var key = new RowKey(StoreTable.Value, collection, name);
        hasNewValues = true;
        if (value is null)
        {
            values.Remove((collection, name));
            Change(key, null);
        }
        else
        {
            values[(collection, name)] = value;
            Change(key, [StoreFile.KindOf(value), Convert.ToString(value, CultureInfo.InvariantCulture)]);
        }
    }

    public string? Document(string account, string collection, string name = "") =>
        documents.GetValueOrDefault((account, collection, name));

    public void SetDocument(string account, string collection, string name, string? json) =>
        Set(documents, StoreTable.Document, (account, collection, name), json);

    public string? Fact(string account, string feature, string name) => facts.GetValueOrDefault((account, feature, name));

    public void SetFact(string account, string feature, string name, string? json) =>
        Set(facts, StoreTable.Fact, (account, feature, name), json);

    public JsonObject? FactObject(string account, string feature, string name) => ServiceJson.Object(Fact(account, feature, name));

    /// <summary>Names of a feature's facts.</summary>
    public IEnumerable<string> FactNames(string account, string feature) =>
        facts.Keys.Where(key => key.Account == account && key.Feature == feature).Select(key => key.Name);

    /// <summary>An account's documents by collection.</summary>
    public IEnumerable<KeyValuePair<string, string>> DocumentsOf(string account) =>
        documents
            .Where(row => row.Key.Account == account && row.Key.Name.Length == 0)
            .Select(row => KeyValuePair.Create(row.Key.Collection, row.Value));

    /// <summary>An account's facts, each as feature, name and JSON.</summary>
    public IEnumerable<string[]> FactsOf(string account) =>
        facts.Where(row => row.Key.Account == account).Select(row => new[] { row.Key.Feature, row.Key.Name, row.Value });

    public Purchase? FindPurchase(long number) => purchases.GetValueOrDefault(number);

    public void SetPurchase(Purchase purchase)
    {
        purchases[purchase.Number] = purchase;
        Change(
            new RowKey(StoreTable.Purchase, purchase.Number.ToString(CultureInfo.InvariantCulture), ""),
            [purchase.BillingId, purchase.Payload, purchase.Vouchers, purchase.State.ToString()]
        );
    }

    /// <summary>Removes all that belongs to an account, and the key-value pairs, where the game keeps cards, friends and timers.</summary>
    public void Forget(string account)
    {
        foreach (var (collection, name) in values.Keys.ToArray())
            SetValue(collection, name, null);
        foreach (var (_, collection, name) in documents.Keys.Where(key => key.Account == account).ToArray())
            SetDocument(account, collection, name, null);
        foreach (var (_, feature, name) in facts.Keys.Where(key => key.Account == account).ToArray())
            SetFact(account, feature, name, null);
    }

    /// <summary>Writes the batch once its delay is over or a value has changed. Called after a frame's messages, so that the game's own save comes first.</summary>
    public void Tick()
    {
        if (changes.Count > 0 && (hasNewValues || clock.Seconds - firstChange >= GatherTime))
            HandOver();
        if (writer?.TakeFailure() is { } failure)
            report($"The services' store can't be written and tries again: {failure.Message}");
    }

    /// <summary>Hands all changes to the writer, ahead of what is queued next.</summary>
    public void WriteSoon() => HandOver();

    /// <summary>Flushes everything and waits for it. False when the write failed; it will be retried.</summary>
    public bool WriteNow()
    {
        HandOver();
        return writer?.Finish() ?? true;
    }

    /// <summary>Makes changes in one atomic transaction, even if the game crashes.</summary>
    public void Together(Action change)
    {
        bool before = writesThrough;
        writesThrough = false;
        change();
        writesThrough = before;
        if (writesThrough)
            WriteNow();
    }

    /// <summary>The same, and waits until they are on the disk.</summary>
    public bool WriteTogether(Action change)
    {
        Together(change);
        return WriteNow();
    }

    /// <summary>From now on each change is written at once: the game is about to end.</summary>
    public void WriteThrough()
    {
        WriteNow();
        writesThrough = true;
    }

    public void GoOn() => writesThrough = false;

    /// <summary>Queues a file operation on the writer thread, after the work that is queued already.</summary>
    public void Later(Action errand) => writer?.Do(errand);

    /// <summary>The same for a drive that may never answer: the store goes on meanwhile.</summary>
    public void LaterElsewhere(Action errand) => Later(() => elsewhere = elsewhere.ContinueWith(_ => errand(), TaskScheduler.Default));

    public void Dispose()
    {
        HandOver();
        if (writer is null)
            return;
        writer.Dispose();
        KeepLast();
    }

    // Waits for the queued writes, without queueing more. The limit, in milliseconds, is for those elsewhere.
    internal void WaitForWriter(int longestElsewhere = Timeout.Infinite)
    {
        writer?.Finish();
        Task.WaitAny([elsewhere], longestElsewhere);
    }

    private void Set(Dictionary<(string, string, string), string> table, StoreTable kind, (string A, string B, string C) key, string? json)
    {
        if (table.GetValueOrDefault(key) == json)
            return;
        if (json is null)
            table.Remove(key);
        else
            table[key] = json;
        Change(new RowKey(kind, key.A, key.B, key.C), json is null ? null : [json]);
    }

    private void Change(RowKey key, object?[]? columns)
    {
        if (writer is null)
            return;
        if (changes.Count == 0)
            firstChange = clock.Seconds;
        changes[key] = columns;
        if (writesThrough)
            WriteNow();
    }

    private void HandOver()
    {
        if (changes.Count == 0)
            return;
        writer?.Write(changes);
        (changes, hasNewValues) = ([], false);
    }

    private StoreFile Open(bool wasUsed)
    {
        bool wasKilled = HasContent(path + "-wal");
        Dictionary<RowKey, string[]> rows = [];
        List<StoreFile.DamagedRow> damaged = [];
        string problem = "it is missing or empty";
        if (HasContent(path) || !wasUsed && !File.Exists(LastPath))
        {
            StoreFile? file = null;
            try
            {
                file = StoreFile.Open(path);
                (rows, damaged) = file.Read();
                if (damaged.Count == 0 && (rows.Count > 0 || !wasUsed))
                {
                    Take(rows);
                    if (file.WasUpgraded)
                        Write(file, rows);
                    if (rows.Count > 0 && (wasKilled || !File.Exists(LastPath)))
                    {
                        file.Checkpoint();
                        KeepLast();
                    }
                    return file;
                }
                problem = damaged.Count > 0 ? $"{damaged.Count} rows are damaged" : "it is empty";
                file.Dispose();
            }
            catch (Exception error) when (StoreFile.IsDamage(error))
            {
                file?.Dispose();
                problem = error.Message;
            }
            catch
            {
                file?.Dispose();
                throw;
            }
        }
        return BeginAnew(rows, damaged, problem);
    }

    /// <summary>Sets the old file aside, and begins one with all that can be had.</summary>
    private StoreFile BeginAnew(Dictionary<RowKey, string[]> rows, List<StoreFile.DamagedRow> damaged, string problem)
    {
        string aside = HasContent(path) ? StoreFile.MoveAside(path, clock.Computer) : "";
        if (rows.Count == 0 && aside.Length > 0)
            rows = StoreFile.Salvage(Path.Combine(Path.GetDirectoryName(path)!, aside));
        bool isWhole = TryMend(rows, damaged);
        string told = $"The services' store can't be read{(aside.Length > 0 ? " and was set aside as " + aside : "")}: {problem}";
        if (isWhole)
        {
            log(told + ". What was lost came back from its last copy.");
        }
        else
        {
            report(told);
            SetAside = aside;
        }
        Take(rows);
        var file = new StoreFile(path);
        if (rows.Count > 0)
            Write(file, rows);
        return file;
    }

    private static void Write(StoreFile file, Dictionary<RowKey, string[]> rows) =>
        file.Write(rows.ToDictionary(static row => row.Key, static row => (object?[]?)row.Value));

    private static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    /// <summary>Adds what was lost from the store of the last end. False when something is missing there too.</summary>
    /// <param name="damaged">The rows to mend; without any, all that isn't there is lost.</param>
    private bool TryMend(Dictionary<RowKey, string[]> rows, List<StoreFile.DamagedRow> damaged)
    {
        var last = ReadLast();
        if (damaged.Count == 0)
        {
            foreach (var (key, columns) in last)
                rows.TryAdd(key, columns);
            return last.Count > 0;
        }
        bool isWhole = true;
        foreach (var row in damaged)
        {
            // When only the key is damaged, the checksum finds the right one, and the row is newer than the last one.
            if (
                last.Keys.FirstOrDefault(key =>
                    key.Table == row.Key.Table && !rows.ContainsKey(key) && StoreFile.SumOf(key, row.Columns) == row.Sum
                ) is
                { A: not null } found
            )
                rows[found] = row.Columns;
            else if (last.TryGetValue(row.Key, out string[]? columns))
                rows[row.Key] = columns;
            else
                isWhole = false;
        }
        return isWhole;
    }

    private Dictionary<RowKey, string[]> ReadLast()
    {
        if (!File.Exists(LastPath))
            return [];
        try
        {
            using var file = new StoreFile(LastPath);
            return file.Read().Whole;
        }
        catch (Exception error) when (StoreFile.IsDamage(error))
        {
            return [];
        }
    }

    private void KeepLast()
    {
        // The folder was away, and came back with an empty file: the copy is all that is left.
        if (!HasContent(path))
            return;
        try
        {
            File.Copy(path, LastPath + ".new", overwrite: true);
            HeldFile.Replace(LastPath + ".new", LastPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"The services' store couldn't be copied: {error.Message}");
        }
    }

    private void Take(Dictionary<RowKey, string[]> rows)
    {
        foreach (var (key, columns) in rows)
        {
            switch (key.Table)
            {
                case StoreTable.Value when StoreFile.ValueOf(columns[0], columns[1]) is { } value:
                    values[(key.A, key.B)] = value;
                    break;
                case StoreTable.Value:
                    report($"The stored value \"{key.B}\" can't be read and counts as absent.");
                    break;
                case StoreTable.Document:
                    documents[(key.A, key.B, key.C)] = columns[0];
                    break;
                case StoreTable.Fact:
                    facts[(key.A, key.B, key.C)] = columns[0];
                    break;
                default:
                    if (
                        long.TryParse(key.A, CultureInfo.InvariantCulture, out long number)
                        && int.TryParse(columns[0], CultureInfo.InvariantCulture, out int billing)
                        && int.TryParse(columns[2], CultureInfo.InvariantCulture, out int vouchers)
                        && Enum.TryParse<PurchaseState>(columns[3], out var state)
                    )
                        purchases[number] = new Purchase(number, billing, columns[1], vouchers, state);
                    break;
            }
        }
    }
}
