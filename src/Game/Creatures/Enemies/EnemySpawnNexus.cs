namespace Zuvivi.Creatures;

/// <summary>A spawn point: a puff out of which one enemy comes.</summary>
public sealed class EnemySpawnNexus : Component
{
    private const float ChanceToLaugh = 0.25f;
    private const float InFrontOfPuff = 0.05f;

    public string m_enemyTemplateName = "";

    private readonly Timer m_spawnDelay = new(2, 4);
    private bool m_spawned;

    private DrawnObject Owner => Get<DrawnObject>()!;

    public void InitGrimlingType_NoPositionChange(string enemyTemplateToSpawn) => m_enemyTemplateName = enemyTemplateToSpawn;

    public SaveData_EnemyNexus GetSaveDataObject() => new() { m_enemyTemplateName = m_enemyTemplateName, m_spawned = m_spawned };

    public void InitFromSaveData(SaveData_EnemyNexus record) =>
        (m_enemyTemplateName, m_spawned) = (record.m_enemyTemplateName, record.m_spawned);

    public void SpawnEnemy()
    {
        if (m_enemyTemplateName.Length == 0 || DrawnObject.Create(m_enemyTemplateName) is not Enemy enemy)
            return;
        enemy.SetRootPosition(Owner.Position3D - new Vector3(0, 0, InFrontOfPuff));
        enemy.SpawnInit();
        AudioManager.PlayAt_ItemLevelBased(AudioManager.SFX_Bundle_EnemyAppear, BundlePlayTypeID.Random, Object, enemy.EnemyDef.ItemLevel);
        if (Globals.Chance(ChanceToLaugh))
            AudioManager.PlayAt(AudioManager.SFX_Bundle_EnemyLaugh, BundlePlayTypeID.Random, Object);
        ObjectAnim.PlayNewEnemyAppear(enemy);
    }

    protected override void OnFrame()
    {
        if (m_spawned || Game.IsSimulationPaused || !m_spawnDelay.IsUpdateDone(Session.Clock.FrameTime))
            return;
        m_spawned = true;
        if (!Owner.IsIcon)
            SpawnEnemy();
    }
}
