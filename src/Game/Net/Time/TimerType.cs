namespace Cellora.Net;

/// <summary>A kind of countdown. Those who need some declare them in a class derived from this one.</summary>
class TimerType(int val, string name) : EnumAlt<TimerType>(val, name);
