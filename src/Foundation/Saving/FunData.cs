namespace Varrow.Foundation;

/// <summary>A node of the saved tree. It writes its value into the saver's list; the store is written by a commit.</summary>
public abstract class FunData(int id)
{
    private readonly int mId = id;
    private string? mKey;
    private bool mDataChanged;
    private DataSaver? mDataSaver;
    private FunData? mParent;
    private bool mInternalSaveEnable = true;

    public static bool isEnableCommit() => CommitSwitch.Current.IsOn;
    public static void setCommitEnable(bool pEnable) => CommitSwitch.Current.IsOn = pEnable;

    public string? getKey() => mKey;
    public bool hasKey() => !string.IsNullOrEmpty(mKey);
    public DataSaver? getDataSaver() => mDataSaver;
    public FunData? getParent() => mParent;
    public bool isDataChanged() => mDataChanged;
    public bool isInternalSaveEnable() => mInternalSaveEnable;

    public FunData setParent(FunData? pParent)
    {
        mParent = pParent;
        return this;
    }

    public void commit() => mDataSaver?.commit();

    public virtual int getId() => mId;

    public virtual FunData setKey(string pKey)
    {
        mKey = pKey;
        return this;
    }

    public virtual FunData setDataSaver(DataSaver? pDataSaver)
    {
        mDataSaver = pDataSaver;
        return this;
    }

    public virtual FunData setDataChanged(bool pChanged)
    {
        mDataChanged = pChanged;
        return this;
    }

    /// <summary>While off, changes stay marked and are written by the first save after it is on again.</summary>
    public virtual void setInternalSaveEnable(bool pEnable) => mInternalSaveEnable = pEnable;

    /// <summary>Called on every node when the whole tree has loaded.</summary>
    public virtual void postLoad() { }
    public virtual void onGamePaused(bool pPaused) { }

    public virtual void load()
    {
        if (mDataSaver == null || !hasKey()) return;
        var text = mDataSaver.getString(mKey!, "");
        if (!string.IsNullOrEmpty(text)) loadFromString(text);
    }

    public virtual void save()
    {
        if (!mInternalSaveEnable || !mDataChanged || mDataSaver == null || !hasKey()) return;
        if (getSaveString() is { } text)
        {
            mDataSaver.setString(mKey!, text);
            if (isEnableCommit()) mDataSaver.commit();
        }
        mDataChanged = false;
    }

    /// <summary>Leaves an empty text under the key.</summary>
    public virtual void deleteData()
    {
        if (mDataSaver != null && hasKey()) mDataSaver.setString(mKey!, "");
    }

    /// <summary>Takes the value from a saved text; one that does not parse leaves the value as it is.</summary>
    public abstract void loadFromString(string pText);

    /// <summary>The value as a saved text; null when there is nothing to write.</summary>
    public abstract string? getSaveString();
    public abstract void resetData();

    /// <summary>Reports a stored text that is no value of this kind.</summary>
    protected void reportBadText(string pText) => PlatformLog.Warning($"{GetType().Name} {mKey} cannot read \"{pText}\".");
}
