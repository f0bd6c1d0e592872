namespace Zuvivi.BattlePass;

/// <summary>Base of UI systems that are placed in a scene and initialise themselves on first use.</summary>
public abstract class SystemBase : Component
{
    public bool isInit { get; protected set; }

    public abstract void InitSystem();
}
