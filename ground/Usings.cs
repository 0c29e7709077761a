global using Quorvane.Graphics;
global using Quorvane.Net;
global using Quorvane.Platform;
global using Quorvane.Text;
