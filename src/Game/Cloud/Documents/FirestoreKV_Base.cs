namespace Zuvivi.Cloud;

/// <summary>A cloud document into which a feature merges a few values of its own, whether or not uploads are allowed.</summary>
public abstract class FirestoreKV_Base(string collectionName) : ServerMessage
{
    private Action<Dictionary<string, object?>>? successCB;

    public override string GetMessageName() => collectionName;

    public void SetKeyValue(IReadOnlyDictionary<string, object?>? dict)
    {
        InitFireStoreRegisted();
        if (dict is { Count: > 0 })
            NorvikSdk.MergeFirestore(collectionName, Json.Write(dict));
        else
            Session.Log.Info("dict is null or empty");
    }

    /// <summary>Reads the document. The callback replaces an earlier one, and gets every later answer.</summary>
    public void GetAllKeyValue(Action<Dictionary<string, object?>> successCB)
    {
        InitFireStoreRegisted();
        this.successCB = successCB;
        Request();
    }

    public override void Parse(string jsonStr)
    {
        if (jsonStr.IsNullOrEmpty())
            return;
        is_SyncData = true;
        successCB?.Invoke(ReadMap(jsonStr));
    }
}
