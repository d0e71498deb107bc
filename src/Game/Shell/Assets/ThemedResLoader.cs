/*
 * Forwards node and component creation to ResourceManager.Instance, so its template cache and null
 * results apply here too.
 */
namespace Game.Shell.Assets;

public static class ThemedResLoader
{
    public static Node? CreateGameObject(string path, Node parent) =>
        ResourceManager.Instance.CreateGameObject(path, parent);

    public static T? CreateComponent<T>(string path, Node parent)
        where T : class => ResourceManager.Instance.CreateComponent<T>(path, parent);
}
