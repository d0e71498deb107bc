/*
 * Keeps the current identity in memory and gives the game its user and token. Operations run
 * through Answer: most call Ask, which posts the device's secret, with an account's token where
 * one is needed, and stores the identity that comes back. Answer then hands the outcome over on a
 * worker thread. Only the secret is in the keychain, so after a start there is no current user
 * until a first request succeeds.
 */
using System.Net;
using User = (string Id, string? AccountId, string? AccountName);

namespace Device.SignIn;

/// <summary>
/// The device's identity: anonymous at first, perhaps linked to an account later, and kept across starts. Answers come
/// from another thread. Refusing, the service is not available and cancels every operation.
/// </summary>
public sealed class FirebaseService : DeviceService<FirebaseService>
{
    const string SecretEntry = "identity";

    Identity? identity;
    DateTime tokenExpires;

    sealed record Identity(string Id, string? AccountId, string? AccountName, string IdToken, int ExpiresIn);

    User? CurrentUser => identity == null ? null : (identity.Id, identity.AccountId, identity.AccountName);

    protected override void OnWake()
    {
        App.Phone.Add(
            new("FirebaseApp")
            {
                ["checkAndFixDependencies"] = (Action<bool> done) =>
                    Responder.FromWorker(() => done(!Responder.Refuses)),
                ["getDefaultAppName"] = static () => "Vorlet",
            }
        );
        App.Phone.Add(
            new("FirebaseAuth")
            {
                ["getCurrentUser"] = () => CurrentUser,
                ["signInAnonymously"] = () => Answer(() => Ask("anonymous")),
                ["signInWithCredential"] = (string accessToken) => Answer(() => Ask("sign_in", accessToken)),
                ["linkWithCredential"] = (string accessToken) => Answer(() => Ask("link", accessToken)),
                ["unlink"] = () => Answer(Unlink),
                ["getIdToken"] = (bool forceRefresh) => Answer(() => IdToken(forceRefresh)),
            }
        );
    }

    // The server parts an account only from who has signed in to it.
    Task<User?> Unlink() =>
        identity?.AccountId == null
            ? Task.FromResult(CurrentUser)
            : Ask("unlink", FacebookService.Instance.AccessToken);

    async Task<string> IdToken(bool forceRefresh)
    {
        // A token with an ExpiresIn of 3600 is reused for an hour after its arrival, then asked
        // for again.
        if (forceRefresh || identity == null || App.Clock.UtcNow >= tokenExpires)
            await Ask("anonymous");
        // Cannot be null here: an Ask that fails throws, and one that succeeds sets it.
        return identity!.IdToken;
    }

    async Task<User?> Ask(string operation, string? accessToken = null)
    {
        // Fails before a secret is made or anything is sent.
        if (!App.Network.IsReachable)
            throw new HttpRequestException("The network is unreachable");
        try
        {
            var request = new { Secret = ReadOrMakeSecret(), AccessToken = accessToken };
            // Assigned only once a usable reply is in, so a failed request leaves the previous
            // identity and its expiry in force.
            identity = await AccountServer.Post<Identity>($"identity/{operation}", request);
            tokenExpires = App.Clock.UtcNow.AddSeconds(identity.ExpiresIn);
            return CurrentUser;
        }
        catch (HttpRequestException e) when (e.StatusCode == HttpStatusCode.BadRequest && accessToken != null)
        {
            // The server turned down a request that carried this token. Forget drops it only if it
            // is still the stored one, and the rethrow lets the game see the failure.
            FacebookService.Instance.Forget(accessToken);
            throw;
        }
    }

    static string ReadOrMakeSecret()
    {
        // The same secret goes with each request, which ties the device to its identity across
        // starts; a new one is made only when the keychain has none.
        if (Keychain.Instance.Get(SecretEntry) is { } kept)
            return kept;
        var secret = Keychain.NewSecret();
        Keychain.Instance.Set(SecretEntry, secret);
        return secret;
    }

    async Task<T> Answer<T>(Func<Task<T>> operation)
    {
        // When refusing, the operation is not even begun.
        var work = Responder.Refuses ? Task.FromCanceled<T>(new(canceled: true)) : operation();
        // WhenAny does not throw when the work fails or is cancelled, so that outcome too reaches
        // the game through the worker below. Awaiting the work itself would throw here, on the
        // wrong thread.
        await Task.WhenAny(work);
        var answer = new TaskCompletionSource<T>();
        Responder.FromWorker(() => answer.SetFromTask(work));
        // Without ConfigureAwait(false) the rest would return to the captured context instead of
        // staying on the worker. While the responder is silent, this wait does not end.
        return await answer.Task.ConfigureAwait(false);
    }
}
