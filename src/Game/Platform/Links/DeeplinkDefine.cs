/*
 * Names the link parts that DeepLinkManager compares; keep scheme and host in lower case, because
 * Uri lower-cases both.
 */
namespace Game.Platform.Links;

public static class DeeplinkDefine
{
    public const string Schema = "vorlet";
    public const string HostActivity = "activity";
    public const string Type_Question = "question";
}
