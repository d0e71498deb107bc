using Engine.Platform;
using PhoneUser = (string Id, string? AccountId, string? AccountName);

namespace Game.Platform.SignIn;

/// <summary>The phone's identity service. Its tasks may end on any thread.</summary>
public sealed class FirebaseAuth(PhoneClass service)
{
    const string ClassName = "FirebaseAuth";

    /// <summary>Null on a phone without the service.</summary>
    public static FirebaseAuth? DefaultInstance =>
        App.Current.Phone.Has(ClassName) ? new(App.Current.Phone.Class(ClassName)) : null;

    /// <summary>Null until the first sign-in of this run.</summary>
    public FirebaseUser? CurrentUser => FromPhone(service.Method<Func<PhoneUser?>>("getCurrentUser")());

    /// <summary>Gives the identity that the phone has, also when that is linked to an account.</summary>
    public Task<FirebaseUser?> SignInAnonymouslyAsync() => Call("signInAnonymously");

    public Task<FirebaseUser?> SignInWithCredentialAsync(string accessToken) =>
        Call("signInWithCredential", accessToken);

    public Task<FirebaseUser?> LinkWithCredentialAsync(string accessToken) => Call("linkWithCredential", accessToken);

    public Task<FirebaseUser?> UnlinkAsync() => Call("unlink");

    /// <summary>The current user's ID token.</summary>
    public Task<string> TokenAsync(bool forceRefresh) =>
        service.Method<Func<bool, Task<string>>>("getIdToken")(forceRefresh);

    async Task<FirebaseUser?> Call(string method) => FromPhone(await service.Method<Func<Task<PhoneUser?>>>(method)());

    async Task<FirebaseUser?> Call(string method, string accessToken) =>
        FromPhone(await service.Method<Func<string, Task<PhoneUser?>>>(method)(accessToken));

    static FirebaseUser? FromPhone(PhoneUser? user) =>
        user is var (id, account, name) ? new(id, account == null ? [] : [new("account", account, name ?? "")]) : null;
}

public sealed record FirebaseUser(string UserId, IReadOnlyList<LinkedProvider> ProviderData)
{
    public bool IsAnonymous => ProviderData.Count == 0;
}

public sealed record LinkedProvider(string ProviderId, string UserId, string DisplayName);
