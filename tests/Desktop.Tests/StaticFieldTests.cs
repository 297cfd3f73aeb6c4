using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Lumo.Desktop.Tests;

/// <summary>
/// Worlds in one process must not touch each other, so nothing that changes may be static: what belongs to a game
/// is kept in a <see cref="WorldValue{T}"/>, and a constant table is an array or declared as read-only.
/// </summary>
public class StaticFieldTests
{
    private static readonly Assembly[] Assemblies = [typeof(World).Assembly, typeof(Game.Art).Assembly, typeof(Workbench.Bench).Assembly, typeof(Options).Assembly];

    [Fact]
    public void No_static_field_can_change()
    {
        var changing = Assemblies.SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(static field => !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute)))
            .Where(static field => !field.IsInitOnly || !IsConstant(field.FieldType))
            .Select(static field => $"{field.DeclaringType}.{field.Name}");
        Assert.Empty(changing);
    }

    private static bool IsConstant(Type type)
    {
        // numbers of worlds' values, which tell a game nothing
        if (type.DeclaringType == typeof(WorldSlot)) return true;
        if (type.IsAssignableTo(typeof(WorldSlot)) || type.IsAssignableTo(typeof(Delegate))) return true;
        if (type.IsArray) return IsConstant(type.GetElementType()!);
        if (!Assemblies.Contains(type.Assembly)) return type.IsInterface || !type.IsAssignableTo(typeof(IEnumerable)) || type == typeof(string);
        for (var above = type; above != null && Assemblies.Contains(above.Assembly); above = above.BaseType)
            foreach (var field in above.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && !type.IsValueType && !IsParameter(field))
                    return false;
        return true;

        // of a primary constructor: the compiler can't mark it as constant
        static bool IsParameter(FieldInfo field) => field.Name.EndsWith(">P", StringComparison.Ordinal);
    }
}
