namespace Zuvivi.BattlePass;

/// <summary>Base of interface systems that stand in a scene and set themselves up on first use.</summary>
public abstract class SystemBase : Component
{
    public bool isInit { get; protected set; }

    public abstract void InitSystem();
}
