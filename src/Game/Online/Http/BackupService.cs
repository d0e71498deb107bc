namespace Game.Online.Http;

/// <summary>Reads and writes the record that says where the player's backup lies and what it holds.</summary>
public sealed class BackupService : HttpClient
{
    public sealed class UserArchiveInfo<T>
    {
        public string? archive_url;
        public T? archive_data;
    }

    public void GetDataInfo<T>(HttpCallback<UserArchiveInfo<T>>? callback) => Get(Api("user_archive"), callback);

    public void PostDataInfo<T>(string fileUrl, T archiveInfo, HttpCallback<UserArchiveInfo<T>>? callback)
    {
        var archive = new UserArchiveInfo<T> { archive_url = fileUrl, archive_data = archiveInfo };
        Post(Api("user_archive"), ObjectToBytes(archive), callback);
    }
}
