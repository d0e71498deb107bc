/*
 * Lets the player pick an avatar and a name, and sends both with the best scores of the two modes
 * through RankLogicHandler. The answer comes back through UpdateUserInfoListener, which is
 * subscribed in AddEvents: success dismisses the dialog, failure shows a toast and leaves it open
 * for another try. The caller's callback waits for the out animation.
 */
using Game.Analytics.Senders;
using Game.Online.Http;

namespace Game.Online.Ranks.Dialogs;

/// <summary>Exactly one of the two runs when the dialog has closed.</summary>
public sealed record LoginBoardArgs(Action? OnSuccess, Action? OnFailure);

/// <summary>Creates the leaderboard account. The avatars take turns until the player touches something.</summary>
public sealed class LoginBoardLogic : DialogLogic<LoginBoardUI>
{
    /// <summary>
    /// Limits only how long the button stays blocked. The request isn't cancelled, and a later
    /// reply is still handled while the listener is subscribed.
    /// </summary>
    const float PatienceSeconds = 7;

    Routine? carousel;
    Routine? loading;
    int avatarIndex;
    bool succeeded;

    protected override void OnCreate()
    {
        UI.Previous.actionClick = () => Choose(-1);
        UI.Next.actionClick = () => Choose(1);
        UI.AvatarButton.actionClick = StopCarousel;
        UI.Ok.actionClick = Submit;
        UI.Nickname.Text.Submitted = Submit;
    }

    protected override void AddEvents() => RankLogicHandler.UpdateUserInfoListener += UpdateUserInfo;

    protected override void RemoveEvents() => RankLogicHandler.UpdateUserInfoListener -= UpdateUserInfo;

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Stops a carousel left from an earlier show, so that two never turn the avatar at once.
        StopCarousel();
        carousel = Run(Carousel());
        AnalyticsCommon.SendDlgShow("leaderboardlogin_dlg", UIActiveType.UserClick, Source);
    }

    IEnumerator<Wait> Carousel()
    {
        // Ends by itself once the name field is being edited or holds a name; the buttons end it
        // through StopCarousel.
        while (!UI.Nickname.Text.Editing && UI.EnteredName == "")
        {
            TurnAvatar(1);
            yield return Wait.Seconds(.5f);
        }
    }

    void StopCarousel() => carousel?.Stop();

    void Choose(int step)
    {
        StopCarousel();
        TurnAvatar(step);
    }

    void TurnAvatar(int step)
    {
        // Adding Count keeps the sum from going negative, as % in C# keeps the sign: from 0, a
        // step of -1 gives (0 - 1 + 15) % 15 = 14, and from 14 a step of 1 gives 0.
        avatarIndex = (avatarIndex + step + Avatar.Count) % Avatar.Count;
        UI.SetAvatar(avatarIndex);
    }

    void Submit()
    {
        // The name field submits too, without going through the button, so an empty name or a
        // request under way has to be stopped here.
        if (!UI.Ok.Interactable)
            return;
        StopCarousel();
        loading = Run(ShowLoading());
        RankLogicHandler.UpdateUserInfo(
            UI.EnteredName,
            $"{avatarIndex}",
            RankManager.BestScoreOf(RankType.Normal),
            RankManager.BestScoreOf(RankType.Hell)
        );
    }

    IEnumerator<Wait> ShowLoading()
    {
        UI.IsLoading = true;
        yield return Wait.Seconds(PatienceSeconds);
        UI.IsLoading = false;
    }

    void UpdateUserInfo(string? message, bool success)
    {
        // Without this, the timer of an answered request could end the loading state of the next
        // one early.
        loading?.Stop();
        UI.IsLoading = false;
        if (success)
        {
            succeeded = true;
            RankManager.Instance.AccountCreated = true;
            Dismiss();
        }
        else
            UIManager.Instance.Toast(TextString.ui_leaderboard_loginfail);
        AnalyticsLeaderBoard.ClickLoginBtn(success);
    }

    protected override void Dismiss()
    {
        StopCarousel();
        UI.Nickname.Text.EndEdit();
        base.Dismiss();
    }

    protected override void OnOutAnimationFinished()
    {
        base.OnOutAnimationFinished();
        if (Arg is LoginBoardArgs args)
            (succeeded ? args.OnSuccess : args.OnFailure)?.Invoke();
    }
}
