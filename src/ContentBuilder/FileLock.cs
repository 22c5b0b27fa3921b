namespace Varrow.ContentBuilder;

/// <summary>Keeps other builds out while it is held, also when they are other programs.</summary>
public static class FileLock
{
    private const int RetryMilliseconds = 30;

    public static FileStream Take(string file)
    {
        while (true)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(file))
            {
                Task.Delay(RetryMilliseconds).Wait();
            }
        }
    }
}
