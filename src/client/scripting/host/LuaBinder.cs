using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;
using static System.Linq.Expressions.Expression;

namespace LuaNative;

/// <summary>A method of an executer that its scripts may call, under its own name or under these.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PublishedAttribute(params string[] names) : Attribute
{
    public string[] Names => names;

    /// <summary>For descriptions, where the method reads them by itself.</summary>
    public string? Arguments { get; init; }
}

/// <summary>A method of an executer that makes its type of the argument at an index.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ArgumentAttribute : Attribute;

/// <summary>A method of an executer that pushes its type as one result.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ResultAttribute : Attribute;

/// <summary>
/// A property of an executer that published methods get as a parameter of its type, unseen by scripts.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ContextAttribute : Attribute;

/// <summary>An argument that the method reads by itself, perhaps with those after it.</summary>
public readonly record struct LuaArg(int Index);

/// <summary>
/// Makes functions for Lua of plain methods. Parameters are read by position, and those with a default may be left
/// out; a tuple gives several results. When an object is missing and its parameter isn't nullable, the method isn't
/// called and the script gets 0, false or nil. Each function is compiled at its first call and makes no garbage.
/// </summary>
public static class LuaBinder
{
    const BindingFlags Members =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The functions that the class itself publishes, without those of its bases.</summary>
    public static LuaScript.FunctionBind[] Of<T>() where T : LuaExecuter =>
    [
        .. from method in typeof(T).GetMethods(Members | BindingFlags.DeclaredOnly)
           let published = method.GetCustomAttribute<PublishedAttribute>()
           where published != null
           from name in published.Names.DefaultIfEmpty(method.Name)
           select new LuaScript.FunctionBind(name, Lazily(method)),
    ];

    /// <summary>The same functions as a script writes them. What stands in brackets may be left out.</summary>
    public static IEnumerable<string> Describe<T>() where T : LuaExecuter =>
        from method in typeof(T).GetMethods(Members | BindingFlags.DeclaredOnly)
        let published = method.GetCustomAttribute<PublishedAttribute>()
        where published != null
        let arguments = published.Arguments ?? string.Join(", ", method.GetParameters().SelectMany(Written))
        from name in published.Names.DefaultIfEmpty(method.Name)
        select $"{name}({arguments})";

    static string[] Written(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        var name = parameter.Name;
        if (Context(Parameter(parameter.Member.DeclaringType!), type) != null) return [];
        if (type == typeof(BattleSkill)) return ["unit", "typeOrSlot", "[index]"];
        if (parameter is { HasDefaultValue: true, DefaultValue: var value })
        {
            var text = value is Enum ? $"{value:D}" : System.Convert.ToString(value, CultureInfo.InvariantCulture)!;
            return [$"[{name} = {text.ToLowerInvariant()}]"];
        }
        return [IsNullable(parameter) ? $"[{name}]" : name!];
    }

    static bool IsNullable(ParameterInfo parameter) =>
        new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable;

    static LuaCall Lazily(MethodInfo method)
    {
        LuaCall? compiled = null;
        return script => (compiled ??= Compile(method))(script);
    }

    static LuaCall Compile(MethodInfo method)
    {
        var script = Parameter(typeof(LuaScript));
        var self = Convert(Property(script, nameof(LuaScript.component)), method.DeclaringType!);
        var parameters = method.GetParameters();
        var values = Array.ConvertAll(parameters, parameter => Variable(parameter.ParameterType));
        var nullability = new NullabilityInfoContext();

        List<Expression> steps = [];
        Expression isMissing = Constant(false);
        var position = 0;
        foreach (var (parameter, value) in parameters.Zip(values))
        {
            steps.Add(Assign(value, Context(self, value.Type) ?? Read(self, script, parameter, position++)));
            if (!value.Type.IsValueType && nullability.Create(parameter).WriteState == NullabilityState.NotNull)
                isMissing = OrElse(isMissing, ReferenceEqual(value, Constant(null)));
        }

        var answer = Condition(isMissing, Default(method.ReturnType),
            Call(method.IsStatic ? null : self, method, values));
        if (method.ReturnType == typeof(void)) return Function(values, [.. steps, answer, Constant(0)]);

        var result = Variable(method.ReturnType);
        Expression[] parts = result.Type.IsAssignableTo(typeof(ITuple))
            ? [.. result.Type.GetFields().Select(field => Field(result, field))]
            : [result];
        return Function(
            [.. values, result],
            [.. steps, Assign(result, answer), .. parts.Select(part => Push(self, part)), Constant(parts.Length)]);

        LuaCall Function(ParameterExpression[] variables, Expression[] body) =>
            Lambda<LuaCall>(Block(variables, body), method.Name, [script]).Compile();
    }

    static Expression? Context(Expression self, Type type) =>
        self.Type.GetProperties(Members | BindingFlags.FlattenHierarchy)
            .Where(property => property.PropertyType == type && property.IsDefined(typeof(ContextAttribute)))
            .Select(property => Property(property.GetMethod!.IsStatic ? null : self, property))
            .FirstOrDefault();

    static Expression Read(Expression self, Expression script, ParameterInfo parameter, int position)
    {
        var type = parameter.ParameterType;
        var reader = Marked<ArgumentAttribute>(self, method => method.ReturnType == Plain(type));
        var given = Convert(Call(self, reader, Constant(position)), type);
        if (!parameter.HasDefaultValue) return given;
        var isGiven = GreaterThan(Call(script, nameof(LuaScript.GetStackCount), null), Constant(position));
        return Condition(isGiven, given, Convert(Constant(parameter.DefaultValue), type));
    }

    static Expression Push(Expression self, Expression value)
    {
        var type = Plain(value.Type);
        var pusher = Marked<ResultAttribute>(self, method => method.GetParameters()[0].ParameterType == type);
        return Call(self, pusher, Convert(value, type));
    }

    static MethodInfo Marked<TMark>(Expression self, Func<MethodInfo, bool> fits) =>
        self.Type.GetMethods(Members).Single(method => method.IsDefined(typeof(TMark)) && fits(method));

    /// <summary>Scripts know enums by their numbers.</summary>
    static Type Plain(Type type) =>
        type.IsEnum ? typeof(int) : Nullable.GetUnderlyingType(type) is { IsEnum: true } ? typeof(int?) : type;
}
