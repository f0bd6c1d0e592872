namespace Zuvivi.Creatures;

/// <summary>A monument that creatures work on until it becomes the next of its chain.</summary>
public sealed class ZorediraMonument : Component
{
    public const string K_CHAIN_NAME = "Zoredira Monuments";

    private DrawnObject? m_owner;

    [SharesLife]
    private WorkableOn? m_workComponent;
    private float m_workNeeded;
    private bool m_initialized;
    private int m_chainPosition;
    private MatchObjectDefinition? m_nextMonumentDef;

    public static IReadOnlyList<float> WorkRequiredPerLevel { get; } =
    [0, 10, 100, 200, 400, 1000, 2000, 3500, 5000, 7500, 10000, 15000, 25000, 50000];

    public bool HasNextMonument => m_nextMonumentDef is not null;

    /// <summary>Offers to send all creatures to work on it.</summary>
    public void Tapped() =>
        UIManager.Instance?.OpenUIPanel(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                "Send All Merges?",
                "Send all of your active zuvivis to work on the monument? It will spend the rest of their actions, and then they will all go to sleep."
                    + " Better monuments increase Merger Power.",
                "Send Mergers",
                obscureScreen: true,
                Event_SendConfirmed
            )
        );

    public void Event_SendConfirmed()
    {
        if (m_owner.Exists())
            Monster.SendAllAvailableToWorkOn(m_owner);
    }

    protected override void OnFrame()
    {
        if (!m_initialized)
            Init();
        if (m_workComponent is { Done: true } && HasNextMonument && m_owner.Exists())
        {
            m_owner.DestroyAndReplaceWith(m_nextMonumentDef, wasConstructed: false);
            Enabled = false;
        }
    }

    private void Init()
    {
        m_initialized = true;
        m_owner = Get<DrawnObject>();
        m_workComponent = Get<WorkableOn>();
        if (m_owner?.Definition is not { } kind)
            return;
        m_chainPosition = kind.ChainPosition;
        bool isInTable = m_chainPosition < WorkRequiredPerLevel.Count && kind.ItemLevel >= 0 && kind.ItemLevel < WorkRequiredPerLevel.Count;
        m_workNeeded = isInTable ? WorkRequiredPerLevel[kind.ItemLevel] : WorkRequiredPerLevel[^1];
        if (m_chainPosition >= WorkRequiredPerLevel.Count)
            GuiManager.ErrorMessage(
                "Hit the end of the Work Required per Level array in ZuviviMonument component for Monument with chain position: "
                    + m_chainPosition
            );
        m_workComponent?.Init(m_workNeeded);
        m_nextMonumentDef = kind.ChainObj is { } chain && kind.EnglishChainName == K_CHAIN_NAME ? chain.GetNextAfter(kind) : null;
    }
}
