/*
 * Names the values kept for the pass, from level and score to payment times and cards, and
 * resolves item keys against that list through SaveRecord.KeyName.
 */
namespace Zuvivi.Player;

/// <summary>The keys of the pass's save record.</summary>
public sealed class SyncData_BattlePassActivity : QVSyncObject
{
    public enum Keys
    {
        curentLevel,
        curentScore,
        receiveNormal,
        receivePay,
        monthly,
        isPayGoldPass,
        NextLevelTimesDoneSoFar,
        PayGoldTime,
        ClearPayTime,
        hasPayLastCard_Normal,
        hasPayLastCard_PayGoldPass,
        ToGiveCards,
        Year,
    }

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
