/*
 * Passes both notch questions to one Android adapter, asking anew each time, so callers need not
 * choose an adapter.
 */
namespace Game.Platform.Notch;

public sealed class NotchScreenAdapterManager : Manager<NotchScreenAdapterManager>, IScreenAdapter
{
    readonly AndroidScreenAdapter screenAdapter = new();

    public bool IsNeedScreenAdapter() => screenAdapter.IsNeedScreenAdapter();

    public float GetNotchHeight() => screenAdapter.GetNotchHeight();
}
