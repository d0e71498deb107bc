using Device.SignIn;
using Game.Online.Accounts;
using Vorlet;

namespace Tests.Online.Accounts;

/// <summary>What a player does with the phone's sign-in panel.</summary>
static class AccountHolder
{
    public const string Password = "correct horse";

    /// <summary>Waits for the panel, fills it in and presses one of its two buttons.</summary>
    public static SignInPanel EnterAccount(this HeadlessGame game, string name, bool isNew, string password = Password)
    {
        game.RunUntil(() => game.App.SystemLayer.FrontPanel is SignInPanel);
        game.Run(.1f);
        var panel = (SignInPanel)game.App.SystemLayer.FrontPanel!;
        panel.AccountName.Text.Value = name;
        panel.Password.Text.Value = password;
        game.Tap(isNew ? panel.CreateAccount : panel.SignIn);
        game.Run(.5f);
        return panel;
    }

    /// <summary>Signs in to an account without the game's dialogs, and returns the server's user.</summary>
    public static Auth2User SignInToAccount(
        this HeadlessGame game,
        string name,
        bool isNew = true,
        bool remember = false
    )
    {
        Auth2User? user = null;
        var handler = (FirebaseAuth2Handler)Auth2Manager.Instance.CurrentHandlerObj!;
        handler.LoginWithFaceBookUI(signedIn => user = signedIn, null, remember);
        game.EnterAccount(name, isNew);
        game.RunUntil(() => user != null);
        return user!;
    }
}
