/*
 * Guards the layers of the game's assembly by reading which types its types name. `namings` pairs
 * a type with those found by `namedBy`, which looks at signatures and, through `membersIn`, at the
 * IL of method bodies; `parts` then takes composed types apart. The two tests filter these pairs
 * by namespace and list the offenders, so a failure shows who names whom.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Tests;

public class FloorTests
{
    /// <summary>
    /// Ordered from the lowest to the highest; the index is the floor, so a new room has to go in
    /// at its height.
    /// </summary>
    static readonly string[] floors = ["data", "game", "G", "S"];

    /// <summary>
    /// Two-byte codes have negative keys, as their value starts with 0xFE: `ceq`, 0xFE01, is -511
    /// as a short.
    /// </summary>
    static readonly Dictionary<short, OpCode> opCodes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    static IEnumerable<(Type type, Type named)> namings =>
        from type in typeof(Assets.G.GameGlobal).Assembly.GetTypes()
        from named in namedBy(type).SelectMany(parts).Distinct()
        select (type, named);

    /// <summary>The rooms below these are a project of their own, which the compiler watches.</summary>
    [Fact]
    public void No_room_of_the_game_names_one_above_it()
    {
        Assert.Empty(namings.Where(naming => floor(naming.type) >= 0 && floor(naming.named) > floor(naming.type)).Select(naming => $"{naming.type} names {naming.named}"));
    }

    /// <summary>It raises events, and tells the screens of its modes.</summary>
    [Fact]
    public void The_stage_names_nothing_of_the_interface()
    {
        const string stage = "Assets.S.play.stage", ui = "Assets.S.play.ui";
        Assert.Empty(namings.Where(naming => isIn(naming.type, stage) && isIn(naming.named, ui)).Select(naming => $"{naming.type} names {naming.named}"));

        // The dot keeps out a namespace that merely begins with the same letters.
        static bool isIn(Type type, string room) => type.Namespace is { } space && (space == room || space.StartsWith(room + "."));
    }

    /// <summary>
    /// "Assets.game.x" gives 1. Other namespaces give -1, which exempts a type from naming and from
    /// being named.
    /// </summary>
    static int floor(Type type) => type.Namespace?.Split('.') is ["Assets", var room, ..] ? Array.IndexOf(floors, room) : -1;

    /// <summary>
    /// `Dictionary&lt;string, Foo[]&gt;` gives `string`, `Foo` and the dictionary itself; arrays,
    /// references and pointers yield just what they hold.
    /// </summary>
    static IEnumerable<Type> parts(Type type) => type.HasElementType ? parts(type.GetElementType()!) : type.GetGenericArguments().SelectMany(parts).Append(type);

    static IEnumerable<Type> namedBy(Type type)
    {
        // `DeclaredOnly` leaves inherited members to the type that declares them. Properties come
        // in through their accessors, static initialisers through the static constructor.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        if (type.BaseType != null) yield return type.BaseType;
        foreach (var contract in type.GetInterfaces()) yield return contract;
        foreach (var field in type.GetFields(own)) yield return field.FieldType;
        foreach (var method in type.GetMethods(own).Concat<MethodBase>(type.GetConstructors(own)))
        {
            foreach (var parameter in method.GetParameters()) yield return parameter.ParameterType;
            if (method is MethodInfo { ReturnType: var answer }) yield return answer;
            foreach (var member in membersIn(method))
            {
                if ((member as Type ?? member.DeclaringType) is { } named) yield return named;
                // The declaring type says nothing of the type arguments of a generic call, so they
                // are added here.
                if (member is MethodInfo { IsGenericMethod: true } call)
                    foreach (var argument in call.GetGenericArguments()) yield return argument;
            }
        }
    }

    /// <summary>What the method's code calls, reads, writes and makes.</summary>
    static IEnumerable<MemberInfo> membersIn(MethodBase method)
    {
        // Abstract methods have no body and give no members.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var typeArguments = method.DeclaringType!.GetGenericArguments();
        // Constructors throw on `GetGenericArguments`, hence the question first. Both argument
        // lists are needed to resolve tokens that refer to type parameters.
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var at = 0; at < code.Length;)
        {
            var opCode = opCodes[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += opCode.Size;
            if (opCode.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), typeArguments, methodArguments)!;
            // The operand's size must be exact, or the following bytes are read as wrong codes. A
            // switch holds a count and that many offsets: 3 targets take 4 + 12 bytes. The default
            // covers tokens, long branches, ints and floats.
            at += opCode.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
