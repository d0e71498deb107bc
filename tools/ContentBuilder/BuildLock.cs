namespace ContentBuilder;

/// <summary>A lock file that lets only one process at a time write the output folder.</summary>
static class BuildLock
{
    public static FileStream Acquire(string path)
    {
        while (true)
            try
            {
                return new(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException)
            {
                Task.Delay(100).Wait();
            }
    }
}
