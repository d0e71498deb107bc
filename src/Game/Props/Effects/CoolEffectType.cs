namespace Game.Props.Effects;

/// <summary>What is celebrated over the board. The later in this list, the later it is shown.</summary>
public enum CoolEffectType
{
    None,
    Amazing,
    Combo3,
    Combo4,
    Combo5,
    Combo6,
    Combo7,
    Combo8,
    BreakRecord,
    BreakWeekRecord,
    BreakMonthRecord,
    BreakYearRecord,
    BreakAllTimeRecord,
}
