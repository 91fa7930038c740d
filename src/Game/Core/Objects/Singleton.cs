namespace Cellora;

/// <summary>The one instance of a class that needs no scene object, made at its first use.</summary>
abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? instance;

    static Singleton() => App.Resetting += () => instance = null;

    public static T Instance => instance ??= new T();
}
