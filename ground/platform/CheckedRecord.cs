using System.Security.Cryptography;

namespace Quorvane.Platform;

/// <summary>A table with its checksum in a second record: a power cut can leave a file of full length that holds nothing but zeros.</summary>
public static class CheckedRecord
{
    public static void save(string name, sbyte[] table)
    {
        // before the table, so that no new table is ever without one
        RecordStore.saveData(sumName(name), sumOf(table));
        RecordStore.saveData(name, table);
    }

    /// <summary>Null when the record is missing or damaged; one that came without a checksum is taken as it is.</summary>
    public static sbyte[]? load(string name)
    {
        if (RecordStore.loadData(name) is not { } table)
            return null;
        if (RecordStore.loadData(sumName(name)) is not { } sum || sum.AsSpan().SequenceEqual(sumOf(table)))
            return table;
        ErrorLog.line("The record " + name + " is damaged.");
        return null;
    }

    static string sumName(string name) => name + "Sum";

    static sbyte[] sumOf(sbyte[] table) => SHA256.HashData(table.toByteArray()).toSbyteArray();
}
