// not the automation: the game hardly knows it, and the few files that do say so
global using Quorvane.App;
global using Quorvane.Game;
global using Quorvane.Graphics;
global using Quorvane.Net;
global using Quorvane.Platform;
global using Quorvane.Screens;
global using Quorvane.Text;
global using Quorvane.World;
// the game's own character, not the letter
global using Char = Quorvane.World.Char;
