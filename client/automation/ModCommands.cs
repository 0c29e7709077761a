using static Quorvane.Automation.ModMenuPage;

namespace Quorvane.Automation;

/// <summary>The one table behind menus, keys, chat lines and the panel's tab. A menu has its entries in this order.</summary>
public static class ModCommands
{
    public static readonly ModCommand[] all =
    [
        new() { menu = main, id = 1, caption = "Đổi Khu", phoneOnly = true, key = 'm', run = () => RequestSender.gI().openZoneList() },
        new() { menu = main, id = 2, caption = "Capsule", phoneOnly = true, key = 'c', run = ModMenu.quickCapsule },
        new() { menu = main, id = 5, caption = "Tốc Độ", state = () => $"[{Main.TocDo}]", run = ModMenu.speedPrompt.open },
        new() { menu = main, id = 3, caption = "Auto Skill", run = AutoSkill.openMenu },
        new() { menu = main, id = 4, caption = "Auto Đậu", run = AutoBean.openMenu },
        new() { menu = main, id = 6, caption = "Tàn Sát", run = () => ModMenu.show(training) },
        new() { menu = main, id = 11, caption = "Boss", run = () => ModMenu.show(boss) },
        new() { menu = main, id = 20, caption = "Auto VQMM", run = AutoLuckyWheel.switchOnAndOpenMenu },
        new() { menu = main, id = 14, caption = "Khác", run = () => ModMenu.show(other) },

        new()
        {
            menu = training, id = 7, caption = "TDLT", reopensMenu = true, chatLine = "tdlt",
            turns = AutoKillConfig.trainingOn, report = "Tự Động Luyện Tập:\n",
            tabRow = 4, tabCaption = "Tàn Sát", tabReport = "Tàn Sát: ",
        },
        new()
        {
            menu = training, id = 8, caption = "Né Siêu Quái", state = stateOf(AutoKillConfig.avoidSuperMobs), reopensMenu = true,
            turns = AutoKillConfig.avoidSuperMobs, report = "Né Siêu Quái: ",
        },
        new()
        {
            menu = training, id = 9, caption = "Dịch Chuyển Đến Quái", state = stateOf(AutoSkill.teleportToMonster), reopensMenu = true,
            turns = AutoSkill.teleportToMonster, report = "Dịch Chuyển Đến Quái:\n",
        },
        new()
        {
            menu = training, id = 10, caption = "Vượt Địa Hình", state = stateOf(AutoKillConfig.crossTerrain), reopensMenu = true,
            turns = AutoKillConfig.crossTerrain, report = "Vượt Địa Hình: ",
        },

        new()
        {
            menu = boss, id = 12, caption = "Thông Báo Boss", state = stateOf(ModHub.showBossNotices),
            turns = ModHub.showBossNotices, report = "Thông Báo Boss: ",
            tabRow = 2, tabCaption = "Thông Báo Boss", tabReport = "Thông Báo Boss: ",
        },
        new()
        {
            menu = boss, id = 13, caption = "Đường Kẻ Boss", state = stateOf(BossNotice.drawBossLines),
            turns = BossNotice.drawBossLines, report = "Đường Kẻ Boss: ",
            tabRow = 3, tabCaption = "Đường Kẻ Tới Boss", tabReport = "Đường Kẻ Tới Boss: ",
        },

        new() { menu = other, id = 15, caption = "FPS", state = () => $"[{Main.FPSRate}]", run = ModMenu.fpsPrompt.open },
        new()
        {
            menu = other, id = 16, caption = "Auto Hồi Sinh", state = stateOf(AutoReviveAndPickup.autoRevive), key = 'e', chatLine = "ahs",
            turns = AutoReviveAndPickup.autoRevive, report = "Auto Hồi Sinh: ",
            tabRow = 7, tabCaption = "Auto Hồi Sinh", tabReport = "Auto Hồi Sinh: ",
        },
        new()
        {
            menu = other, id = 25, caption = "Auto Login", state = stateOf(AutoReviveAndPickup.autoLogin), chatLine = "alogin",
            turns = AutoReviveAndPickup.autoLogin, report = "Auto Login: ",
            tabRow = 6, tabCaption = "Auto Login", tabReport = "Auto Login: ",
        },
        new()
        {
            menu = other, id = 26, caption = "Auto Nhặt", state = () => AutoPickup.isPickingAnything ? "[STATUS: ON]" : "[STATUS: OFF]",
            chatLine = "anhat", turns = AutoPickup.enabled, report = "Auto Nhặt: ",
            tabRow = 5, tabCaption = "Auto Nhặt", tabReport = "Auto Nhặt: ",
        },
        new() { menu = other, id = 27, caption = "Auto Map", run = () => ModMenu.show(travel) },
        new() { menu = other, id = 21, caption = "10 Ô Kỹ Năng", run = SlotSkills.openMenu },
        new() { menu = other, id = 29, caption = "Cài Đặt Nhặt", run = AutoPickup.openMenu },
        new() { menu = other, id = 30, caption = "Ép Sao", state = stateOf(BagLookup.armed), turns = BagLookup.armed, report = "Ép Sao: " },

        new() { menu = travel, id = 31, caption = "Đi Đến Map", run = () => AutoMap.gI().perform(AutoMap.ChooseGroup, null) },
        new() { menu = travel, id = 28, caption = "Chọn Nơi Đến", run = XMapController.openDestinations },
        new() { menu = travel, id = 32, caption = "Ăn Đùi Gà", state = stateOf(AutoMap.eatChicken), run = () => AutoMap.gI().perform(AutoMap.ToggleChicken, null) },
        new() { menu = travel, id = 33, caption = "Thu Đậu", state = stateOf(AutoMap.harvestBeans), run = () => AutoMap.gI().perform(AutoMap.ToggleBeans, null) },
        new() { menu = travel, id = 34, caption = "Sử Dụng Capsule", state = stateOf(AutoMap.useCapsule), run = () => AutoMap.gI().perform(AutoMap.ToggleCapsule, null) },
        new() { menu = travel, id = 35, caption = "Lưu Cài Đặt", state = stateOf(AutoMap.saveSettings), run = () => AutoMap.gI().perform(AutoMap.ToggleSaving, null) },

        // by key and chat line only
        new() { key = 'a', chatLine = "ak", turns = AutoSkill.autoAttack, report = "Tự Đánh: " },
        new() { key = 'f', run = ModMenu.quickEarring },
        new() { key = 'g', run = ModMenu.inviteToTrade },
        new() { key = 'j', run = AutoMap.goLeftExit },
        new() { key = 'k', run = AutoMap.goCentreExit },
        new() { key = 'l', run = AutoMap.goRightExit },
        new() { key = 'x', run = ModMenu.openMenu },

        // in the panel's tab only
        new() { turns = ModFlags.clearMap, tabRow = 0, tabCaption = "Xóa Map", tabReport = "Xóa Map: " },
        new() { turns = ModFlags.showPlayerList, tabRow = 1, tabCaption = "Danh Sách Người Chơi", tabReport = "D.sách Nhân Vật: " },
        new() { turns = DiscipleCare.autoDisciple, tabRow = 8, tabCaption = "Auto Up Đệ", tabReport = "Auto Up Đệ: " },
    ];

    static Func<string> stateOf(Switch it) => () => it ? "[ON]" : "[OFF]";
}
