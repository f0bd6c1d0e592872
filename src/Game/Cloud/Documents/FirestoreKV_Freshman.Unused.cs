namespace Zuvivi.Cloud;

/// <summary>Cloud values of the newcomers' rewards. Nothing uses it.</summary>
public sealed class FirestoreKV_Freshman() : FirestoreKV_Base(CollectionName)
{
    private const string CollectionName = "freshman";

    public static FirestoreKV_Freshman Instance => GetMessage<FirestoreKV_Freshman>(CollectionName)!;
}
