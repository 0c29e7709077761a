using System.Reflection;
using System.Runtime.CompilerServices;
using Quorvane.Engine;

namespace Quorvane.App;

/// <summary>Compiles the program's methods while the logo stands: compiled at their first call, they would hold up the first steps in the game.</summary>
static class EarlyCompiler
{
    const BindingFlags OwnMembers = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void start() => new Thread(compileAll) { Name = "compile", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>This runs nothing of the program, static constructors neither.</summary>
    static void compileAll()
    {
        foreach (var assembly in (Assembly[])[typeof(Main).Assembly, typeof(RecordStore).Assembly, typeof(Window).Assembly])
            foreach (var type in assembly.GetTypes().Where(type => !type.IsAssignableTo(typeof(Delegate))))
                foreach (var method in type.GetMethods(OwnMembers).Concat<MethodBase>(type.GetConstructors(OwnMembers)))
                    if (!method.IsAbstract && !method.ContainsGenericParameters)
                        compile(method);
    }

    static void compile(MethodBase method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception e)
        {
            // whoever calls it will see; nobody may
            DebugLog.logError(e.Message);
        }
    }
}
