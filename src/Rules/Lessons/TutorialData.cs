namespace Varrow.Rules;

/// <summary>Whether the player has had a lesson, and which of its gifts he was given.</summary>
public sealed class TutorialData : DataGroup
{
    private readonly IntArrayString mFinishedSteps;
    private readonly BoolData mCompleted;

    public TutorialData(int id) : base(id)
    {
        mFinishedSteps = addData(new IntArrayString(0, 0));
        mCompleted = addData(new BoolData(1));
    }

    public bool Completed => mCompleted.getValue();

    public void SetComplete(bool pValue) => mCompleted.setValue(pValue);
    public bool IsStepFinished(int pId) => mFinishedSteps.containValue(pId);

    /// <summary>Written at once, so that it is stored together with what the step gave.</summary>
    public void SaveStep(int pId)
    {
        if (!IsStepFinished(pId)) mFinishedSteps.addValue(pId);
        mFinishedSteps.save();
    }
}
