namespace Game;

/// <summary>A type or method that stands in for an area that has no code yet: it does the least that is true.</summary>
[AttributeUsage(
    AttributeTargets.Class
        | AttributeTargets.Struct
        | AttributeTargets.Interface
        | AttributeTargets.Enum
        | AttributeTargets.Method
)]
public sealed class UnbuiltAttribute : Attribute;
