namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ServiceLocator
{
    public EnumServiceStatus GetServiceStatus(Type? type) =>
        HasService(type) && serviceDict[type!].getOriginalService() is AbstractService service ? service.Status : EnumServiceStatus.NOT_STARTED;
}
