/*
 * Stacks an icon button above its caption and exposes both, so that IconButtonRow can read and set
 * the caption's font size.
 */
namespace Game.Shell.Kit.Controls;

/// <summary>An icon button with a caption below it.</summary>
public sealed class LabeledIconButton : Column
{
    public readonly UIButton Button;
    public readonly Caption Caption;

    public LabeledIconButton(Sprite icon, string name)
        : base(Theme.GapSmall)
    {
        Button = new(icon, 112);
        Caption = new(name) { MinFontSize = 0 };
        Add(new Row { Button });
        Add(Caption);
    }
}
