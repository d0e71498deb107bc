/*
 * Checks that a saved entry can be read after a restart although the key file and its backup are
 * locked at first.
 */
using Device.SignIn;

namespace Tests;

public sealed class KeychainTests : RunningGame
{
    [Fact]
    public async Task A_key_that_another_program_holds_for_a_moment_still_opens_its_entries()
    {
        Keychain.Instance.Set("account", "secret");
        Restart();
        var key = Path.Combine(Folder, "device", "keychain.key");
        // Opened without a share mode, both files are locked exclusively, and ToList opens them
        // now.
        var held = new[] { key, key + ".bak" }.Select(static path => File.Open(path, FileMode.Open)).ToList();
        var release = Task.Run(async () =>
        {
            await Task.Delay(200);
            held.ForEach(static file => file.Dispose());
        });
        Assert.Equal("secret", Keychain.Instance.Get("account"));
        await release;
    }
}
