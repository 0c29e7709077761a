namespace Quorvane.Engine;
static class Placeholder;
