/*
 * Restores an archive while no classic game controller exists: the server replies with a filled
 * archive, and the handler must report a content error, create no holder manager and log an error.
 */
using Game.Online.Backup;
using Game.Online.Http;
using Game.Props.Holder;

namespace Tests.Online.Backup;

public sealed class EarlyRestoreTests : ConnectedGame
{
    [Fact]
    public void A_restore_before_the_classic_mode_exists_fails_and_changes_nothing()
    {
        var archive = new ArchiveData
        {
            score_record = 300,
            rotate_count = 3,
            key_count = 4,
            total_score = new(),
            dash_storage = new(),
        };
        server.Break("/files", Fault.Reply(Json.Text(archive)));
        DataBackupHandler.FailureMessage? failure = null;
        DataBackupHandler.Download($"{Address}/files/a", () => { }, reason => failure = reason);
        // The reply is handled in a later frame, so the failure stays null until the game runs.
        game.Run(.1f);
        Assert.Equal(new(EState.ContentError, "GameController is null"), failure);
        Assert.False(HolderManager.Exists);
        Assert.True(game.App.Log.Errors.TryDequeue(out _));
    }
}
