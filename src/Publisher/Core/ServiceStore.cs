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
    private readonly Action<string> report;
    private readonly StoreWriter? writer;
    private Dictionary<RowKey, object?[]?> changes = [];
    private double firstChange;
    private bool hasNewValues;
    private bool writesThrough;

    public ServiceStore(ServiceSetup setup, ServiceClock clock)
    {
        this.clock = clock;
        report = setup.Report;
        if (setup.Folder is null)
            return;
        Directory.CreateDirectory(setup.Folder);
        var file = Open(Path.Combine(setup.Folder, "services.db"));
        writer = new StoreWriter(file);
    }

    /// <summary>Name under which an unreadable store was set aside at this start, or null.</summary>
    public string? SetAside { get; private set; }

    public IEnumerable<Purchase> Purchases => purchases.Values;

    public object? Value(string collection, string name) => values.GetValueOrDefault((collection, name));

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
            Change(key, [StoreFile.KindOf(value), Convert.ToString(value, System.Globalization.CultureInfo.InvariantCulture)]);
        }
    }

    public string? Document(string account, string collection, string name = "") => documents.GetValueOrDefault((account, collection, name));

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
        documents.Where(row => row.Key.Account == account && row.Key.Name.Length == 0).Select(row => KeyValuePair.Create(row.Key.Collection, row.Value));

    /// <summary>An account's facts, each as feature, name and JSON.</summary>
    public IEnumerable<string[]> FactsOf(string account) =>
        facts.Where(row => row.Key.Account == account).Select(row => new[] { row.Key.Feature, row.Key.Name, row.Value });

    public Purchase? FindPurchase(long number) => purchases.GetValueOrDefault(number);

    public void SetPurchase(Purchase purchase)
    {
        purchases[purchase.Number] = purchase;
        Change(new RowKey(StoreTable.Purchase, purchase.Number.ToString(System.Globalization.CultureInfo.InvariantCulture), ""),
            [purchase.BillingId, purchase.Payload, purchase.Vouchers, purchase.State.ToString()]);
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

    public void Dispose()
    {
        HandOver();
        writer?.Dispose();
    }

    // Waits for the queued writes, without queueing more.
    internal void WaitForWriter() => writer?.Finish();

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

    private StoreFile Open(string path)
    {
        StoreFile? file = null;
        try
        {
            file = StoreFile.Open(path);
            Read(file);
            return file;
        }
        catch (Exception error) when (StoreFile.IsDamage(error))
        {
            file?.Dispose();
            SetAside = StoreFile.MoveAside(path, clock.Computer);
            report($"The services' store can't be read and was set aside as {SetAside}: {error.Message}");
        }
        catch
        {
            file?.Dispose();
            throw;
        }
        values.Clear();
        documents.Clear();
        facts.Clear();
        purchases.Clear();
        return new StoreFile(path);
    }

    private void Read(StoreFile file)
    {
        file.Read("select collection, name, kind, value from value", row =>
        {
            if (StoreFile.ValueOf(row.GetString(2), row.GetString(3)) is { } value)
                values[(row.GetString(0), row.GetString(1))] = value;
            else
                report($"The stored value \"{row.GetString(1)}\" can't be read and counts as absent.");
        });
        file.Read("select account, collection, name, json from document", row =>
            documents[(row.GetString(0), row.GetString(1), row.GetString(2))] = row.GetString(3));
        file.Read("select account, feature, name, json from fact", row =>
            facts[(row.GetString(0), row.GetString(1), row.GetString(2))] = row.GetString(3));
        file.Read("select number, billing, payload, vouchers, state from purchase", row =>
        {
            if (Enum.TryParse<PurchaseState>(row.GetString(4), out var state))
                purchases[row.GetInt64(0)] = new Purchase(row.GetInt64(0), row.GetInt32(1), row.GetString(2), row.GetInt32(3), state);
        });
    }
}
