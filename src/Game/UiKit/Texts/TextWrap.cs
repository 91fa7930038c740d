namespace Cellora;

/// <summary>A value that shows itself on a label whenever it changes.</summary>
sealed class TextWrap<T>(Label mesh)
{
    T? myValue;
    Func<T?, string>? customConv;

    public TextWrap(Label mesh, T initVal) : this(mesh) => setValue(initVal);

    public T? Value
    {
        get => myValue;
        set
        {
            if (EqualityComparer<T>.Default.Equals(myValue, value))
                return;
            myValue = value;
            if (customConv is null)
                mesh.From(value);
            else
                mesh.Text = customConv(value);
        }
    }

    /// <summary>Shows it plainly, also when it hasn't changed.</summary>
    public void setValue(T val) => mesh.From(myValue = val);

    /// <summary>For the next changes of <see cref="Value"/>.</summary>
    public void SetCustomConverter(Func<T?, string>? conv) => customConv = conv;
}
