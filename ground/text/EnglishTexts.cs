namespace Quorvane.Text;

/// <summary>The English texts.</summary>
public abstract class EnglishTexts : TextTable
{
    public static void loadTexts()
    {
        goLearnSkill = "Go to see Master Phong (Earth) to learn skills";
        goUpgradeSkill = "When your proficiency is at its maximum, go to see Master Phong (Earth) to upgrade skills";
        proficiency = "Proficiency";
        deleteAccount = "Delete account";
        gemBuyLimitToday = "You bought many gems today. Let's try again tomorrow!";
        consignRubyNotice = "When the item is sold you will receive rubies, not gems. Do you want to go on consigning it?";
        equip = "Equip";
        unlock = "Unlock";
        collectionBook = "Collection book";
        notEnough = "Not enough";
        buyMoreGems = "Buy more gems";
        functionMaintenance = "This function is under maintenance";
        levelPrefix = " level ";
        luckyNumberResult = "Lucky number results";
        autoReborn = "Auto revive";
        autoFunction = "Auto functions";
        continuePlay = "Continue";

        discipleAttack = "Attack";
        discipleProtect = "Protect";
        discipleFollow = "Follow";
        discipleStatus = "Status";
        discipleGoHome = "Go home";
        disciple = "Disciple";

        connectFail = "Connection failed, please try again";
        recordsNotKept = "The disk can't keep the game's data. When you close the game, it forgets everything, a guest's character too.";
        accountTypedAgain = "To play with the stored account again, you will have to type its name and password. Begin a new game?";
        lowGraphics = "Low graphics";
        highGraphics = "High graphics";
        abracadabra = "Abracadabra...";
        betterLuckNextTime = "Better luck next time";
        congratulationsDear = "Congratulations, my dear";
        turnOnAnalog = "Turn on analog";
        turnOffAnalog = "Turn off analog";
        analog = "Analog";
        securityPassword = "Security password";
        enterSecurityPassword = "Enter security password";
        securityPasswordRule = "Security password must be 6 number.";
        registerProtect = "Register to protect account";
        sound = "Sound";
        soundOption = "Sound";
        soundTurnedOn = "Sound is on";
        soundTurnedOff = "Sound is off";

        registering = "Registering";
        sendingMessage = "Sending message";
        messageSentWait = "Message sent, please wait for the confirming message";
        messageNotDelivered = "The message was not delivered. Please check your phone account and restart the game";
        messageDelivered = "Message delivered";
        cannotSendMessage = "Cannot send message";
        predictMessageSent = "Prediction message sent";
        messageSendFailed = "Sending message failed";
        passwordLengthRule = "Password must be 6 characters length.";
        privatePasswordDigits = "The private password takes digits only";
        enterPrivatePassword = "Enter private password";

        changeAccount = "Change account";
        playedBeforeAtServer = "Did you already play and own a Quorvane Online's account at server ";
        playedBeforeEnd = " before ?";
        noEmailOrPhone = "You have not entered an email or phone number.";
        noPassword = "You have not entered a password";
        accountNameTooShort = "Account name must be longer than 5 character";
        invalidPhone = "Phone number is invalid. Please enter like these following form: 0912345678 or 84918765432";
        invalidEmail = "Email is invalid. Please enter it like gio@example.com or dieu@example.org";
        registerNewAccount = "Register\nnew\naccount";
        selectServerCaption = "Select\nserver";
        selectServer = "Select server";
        forgotPassword = "Lost password";
        password = "Password";
        noAccountHint = ["Didn't have account? Please", "choose register menu."];

        message = "Message";
        messageTab = ["Message", ""];
        noMessage = "No message";
        cancelProtectConfirm = "Do you want to cancel the account protection?";
        recoverAccountCheck = "Please check your account information carefully to recover account, in case forgot password\n";

        phoneNumber = "Phone number";
        email = "Email";
        accShort = "Acc";
        pwdShort = "Pwd";
        recoverPasswordSite = "To get your password back, please visit the website ";
        gameTitle = "Quorvane";

        character = "Character";
        account = "Account";
        accountServer = "Account server";
        noCharacterName = "You have not entered a character name";
        charNameTooShort = "Character name is too short (at least 5 characters)";
        charNameTooLong = "Character name can not longer than 15 characters";
        charMustRename = "Character need to change name";
        characterName = "Character name";

        login = "Log in";
        loginShort = "Log in";
        registerCmd = "Register";
        wait = "Wait";
        pleaseWait = "Please wait";
        connecting = "Connecting";
        loggingIn = "Logging";
        loading = "Loading... ";
        downloading = "Downloading ";
        selectServerCmd = "Select server";
        errorRestart = "Error! please restart game.";
        lostConnection = "Lost connection ";
        cannotConnect = "Cannot connect, please check your mobile data or Wi-Fi connection";
        update = "Update";
        changeZone = "Change zone";
        selectZone = "Select zone";
        websiteForum = "Website\nforum";

        server = "Server";
        planet = "Planet";

        charTabNames = ["Inventory", "Skill", "Potential", "Info", "Equipment"];
        createCharLabels = ["", "People: ", "Hair: "];
        raceNames = SystemUtil.clientType == 7
            ? ["Earth dragon", "Green dragon", "Red dragon"]
            : ["Earth", "Veridanian", "Korrath"];
        playerMenu =
        [
            "Challenge",
            "Practice",
            "PK",
            "Add friend",
            "Invite clan",
            "Recover",
            "Information",
            "Private chat",
            "Invite to clan",
            "Block invite to clan",
        ];
        mainTabs = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Func-", "tion"]];
        mainTabsClan = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Clan", ""], ["Func-", "tion"]];
        discipleTabs = [["Dis-", "ciple"], ["Status", ""], ["Inven-", "tory"]];
        discipleTabsShort = [["Dis-", "ciple"], ["Status", ""]];
        addKeyLabels =
        [
            "Add\nkey 1",
            "Add\nkey 2",
            "Add\nkey 3",
            "Add\nkey 4",
            "Add\nkey 5",
            "Add\nkey 6",
            "Add\nkey 7",
            "Add\nkey 8",
            "Add\nkey 9",
            "Add\nkey 0",
        ];
        addKey7to11Labels = ["Add\nkey 7", "Add\nkey 8", "Add\nkey 9", "Add\nkey 10", "Add\nkey 11", "", "", "", "", ""];

        skillNoPoints = "This skill has no points yet";
        outOfBeans = "You are out of beans, come back home and harvest more";
        alreadyInZone = "You are already in this zone";
        questFindParts =
        [
            "Find ",
            " at ",
            " to receive quest.",
            "You now complete all quests of this version, please wait for upcoming version.",
        ];
        exhaustedMenu = ["Exhausted", "Wait", "Return\nhome", "Revive\nnow\n(1 gem)"];
        mapTabs = ["Map", "Quest", "Clan"];
        gameTips =
        [
            "Sorvik Bean is used for recovering HP and KI immediately",
            "You can only keep 10 Sorvik Beans belong with you. If you want to have more, ask from your clan's friend",
            "When you have enough potential points, you can learn all skills free of charge at Master Phong's",
            "You can not fly or use skill if out of KI",
            "Attack monsters with your clan's friend will bring more potential points than training alone",
            "Training with your friends at appropriate zone will brought more potential points than attack monsters",
            "When upgraded, Sorvik Bean will recover more HP and KI",
            "Login daily to get free Gem",
            "Chicken drumsticks will recover 100% HP and KI. Tomato recover 100% KI. Carrot recover 100% HP",
            "Sorvik Bean tree will ripe after a period, even though you are offline",
            "If you don't login in 3 days, you power will decrease because of your laziness",
            "Your strength will decrease when attack monster, but it will increase when you stop",
            "Out of gems? Look for the trader Sau Gui",
        ];
        joinClassQuest = "After joining a class you will receive quests from the headmaster";

        serialNumber = "Serial number";
        cardCode = "Card's code";
        payCardNetworks = "Pay Vina ,Mobi, Viettel, VTC";
        payCard = "Pay card";
        enterSerialNumber = "Please enter serial number";
        enterCardCode = "Please enter card's code";
        billionShort = "bil";
        millionShort = "mil";

        menu = "Menu";
        close = "Close";
        on = "On";
        off = "Off";
        enable = "Enable";
        clear = "Clear";
        view = "View";
        continueCmd = "Continue";
        next = "Next";
        use = "Use";
        autoUse = "Auto Sử dụng";
        sort = "Sort";
        yes = "Yes";
        no = "No";
        exitCmd = "Exit";
        chat = "Chat";
        revenge = "Revenge";
        ok = "OK";
        retry = "Retry";
        uncheck = "Uncheck";
        remember = "Remember";
        accept = "Accept";
        cancel = "Cancel";
        select = "Select";
        enter = "Enter";
        openLink = "Open link";
        confirmQuit = "Do you want to quit the game?";
        newCharacter = "Create";
        back = "Back";
        locked = "Locked";
        kill = "Kill";
        killBoss = "Kill boss";
        noLock = "No lock";

        gold = "gold";
        gem = "gem";
        ruby = "ruby";

        pkPointIs = "You PK point is ";
        attacksYou = " attacks you";
        notEnoughKi = "Not enough KI to use";
        youReceived = "You have received";

        month = "month";
        week = "week";
        day = "day";
        hour = "hour";
        second = "second";
        minute = "minute";
        youLearnt = "You have learnt ";

        rank = "Rank";
        activePoint = "Active point";

        friends = "Friends";
        enemy = "Enemy";
        noFriend = "No friend";
        worldChat = "World chat";

        changeFlag = "Change flag";
        notification = "Mod menu";
        whoToChoose = "Mini game";

        option = "Options";
        high = "High";
        medium = "Medium";
        low = "Low";
        increaseResolution = "Increase\nresolution\n(strong device)";
        decreaseResolution = "Decrease\nresolution\n(weak device)";
        serverNotice = "Server notice";
        serverNotice2 = "Server notice";
        bigScreen = "Big screen";
        smallScreen = "Small screen";
        exitToResize = "The screen size changes after a restart. Exit the game now?";
        exitToRedraw = "The graphics change after a restart. Exit the game now?";

        specialAura = "Special aura";
        specialAura2 = "Special aura";
        powerAura = "Power aura";
        powerAura2 = "Power aura";
        hideAccessories = "Hide accessories";
        showAccessories = "Show accessories";

        chest = "Chest";
        chestTab = ["Chest", ""];
        inventoryTab = ["Inven-", "tory"];
        combineTab = ["Combine", ""];
        mapTab = ["Map", ""];
        giveItemTab = ["Give", "item"];
        receiveItemTab = ["Receive", "item"];
        zoneTab = ["Zone", ""];

        zone = "Zone";
        map = "Map";
        receiveItem = "Receive item";
        item = "Item";
        give = "Give";
        receive = "Receive";
        receiveAll = "Receive all";
        noMapForArea = "No map for this area";
        goFlashingPoint = "Go to the flashing point on the map for your quest";

        earthRaceOnly = "For Earth only\n";
        veridanRaceOnly = "For Veridanian Only\n";
        korrathRaceOnly = "For Korrath Only\n";

        expire = "Expire";
        powerRequired = "Power required";
        yourPower = "Your power";
        used = "Used";
        placeUnit = "place";
        forever = "Forever";
        notUpgraded = "Not upgraded";
        cannotUpgrade = "Cannot upgrade";

        upgrade = "Upgrade";
        upgrading = "Upgrading";

        addShortcut = "Add\nShort cut";
        intoPlace = "Into\nplace ";
        moveToChestCaption = "Move to chest";
        moveToChest = "Move to chest";
        pressHashToChat = "Press # to chat";
        pressCToChat = "Press c to chat";

        talk = "Chat";
        miss = "Miss";
        donate = "Donate";
        receiveCmd = "Receive";
        doubleTap = "Double Tap";
        canHarvest = "Can harvest";
        pressYToAccept = "Press Y to accept (";
        pressHashToAccept = "Press # to accept (";
        restartToUpdate = "Please restart the game to update its data";

        online = "Online";
        offline = "Offline";
        makeFriend = "Make friend";
        chatPlayer = "Chat player";
        chatWith = "Chat with";
        capsuleDonate = "Capsule Donate";
        personalCapsule = "Personal Capsule";
        clanCapsule = "Clan's Capsule";
        giveBean = "Give beans";
        receiveBean = "Receive beans";
        requestBean = "Request beans";
        timesSuffix = " time";
        received = "Received";

        power = "Power";
        joinDate = "Join date";
        clanLeader = "Leader";
        clanCoLeader = "Co-leader";
        powerPoints = "Power points";
        member = "Member";

        memberTab = ["Member", ""];
        chatClanTab = ["Chat", "clan"];
        leaveClanTab = ["Leave", "clan"];
        createClanTab = ["Create", "clan"];
        findClanTab = ["Find", "clan"];
        sloganTab = ["Slogan"];
        iconTab = ["Icon"];
        requestBeanTab = ["Request", "bean"];

        clanLevel = "Level";
        clanBirthday = "Clan's birthday";
        clanList = "Clan list";
        create = "Create";
        find = "Find";
        leave = "Leave";
        notInClan = "You are not in a clan";
        onlyMemberNotice =
        [
            "You are the only one",
            " member of this clan.",
            " Someone may request to join.",
            " You can select other players",
            " to invite them join clan",
        ];

        enterClanName = "Enter the clan's name";
        clanName = "Clan's name";
        clanChat = "Clan chat";
        enterNewClanName = "Enter the new clan's name";
        enterClanSlogan = "Enter the clan's slogan";
        askJoinClan = "Do you want to join clan ";
        selectClanIcon = "Select the clan's icon";
        requestJoin = "Requests to join";

        viewClanMembers = "View clan's\nmember";
        promoteCoLeader = "Order\ncoleader";
        promoteLeader = "Order\nleader";
        dismiss = "Dismiss";
        kickMember = "Kick member";
        pleaseEnterClanName = "Please enter the clan's name";
        pleaseEnterSlogan = "Please enter the clan's slogan";
        clanNotFound = "Clan not found";
        ago = "ago";
        findingClan = "Finding clan";

        trade = "Trade";
        notLockedSuffix = " didn't lock transaction";
        tradeNotLocked = "Transaction not locked";
        lockedSuffix = " locked transaction";
        tradeLocked = "Transaction locked";
        lockTrade = "Lock the transaction";
        waitOpponentLock = "Wait for your opponent to lock";
        pressDone = "Press the done button";
        throwItem = "Throw";
        split = "Split";
        done = "Done";
        opponent = "Opponent";
        you = "You";
        @lock = "Lock";
        tradeAmount = "Transaction amount";
        getOut = "Take out";
        moveOut = "Move out";
        useForDisciple = "Use for\ndisciple";

        withdrawGold = "Withdraw gold";
        depositGold = "Deposit gold";
        transferGold = "Transfer gold";
        deposit = "Deposit";
        sale = "Sell";
        saleMany = "Sell many";
        sellAll = "Sell all";
        buy = "Buy";
        buyMany = "Buy many";
        useMany = "Use many";
        useByItself = "Add to auto use";
        dontUseByItself = "Remove from auto use";

        enterMoneyToTrade = "Enter the amount to trade";
        enterMoney = "Enter money";
        wrongAmount = "Wrong amount, please enter it again";
        notEnoughMoney = "You do not have enough money";
        enterTradeQuantity = "Enter the quantity to trade";
        enterQuantity = "Enter quantity";
        wrongQuantity = "Wrong quantity, please enter it again";
        alreadyHaveItem = "This item is already there";
        unlockBeforeTrade = "Unlock before you put an item into the trade";

        @base = "Base";
        needLower = "need";
        need = "Need";
        free = "Free";
        freeLine1 = "Free";
        freeLine2 = "";
        selectItem = "Select item";
        random = "Random";

        hello = "Hello";
        whatToBuy = "What do you want to buy?";
        whatToLearn = "What do you want to learn?";
        confirmTradeItems = "Do you want to trade these items?";
        learnWith = "Learn with";
        buyWith = "Buy with";
        notWhileDying = "Not possible while you are exhausted";
        useForCombine = "Use\nfor\ncombine";
        useForTrade = "Use\nfor\ntrade";
        noGemWorldChat = "You do not have enough gems for the world channel";
        worldChatCost = "Chat on world channel (5 gems)";

        wantsToTrade = " want to trade with you, do you accept?";
        justUpgraded = "You have just upgrade ";
        toWord = " to ";

        potentialPts = "potential pts";
        potentialPoints = "Potential points";
        achievementPoint = "Achievement point";
        increaseLower = "increase";
        increase = "Increase";

        youOnlyHave = "You only have ";
        practiceToEarn = " potential pts. Let's practice more to earn ";
        doYouWantToUse = "Do you want to use ";
        potentialToAdd = " potential pts to add ";
        forHp = " for HP?";
        forKi = " for KI?";
        forAttack = " for attack?";
        forArmor = " for armor?";
        forCritical = " for critical?";
        whenYouHave = "When you have ";
        upgradeForFree = " potential points, you can upgrade for free ";
        buyRecipesHint = ". You can also buy recipes from Sau Gui to learn quickly";

        hp = "HP";
        ki = "KI";
        attack = "Attack";
        armor = "Armor";
        vitality = "Vitality";
        critical = "Critical";

        skillLevel = "Level";
        kiConsume = "KI consume: ";
        cooldown = "Cooldown";
        millisecond = "millisecond";
        maxLevelReached = "Maximum level reached";
        nextLevelRequired = "Next level required ";
        potential = "potential";
        notLearnt = "Not learnt";
        require = "Require ";
        learn = "Learn";

        gain20Hp = "to gain 20 HP";
        gain20Mp = "to gain 20 MP";
        gain1Power = "to gain 1 power point";

        hairStyleNames = SystemUtil.clientType == 7
            ? [["Kite", "Ribbon", "Wave"], ["Fern", "Lotus", "Bud"], ["Cloud", "Storm", "Ram"]]
            : [["Topknot", "Braid", "Bob"], ["Leaves", "Petals", "Sprout"], ["Woolly", "Curls", "Horns"]];
        hpKiFull = "HP and KI are full, no bean needed";

        questPlace = "Quest place";
        noQuest = "No quest";
        completeReward = "Complete, reward ";
        achievementQuest = "Achievement quest";
        equipment = "Equipment";
        whatToDo = "What do you want to do?";

        select2 = "Select";
        select3 = "Select";
        selectDestination = "Select your destination";
        hideWorldChat = "Select to hide the world channel";
        showWorldChat = "Select to show the world channel";

        playGame = "Play game";
        noEnemy = "No enemy";
        consign = "Consign";
        consignGoldCaption = "Consign by\ngold";
        consignGemCaption = "Consign by\ngem";
        consignByGold = "Consign by gold";
        consignByGem = "Consign by gem";
        cancelConsign = "Cancel\nconsign";
        getMoney = "Get\nmoney";

        selling = "Selling";
        sold = "Sold";
        quantity = "Quantity";
        upTop = "Up to top";
        page = "Page";
        pullDownMore = "Pull down to get more";
        pullUpMore = "Pull up to get more";
        noItemsToBuy = "No items to buy";

        recharge = "Recharge";
        rechargeQuestFirst = "You can recharge only after the quest of finding the six-star ball";
        changeAccountWarning = "If you change to another account, you will lose the current one and it cannot be restored. Do you agree?";
        registerHint = "Enter your phone number or email, then a password";
        remain = "Remain";

        speedUp = "Speed up";
        goToFutureAsk = "Do you want go to future now with 1 gem ?";
        noAccount = "No account yet";

        downloadToPlay = "Please download the data to play";
        cancelDownload = "Cancel";
        download = "Download";
        clearData = "Clear data";
        clearDataHint = "Clear the data if there was an error in it. Afterwards you have to download it again ";

        newGame = "New game";
        playAccount = "Play account";
        enterAllInfo = "Please enter complete information";
        notRegistered = "Not registered yet";
        receiveGem = "Receive gem";

        fusion = "Wind Merge";
        fusionForeverConfirm = "A permanent Wind Merge gives up your disciple and its equipment, and its power turns into your potential. Do you agree?";
        fusionForever = "Wind Merge\nforever";

        luckyNumberWon = "Congratulations, you have won the lucky number";
        goTo = "Go to";
        confirmPickItem = "Do you want to pick up this item?";
    }
}
