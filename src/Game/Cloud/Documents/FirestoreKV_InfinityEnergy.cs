namespace Zuvivi.Cloud;

/// <summary>The cloud values of the periods of unlimited energy.</summary>
public sealed class FirestoreKV_InfinityEnergy() : FirestoreKV_Base(CollectionName)
{
    private const string CollectionName = "infinity_energy";

    public static FirestoreKV_InfinityEnergy Instance => GetMessage<FirestoreKV_InfinityEnergy>(CollectionName)!;
}
