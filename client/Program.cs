using Quorvane.Engine;

if (args.Contains("--help"))
{
    Window.tell(StartOptions.Usage);
    return 0;
}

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
