/*
 * Holds a command's method, its parameter count and its help text.
 */
using System.Reflection;

namespace Game.Debugging.Commands;

public readonly record struct CheatMethod(int MethodParamCount, MethodInfo Method, string Desc);
