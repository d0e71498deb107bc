namespace Content;

/// <summary>Lets one build at a time into a folder, also when they are different processes.</summary>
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
