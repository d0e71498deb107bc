using System.Text;
using Engine.Web;

namespace Game.Online.Http;

/// <summary>Moves files to and from the storage service. The game server signs each upload first.</summary>
public sealed class CloudFileService : HttpClient
{
    const float UploadSeconds = 15;
    const float DownloadSeconds = 30;

    public sealed class FileUploadRequest
    {
        public string? md5;
        public string contentType = "text/plain";
    }

    public sealed class FileUploadResponse
    {
        /// <summary>Where the file can be read once it is stored.</summary>
        public string? cdn_url;

        /// <summary>The form fields that the storage service requires, in their order.</summary>
        public OrderedDictionary<string, string?>? fields;
        public string? url;
    }

    /// <summary>The callback's data is the address of the stored file.</summary>
    public void Upload(byte[] bytes, HttpCallback<string>? callback) =>
        InternalSignFile(
            bytes,
            (state, message, signed) =>
            {
                if (state != EState.Success)
                    callback?.Invoke(state, message, null);
                else if (signed is not { url: not null, cdn_url: { } address })
                    callback?.Invoke(EState.ContentError, "The reply names no address", null);
                else
                    S3UploadFile(
                        signed,
                        bytes,
                        (end, why) => callback?.Invoke(end, why, end == EState.Success ? address : null)
                    );
            }
        );

    public void Download(string url, HttpCallback<byte[]>? callback) => S3DownloadFile(url, callback);

    public void InternalSignFile(byte[] file, HttpCallback<FileUploadResponse>? callback)
    {
        var request = new FileUploadRequest { md5 = Md5Helper.GetMd5FromBytes(file) };
        Post(Api("misc/signUploadRequest"), ObjectToBytes(request), callback);
    }

    public void S3UploadFile(FileUploadResponse s3, byte[] file, Action<EState, string?>? callback)
    {
        if (FormOf(s3, file) is not { } form)
        {
            App.Current.Post(() =>
                Callbacks.Tell(() => callback?.Invoke(EState.ContentError, "A form field has no usable name"))
            );
            return;
        }
        Network.Send(
            new(HttpMethod.Post, s3.url ?? "") { Content = form, Timeout = UploadSeconds },
            reply =>
            {
                var (state, message) = OutcomeOf(reply);
                Callbacks.Tell(() => callback?.Invoke(state, message));
            }
        );
    }

    public void S3DownloadFile(string s3Url, HttpCallback<byte[]>? callback) =>
        Network.Send(
            WebRequest.Get(s3Url, DownloadSeconds),
            reply =>
            {
                var (state, message) = OutcomeOf(reply);
                Callbacks.Tell(() => callback?.Invoke(state, message, reply.Succeeded ? reply.Body : null));
            }
        );

    static MultipartFormDataContent? FormOf(FileUploadResponse s3, byte[] file)
    {
        var form = new MultipartFormDataContent();
        try
        {
            foreach (var (name, value) in s3.fields ?? [])
                form.Add(new ByteArrayContent(Encoding.UTF8.GetBytes(value ?? "")), name);
        }
        catch (Exception e) when (e is ArgumentException or FormatException)
        {
            return null;
        }
        form.Add(
            new ByteArrayContent(file) { Headers = { ContentType = new("application/octet-stream") } },
            "file",
            "file.dat"
        );
        return form;
    }
}
