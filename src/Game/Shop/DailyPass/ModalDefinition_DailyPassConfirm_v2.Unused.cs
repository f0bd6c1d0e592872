namespace Zuvivi.Shop;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ModalDefinition_DailyPassConfirm_v2
{
    public bool useCloudPrice => btnLabel is null;
}
