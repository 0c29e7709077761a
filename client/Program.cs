StartOptions options;
try
{
    options = StartOptions.parse(args);
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}

return new Main().run(options);
