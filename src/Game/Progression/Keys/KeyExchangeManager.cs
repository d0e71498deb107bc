namespace Game.Progression.Keys;

[Unbuilt]
public sealed class KeyExchangeManager : Manager<KeyExchangeManager>
{
    public enum EState
    {
        Disabled,
        NotAvailable,
        Available,
    }

    public EState state => EState.Disabled;

    public void Tick() { }
}
