using Engine.Web;

namespace Game.Online.Downloads;

/// <summary>Plain GET requests without a session, for manifests and packs.</summary>
public static class HttpHelper
{
    const float TextTimeoutSeconds = 60;

    /// <summary>The callback gets null when the request fails.</summary>
    public static void RequestText(string url, Action<string?> callback) =>
        Send(WebRequest.Get(url, TextTimeoutSeconds), reply => callback(reply.Succeeded ? reply.Text : null));

    /// <summary>The callback is told whether the whole file is on the disk.</summary>
    public static void DownloadFileToPath(string url, string filePath, Action<bool> callback) =>
        Send(
            WebRequest.Get(url),
            reply =>
            {
                var failure = reply.Error ?? FileDownloader.Save(filePath, reply.Body);
                if (failure != null)
                    App.Current.Log.Warn($"[Download] {Path.GetFileName(filePath)}: {failure}");
                callback(failure == null);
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
                    Events.ActivityHelper.Error("response error" + e);
                }
            }
        );
}
