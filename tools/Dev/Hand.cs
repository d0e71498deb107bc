using Vorlet;

namespace Dev;

/// <summary>Presses only what a player could see and reach.</summary>
static class Hand
{
    /// <summary>The system's panel, or else the screen that lies in front of all others.</summary>
    public static Node Front(this HeadlessGame game) =>
        game.App.SystemLayer.FrontPanel ?? FrontOf(UILayer.Dialog) ?? FrontOf(UILayer.Page) ?? game.App.Root;

    static Node? FrontOf(UILayer layer) =>
        UIManager
            .Instance.GetLayer(layer)
            .Children.LastOrDefault(static node =>
                node.Get<BaseUI>() is { } ui && UIManager.Instance.IsUIOpened(ui.Type)
            );

    public static bool CanReach(this HeadlessGame game, Node? target)
    {
        if (target is not { ActiveInTree: true } or UIButton { Interactable: false })
            return false;
        for (Node? hit = game.App.Stage.HitTest(target.WorldCenter); hit != null; hit = hit.Parent)
            if (hit == target)
                return true;
        return false;
    }

    /// <summary>Taps the first of the targets that can be reached. Returns whether there was one.</summary>
    public static bool TryTap(this HeadlessGame game, params Node?[] targets)
    {
        if (Array.Find(targets, game.CanReach) is not { } target)
            return false;
        game.Tap(target);
        return true;
    }

    public static bool TryType(this HeadlessGame game, Node field, string text)
    {
        if (!game.TryTap(field))
            return false;
        game.Type(text);
        return true;
    }
}
