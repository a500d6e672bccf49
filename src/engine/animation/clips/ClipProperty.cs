/*
 * Lets clips read and write a member as a Vector4, so that mixing deals in numbers alone. Of
 * chooses the two conversions by the member's type, and Typed joins them to a getter and a setter
 * emitted as IL when it is constructed. Get and Set then run those delegates without further
 * reflection.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Vantrel.Animation;

/// <summary>A field or property that clips key, as up to four numbers. Made once a class and member.</summary>
abstract class ClipProperty(int parts)
{
    /// <summary>How many of the four numbers it uses.</summary>
    public int Parts { get; } = parts;

    public abstract Vector4 Get(object owner);
    public abstract void Set(object owner, Vector4 value);

    /// <summary>Null when the member's type isn't one that clips can key.</summary>
    public static ClipProperty? Of(MemberInfo member)
    {
        var type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        if (type == typeof(float))
            return new Typed<float>(member, 1, static v => v.X, static v => new Vector4(v, 0, 0, 0));
        // Blending can leave a switch between 0 and 1, so half is the border: 0.5 gives true, 0.4
        // gives false.
        if (type == typeof(bool))
            return new Typed<bool>(member, 1, static v => v.X >= 0.5f, static v => new Vector4(v ? 1 : 0, 0, 0, 0));
        // An enum over int passes as a plain int, as both look alike to the emitted code; one over
        // byte ends at null. Halves round to the even number: 2.5 gives 2, 3.5 gives 4.
        if (type == typeof(int) || (type.IsEnum && Enum.GetUnderlyingType(type) == typeof(int)))
            return new Typed<int>(member, 1, static v => (int)MathF.Round(v.X), static v => new Vector4(v, 0, 0, 0));
        if (type == typeof(Vector2))
            return new Typed<Vector2>(member, 2, static v => new Vector2(v.X, v.Y), static v => new Vector4(v, 0, 0));
        if (type == typeof(Vector3))
            return new Typed<Vector3>(member, 3, static v => v.AsVector3(), static v => new Vector4(v, 0));
        if (type == typeof(Vector4)) return new Typed<Vector4>(member, 4, static v => v, static v => v);
        if (type == typeof(Color)) return new Typed<Color>(member, 4, Color.FromVector, static v => v.ToVector());
        return null;
    }

    sealed class Typed<T>(MemberInfo member, int parts, Func<Vector4, T> fromNumbers, Func<T, Vector4> toNumbers)
        : ClipProperty(parts)
    {
        readonly Func<object, T> get = Access<Func<object, T>>(member, isWrite: false);
        readonly Action<object, T> set = Access<Action<object, T>>(member, isWrite: true);

        public override Vector4 Get(object owner) => toNumbers(get(owner));
        public override void Set(object owner, Vector4 value) => set(owner, fromNumbers(value));

        static TCall Access<TCall>(MemberInfo member, bool isWrite) where TCall : Delegate
        {
            // Skipping visibility checks lets the code reach private members. Nothing converts the
            // value between T and the member's type, so Of must pair types that share one form in
            // IL.
            var method = isWrite
                ? new DynamicMethod(member.Name, null, [typeof(object), typeof(T)], member.Module, skipVisibility: true)
                : new DynamicMethod(member.Name, typeof(T), [typeof(object)], member.Module, skipVisibility: true);
            var code = method.GetILGenerator();
            code.Emit(OpCodes.Ldarg_0);
            // Fails with InvalidCastException when the owner isn't of the declaring class.
            code.Emit(OpCodes.Castclass, member.DeclaringType!);
            if (isWrite) code.Emit(OpCodes.Ldarg_1);
            if (member is FieldInfo field) code.Emit(isWrite ? OpCodes.Stfld : OpCodes.Ldfld, field);
            else if (member is PropertyInfo property)
                code.Emit(OpCodes.Callvirt, (isWrite ? property.GetSetMethod(true) : property.GetGetMethod(true))!);
            code.Emit(OpCodes.Ret);
            return method.CreateDelegate<TCall>();
        }
    }
}
