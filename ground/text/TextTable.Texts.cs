/*
 * Holds the client's texts as public static fields and brings them to a blank but readable state.
 * String fields start as empty strings through their initializers, while list fields start as null
 * and get arrays from blankLists, which the static constructor calls before outside code can read
 * a field. Calling reset repeats that state at any later time: reflection blanks the strings, the
 * language selection goes back to VIETNAMESE, and blankLists builds new arrays. A new public
 * string field is therefore picked up by itself, but a new list field must also be given its array
 * in blankLists.
 */
using System.Reflection;

namespace Quorvane.Text;

/// <summary>Every text that the client shows by itself, in the selected language; screens read the fields whenever they paint.</summary>
public abstract partial class TextTable
{
    // learning, consignment, disciple, graphics and protection
    public static string goLearnSkill = "";
    public static string goUpgradeSkill = "";
    public static string proficiency = "";
    public static string deleteAccount = "";
    public static string gemBuyLimitToday = "";
    public static string consignRubyNotice = "";
    public static string equip = "";
    public static string unlock = "";
    public static string collectionBook = "";
    public static string notEnough = "";
    public static string buyMoreGems = "";
    public static string functionMaintenance = "";
    public static string levelPrefix = "";
    public static string luckyNumberResult = "";
    public static string autoReborn = "";
    public static string autoFunction = "";
    public static string continuePlay = "";
    public static string discipleAttack = "";
    public static string discipleProtect = "";
    public static string discipleFollow = "";
    public static string discipleStatus = "";
    public static string discipleGoHome = "";
    public static string disciple = "";
    public static string connectFail = "";
    public static string recordsNotKept = "";
    public static string accountTypedAgain = "";
    public static string lowGraphics = "";
    public static string highGraphics = "";
    public static string abracadabra = "";
    public static string betterLuckNextTime = "";
    public static string congratulationsDear = "";
    public static string turnOnAnalog = "";
    public static string turnOffAnalog = "";
    public static string analog = "";
    public static string securityPassword = "";
    public static string enterSecurityPassword = "";
    public static string securityPasswordRule = "";
    public static string registerProtect = "";

    // sound, registration, login
    public static string sound = "";
    public static string soundOption = "";
    /// <summary>
    /// Two separate fields share this declaration. Reflection lists them one by one, so reset
    /// blanks both.
    /// </summary>
    public static string soundTurnedOn = "", soundTurnedOff = "";
    public static string registering = "";
    public static string sendingMessage = "";
    public static string messageSentWait = "";
    public static string messageNotDelivered = "";
    public static string messageDelivered = "";
    public static string cannotSendMessage = "";
    public static string predictMessageSent = "";
    public static string messageSendFailed = "";
    public static string passwordLengthRule = "";
    public static string privatePasswordDigits = "";
    public static string enterPrivatePassword = "";
    public static string changeAccount = "";
    public static string playedBeforeAtServer = "";
    public static string playedBeforeEnd = "";
    public static string noEmailOrPhone = "";
    public static string noPassword = "";
    public static string accountNameTooShort = "";
    public static string invalidPhone = "";
    public static string invalidEmail = "";
    public static string registerNewAccount = "";
    public static string selectServerCaption = "";
    public static string selectServer = "";
    public static string forgotPassword = "";
    public static string password = "";

    // messages, account recovery, account fields
    public static string[] noAccountHint = null!;
    public static string message = "";
    public static string[] messageTab = null!;
    public static string noMessage = "";
    public static string cancelProtectConfirm = "";
    public static string recoverAccountCheck = "";
    public static string phoneNumber = "";
    public static string email = "";
    public static string accShort = "";
    public static string pwdShort = "";
    public static string recoverPasswordSite = "";
    public static string gameTitle = "";
    public static string character = "";
    public static string account = "";
    public static string accountServer = "";
    public static string noCharacterName = "";
    public static string charNameTooShort = "";
    public static string charNameTooLong = "";
    public static string charMustRename = "";
    public static string characterName = "";
    public static string login = "";
    public static string loginShort = "";
    public static string registerCmd = "";

    // waiting and connection
    public static string wait = "";
    public static string pleaseWait = "";
    public static string connecting = "";
    public static string loggingIn = "";
    public static string loading = "";
    public static string downloading = "";
    public static string selectServerCmd = "";
    public static string errorRestart = "";
    public static string lostConnection = "";
    public static string cannotConnect = "";
    public static string update = "";

    // zones, panel tabs, character captions, hints
    public static string changeZone = "";
    public static string selectZone = "";
    public static string websiteForum = "";
    public static string server = "";
    public static string planet = "";
    /// <summary>
    /// Five entries while blank, so indexes 0 to 4 may be read. The field is writable and its
    /// length is not enforced anywhere here, so a loop is better bounded by Length than by a number
    /// copied from blankLists.
    /// </summary>
    public static string[] charTabNames = null!;
    public static string[] createCharLabels = null!;
    public static string[] raceNames = null!;
    public static string[] playerMenu = null!;
    /// <summary>
    /// The first index picks a row and the second one of its two texts. There are four rows while
    /// blank, so mainTabs[3][1] is the last entry and mainTabs[4] is out of range.
    /// </summary>
    public static string[][] mainTabs = null!;
    /// <summary>
    /// Has one row more than mainTabs: mainTabsClan[4] can be read while blank, whereas the same
    /// index on mainTabs throws. Code that switches between the two must take the row count from
    /// the list it is using.
    /// </summary>
    public static string[][] mainTabsClan = null!;
    public static string[][] discipleTabs = null!;
    /// <summary>
    /// Holds a single row while blank, against two in discipleTabs, so only row 0 exists and a row
    /// index valid for the other list may fail here.
    /// </summary>
    public static string[][] discipleTabsShort = null!;
    public static string[] addKeyLabels = null!;
    /// <summary>
    /// Blank length is ten, indexes 0 to 9, the same as addKeyLabels. The numbers in the name are
    /// neither the length nor the index range of the list.
    /// </summary>
    public static string[] addKey7to11Labels = null!;
    public static string skillNoPoints = "";
    public static string outOfBeans = "";
    public static string alreadyInZone = "";
    /// <summary>
    /// Four entries while blank, and the first of them is a space instead of an empty string. A
    /// test for an empty string therefore gives a different answer for index 0 than for indexes 1
    /// to 3.
    /// </summary>
    public static string[] questFindParts = null!;
    public static string[] exhaustedMenu = null!;
    /// <summary>
    /// A different list from mapTab further down: this one has three entries while blank and that
    /// one has two. Mixing up the names compiles, as both are string arrays, but index 2 exists
    /// only here.
    /// </summary>
    public static string[] mapTabs = null!;
    /// <summary>
    /// Twelve entries while blank, so an index drawn at random must lie in 0 to 11. Taking the
    /// upper bound from Length keeps the draw valid if the list is replaced by one of another size.
    /// </summary>
    public static string[] gameTips = null!;
    public static string joinClassQuest = "";

    // top-up cards, number units, commands
    public static string serialNumber = "";
    public static string cardCode = "";
    public static string payCardNetworks = "";
    public static string payCard = "";
    public static string enterSerialNumber = "";
    public static string enterCardCode = "";
    public static string billionShort = "";
    public static string millionShort = "";
    public static string menu = "";
    public static string close = "";
    public static string on = "";
    public static string off = "";
    public static string enable = "";
    public static string clear = "";
    public static string view = "";
    public static string continueCmd = "";
    public static string next = "";
    public static string use = "";
    public static string autoUse = "";
    public static string sort = "";
    public static string yes = "";
    public static string no = "";
    public static string exitCmd = "";
    public static string chat = "";
    public static string revenge = "";
    public static string ok = "";
    public static string retry = "";
    public static string uncheck = "";
    public static string remember = "";
    public static string accept = "";
    public static string cancel = "";
    public static string select = "";

    // currencies, notices, time units
    public static string enter = "";
    public static string openLink = "";
    public static string confirmQuit = "";
    public static string newCharacter = "";
    public static string back = "";
    public static string locked = "";
    public static string kill = "";
    public static string killBoss = "";
    public static string noLock = "";
    public static string gold = "";
    public static string gem = "";
    public static string ruby = "";
    public static string pkPointIs = "";
    public static string attacksYou = "";
    public static string notEnoughKi = "";
    public static string youReceived = "";
    public static string month = "";
    public static string week = "";
    public static string day = "";
    public static string hour = "";
    public static string second = "";
    public static string minute = "";
    public static string youLearnt = "";

    // friends, chat and options
    public static string rank = "";
    public static string activePoint = "";
    public static string friends = "";
    public static string enemy = "";
    public static string noFriend = "";
    public static string worldChat = "";
    public static string changeFlag = "";
    public static string notification = "";
    public static string whoToChoose = "";
    public static string option = "";
    public static string high = "";
    public static string medium = "";
    public static string low = "";
    public static string increaseResolution = "";
    public static string decreaseResolution = "";
    public static string serverNotice = "";
    public static string serverNotice2 = "";
    public static string bigScreen = "";
    public static string smallScreen = "";
    public static string exitToResize = "";
    public static string exitToRedraw = "";
    public static string specialAura = "";
    public static string specialAura2 = "";
    public static string powerAura = "";
    public static string powerAura2 = "";
    public static string hideAccessories = "";
    public static string showAccessories = "";

    // chest, bag, map and trade tabs
    public static string chest = "";
    /// <summary>
    /// Two entries while blank, as for the other tab lists in this section. Each field gets an
    /// array of its own, so changing an entry of one list does not show up in another.
    /// </summary>
    public static string[] chestTab = null!;
    public static string[] inventoryTab = null!;
    public static string[] combineTab = null!;
    public static string[] mapTab = null!;
    public static string[] giveItemTab = null!;
    public static string[] receiveItemTab = null!;
    public static string[] zoneTab = null!;
    public static string zone = "";
    public static string map = "";
    public static string receiveItem = "";
    public static string item = "";
    public static string give = "";
    public static string receive = "";
    public static string receiveAll = "";
    public static string noMapForArea = "";
    public static string goFlashingPoint = "";

    // item descriptions and shortcuts
    public static string earthRaceOnly = "";
    public static string veridanRaceOnly = "";
    public static string korrathRaceOnly = "";
    public static string expire = "";
    public static string powerRequired = "";
    public static string yourPower = "";
    public static string used = "";
    public static string placeUnit = "";
    public static string forever = "";
    public static string notUpgraded = "";
    public static string cannotUpgrade = "";
    public static string upgrade = "";
    public static string upgrading = "";
    public static string addShortcut = "";
    public static string intoPlace = "";
    public static string moveToChestCaption = "";
    public static string moveToChest = "";
    public static string pressHashToChat = "";
    public static string pressCToChat = "";
    public static string talk = "";

    // short labels, friends and beans
    public static string miss = "";
    public static string donate = "";
    public static string receiveCmd = "";
    public static string doubleTap = "";
    public static string canHarvest = "";
    public static string pressYToAccept = "";
    public static string pressHashToAccept = "";
    public static string restartToUpdate = "";
    public static string online = "";
    public static string offline = "";
    public static string makeFriend = "";
    public static string chatPlayer = "";
    public static string chatWith = "";
    public static string capsuleDonate = "";
    public static string personalCapsule = "";
    public static string clanCapsule = "";
    public static string giveBean = "";
    public static string receiveBean = "";
    public static string requestBean = "";
    public static string timesSuffix = "";
    public static string received = "";

    // clan
    public static string power = "";
    public static string joinDate = "";
    public static string clanLeader = "";
    public static string clanCoLeader = "";
    public static string powerPoints = "";
    public static string member = "";
    public static string[] memberTab = null!;
    public static string[] chatClanTab = null!;
    public static string[] leaveClanTab = null!;
    public static string[] createClanTab = null!;
    public static string[] findClanTab = null!;
    /// <summary>
    /// Only index 0 exists while blank, here and in iconTab, unlike the neighbouring clan lists
    /// with two entries. Code shared between these lists must not assume a second entry.
    /// </summary>
    public static string[] sloganTab = null!;
    public static string[] iconTab = null!;
    public static string[] requestBeanTab = null!;
    public static string clanLevel = "";
    public static string clanBirthday = "";
    public static string clanList = "";
    public static string create = "";
    public static string find = "";
    public static string leave = "";
    public static string notInClan = "";
    /// <summary>
    /// Five entries while blank, indexes 0 to 4, although the name is singular. It has to be read
    /// by index and cannot be shown as one text.
    /// </summary>
    public static string[] onlyMemberNotice = null!;
    public static string enterClanName = "";
    public static string clanName = "";
    public static string clanChat = "";
    public static string enterNewClanName = "";
    public static string enterClanSlogan = "";
    public static string askJoinClan = "";
    public static string selectClanIcon = "";
    public static string requestJoin = "";
    public static string viewClanMembers = "";
    public static string promoteCoLeader = "";
    public static string promoteLeader = "";
    public static string dismiss = "";
    public static string kickMember = "";
    public static string pleaseEnterClanName = "";
    public static string pleaseEnterSlogan = "";
    public static string clanNotFound = "";
    public static string ago = "";
    public static string findingClan = "";

    // trade, money and quantities
    public static string trade = "";
    public static string notLockedSuffix = "";
    public static string tradeNotLocked = "";
    public static string lockedSuffix = "";
    public static string tradeLocked = "";
    public static string lockTrade = "";
    public static string waitOpponentLock = "";
    public static string pressDone = "";
    public static string throwItem = "";
    public static string split = "";
    public static string done = "";
    public static string opponent = "";
    public static string you = "";
    public static string @lock = "";
    public static string tradeAmount = "";
    public static string getOut = "";
    public static string moveOut = "";
    public static string useForDisciple = "";
    public static string withdrawGold = "";
    public static string depositGold = "";
    public static string transferGold = "";
    public static string deposit = "";
    public static string sale = "";
    public static string saleMany = "";
    public static string sellAll = "";
    public static string buy = "";
    public static string buyMany = "";
    public static string useMany = "";
    public static string useByItself = "";
    public static string dontUseByItself = "";
    public static string enterMoneyToTrade = "";
    public static string enterMoney = "";
    public static string wrongAmount = "";
    public static string notEnoughMoney = "";
    public static string enterTradeQuantity = "";
    public static string enterQuantity = "";
    public static string wrongQuantity = "";
    public static string alreadyHaveItem = "";
    public static string unlockBeforeTrade = "";

    // shops, potential points and skills
    public static string @base = "";
    /// <summary>
    /// Escaped with @ because base is a keyword. Callers write TextTable.@base, while the name seen
    /// through reflection is base.
    /// </summary>
    public static string needLower = "";
    public static string need = "";
    public static string free = "";
    public static string freeLine1 = "";
    public static string freeLine2 = "";
    public static string selectItem = "";
    public static string random = "";
    public static string hello = "";
    public static string whatToBuy = "";
    public static string whatToLearn = "";
    public static string confirmTradeItems = "";
    public static string learnWith = "";
    public static string buyWith = "";
    public static string notWhileDying = "";
    public static string useForCombine = "";
    public static string useForTrade = "";
    public static string noGemWorldChat = "";
    public static string worldChatCost = "";
    public static string wantsToTrade = "";
    public static string justUpgraded = "";
    public static string toWord = "";
    public static string potentialPts = "";
    public static string potentialPoints = "";
    public static string achievementPoint = "";
    public static string increaseLower = "";
    public static string increase = "";
    public static string youOnlyHave = "";
    public static string practiceToEarn = "";
    public static string doYouWantToUse = "";
    public static string potentialToAdd = "";
    public static string forHp = "";
    public static string forKi = "";
    public static string forAttack = "";
    public static string forArmor = "";
    public static string forCritical = "";
    public static string whenYouHave = "";
    public static string upgradeForFree = "";
    public static string buyRecipesHint = "";
    public static string hp = "";
    public static string ki = "";
    public static string attack = "";
    public static string armor = "";
    public static string vitality = "";
    public static string critical = "";
    public static string skillLevel = "";
    public static string kiConsume = "";
    public static string cooldown = "";
    public static string millisecond = "";
    public static string maxLevelReached = "";
    public static string nextLevelRequired = "";
    public static string potential = "";
    public static string notLearnt = "";
    public static string require = "";
    public static string learn = "";
    public static string gain20Hp = "";
    public static string gain20Mp = "";
    public static string gain1Power = "";

    // looks, quests and prompts
    public static string[][] hairStyleNames = null!;
    /// <summary>
    /// Three rows of three texts while blank, so both indexes run from 0 to 2 and
    /// hairStyleNames[2][2] is the last entry. This is the only nested list here whose rows have
    /// three texts instead of two.
    /// </summary>
    public static string hpKiFull = "";
    public static string questPlace = "";
    public static string noQuest = "";
    public static string completeReward = "";
    public static string achievementQuest = "";
    public static string equipment = "";
    public static string whatToDo = "";
    public static string select2 = "";
    public static string select3 = "";
    public static string selectDestination = "";
    public static string hideWorldChat = "";
    public static string showWorldChat = "";

    // consignment and recharge
    public static string playGame = "";
    public static string noEnemy = "";
    public static string consign = "";
    public static string consignGoldCaption = "";
    public static string consignGemCaption = "";
    public static string consignByGold = "";
    public static string consignByGem = "";
    public static string cancelConsign = "";
    public static string getMoney = "";
    public static string selling = "";
    public static string sold = "";
    public static string quantity = "";
    public static string upTop = "";
    public static string page = "";
    public static string pullDownMore = "";
    public static string pullUpMore = "";
    public static string noItemsToBuy = "";
    public static string recharge = "";
    public static string rechargeQuestFirst = "";

    // accounts, data download, fusion, places
    public static string changeAccountWarning = "";
    public static string registerHint = "";
    public static string remain = "";
    public static string speedUp = "";
    public static string goToFutureAsk = "";
    public static string noAccount = "";
    public static string downloadToPlay = "";
    public static string cancelDownload = "";
    public static string download = "";
    public static string clearData = "";
    public static string clearDataHint = "";
    public static string newGame = "";
    public static string playAccount = "";
    public static string enterAllInfo = "";
    public static string notRegistered = "";
    public static string receiveGem = "";
    public static string fusion = "";
    public static string fusionForeverConfirm = "";
    public static string fusionForever = "";
    public static string luckyNumberWon = "";
    public static string goTo = "";
    public static string confirmPickItem = "";

    /// <summary>
    /// C# runs the static field initializers before this body, so the arrays set here are not
    /// overwritten by the null! values above. The body runs once, before the first outside access
    /// to a static member. An exception in it would surface as a TypeInitializationException and
    /// leave the class unusable for the rest of the process, so the work done here should stay
    /// simple.
    /// </summary>
    static TextTable() => blankLists();

    /// <summary>
    /// The static constructor cannot be run again, so its result is rebuilt here by hand. For
    /// example, a string field holding "Yes" becomes "", and playerMenu becomes a new array of ten
    /// empty strings. Calling it twice in a row gives the same state as calling it once. A string
    /// or array that a caller copied into its own variable beforehand keeps the old text, so the
    /// fields must be read again afterwards.
    /// </summary>
    public static void reset()
    {
        // GetFields covers the whole partial class, whichever part declares the field, but with
        // these flags it leaves out private and inherited fields. A non-public string would keep
        // its old value through a reset. The order in which fields are returned is not guaranteed,
        // and nothing in the loop depends on it.
        foreach (FieldInfo field in typeof(TextTable).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            // The comparison is exact, so string[] and string[][] fields are passed over and left
            // to blankLists, and fields of other types keep their values. A matching field must be
            // writable: a public const string would also be returned by GetFields, and setting it
            // would throw and stop the reset halfway.
            if (field.FieldType == typeof(string))
                field.SetValue(null, "");
        }
        // Needs its own assignment, because the loop can only write empty strings and so cannot
        // bring back this selection.
        language = VIETNAMESE;
        // Replaces the lists that the loop skipped. Without this call they would go on showing the
        // texts of the earlier language beside strings that are already blank.
        blankLists();
    }

    /// <summary>Lists have their usual lengths before any language is chosen, so that every index may be read.</summary>
    static void blankLists()
    {
        // New arrays are made on each call instead of clearing the old ones, so an array that
        // someone still holds is not changed under them. A list field left out of this method
        // stays null after start-up and keeps its old content after a reset.
        noAccountHint = ["", ""];
        messageTab = ["", ""];
        charTabNames = ["", "", "", "", ""];
        createCharLabels = ["", "", ""];
        raceNames = ["", "", ""];
        // Used where a flat list is long enough that writing out its entries would be hard to
        // count; the result is the same as a literal with ten empty strings.
        playerMenu = blank(10);
        // Each row is an array of its own, so writing to mainTabs[0][0] leaves the other rows
        // alone. Filling the outer array with one shared row would make such a write appear in all
        // rows.
        mainTabs = [["", ""], ["", ""], ["", ""], ["", ""]];
        // Five rows, one more than the list above. When a row is added to or removed from either
        // literal, code that indexes the rows by number has to be checked for both.
        mainTabsClan = [["", ""], ["", ""], ["", ""], ["", ""], ["", ""]];
        discipleTabs = [["", ""], ["", ""]];
        discipleTabsShort = [["", ""]];
        addKeyLabels = blank(10);
        addKey7to11Labels = blank(10);
        // The first entry is a space, so blank(4) would not be an equal replacement: joining the
        // four parts gives a text of length 1, not 0.
        questFindParts = [" ", "", "", ""];
        exhaustedMenu = ["", "", "", ""];
        mapTabs = ["", "", ""];
        gameTips = blank(12);
        chestTab = ["", ""];
        inventoryTab = ["", ""];
        combineTab = ["", ""];
        mapTab = ["", ""];
        giveItemTab = ["", ""];
        receiveItemTab = ["", ""];
        zoneTab = ["", ""];
        memberTab = ["", ""];
        chatClanTab = ["", ""];
        leaveClanTab = ["", ""];
        createClanTab = ["", ""];
        findClanTab = ["", ""];
        sloganTab = [""];
        iconTab = [""];
        requestBeanTab = ["", ""];
        onlyMemberNotice = ["", "", "", "", ""];
        // Written out in full so that no row is null and no two rows are the same array. The blank
        // helper builds only flat lists and cannot be used for the outer level.
        hairStyleNames = [["", "", ""], ["", "", ""], ["", "", ""]];
    }

    /// <summary>
    /// Returns a new array on each call, so two lists made with the same length stay independent. A
    /// length of 0 gives an empty array, and a negative length throws an OverflowException when the
    /// array is created.
    /// </summary>
    static string[] blank(int length)
    {
        // At this point the entries are null, not empty strings, since that is the default for
        // references. Returning the array without the fill below would hand null texts to whoever
        // reads an index.
        var texts = new string[length];
        // Puts the same string object in all entries. Sharing it does no harm because strings
        // cannot be changed; assigning texts[0] later replaces that entry alone.
        Array.Fill(texts, "");
        return texts;
    }
}
