using Engine.Web;

namespace Game.Online.Downloads;

/// <summary>Plain GET requests without a session, for manifests and packs.</summary>
public static class HttpHelper
{
    const float TextTimeoutSeconds = 60;
    const int MaxTextBytes = 1 << 20;

    /// <summary>The callback gets null when the request fails.</summary>
    public static void RequestText(string url, Action<string?> callback) =>
        Send(
            WebRequest.Get(url, TextTimeoutSeconds) with
            {
                MaxReplyBytes = MaxTextBytes,
            },
            reply => callback(reply.Succeeded ? reply.Text : null)
        );

    /// <summary>The callback is told whether the whole file is on the disk.</summary>
    public static void DownloadFileToPath(string url, string filePath, Action<bool> callback) =>
        Send(
            WebRequest.Get(url) with
            {
                SaveTo = filePath,
            },
            reply =>
            {
                if (!reply.Succeeded)
                    App.Current.Log.Warn($"[Download] {Path.GetFileName(filePath)}: {reply.Error}");
                callback(reply.Succeeded);
            }
        );

    static void Send(WebRequest request, Action<WebReply> done) =>
        App.Current.Network.Send(
            request,
            reply =>
            {
                try
                {
                    done(reply);
                }
                catch (Exception e)
                {
                    D.Error("[Activity]:response error" + e);
                }
            }
        );
}
