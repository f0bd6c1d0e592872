namespace Zuvivi.Cloud;

/// <summary>The cloud values of the gem shop's lifetime cards.</summary>
public sealed class FirestoreKV_MonthlyCard() : FirestoreKV_Base(CollectionName)
{
    private const string CollectionName = "monthly_card";

    public static FirestoreKV_MonthlyCard Instance => GetMessage<FirestoreKV_MonthlyCard>(CollectionName)!;
}
