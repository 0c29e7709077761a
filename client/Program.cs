using Quorvane.Engine;

StartOptions options;
try
{
    options = StartOptions.parse(args);
}
catch (ArgumentException e)
{
    Window.tellProblem(e.Message);
    return 2;
}

return new Main().run(options);
