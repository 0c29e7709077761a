/*
 * Fills the shared table of on-screen texts with Vietnamese. The class derives from TextTable, so
 * loadTexts can name the table's static fields without a prefix. TextTable.selectLanguage stores
 * the language number and, for 0, reaches loadTexts through its fillers array. All languages write
 * to the same fields, so the filler that ran last decides what is shown. A text copied out of the
 * table before a switch stays in the old language until it is read again.
 */
namespace Quorvane.Text;

/// <summary>The Vietnamese texts.</summary>
public abstract class VietnameseTexts : TextTable
{
    /// <summary>
    /// Entry 0 of TextTable.fillers, so it has to stay static, take nothing and return nothing to
    /// fit Action. Called directly, it changes the texts but leaves TextTable.language as it was.
    /// No value here is read back from the table, so the order of the assignments is free. Nothing
    /// is cleared first: a field dropped from this method would go on showing what another
    /// language's filler had put there.
    /// </summary>
    public static void loadTexts()
    {
        goLearnSkill = "Hãy đến gặp Lão sư Phong (Trái đất) để học kỹ năng";
        goUpgradeSkill = "Khi thuần thục tối đa, hãy đến gặp Lão sư Phong (Trái đất) để nâng cấp kỹ năng";
        proficiency = "Thuần thục";
        deleteAccount = "Xóa tài khoản";
        gemBuyLimitToday = "Hôm nay bạn đã mua nhiều ngọc rồi. Hẹn bạn ngày mai nhé!";
        // The text names both currencies, and "hồng ngọc" (ruby) contains "ngọc" (gem). A search
        // and replace on the shorter word would change both.
        consignRubyNotice = "Khi bán được, bạn sẽ nhận hồng ngọc chứ không phải ngọc. Bạn có muốn ký gửi tiếp không?";
        equip = "Sử dụng";
        unlock = "Mở khóa";
        collectionBook = "Sổ sưu tầm";
        notEnough = "Bạn không đủ";
        buyMoreGems = "Mua thêm ngọc";
        functionMaintenance = "Chức năng đang bảo trì";
        // Carries a space on both sides because it stands between a name and a number: "X" + " cấp
        // " + 3 gives "X cấp 3". Trimming it would run the words together.
        levelPrefix = " cấp ";
        luckyNumberResult = "Kết quả con số may mắn";
        autoReborn = "Tự động hồi sinh";
        autoFunction = "Chức năng tự động";
        continuePlay = "Chơi tiếp";

        discipleAttack = "Tấn công";
        discipleProtect = "Bảo vệ";
        discipleFollow = "Đi theo";
        discipleStatus = "Trạng thái";
        discipleGoHome = "Về nhà";
        disciple = "Đệ tử";

        connectFail = "Máy chủ tắt hoặc mất sóng";
        recordsNotKept = "Ổ đĩa không lưu được dữ liệu. Đóng trò chơi là mất những gì nó ghi nhớ, kể cả nhân vật khách.";
        accountTypedAgain = "Muốn chơi lại tài khoản đang lưu, bạn sẽ phải nhập lại tên và mật khẩu của nó. Bắt đầu trò chơi mới chứ?";
        lowGraphics = "Cấu hình thấp";
        highGraphics = "Cấu hình cao";
        abracadabra = "Úm ba la xì bùa...";
        betterLuckNextTime = "Chúc bạn may mắn lần sau nhé";
        congratulationsDear = "Chúc mừng bạn nhé";
        // The captions for on, off and the plain name are the same words, so the caption alone
        // does not tell the state. The sound messages below do have separate wordings.
        turnOnAnalog = "Bàn phím ảo";
        turnOffAnalog = "Bàn phím ảo";
        analog = "Bàn phím ảo";
        securityPassword = "Mã bảo vệ";
        enterSecurityPassword = "Nhập mã bảo vệ";
        // States the whole rule, six digits. Further down the same rule is split in two:
        // passwordLengthRule speaks of the length and privatePasswordDigits of the digits. A new
        // length has to be written in both places.
        securityPasswordRule = "Mã bảo vệ phải gồm 6 chữ số";
        registerProtect = "Đăng kí để bảo vệ tài khoản";
        sound = "Âm thanh";
        soundOption = "Âm thanh";
        soundTurnedOn = "Đã bật âm thanh";
        soundTurnedOff = "Đã tắt âm thanh";

        registering = "Đang đăng ký";
        sendingMessage = "Đang gửi tin nhắn";
        messageSentWait = "Đã gửi tin nhắn, vui lòng chờ tin xác nhận";
        messageNotDelivered = "Không thể gửi tin nhắn. Vui lòng kiểm tra tài khoản điện thoại rồi khởi động lại game";
        messageDelivered = "Tin nhắn đã đến nơi";
        cannotSendMessage = "Không thể gửi tin nhắn";
        predictMessageSent = "Đã gửi tin nhắn dự đoán";
        messageSendFailed = "Gửi tin nhắn thất bại";
        passwordLengthRule = "Mã bảo vệ phải gồm 6 ký tự";
        privatePasswordDigits = "Mã bảo vệ chỉ được gồm chữ số";
        enterPrivatePassword = "Nhập mã bảo vệ";

        changeAccount = "Đổi tài khoản";
        // First half of a question; the server's name goes between it and playedBeforeEnd. With
        // server "X" the end reads "... ở máy chủ X phải không?", the spaces on either side of the
        // name coming from these two texts.
        playedBeforeAtServer = "Bạn đã từng chơi và có tài khoản Quorvane Online ở máy chủ ";
        playedBeforeEnd = " phải không?";
        noEmailOrPhone = "Bạn chưa nhập email hoặc số di động.";
        noPassword = "Bạn chưa nhập mật khẩu";
        // Worded as more than 5 characters, so by this text 5 is too short and 6 is enough. The
        // character name rule further down is worded differently, as at least 5.
        accountNameTooShort = "Tên tài khoản phải nhiều hơn 5 ký tự";
        // Shows the two accepted ways to write one kind of number: ten digits with a leading 0, or
        // the country code 84 in place of that 0, which makes eleven.
        invalidPhone = "Số di động không hợp lệ. Xin nhập theo mẫu 0912345678 hoặc 84918765432";
        invalidEmail = "Email không hợp lệ. Xin nhập theo mẫu gio@example.com hoặc dieu@example.org";
        // The line breaks are set by hand inside the caption. selectServerCaption and selectServer
        // below hold the same words with and without a break, so a change of wording concerns
        // both.
        registerNewAccount = "Đăng ký\ntài khoản\nmới";
        selectServerCaption = "Chọn\nmáy chủ";
        selectServer = "Chọn máy chủ";
        forgotPassword = "Quên M.khẩu";
        password = "Mật khẩu";
        // One entry for each line on screen. The sentence runs on from the first entry to the
        // second, so the two are translated together.
        noAccountHint = ["Bạn chưa có tài khoản? Xin", "chọn mục đăng ký."];

        message = "Tin nhắn";
        messageTab = ["Tin", "nhắn"];
        noMessage = "Chưa có tin nhắn";
        cancelProtectConfirm = "Bạn có muốn hủy bảo vệ tài khoản không?";
        // Ends in a line break, so whatever is joined to it starts on a line of its own.
        recoverAccountCheck = "Kiểm tra chính xác để lấy lại được tài khoản nếu sau này quên mật khẩu\n";

        phoneNumber = "Số di động";
        email = "Địa chỉ mail";
        accShort = "TK";
        pwdShort = "MK";
        // Ends in a space because the site's address is joined after it.
        recoverPasswordSite = "Để lấy lại mật khẩu, xin vui lòng vào website ";
        gameTitle = "Quorvane";

        character = "Nhân vật";
        account = "Tài khoản";
        accountServer = "Máy chủ";
        noCharacterName = "Bạn chưa nhập tên nhân vật";
        // Together with charNameTooLong this tells the player the range 5 to 15, both ends
        // included. The numbers are plain words here; the limits themselves are not checked or set
        // by this table.
        charNameTooShort = "Tên nhân vật quá ngắn (ít nhất 5 kí tự)";
        charNameTooLong = "Tên nhân vật không được quá 15 kí tự";
        charMustRename = "Bạn cần đổi tên nhân vật";
        characterName = "Tên nhân vật";

        login = "Đăng nhập";
        loginShort = "Vào";
        registerCmd = "Đăng ký";
        wait = "Chờ";
        pleaseWait = "Xin chờ";
        connecting = "Đang kết nối";
        loggingIn = "Đang đăng nhập";
        // The space at the end of this text and of downloading keeps a value joined after it apart
        // from the words.
        loading = "Đang nạp... ";
        downloading = "Đang tải ";
        selectServerCmd = "Chọn máy chủ";
        errorRestart = "Có lỗi xảy ra, xin vui lòng khởi động lại game.";
        lostConnection = "Mất kết nối tới máy chủ ";
        cannotConnect = "Chưa kết nối được, xin kiểm tra lại 3G hoặc Wifi";
        update = "Cập nhật";
        changeZone = "Đổi khu vực";
        selectZone = "Chọn khu vực";
        websiteForum = "Website\ndiễn đàn";

        server = "Máy chủ";
        planet = "Hành tinh";

        charTabNames = ["Hành trang", "Kỹ năng", "Tiềm năng", "Thông tin", "Trang bị"];
        // The labels are found by position: the race is at index 1 and the hair at index 2, each
        // ending in a colon and a space for the chosen name.
        createCharLabels = ["", "Dân tộc: ", "Tóc: "];
        // The client type is read once, while this method runs. It must be set before the language
        // is selected, and a later change shows only after the texts are loaded again. Both
        // branches hold three names, so an index from 0 to 2 fits either.
        raceNames = SystemUtil.clientType == 7
            ? ["Rồng đất", "Rồng xanh", "Rồng đỏ"]
            : ["Trái đất", "Veridan", "Korrath"];
        // Ten entries, and those at index 4 and index 8 read the same. A choice has to be told by
        // its index: a search for the text "Mời vào bang" would stop at 4 and not reach 8.
        playerMenu =
        [
            "Thách đấu",
            "Luyện tập",
            "PK",
            "Kết bạn",
            "Mời vào bang",
            "Hồi phục",
            "Thông tin",
            "Chat riêng",
            "Mời vào bang",
            "Chặn lời mời bang",
        ];
        // Each tab is a pair of words, one above the other. mainTabsClan puts the clan tab in at
        // index 3, so the functions tab is at 3 here but at 4 there. An index kept from one list
        // does not fit the other from that point on.
        mainTabs = [["Nhiệm", "vụ"], ["Hành", "trang"], ["Kỹ", "năng"], ["Chức", "năng"]];
        mainTabsClan = [["Nhiệm", "vụ"], ["Hành", "trang"], ["Kỹ", "năng"], ["Bang", "hội"], ["Chức", "năng"]];
        // discipleTabsShort is this list without its last tab. Indexes 0 and 1 mean the same in
        // both, and index 2 exists only here.
        discipleTabs = [["Đệ", "tử"], ["Trạng", "thái"], ["Hành", "trang"]];
        discipleTabsShort = [["Đệ", "tử"], ["Trạng", "thái"]];
        // Ordered as the keys lie on a keyboard, with 0 last: index 0 is key 1, index 8 is key 9
        // and index 9 is key 0.
        addKeyLabels =
        [
            "Gán\nphím 1",
            "Gán\nphím 2",
            "Gán\nphím 3",
            "Gán\nphím 4",
            "Gán\nphím 5",
            "Gán\nphím 6",
            "Gán\nphím 7",
            "Gán\nphím 8",
            "Gán\nphím 9",
            "Gán\nphím 0",
        ];
        // Here the key is the index plus 7: index 0 is key 7 and index 4 is key 11. The list is
        // filled up to ten entries, the same length as addKeyLabels, so an index valid there stays
        // in range here.
        addKey7to11Labels = ["Gán\nphím 7", "Gán\nphím 8", "Gán\nphím 9", "Gán\nphím 10", "Gán\nphím 11", "", "", "", "", ""];

        skillNoPoints = "Kỹ năng này chưa được cộng điểm";
        outOfBeans = "Bạn đã hết đậu thần, hãy về nhà thu hoạch thêm";
        alreadyInZone = "Bạn đang ở khu vực này";
        // The first three entries are pieces of one sentence: 0, a name, 1, a place, 2. With X and
        // Y it reads "Hãy tìm X ở Y để nhận nhiệm vụ." Entry 3 is a full sentence for a player
        // with no quest left and is not joined to the others.
        questFindParts =
        [
            "Hãy tìm ",
            " ở ",
            " để nhận nhiệm vụ.",
            "Bạn đã hoàn thành mọi nhiệm vụ của phiên bản này, xin chờ phiên bản sắp tới.",
        ];
        // Entry 0 is the heading, "exhausted", and the choices start at index 1: wait, go home,
        // revive at once. The price of one gem is typed into the last caption, so a new price has
        // to be typed here too.
        exhaustedMenu = ["Kiệt sức", "Chờ", "Về\nnhà", "Hồi sinh\nngay\n(1 ngọc)"];
        mapTabs = ["Bản đồ", "Nhiệm vụ", "Bang hội"];
        // Whole sentences that do not depend on one another, so tips can be added or moved freely
        // as far as the wording goes. Some state game rules in figures, such as 10 beans carried
        // or 100% HP restored; these are plain text and do not follow the rules when they change.
        gameTips =
        [
            "Đậu thần giúp hồi phục HP và KI ngay lập tức",
            "Bạn chỉ mang theo được 10 hạt đậu thần. Muốn có thêm, hãy xin bạn cùng bang",
            "Khi đủ điểm tiềm năng, bạn học được mọi kỹ năng miễn phí ở chỗ Lão sư Phong",
            "Hết KI thì bạn không bay và không dùng kỹ năng được",
            "Đánh quái cùng bạn trong bang được nhiều điểm tiềm năng hơn luyện một mình",
            "Luyện tập với bạn bè ở khu vực phù hợp được nhiều điểm tiềm năng hơn đánh quái",
            "Đậu thần được nâng cấp sẽ hồi phục nhiều HP và KI hơn",
            "Đăng nhập mỗi ngày để nhận ngọc miễn phí",
            "Đùi gà hồi 100% HP và KI. Cà chua hồi 100% KI. Cà rốt hồi 100% HP",
            "Cây đậu thần vẫn ra hạt sau một thời gian, cả khi bạn không chơi",
            "Ba ngày không đăng nhập, sức mạnh của bạn sẽ giảm vì lười luyện tập",
            "Thể lực giảm khi đánh quái và tăng lại khi bạn nghỉ",
            "Hết ngọc rồi? Hãy tìm thương lái Sáu Gùi",
        ];
        joinClassQuest = "Sau khi vào lớp, bạn sẽ nhận nhiệm vụ từ thầy hiệu trưởng";

        serialNumber = "Số seri";
        cardCode = "Mã thẻ";
        payCardNetworks = "Nạp thẻ Vina, Mobi, Viettel, Gate";
        payCard = "Nạp thẻ";
        enterSerialNumber = "Vui lòng nhập số serial";
        enterCardCode = "Vui lòng nhập mã code";
        // Short units for large sums: 2 tỷ is 2,000,000,000 and 5 tr is 5,000,000.
        billionShort = "tỷ";
        millionShort = "tr";

        menu = "Menu";
        close = "Đóng";
        on = "Bật";
        off = "Tắt";
        enable = "Kích hoạt";
        clear = "Xóa";
        view = "Xem";
        continueCmd = "Tiếp tục";
        next = "Tiếp";
        use = "Sử dụng";
        autoUse = "Auto Sử dụng";
        sort = "Sắp xếp";
        yes = "Có";
        no = "Không";
        exitCmd = "Thoát";
        chat = "Chat";
        revenge = "Trả thù";
        ok = "OK";
        retry = "Thử lại";
        uncheck = "Bỏ chọn";
        remember = "Nhớ";
        accept = "Đồng ý";
        cancel = "Hủy";
        select = "Chọn";
        enter = "Vào";
        openLink = "Mở link";
        confirmQuit = "Bạn có muốn thoát trò chơi không?";
        newCharacter = "Tạo mới";
        // Reads "close", the same word as the field close, and not "go back".
        back = "Đóng";
        locked = "Đã khóa";
        kill = "Đánh";
        killBoss = "Hạ trùm";
        noLock = "Không khóa";

        // The three currencies are in lower case, so they can follow a number inside a sentence.
        gold = "vàng";
        gem = "ngọc";
        ruby = "hồng ngọc";

        // The number goes after this text, while attacksYou begins with a space because the
        // attacker's name goes before it.
        pkPointIs = "Điểm PK của bạn là ";
        attacksYou = " tấn công bạn";
        notEnoughKi = "Bạn không đủ KI để sử dụng";
        youReceived = "Bạn nhận được";

        // The units of time have no spaces of their own. Whoever joins them to a number, or to
        // ago, has to add them: "3 giờ trước".
        month = "tháng";
        week = "tuần";
        day = "ngày";
        hour = "giờ";
        second = "giây";
        minute = "phút";
        youLearnt = "Bạn đã học được ";

        rank = "Hạng";
        activePoint = "Điểm năng động";

        friends = "Bạn bè";
        enemy = "Kẻ thù";
        noFriend = "Bạn chưa có bạn bè nào";
        worldChat = "Chat thế giới";

        changeFlag = "Đổi cờ";
        // The words shown here and in whoToChoose do not follow the field names. Go by the text
        // when looking for the caption on screen.
        notification = "Menu MOD";
        whoToChoose = "Mini game";

        option = "Cấu hình";
        high = "Cao";
        medium = "Vừa";
        low = "Thấp";
        increaseResolution = "Tăng\nđộ nét\n(máy mạnh)";
        decreaseResolution = "Giảm\nđộ nét\n(máy yếu)";
        serverNotice = "Thông báo từ máy chủ";
        serverNotice2 = "Thông báo từ máy chủ";
        bigScreen = "Màn hình lớn";
        smallScreen = "Màn hình nhỏ";
        exitToResize = "Bạn cần thoát trò chơi để đổi kích thước màn hình. Thoát ngay bây giờ?";
        exitToRedraw = "Bạn cần thoát trò chơi để đổi cấu hình. Thoát ngay bây giờ?";

        specialAura = "Hào quang đặc biệt";
        specialAura2 = "Hào quang đặc biệt";
        powerAura = "Hào quang sức mạnh";
        powerAura2 = "Hào quang sức mạnh";
        hideAccessories = "Ẩn phụ kiện";
        showAccessories = "Hiện phụ kiện";

        chest = "Rương đồ";
        chestTab = ["Rương", "đồ"];
        inventoryTab = ["Hành", "trang"];
        combineTab = ["Kết", "hợp"];
        mapTab = ["Bản", "đồ"];
        giveItemTab = ["Đồ", "giao"];
        receiveItemTab = ["Đồ", "nhận"];
        zoneTab = ["Khu", "vực"];

        zone = "Khu vực";
        map = "Bản đồ";
        receiveItem = "Đồ nhận";
        item = "Item";
        give = "Giao";
        receive = "Nhận";
        receiveAll = "Nhận hết";
        noMapForArea = "Khu vực này chưa có bản đồ";
        goFlashingPoint = "Hãy đến điểm nhấp nháy trên bản đồ để làm nhiệm vụ";

        // These three name the races as raceNames does when the client type is not 7, and they do
        // not look at the client type themselves. Each ends in a line break, so the text joined
        // after it moves to the next line.
        earthRaceOnly = "Chỉ dành cho Trái đất\n";
        veridanRaceOnly = "Chỉ dành cho Veridan\n";
        korrathRaceOnly = "Chỉ dành cho Korrath\n";

        expire = "Hết hạn";
        powerRequired = "Sức mạnh yêu cầu";
        yourPower = "Sức mạnh của bạn";
        used = "Đã dùng";
        placeUnit = "chỗ";
        forever = "Vĩnh viễn";
        notUpgraded = "Chưa nâng cấp";
        cannotUpgrade = "Không nâng cấp được";

        upgrade = "Nâng cấp";
        upgrading = "Đang nâng cấp";

        addShortcut = "Gán\nphím tắt";
        // The number of the slot follows the closing space: with 3 the caption is "Vào ô" and
        // below it "thứ 3".
        intoPlace = "Vào ô\nthứ ";
        moveToChestCaption = "Cất vào rương";
        moveToChest = "Cất vào rương";
        pressHashToChat = "Nhấn # để chat";
        pressCToChat = "Nhấn c để chat";

        talk = "Nói chuyện";
        miss = "Hụt";
        donate = "Cho";
        receiveCmd = "Nhận";
        doubleTap = "Chạm 2 lần";
        canHarvest = "Có thể thu hoạch";
        // This text and pressHashToAccept leave the bracket open. Whatever is joined after them
        // has to bring the closing one.
        pressYToAccept = "Nhấn Y để đồng ý (";
        pressHashToAccept = "Nhấn # để đồng ý (";
        restartToUpdate = "Xin khởi động lại game để cập nhật dữ liệu";

        online = "Đang online";
        offline = "Đã offline";
        makeFriend = "Kết bạn";
        chatPlayer = "Chat riêng";
        chatWith = "Chat với";
        capsuleDonate = "Capsule đã góp";
        personalCapsule = "Capsule cá nhân";
        clanCapsule = "Capsule bang";
        giveBean = "Cho đậu";
        receiveBean = "Nhận đậu";
        requestBean = "Xin đậu thần";
        timesSuffix = " lần";
        received = "Đã nhận";

        power = "Sức mạnh";
        joinDate = "Ngày gia nhập";
        clanLeader = "Bang chủ";
        clanCoLeader = "Phó bang";
        powerPoints = "Điểm sức mạnh";
        member = "Thành viên";

        memberTab = ["Thành", "viên"];
        chatClanTab = ["Chat", "bang"];
        leaveClanTab = ["Rời", "bang"];
        createClanTab = ["Lập", "bang"];
        findClanTab = ["Tìm", "bang"];
        // sloganTab and iconTab hold a single entry, unlike the pairs around them. Code that draws
        // these tabs must go by the length of the list and not count on two lines.
        sloganTab = ["Khẩu hiệu"];
        iconTab = ["Biểu tượng"];
        requestBeanTab = ["Xin", "đậu"];

        clanLevel = "Cấp";
        clanBirthday = "Ngày lập bang";
        clanList = "Danh sách bang";
        create = "Lập";
        find = "Tìm";
        leave = "Rời";
        notInClan = "Bạn chưa vào bang nào";
        // One sentence group broken by hand into five lines, one entry each. Nothing here wraps by
        // itself, so a longer translation needs further entries or shorter lines.
        onlyMemberNotice =
        [
            "Bạn là thành viên duy nhất",
            "của bang này.",
            "Sẽ có người xin vào bang.",
            "Bạn cũng có thể chọn người chơi khác",
            "để mời họ vào bang",
        ];

        enterClanName = "Nhập tên bang cần tìm";
        clanName = "Tên bang";
        clanChat = "Chat bang";
        enterNewClanName = "Nhập tên bang mới";
        enterClanSlogan = "Nhập khẩu hiệu bang";
        // The clan's name follows the closing space. The text has no question mark, so that too
        // has to come after the name.
        askJoinClan = "Bạn có muốn xin vào bang ";
        selectClanIcon = "Chọn biểu tượng bang";
        requestJoin = "Xin vào bang";

        viewClanMembers = "Xem\nthành viên";
        promoteCoLeader = "Phong\nphó bang";
        promoteLeader = "Phong\nbang chủ";
        dismiss = "Giáng chức";
        kickMember = "Đuổi khỏi\nbang";
        pleaseEnterClanName = "Bạn chưa nhập tên bang";
        pleaseEnterSlogan = "Bạn chưa nhập khẩu hiệu bang";
        clanNotFound = "Không tìm thấy bang";
        ago = "trước";
        findingClan = "Đang tìm bang";

        trade = "Giao dịch";
        // The suffix texts begin with a space and follow a player's name. tradeNotLocked and
        // tradeLocked say the same with a capital letter and stand alone.
        notLockedSuffix = " chưa khóa giao dịch";
        tradeNotLocked = "Chưa khóa giao dịch";
        lockedSuffix = " đã khóa giao dịch";
        tradeLocked = "Đã khóa giao dịch";
        lockTrade = "Khóa giao dịch";
        waitOpponentLock = "Chờ đối phương khóa giao dịch";
        pressDone = "Nhấn nút xong";
        throwItem = "Vứt";
        split = "Tách";
        done = "Xong";
        opponent = "Đối phương";
        you = "Bạn";
        // The word lock is a C# keyword, so the field can be named only with the @. The sign is
        // not part of the name, which is still "lock" to reflection. The same holds for base
        // below.
        @lock = "Khóa";
        tradeAmount = "Số vàng giao dịch";
        getOut = "Lấy ra";
        moveOut = "Cất đi";
        useForDisciple = "Dùng cho\nđệ tử";

        withdrawGold = "Rút vàng";
        depositGold = "Gửi vàng";
        transferGold = "Chuyển vàng";
        deposit = "Gửi";
        sale = "Bán";
        saleMany = "Bán nhiều";
        sellAll = "Bán hết";
        buy = "Mua";
        buyMany = "Mua nhiều";
        useMany = "Sử dụng nhiều";
        useByItself = "Thêm vào D/s Auto dùng";
        dontUseByItself = "Xoá khỏi D/s Auto dùng";

        enterMoneyToTrade = "Nhập số vàng muốn giao dịch";
        enterMoney = "Nhập số tiền";
        wrongAmount = "Nhập sai số tiền, vui lòng nhập lại";
        notEnoughMoney = "Bạn không đủ tiền";
        enterTradeQuantity = "Nhập số lượng muốn giao dịch";
        enterQuantity = "Nhập số lượng";
        wrongQuantity = "Nhập sai số lượng, vui lòng nhập lại";
        alreadyHaveItem = "Đã có vật phẩm này rồi";
        unlockBeforeTrade = "Hãy mở khóa trước khi đưa vật phẩm vào giao dịch";

        @base = "Gốc";
        // Same word as need, in lower case for the middle of a sentence. increaseLower and
        // increase, and potentialPts and potentialPoints, are split the same way.
        needLower = "cần";
        need = "Cần";
        free = "Miễn phí";
        freeLine1 = "Miễn phí";
        freeLine2 = "";
        selectItem = "Chọn vật phẩm";
        random = "Ngẫu nhiên";

        hello = "Xin chào";
        whatToBuy = "Cậu muốn mua gì?";
        whatToLearn = "Con muốn học gì?";
        confirmTradeItems = "Bạn có đồng ý giao dịch những vật phẩm này không?";
        learnWith = "Học với";
        buyWith = "Mua với";
        notWhileDying = "Bạn đang kiệt sức, chưa dùng được";
        useForCombine = "Dùng để\nkết hợp";
        useForTrade = "Dùng để\ngiao dịch";
        noGemWorldChat = "Bạn không đủ ngọc để chat thế giới";
        // The price of five gems is fixed in the text and is not taken from any value in the game.
        worldChatCost = "Chat thế giới (5 ngọc)";

        wantsToTrade = " muốn giao dịch với bạn, bạn có đồng ý không ?";
        // Joined as this, the name of the thing, toWord, the new level: "Bạn vừa nâng cấp X lên
        // cấp 3".
        justUpgraded = "Bạn vừa nâng cấp ";
        toWord = " lên cấp ";

        potentialPts = "điểm tiềm năng";
        potentialPoints = "Điểm tiềm năng";
        achievementPoint = "Điểm thành tích";
        increaseLower = "tăng";
        increase = "Tăng";

        // Goes before practiceToEarn, with the points owned between the two and the points needed
        // at the end: "Bạn chỉ có 50 điểm tiềm năng. Hãy luyện tập thêm để có 100".
        youOnlyHave = "Bạn chỉ có ";
        practiceToEarn = " điểm tiềm năng. Hãy luyện tập thêm để có ";
        // Start of a question in five pieces: this, the cost, potentialToAdd, the gain, and one of
        // the five endings below. A cost of 1000 and a gain of 20 with forHp give "Bạn có muốn
        // dùng 1000 điểm tiềm năng để tăng 20 HP không?"
        doYouWantToUse = "Bạn có muốn dùng ";
        potentialToAdd = " điểm tiềm năng để tăng ";
        forHp = " HP không?";
        forKi = " KI không?";
        forAttack = " tấn công không?";
        forArmor = " giáp không?";
        forCritical = " chí mạng không?";
        // Goes with upgradeForFree: the points come between them and the name of what is upgraded
        // comes after. buyRecipesHint can follow directly, as it opens with the full stop that
        // ends this sentence.
        whenYouHave = "Khi có ";
        upgradeForFree = " điểm tiềm năng, bạn được nâng cấp miễn phí ";
        buyRecipesHint = ". Bạn cũng có thể mua sách của Sáu Gùi để học nhanh";

        hp = "HP";
        ki = "KI";
        attack = "Tấn công";
        armor = "Giáp";
        vitality = "Thể lực";
        critical = "Chí mạng";

        skillLevel = "Cấp";
        kiConsume = "KI tiêu hao: ";
        cooldown = "Hồi chiêu";
        millisecond = "mili giây";
        maxLevelReached = "Đã đạt cấp tối đa";
        nextLevelRequired = "Cấp kế tiếp cần ";
        potential = "tiềm năng";
        notLearnt = "Chưa học";
        require = "Yêu cầu ";
        learn = "Học";

        // The gains of 20, 20 and 1 are words, not values, so a change of these steps in the game
        // does not reach them. The second is called Mp in the field name, but the player reads KI.
        gain20Hp = "để tăng 20 HP";
        gain20Mp = "để tăng 20 KI";
        gain1Power = "để tăng 1 điểm sức đánh";

        // Three groups of three names, chosen by the same client type test as raceNames, so both
        // lists switch together. Both branches keep the same shape: a pair of indexes such as
        // [2][0] is valid in either, giving "Mây trôi" for client type 7 and "Xoăn bông"
        // otherwise.
        hairStyleNames = SystemUtil.clientType == 7
            ? [["Cánh diều", "Dải lụa", "Gợn sóng"], ["Dương xỉ", "Hoa sen", "Chồi non"], ["Mây trôi", "Gió bão", "Sừng cừu"]]
            : [["Búi tó", "Tết bím", "Tóc ngắn"], ["Tóc lá", "Cánh hoa", "Mầm non"], ["Xoăn bông", "Xoăn dài", "Sừng cong"]];
        hpKiFull = "HP và KI đã đầy, chưa cần đậu thần";

        questPlace = "Nơi làm nhiệm vụ";
        noQuest = "Chưa có nhiệm vụ";
        completeReward = "Hoàn thành, thưởng ";
        achievementQuest = "Nhiệm vụ thành tích";
        equipment = "Trang bị";
        whatToDo = "Bạn muốn làm gì?";

        select2 = "Chọn";
        select3 = "Chọn";
        selectDestination = "Chọn nơi muốn đến";
        hideWorldChat = "Chọn để ẩn kênh thế giới";
        showWorldChat = "Chọn để hiện kênh thế giới";

        playGame = "Chơi game";
        noEnemy = "Bạn chưa có kẻ thù nào";
        consign = "Ký gửi";
        consignGoldCaption = "Ký gửi\nbằng vàng";
        consignGemCaption = "Ký gửi\nbằng ngọc";
        consignByGold = "Ký gửi bằng vàng";
        consignByGem = "Ký gửi bằng ngọc";
        cancelConsign = "Hủy\nký gửi";
        getMoney = "Nhận\ntiền";

        selling = "Đang bán";
        sold = "Đã bán";
        quantity = "Số lượng";
        upTop = "Lên đầu";
        page = "Trang";
        pullDownMore = "Kéo xuống để xem thêm";
        pullUpMore = "Kéo lên để xem thêm";
        noItemsToBuy = "Chưa có vật phẩm nào để mua";

        recharge = "Nạp ngọc";
        rechargeQuestFirst = "Bạn chỉ nạp được sau khi hoàn thành nhiệm vụ tìm ngọc gió sáu sao";
        // A yes or no question that carries the warning itself: the account in play is lost for
        // good by going on. The warning has to survive any shortening of the text.
        changeAccountWarning = "Bạn sẽ mất tài khoản đang chơi và không thể khôi phục được nếu đổi tài khoản khác, bạn có đồng ý không ?";
        registerHint = "Nhập số di động hoặc email, rồi nhập mật khẩu";
        remain = "Còn lại";

        speedUp = "Tăng tốc";
        goToFutureAsk = "Bạn có đến tương lai ngay bây giờ với giá 1 ngọc không ?";
        noAccount = "Chưa có tài khoản";

        downloadToPlay = "Vui lòng tải dữ liệu để chơi";
        cancelDownload = "Hủy";
        download = "Tải dữ liệu";
        clearData = "Xóa dữ liệu";
        // Ends in a space after "you must download again", leaving room for what is joined there.
        clearDataHint = "Bạn cần xóa trong trường hợp có lỗi tải dữ liệu. Khi xóa xong, bạn phải tải lại ";

        newGame = "Chơi mới";
        playAccount = "Chơi TK";
        enterAllInfo = "Vui lòng nhập đủ thông tin";
        notRegistered = "Chưa đăng ký";
        receiveGem = "Nhận ngọc";

        fusion = "Hợp thể";
        // Names what the player gives up, the disciple and its equipment, and what comes back, its
        // power turned into potential. If the outcome of the fusion changes, this text has to
        // change with it.
        fusionForeverConfirm = "Hợp thể vĩnh viễn sẽ làm bạn mất đệ tử cùng trang bị của đệ tử, sức mạnh của đệ tử chuyển thành tiềm năng của bạn. Bạn có đồng ý không?";
        fusionForever = "Hợp thể\nvĩnh viễn";

        luckyNumberWon = "Chúc mừng bạn đã trúng con số may mắn";
        goTo = "Đi đến";
        confirmPickItem = "Bạn có muốn nhặt vật phẩm này không?";
    }
}
