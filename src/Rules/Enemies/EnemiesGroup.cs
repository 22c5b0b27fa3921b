namespace Varrow.Rules;

/// <summary>Every kind of enemy, in the order of the sheet. Nothing of it is saved.</summary>
public sealed class EnemiesGroup
{
    public const string FILE_PATH = "Data/Enemies";

    public EnemiesGroup() => ParserUtils.parser<EnemyDataHelper>(FILE_PATH, row => EnemyList.Add(new EnemyData(row.ID, row.Name, row.Type, row.Attributes)));

    public List<EnemyData> EnemyList { get; } = [];

    public List<EnemyData> getEnemies() => EnemyList;
    public EnemyData? getEnemyById(int pId) => EnemyList.Find(enemy => enemy.ID == pId);

    /// <summary>Called at every start of a wave.</summary>
    public void setEnemyConfig(int pLevel, int pWorld)
    {
        foreach (var enemy in EnemyList)
            if (enemy.Level != pLevel) enemy.setConfig(pLevel, pWorld);
    }
}
