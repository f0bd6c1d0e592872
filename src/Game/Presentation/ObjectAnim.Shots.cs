namespace Zuvivi.Presentation;

public static partial class ObjectAnim
{
    [Pending] public static void PlayObjectHitByProjectile(DrawnObject target) { }
    [Pending] public static void PlayBeingFiredProjectile(DrawnObject being, DrawnObject firedAt) { }
}
