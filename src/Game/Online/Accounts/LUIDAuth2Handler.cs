/*
 * Sends the identifier to the server and maps the reply to a user or a reason.
 */
using Game.Online.Http;

namespace Game.Online.Accounts;

/// <summary>Signs in with the identifier of this install.</summary>
public sealed class LUIDAuth2Handler(string luid) : Auth2Handler
{
    protected override void RealDoAuth(Action<Auth2User> success, Action<FailedReason> fail) =>
        AuthService.Default.SignInLUID(
            luid,
            (state, message, reply) =>
            {
                // A reply without a user is reported as ContentError, so both failures carry a
                // state that callers can read from NetworkFailedReason.
                if (state != EState.Success)
                    fail(new NetworkFailedReason(state, message));
                else if (reply?.user is { } user)
                    success(new(user.user_name, user.avatar, user.all_score));
                else
                    fail(new NetworkFailedReason(EState.ContentError, "The reply names no user"));
            }
        );
}
