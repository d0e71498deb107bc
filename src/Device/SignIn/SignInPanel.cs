/*
 * Collects a name and a password, passes them to the request function it was given, and hands the
 * resulting token to a callback. Both buttons and Enter in the password field lead to Submit,
 * which checks the input, awaits the request and ends in Finish or, on refusal, in Reject.
 * Cancelling goes straight to Finish with null. Two flags hold this together: one keeps requests
 * from overlapping, the other lets only the first outcome count.
 */
using System.Net;
using Device.Kit;
using Engine.Platform;
using Token = (string Text, System.DateTime ExpiresUtc);

namespace Device.SignIn;

/// <summary>Asks for the name and the password of an account on the game's server, or makes a new one.</summary>
public sealed class SignInPanel : SystemPanel
{
    const int MaxNameLength = 24;
    const int MinPasswordLength = 8;
    const int MaxPasswordLength = 128;

    /// <summary>
    /// Takes "sign_in" or "create" and the credentials. A refusal has to arrive as an
    /// HttpRequestException, whose status code selects the message.
    /// </summary>
    readonly Func<string, object, Task<Token>> requestToken;
    readonly Action<Token?> done;
    bool waiting;
    bool finished;

    /// <param name="done">Gets the access token, or null when the player has cancelled.</param>
    public SignInPanel(Func<string, object, Task<Token>> requestToken, Action<Token?> done)
        : base(Theme.PageBottom)
    {
        this.requestToken = requestToken;
        this.done = done;
        var terms = App.Terms;
        AccountName = new(terms["device_account_name"], MaxNameLength);
        Password = new(terms["device_account_password"], MaxPasswordLength, isPassword: true);
        SignIn = new(terms["ui_backup_login"], ButtonStyle.Primary, () => Submit("sign_in"));
        CreateAccount = new(terms["device_account_create"], ButtonStyle.Secondary, () => Submit("create"));
        Cancel = new(terms["device_account_cancel"], ButtonStyle.Secondary, OnBack);
        Message = new(terms["device_account_hint"]) { Color = Theme.InkSoft };
        // The two fields point at each other, so moving on from either one reaches the other.
        AccountName.Text.NextField = Password.Text;
        Password.Text.NextField = AccountName.Text;
        AccountName.Text.Submitted = Password.Text.BeginEdit;
        Password.Text.Submitted = () => Submit("sign_in");
        Add(
            new Panel(gap: Theme.GapLarge) { Size = new(840, 0) }.With(
                new Label(terms["device_account_title"], Theme.TitleFont),
                new Caption(new Uri(App.Network.ServerAddress).Host),
                AccountName,
                Password,
                Message,
                SignIn,
                CreateAccount,
                Cancel
            )
        );
    }

    public InputField AccountName { get; }
    public InputField Password { get; }
    public Label Message { get; }
    public GameButton SignIn { get; }
    public GameButton CreateAccount { get; }
    public GameButton Cancel { get; }

    protected override void OnStart() => AccountName.Text.BeginEdit();

    /// <summary>
    /// Does not look at the waiting flag, so the player can leave while a request is still running.
    /// </summary>
    protected override void OnBack() => Finish(null);

    async void Submit(string operation)
    {
        if (waiting)
            return;
        // Only the name is trimmed; spaces in a password are sent as typed.
        var credentials = new { Name = AccountName.Text.Value.Trim(), Password = Password.Text.Value };
        // A name of blanks or a password of 7 characters is turned down here, without a request.
        if (credentials.Name == "" || credentials.Password.Length < MinPasswordLength)
        {
            Reject("device_account_hint");
            return;
        }
        waiting = true;
        Say("ui_backup_signing_in", Theme.InkSoft);
        try
        {
            // The await resumes on the game's thread through its synchronization context, so the
            // panel may be changed afterwards.
            Finish(await requestToken(operation, credentials));
        }
        catch (HttpRequestException e)
        {
            if (!finished)
                Reject(TermFor(e.StatusCode));
        }
        waiting = false;
    }

    /// <summary>
    /// Without any response the status is null, which falls to the network message like every
    /// unlisted code.
    /// </summary>
    static string TermFor(HttpStatusCode? refusal) =>
        refusal switch
        {
            HttpStatusCode.Forbidden => "device_account_wrong",
            HttpStatusCode.Conflict => "device_account_taken",
            HttpStatusCode.TooManyRequests => "device_account_too_many",
            HttpStatusCode.UnprocessableEntity => "device_account_hint",
            _ => "ui_backup_failed_network",
        };

    // Enter and a click both end the editing, so the caret is put back for the next try.
    void Reject(string term)
    {
        Say(term, Theme.Coral);
        // With a name entered, "device_account_wrong" puts the caret in the password field.
        var nameIsWrong = term == "device_account_taken" || AccountName.Text.Value.Trim() == "";
        (nameIsWrong ? AccountName : Password).Text.BeginEdit();
    }

    void Say(string term, SKColor color)
    {
        Message.Value = App.Terms[term];
        Message.Color = color;
    }

    // A reply may arrive after the player has cancelled.
    void Finish(Token? token)
    {
        if (finished)
            return;
        // Set before the callback runs, so a call back into Finish from there does nothing.
        finished = true;
        done(token);
        Destroy();
    }
}
