namespace Zuvivi.Shop;

// The game itself doesn't call these.
public sealed partial class ModalDefinition_DailyPassConfirm_v2
{
    public bool useCloudPrice => btnLabel is null;
}
