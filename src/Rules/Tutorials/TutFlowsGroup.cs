namespace Varrow.Rules;

/// <summary>Remembers no tutorial yet.</summary>
public sealed class TutFlowsGroup(int id) : DataGroup(id)
{
    public const int TUT_3_RANK_UP = 30;

    public bool IsFinished(int pId) => true;
}
