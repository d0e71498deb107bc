/*
 * Starts LUID generation in a Java helper, which is given the name of a receiver and not the
 * callback itself; the answer arrives through LuidCallbackListener.
 */
using Engine.Platform;

namespace Game.Platform.Identifier;

public interface ILuid
{
    void Init(bool isDebug, string uuid);
    void Generate(Action<string> onGenerate);
}

public sealed class AndroidLuid : ILuid
{
    static PhoneClass Helper => App.Current.Phone.Class("com.harvolt.engine.luid.LuidHelper");

    public void Init(bool isDebug, string uuid) => Helper.Method<Action<bool, string>>("init")(isDebug, uuid);

    public void Generate(Action<string> onGenerate)
    {
        // Set before the request, so that even a quick answer finds this listener.
        LuidCallbackListener.SetListener(onGenerate);
        Helper.Method<Action<string>>("generate")(LuidCallbackListener.GetListenerObjectName());
    }
}
