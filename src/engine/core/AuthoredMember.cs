/*
 * Reads, writes and copies one member of an object, whether it is a field or a property. The two
 * Of methods pick the form: FieldMember goes through the FieldInfo, PropertyMember through
 * delegates made once from the accessors. Copy takes the value from one object, passes it through
 * CopyValue and sets it on the other; for a record, CopyValue calls Copy on its members in turn,
 * so nested values are copied as well. The same CopyMap goes along all the way, as it translates
 * references to engine objects.
 */
using System.Collections;
using System.Reflection;

namespace Vantrel;

/// <summary>One member that content fills: a field or a property with both accessors.</summary>
public abstract class AuthoredMember(string name, Type type, AuthoredAttribute? mark)
{
    public string Name { get; } = name;
    public Type Type { get; } = type;
    /// <summary>
    /// A member without the mark, such as a record's public field, counts as optional.
    /// </summary>
    public bool Optional { get; } = mark?.Optional ?? true;

    public abstract object? Get(object owner);
    public abstract void Set(object owner, object? value);
    public virtual void Copy(object from, object to, CopyMap map) => Set(to, CopyValue(Get(from), map));

    internal static AuthoredMember Of(FieldInfo field) =>
        new FieldMember(field, field.GetCustomAttribute<AuthoredAttribute>());

    /// <summary>
    /// The types are known only at run time, so the generic class is closed by reflection; its
    /// constructor has to keep the single PropertyInfo parameter.
    /// </summary>
    internal static AuthoredMember Of(PropertyInfo property) => (AuthoredMember)Activator.CreateInstance(
        typeof(PropertyMember<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;

    /// <summary>Lists and records are copied through; everything else is shared or turned to its twin.</summary>
    internal static object? CopyValue(object? value, CopyMap map)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject:
                return map.Translate(value);
            case Array array:
                var items = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++) items.SetValue(CopyValue(array.GetValue(i), map), i);
                return items;
            case IList list:
                var copy = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) copy.Add(CopyValue(item, map));
                return copy;
            default:
                if (!AuthoredMembers.IsRecord(value.GetType())) return value;
                // A struct is boxed here and its members are set on that box, so the returned copy
                // carries them.
                var record = Activator.CreateInstance(value.GetType())!;
                foreach (var member in AuthoredMembers.Of(value.GetType())) member.Copy(value, record, map);
                return record;
        }
    }

    sealed class FieldMember(FieldInfo field, AuthoredAttribute? mark)
        : AuthoredMember(field.Name, field.FieldType, mark)
    {
        public override object? Get(object owner) => field.GetValue(owner);
        public override void Set(object owner, object? value) => field.SetValue(owner, value);
    }

    sealed class PropertyMember<TOwner, TValue> : AuthoredMember where TOwner : class
    {
        /// <summary>
        /// Values that need no CopyValue; Copy moves them through the typed delegates without
        /// boxing.
        /// </summary>
        static readonly bool isPlain = typeof(TValue).IsPrimitive || typeof(TValue).IsEnum
            || typeof(TValue) == typeof(string)
            || (typeof(TValue).IsValueType && !AuthoredMembers.IsRecord(typeof(TValue)));
        readonly Func<TOwner, TValue> get;
        readonly Action<TOwner, TValue> set;

        public PropertyMember(PropertyInfo property)
            : base(property.Name, property.PropertyType, property.GetCustomAttribute<AuthoredAttribute>())
        {
            // True admits accessors that aren't public. The owner becomes the delegate's first
            // argument, which for a struct would have to go by reference; hence TOwner is held to
            // classes.
            get = property.GetGetMethod(true)!.CreateDelegate<Func<TOwner, TValue>>();
            set = property.GetSetMethod(true)!.CreateDelegate<Action<TOwner, TValue>>();
        }

        public override object? Get(object owner) => get((TOwner)owner);
        public override void Set(object owner, object? value) => set((TOwner)owner, (TValue)value!);

        public override void Copy(object from, object to, CopyMap map)
        {
            if (isPlain) set((TOwner)to, get((TOwner)from));
            else base.Copy(from, to, map);
        }
    }
}
