namespace Quorvane.Automation;

// What the player can choose for it.
public sealed partial class AutoSkill
{
    const int ToggleAttack = 1, ToggleHelp = 2, Save = 5, ToggleTargets = 6, ClearTargets = 7, RemoveTarget = 8, AddTarget = 9;

    static readonly Dictionary<int, Action> actions = new()
    {
        [ToggleAttack] = () => ActionMenu.turn("Tự Đánh", autoAttack),
        [ToggleHelp] = () => ActionMenu.turn("Đánh Khi Đệ Cần", attackForDisciple),
        [Save] = () => ModHub.report("Không Hỗ Trợ Lưu Cài Đặt Ở Mục Này!"),
        [ToggleTargets] = () => ActionMenu.turn("Đánh Chuyển Mục Tiêu", switchTargets),
        [ClearTargets] = clearTargets,
        [RemoveTarget] = () => changeTargets(targetList.removeElement, "Đã Xóa "),
        [AddTarget] = () => changeTargets(targetList.addElement, "Đã Thêm "),
    };

    public void perform(int actionId, object? parameter)
    {
        if (actions.TryGetValue(actionId, out Action? action))
            action();
    }

    public static void openMenu()
    {
        var entries = new ObjectList<CommandButton>();
        add(ToggleAttack, ActionMenu.withStatus("Tự Đánh", autoAttack));
        add(ToggleHelp, ActionMenu.withStatus("Đánh Khi Đệ Cần", attackForDisciple));
        add(Save, ActionMenu.withStatus("Lưu Cài Đặt", false));
        add(ToggleTargets, ActionMenu.withStatus("Đánh Chuyển Mục Tiêu", switchTargets));
        if (targetList.size() > 0)
            add(ClearTargets, "Clear Danh Sách Chuyển Mục Tiêu");
        if (Char.myCharacter().charFocus is { } focus && targetList.contains(focus))
            add(RemoveTarget, "Xóa Khỏi Danh Sách Chuyển Mục Tiêu");
        else if (Char.myCharacter().charFocus != null)
            add(AddTarget, "Thêm Vào Danh Sách Chuyển Mục Tiêu");
        GameCanvas.menu.open(entries, 3);

        void add(int action, string caption) => entries.addElement(new CommandButton(caption, getInstance(), action, null));
    }

    static void clearTargets()
    {
        targetList.removeAllElements();
        ModHub.report("Đã Xóa Danh Sách Đánh Chuyển Mục Tiêu!");
    }

    static void changeTargets(Action<Char> change, string report)
    {
        if (Char.myCharacter().charFocus is not { } focus)
            return;
        change(focus);
        ModHub.report($"{report}{focus.name} [{focus.charId}]");
    }
}
