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

        new() { menu = training, id = 7, caption = "TDLT", hidesState = true, reopensMenu = true, chatLine = "tdlt", turns = AutoKillConfig.trainingOn, report = "Tự Động Luyện Tập:\n", tabRow = 4, tabCaption = "Tàn Sát" },
        new() { menu = training, id = 8, caption = "Né Siêu Quái", reopensMenu = true, turns = AutoKillConfig.avoidSuperMobs },
        new() { menu = training, id = 9, caption = "Dịch Chuyển Đến Quái", reopensMenu = true, turns = AutoSkill.teleportToMonster, report = "Dịch Chuyển Đến Quái:\n" },
        new() { menu = training, id = 10, caption = "Vượt Địa Hình", reopensMenu = true, turns = AutoKillConfig.crossTerrain },

        new() { menu = boss, id = 12, caption = "Thông Báo Boss", turns = ModHub.showBossNotices, tabRow = 2 },
        new() { menu = boss, id = 13, caption = "Đường Kẻ Boss", turns = BossNotice.drawBossLines, tabRow = 3, tabCaption = "Đường Kẻ Tới Boss" },

        new() { menu = other, id = 15, caption = "FPS", state = () => $"[{Main.FPSRate}]", run = ModMenu.fpsPrompt.open },
        new() { menu = other, id = 16, caption = "Auto Hồi Sinh", key = 'e', chatLine = "ahs", turns = AutoReviveAndPickup.autoRevive, tabRow = 7 },
        new() { menu = other, id = 25, caption = "Auto Login", chatLine = "alogin", turns = AutoReviveAndPickup.autoLogin, tabRow = 6 },
        new() { menu = other, id = 26, caption = "Auto Nhặt", state = () => AutoPickup.isPickingAnything ? "[STATUS: ON]" : "[STATUS: OFF]", chatLine = "anhat", turns = AutoPickup.enabled, tabRow = 5 },
        new() { menu = other, id = 27, caption = "Auto Map", run = () => ModMenu.show(travel) },
        new() { menu = other, id = 21, caption = "10 Ô Kỹ Năng", run = SlotSkills.openMenu },
        new() { menu = other, id = 29, caption = "Cài Đặt Nhặt", run = AutoPickup.openMenu },
        new() { menu = other, id = 30, caption = "Ép Sao", turns = BagLookup.armed },

        new() { menu = travel, id = 31, caption = "Đi Đến Map", run = () => AutoMap.gI().perform(AutoMap.ChooseGroup, null) },
        new() { menu = travel, id = 28, caption = "Chọn Nơi Đến", run = XMapController.openDestinations },
        new() { menu = travel, id = 32, caption = "Ăn Đùi Gà", state = stateOf(AutoMap.eatChicken), run = () => AutoMap.gI().perform(AutoMap.ToggleChicken, null) },
        new() { menu = travel, id = 33, caption = "Thu Đậu", state = stateOf(AutoMap.harvestBeans), run = () => AutoMap.gI().perform(AutoMap.ToggleBeans, null) },
        new() { menu = travel, id = 34, caption = "Sử Dụng Capsule", state = stateOf(AutoMap.useCapsule), run = () => AutoMap.gI().perform(AutoMap.ToggleCapsule, null) },
        new() { menu = travel, id = 35, caption = "Lưu Cài Đặt", state = stateOf(AutoMap.saveSettings), run = () => AutoMap.gI().perform(AutoMap.ToggleSaving, null) },

        // by key and chat line only
        new() { caption = "Tự Đánh", key = 'a', chatLine = "ak", turns = AutoSkill.autoAttack },
        new() { key = 'f', run = ModMenu.quickEarring },
        new() { key = 'g', run = ModMenu.inviteToTrade },
        new() { key = 'j', run = AutoMap.goLeftExit },
        new() { key = 'k', run = AutoMap.goCentreExit },
        new() { key = 'l', run = AutoMap.goRightExit },
        new() { key = 'x', run = ModMenu.openMenu },

        // in the panel's tab only
        new() { turns = ModFlags.clearMap, tabRow = 0, caption = "Xóa Map" },
        new() { turns = ModFlags.showPlayerList, tabRow = 1, caption = "Danh Sách Người Chơi", tabReport = "D.sách Nhân Vật: " },
        new() { turns = DiscipleCare.autoDisciple, tabRow = 8, caption = "Auto Up Đệ" },
    ];

    static Func<string> stateOf(Switch it) => () => ModCommand.stateOf(it);
}
