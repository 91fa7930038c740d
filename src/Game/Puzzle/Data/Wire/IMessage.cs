namespace Cellora;

/// <summary>A part of the catalogue that knows its fields in the Protocol Buffers format.</summary>
interface IMessage
{
    void Read(WireReader reader);
    void Write(WireWriter writer);
}
