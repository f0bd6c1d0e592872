namespace Zuvivi.Cloud;

/// <summary>The cloud document in which older copies kept the elves. It is only read.</summary>
public sealed partial class Owner_Monster : MapDocument
{
    public const string CollectionName = "owner_monster";

    public static Owner_Monster Instance => GetMessage<Owner_Monster>(CollectionName)!;

    public override string GetMessageName() => CollectionName;

    public override string ToJson() => Json.Write(Data);

    public override void SyncLocal()
    {
        Data = OwnedMonsterManager.GetSaveData().GetMessage();
        is_SyncData = false;
    }

    public void OnSync(SaveData_OwnedMonsters monsters)
    {
        if (HasCloudData)
            Fill(monsters, Data);
    }

    private static void Fill(SaveData_OwnedMonsters monsters, Dictionary<string, object?> document)
    {
        foreach (object? entry in Json2Array<object>(ServerUtils.GetString(document, "monsters")))
        {
            if (SaveData_DrawnObject.Parse(Json.TextOf(entry)) is { } record)
                monsters.OwnedMonsters.Add(record.m_guid, record);
        }
    }
}
