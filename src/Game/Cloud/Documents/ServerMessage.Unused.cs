namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public partial class ServerMessage
{
    public static string Array2Json<T>(T[] array) => Json.Write(array);

    public static string List2Json<T>(List<T> list) => Json.Write(list);

    /// <summary>Updates the document's fields; the tag comes back in <see cref="OnUpdate"/>.</summary>
    public void UpdateData(string translation)
    {
        if (!ServerManager.IsCanSend())
            return;
        SyncLocal();
        if (ToJson() is { Length: > 0 } text)
            NorvikSdk.UpdateFirestore(GetMessageName(), translation, text);
    }
}
