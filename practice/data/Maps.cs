namespace Quorvane.Practice;

public sealed record MapKind(int id, Text name);

public static class Maps
{
    public const int Village = 2, Field = 3, Cave = 4;

    public static readonly MapKind[] all =
    [
        new(Village, new("Làng Đón Gió", "Windgate Village", "Desa Gerbang Angin")),
        new(Field, new("Ruộng Diều Bay", "Kite Terraces", "Sawah Layang-Layang")),
        new(Cave, new("Hang Đốm Sáng", "Glimmer Cave", "Gua Kerlip")),
    ];
}
