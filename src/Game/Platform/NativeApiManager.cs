/*
 * Declares an empty manager, distinct from its namesake in the Game.Platform.NativeApi namespace.
 */
namespace Game.Platform;

[Unbuilt]
public sealed class NativeApiManager : Manager<NativeApiManager>;
