global using static Quorvane.Art.Palette;
global using static Quorvane.Art.Shapes;
