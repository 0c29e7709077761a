namespace Quorvane.Text;

/// <summary>The Indonesian texts.</summary>
public abstract class IndonesianTexts : TextTable
{
    public static void loadTexts()
    {
        goLearnSkill = "Temui Master Phong (Earth) untuk mempelajari skill";
        goUpgradeSkill = "Saat kecakapanmu sudah maksimal, temui Master Phong (Earth) untuk meng-upgrade skill";
        proficiency = "Kecakapan";
        deleteAccount = "Hapus account";
        gemBuyLimitToday = "Anda membeli banyak permata hari ini. Mari kita coba lagi besok!";
        consignRubyNotice = "Jika terjual, kamu akan menerima ruby, bukan gem. Apakah kamu ingin tetap menyerahkannya?";
        equip = "Mengalati";
        unlock = "Membuka kunci";
        collectionBook = "Buku koleksi";
        notEnough = "Uang tidak";
        buyMoreGems = "Beli lebih gems";
        functionMaintenance = "Fungsi ini sedang dalam perbaikan";
        levelPrefix = " level ";
        luckyNumberResult = "Hasil angka keberuntungan";
        autoReborn = "Hidup lagi otomatis";
        autoFunction = "Fungsi otomatis";
        continuePlay = "Terus";

        discipleAttack = "Serang";
        discipleProtect = "Lindungi";
        discipleFollow = "Ikuti";
        discipleStatus = "Status";
        discipleGoHome = "Pulang";
        disciple = "Murid";

        connectFail = "Koneksi gagal, harap coba lagi";
        recordsNotKept = "Disk tidak dapat menyimpan data permainan. Saat ditutup, semuanya terlupakan, termasuk karakter tamu.";
        accountTypedAgain = "Untuk bermain lagi dengan account yang tersimpan, kamu harus mengetik nama dan password-nya. Mulai permainan baru?";
        lowGraphics = "Grafik rendah";
        highGraphics = "Grafik tinggi";
        abracadabra = "Abracadabra...";
        betterLuckNextTime = "Semoga beruntung lain kali";
        congratulationsDear = "Selamat ya";
        turnOnAnalog = "Nyalakan analog";
        turnOffAnalog = "Matikan analog";
        analog = "Analog";
        securityPassword = "Password keamanan";
        enterSecurityPassword = "Masukkan password keamanan";
        securityPasswordRule = "Password keamanan harus berupa 6 angka";
        registerProtect = "Daftar untuk melindungi account";
        sound = "Swara";
        soundOption = "Swara";
        soundTurnedOn = "Suara dinyalakan";
        soundTurnedOff = "Suara dimatikan";

        registering = "Sedang mendaftar";
        sendingMessage = "Sedang mengirim pesan";
        messageSentWait = "Pesan terkirim, harap tunggu pesan konfirmasi";
        messageNotDelivered = "Pesan tidak terkirim. Harap periksa pulsa lalu mulai ulang game";
        messageDelivered = "Pesan sudah sampai";
        cannotSendMessage = "Tidak bisa mengirim pesan";
        predictMessageSent = "Pesan prediksi terkirim";
        messageSendFailed = "Gagal mengirim pesan";
        passwordLengthRule = "Password harus sepanjang 6 karakter (huruf)";
        privatePasswordDigits = "Password pribadi hanya boleh angka";
        enterPrivatePassword = "Masukkan password pribadi";

        changeAccount = "Pilih account";
        playedBeforeAtServer = "Apakah kamu telah bermain dan memiliki account pada server Quorvane Online sebelumnya?";
        playedBeforeEnd = "sebelumnya?";
        noEmailOrPhone = "Kamu belum memasukkan email atau nomor HP.";
        noPassword = "Kamu belum memasukkan password";
        accountNameTooShort = "Nama account harus lebih panjang dari 5 karakter";
        invalidPhone = "Nomor HP tidak berlaku. Harap masukkan dengan format berikut: 0912345678 atau 84918765432";
        invalidEmail = "Email tidak berlaku. Harap masukkan seperti gio@example.com atau dieu@example.org";
        registerNewAccount = "Daftarkan account\nbaru\n";
        selectServerCaption = "Pilih\nserver";
        selectServer = "Pilih server";
        forgotPassword = "Lupa pass\n";
        password = "Password";
        noAccountHint = ["Tidak memiliki account? Harap", "memilih menu daftar"];

        message = "Pesan";
        messageTab = ["Pesan", ""];
        noMessage = "Tidak ada pesan";
        cancelProtectConfirm = "Apakah kamu ingin membatalkan perlindungan account?";
        recoverAccountCheck = "Harap periksa informasi account dengan baik untuk me-recover account. Jika lupa password\n";

        phoneNumber = "Nomor HP";
        email = "Email";
        accShort = "Acc";
        pwdShort = "Pwd";
        recoverPasswordSite = "Untuk mendapatkan kembali password, harap kunjungi website ";
        gameTitle = "Quorvane";

        character = "Karakter";
        account = "Account";
        accountServer = "Server account";
        noCharacterName = "Kamu belum memasukkan nama karakter";
        charNameTooShort = "Nama karakter terlalu pendek (minimal 5 huruf)";
        charNameTooLong = "Nama karakter tidak bisa lebih dari 15 huruf";
        charMustRename = "Nama karaktermu harus diganti";
        characterName = "Nama karakter";

        login = "Masuk";
        loginShort = "Masuk";
        registerCmd = "Daftar";
        wait = "Tunggu";
        pleaseWait = "Harap tunggu";
        connecting = "Menghubungkan";
        loggingIn = "Logging";
        loading = "Loading...";
        downloading = "Downloading ";
        selectServerCmd = "Pilih server";
        errorRestart = "Terjadi kesalahan, harap mulai ulang game.";
        lostConnection = "Koneksi terputus dari ";
        cannotConnect = "Tidak bisa terhubung, harap periksa jaringan GPRS/3G/Wifi";
        update = "Update";
        changeZone = "Ganti zona";
        selectZone = "Pilih zona";
        websiteForum = "Website\nforum";

        server = "Server";
        planet = "Planet";

        charTabNames = ["Inventory", "Kriya", "Potential", "Info", "Perlengkapan"];
        createCharLabels = ["", "Planit:", "Rambut:"];
        raceNames = ["Earth", "Veridanian", "Korrath"];
        playerMenu =
        [
            "Tantangan",
            "Praktek",
            "PK",
            "Tambah teman",
            "Undang clan",
            "Recover",
            "Informasi",
            "Chat pribadi",
            "Undang ke clan",
            "Blok undangan ke clan",
        ];
        mainTabs = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Func-", "tion"]];
        mainTabsClan = [["Quest", ""], ["Inven-", "tory"], ["Skill", ""], ["Clan", ""], ["Func-", "tion"]];
        discipleTabs = [["Dis-", "ciple"], ["Status", ""], ["Inven-", "tory"]];
        discipleTabsShort = [["Dis-", "ciple"], ["Status", ""]];
        addKeyLabels =
        [
            "Tambah\n1",
            "Tambah\n2",
            "Tambah\n3",
            "Tambah\n4",
            "Tambah\n5",
            "Tambah\n6",
            "Tambah\n7",
            "Tambah\n8",
            "Tambah\n9",
            "Tambah\n0",
        ];
        addKey7to11Labels = ["Tambah\n7", "Tambah\n8", "Tambah\n9", "Tambah\n10", "Tambah\n11", "", "", "", "", ""];

        skillNoPoints = "Skill ini belum mendapat point";
        outOfBeans = "Kacangmu habis, pulanglah untuk memanen lagi";
        alreadyInZone = "Kamu sudah berada di zona ini";
        questFindParts =
        [
            "Temukan ",
            " di ",
            " untuk menerima quest.",
            "Kamu telah menyelesaikan semua quest di versi ini",
            "harap menunggu versi yang akan datang.",
        ];
        exhaustedMenu = ["Darah habis", "Tunggu", "Kembali ke rumah", "Revive sekarang\n(1 gem)"];
        mapTabs = ["Peta", "Penca\n-rian", "Clan"];
        gameTips =
        [
            "Minta dari teman clanmu",
            "Semua skill bisa dipelajari gratis di tempat Master Phong",
            "Jika kamu mempunya potential points yang cukup",
            "Kamu tidak bisa terbang atau menggunakan skill jika KI habis",
            "Serang monster dengan teman clan akan mendapatkan potential points lebih daripada latihan sendiri",
            "Berlatih bersama teman di zona yang tepat akan memberi potential points lebih daripada menyerang monster",
            "Saat diupgrade",
            "Sorvik bean akan mengisi lebih banyak HP dan KI",
            "Log in setiap hari untuk mendapatkan Gem gratis",
            "Paha ayam akan mengisi HP dan KI sebanyak 100%. Tomat mengisi 100% KI. Wortel mengisi 100% HP.",
            "Pohon Sorvik Bean akan berbuah secara berkala",
            "meskipun kamu offline",
            "Jika kamu tidak log in dalam 3 hari",
            "powermu akan menurun karena kemalasanmu",
            "Kekuatanmu akan berkurang saat menyerang monster",
            "tapi akan bertambah jika kamu berhenti",
            "Kehabisan gem? Carilah pedagang Sau Gui",
        ];
        joinClassQuest = "Setelah masuk kelas, kamu akan menerima quest dari kepala sekolah";

        serialNumber = "Nomor seri";
        cardCode = "Kode kartu";
        payCardNetworks = "Pay Vina, Mobi, Viettel, VTC";
        payCard = "Kartu bayar";
        enterSerialNumber = "Harap masukkan nomor seri";
        enterCardCode = "Harap masukkan kode kartu";
        billionShort = "bil";
        millionShort = "mil";

        menu = "Menu";
        close = "Tutup";
        on = "Pilih";
        off = "Pilih";
        enable = "Aktifkan";
        clear = "Clear";
        view = "Lihat";
        continueCmd = "Lanjut";
        next = "Berikut";
        use = "Gunakan";
        autoUse = "Auto Sử dụng";
        sort = "Urutkan";
        yes = "Ya";
        no = "Tidak";
        exitCmd = "Keluar";
        chat = "Chat";
        revenge = "Balas";
        ok = "OK";
        retry = "Coba lagi";
        uncheck = "Uncheck";
        remember = "Ingat";
        accept = "Terima";
        cancel = "Batal";
        select = "Pilih";
        enter = "Enter";
        openLink = "Buka link";
        confirmQuit = "Apakah kamu ingin keluar dari game?";
        newCharacter = "Buat baru";
        back = "Kembali";
        locked = "Terkunci";
        kill = "Kalahkan";
        killBoss = "Kalahkan bos";
        noLock = "Tanpa kunci";

        gold = "gold";
        gem = "gem";
        ruby = "ruby";

        pkPointIs = "PK Point kamu adalah";
        attacksYou = " menyerangmu";
        notEnoughKi = "KI tidak cukup";
        youReceived = "Kamu menerima";

        month = "bulan";
        week = "minggu";
        day = "hari";
        hour = "jam";
        second = "detik";
        minute = "menit";
        youLearnt = "Kamu telah mempelajari";

        rank = "Peringkat";
        activePoint = " Active point ";

        friends = "Teman";
        enemy = "Musuh";
        noFriend = "Tidak ada teman";
        worldChat = "World chat";

        changeFlag = "Ganti bendera";
        notification = "Menu mod";
        whoToChoose = "Mini game";

        option = "Opsi";
        high = "Tinggi";
        medium = "Sedang";
        low = "Rendah";
        increaseResolution = "Naikkan\nresolusi\n(perangkat kuat)";
        decreaseResolution = "Turunkan\nresolusi\n(perangkat lemah)";
        serverNotice = "Kabar Server";
        serverNotice2 = "Kabar Server";
        bigScreen = "Layar besar";
        smallScreen = "Layar kecil";
        exitToResize = "Ukuran layar berubah setelah game dimulai ulang. Keluar sekarang?";
        exitToRedraw = "Grafik berubah setelah game dimulai ulang. Keluar sekarang?";

        specialAura = "Aura khusus";
        specialAura2 = "Aura khusus";
        powerAura = "Aura daya";
        powerAura2 = "Aura daya";
        hideAccessories = "Sembunyikan aksesori";
        showAccessories = "Tampilkan aksesori";

        chest = "Peti";
        chestTab = ["Peti", ""];
        inventoryTab = ["Inven-", "taris"];
        combineTab = ["mengga-", "bungkan"];
        mapTab = ["Peta", ""];
        giveItemTab = ["membe-", "rikan"];
        receiveItemTab = ["mene-", "rima"];
        zoneTab = ["Zona", ""];

        zone = "Zona";
        map = "Peta";
        receiveItem = "Terima item";
        item = "Item";
        give = "Beri";
        receive = "Terima";
        receiveAll = "Terima semua";
        noMapForArea = "Tidak ada peta untuk area ini";
        goFlashingPoint = "Pergilah ke titik yang berkedip di peta untuk quest";

        earthRaceOnly = "Hanya untuk Bumi\n";
        veridanRaceOnly = "Hanya untuk Veridanian\n";
        korrathRaceOnly = "Hanya untuk Korrath\n";

        expire = "Expire";
        powerRequired = "Power yang dibutuhkan";
        yourPower = "Power kamu";
        used = "Terpakai";
        placeUnit = "tempat";
        forever = "Selamanya";
        notUpgraded = "Belum di-upgrade";
        cannotUpgrade = "Tidak bisa di-upgrade";

        upgrade = "Upgrade";
        upgrading = "Sedang mengupgrade";

        addShortcut = "Tambahkan\nShort cut";
        intoPlace = "Ke\ntempat ";
        moveToChestCaption = "Pindahkan ke peti";
        moveToChest = "Pindahkan ke peti";
        pressHashToChat = "Tekan # untuk chat";
        pressCToChat = "Tekan c untuk chat";

        talk = "Chat";
        miss = "Meleset";
        donate = "Sumbang";
        receiveCmd = "Terima";
        doubleTap = "Ketuk 2 kali";
        canHarvest = "Bisa memanen";
        pressYToAccept = "Tekan Y untuk terima (";
        pressHashToAccept = "Tekan # untuk terima (";
        restartToUpdate = "Harap mulai ulang game untuk memperbarui data";

        online = "Online";
        offline = "Offline";
        makeFriend = "Berteman";
        chatPlayer = "Chat dengan pemain";
        chatWith = "Chat dengan";
        capsuleDonate = "Capsule Donate";
        personalCapsule = "Personal Capsule";
        clanCapsule = "Clan's Capsule";
        giveBean = "Beri kacang";
        receiveBean = "Terima kacang";
        requestBean = "Minta kacang";
        timesSuffix = " kali";
        received = "Diterima";

        power = "Power";
        joinDate = "Tanggal bergabung";
        clanLeader = "Pemimpin";
        clanCoLeader = "Wakil pemimpin";
        powerPoints = "Power points";
        member = "Anggota";

        memberTab = ["Anggota", ""];
        chatClanTab = ["Chat", "clan"];
        leaveClanTab = ["Menin-", "ggalkan"];
        createClanTab = ["Memb-", "uat"];
        findClanTab = ["Mene-", "mukan"];
        sloganTab = ["Slogan"];
        iconTab = ["Icon"];
        requestBeanTab = ["Permintaan", "kacang"];

        clanLevel = "Level";
        clanBirthday = "Ulang tahun clan";
        clanList = "Daftar clan";
        create = "Buat";
        find = "Cari";
        leave = "Tinggalkan";
        notInClan = "Kamu belum bergabung dengan clan";
        onlyMemberNotice =
        [
            "Kamulah satu-satunya",
            "anggota klan ini",
            "Seseorang bisa meminta untuk bergabung",
            "Kamu bisa memilih pemain lain",
            "untuk mengundang mereka ke clan",
        ];

        enterClanName = "Masukkan nama clan";
        clanName = "Nama clan";
        clanChat = "Chat clan";
        enterNewClanName = "Masukkan nama clan baru";
        enterClanSlogan = "Masukkan slogan clan";
        askJoinClan = "Apakah kamu ingin bergabung dengan clan ";
        selectClanIcon = "Pilih icon clan";
        requestJoin = "Minta bergabung";

        viewClanMembers = "Lihat anggota clan";
        promoteCoLeader = "Memerintah wakil pemimpin\n";
        promoteLeader = "Memerintah pemimpin\n";
        dismiss = "Berhentikan";
        kickMember = "Keluarkan anggota";
        pleaseEnterClanName = "Harap masukkan nama clan";
        pleaseEnterSlogan = "Harap masukkan slogan clan";
        clanNotFound = "Clan tidak ditemukan";
        ago = "lalu";
        findingClan = "Mencari clan";

        trade = "Bertukar";
        notLockedSuffix = " belum mengunci transaksi";
        tradeNotLocked = "Transaksi belum dikunci";
        lockedSuffix = " telah mengunci transaksi";
        tradeLocked = "Transaksi dikunci";
        lockTrade = "Kunci transaksi";
        waitOpponentLock = "Tunggu lawan mengunci";
        pressDone = "Tekan tombol selesai";
        throwItem = "Buang";
        split = "Pisahkan";
        done = "Selesai";
        opponent = "Lawan";
        you = "Kamu";
        @lock = "Kunci";
        tradeAmount = "Jumlah transaksi";
        getOut = "Keluar";
        moveOut = "Simpan";
        useForDisciple = "User untuk\nmurid";

        withdrawGold = "Tarik gold";
        depositGold = "Deposit gold";
        transferGold = "Transfer gold";
        deposit = "Deposit";
        sale = "Jual";
        saleMany = "Jual banyak";
        sellAll = "Jual semua";
        buy = "Beli";
        buyMany = "Beli banyak";
        useMany = "Pakai banyak";
        useByItself = "Tambah ke pakai otomatis";
        dontUseByItself = "Hapus dari pakai otomatis";

        enterMoneyToTrade = "Masukkan jumlah uang untuk ditukar";
        enterMoney = "Masukkan uang";
        wrongAmount = "Jumlah salah, harap ulang kembali";
        notEnoughMoney = "Uangmu tidak cukup";
        enterTradeQuantity = "Masukkan jumlah untuk ditukar";
        enterQuantity = "Masukkan jumlah";
        wrongQuantity = "Jumlah salah, harap ulang kembali";
        alreadyHaveItem = "Item ini sudah ada";
        unlockBeforeTrade = "Buka kunci sebelum menukar item";

        @base = "Dasar";
        needLower = "butuh";
        need = "Butuh";
        free = "Bebas";
        freeLine1 = "Gratis";
        freeLine2 = "";
        selectItem = "Pilih item";
        random = "Acak";

        hello = "Halo";
        whatToBuy = "Apa yang ingin kamu beli?";
        whatToLearn = "Apa yang ingin kamu pelajari?";
        confirmTradeItems = "Apakah kamu ingin menukar item ini?";
        learnWith = "Pelajari:";
        buyWith = "Beli dengan";
        notWhileDying = "Tidak bisa saat darah habis";
        useForCombine = "Gunakan untuk kombinasi";
        useForTrade = "Gunakan untuk bertukar";
        noGemWorldChat = "Gem tidak cukup untuk world channel";
        worldChatCost = "Chat di world channel (5 gem)";

        wantsToTrade = " ingin bertukar denganmu, apakah kamu terima?";
        justUpgraded = "Kamu baru saja meng-upgrade ";
        toWord = " ke ";

        potentialPts = "potential pts";
        potentialPoints = "Potential points";
        achievementPoint = " Achievement point ";
        increaseLower = "tambah";
        increase = "Tambah";

        youOnlyHave = "Kamu hanya punya ";
        practiceToEarn = " potential pts. Berlatihlah lagi untuk mendapat ";
        doYouWantToUse = "Apakah kamu ingin memakai ";
        potentialToAdd = " potential pts untuk menambah ";
        forHp = " HP?";
        forKi = " KI?";
        forAttack = " serangan?";
        forArmor = "untuk armor?";
        forCritical = " critical?";
        whenYouHave = "Saat kamu punya ";
        upgradeForFree = " potential points, kamu bisa meng-upgrade gratis ";
        buyRecipesHint = ". Selain itu kamu bisa membeli resep dari Sau Gui untuk belajar cepat";

        hp = "HP";
        ki = "KI";
        attack = "Serang";
        armor = "Armor";
        vitality = "Vitality";
        critical = "Critical";

        skillLevel = "Level";
        kiConsume = "KI terpakai: ";
        cooldown = "Waktu tunggu";
        millisecond = "milidetik";
        maxLevelReached = "Level maksimal tercapai";
        nextLevelRequired = "Level berikutnya butuh ";
        potential = "potential";
        notLearnt = "Belum dipelajari";
        require = "Butuh ";
        learn = "Pelajari";

        gain20Hp = "untuk mendapatkan 20 HP";
        gain20Mp = "untuk mendapatkan 20 MP";
        gain1Power = "untuk mendapatkan 1 power point";

        hairStyleNames = [["Topknot", "Braid", "Bob"], ["Leaves", "Petals", "Sprout"], ["Woolly", "Curls", "Horns"]];
        hpKiFull = "HP dan KI sudah penuh, kacang tidak perlu";

        questPlace = "Tempat quest";
        noQuest = "Tidak ada quest";
        completeReward = "Selesai, hadiah ";
        achievementQuest = "Quest prestasi";
        equipment = "Perlengkapan";
        whatToDo = "Apa yang ingin kamu lakukan?";

        select2 = "Pilih";
        select3 = "Pilih";
        selectDestination = "Pilih tujuanmu";
        hideWorldChat = "Pilih untuk menyembunyikan world channel";
        showWorldChat = "Pilih untuk menampilkan world channel";

        playGame = "Main game";
        noEnemy = "Tidak ada musuh";
        consign = "Serahkan";
        consignGoldCaption = "Serahkan dengan\ngold";
        consignGemCaption = "Beri dengan gem";
        consignByGold = "Beri dengan gold";
        consignByGem = "Serahkan dengan\ngem";
        cancelConsign = "Batal\nmenyerahkan";
        getMoney = "Ambil\nuang";

        selling = "Dijual";
        sold = "Terjual";
        quantity = "Tidak lazim";
        upTop = "Ke atas";
        page = "Halaman";
        pullDownMore = "Tekan ke bawah untuk lainnya";
        pullUpMore = "Tekan ke atas untuk lainnya";
        noItemsToBuy = "Tidak ada item untuk dibeli";

        recharge = "Beli lebih gems";
        rechargeQuestFirst = "Kamu bisa mengisi ulang setelah quest mencari bola bintang enam";
        changeAccountWarning = "Jika beralih ke account lain, account saat ini akan hilang selamanya. Apakah kamu setuju?";
        registerHint = "Masukkan nomor HP atau email, lalu password";
        remain = "Sisa";

        speedUp = "Naikkan kecepatan";
        goToFutureAsk = "Apakah kamu ingin ke masa depan dengan 1 gem?";
        noAccount = "Tidak ada account";

        downloadToPlay = "Harap download data untuk bermain";
        cancelDownload = "Batal";
        download = "Download";
        clearData = "Hapus data";
        clearDataHint = "Hapus data jika terjadi kesalahan. Setelah itu kamu harus men-download lagi ";

        newGame = "Game baru";
        playAccount = "Main account";
        enterAllInfo = "Masukkan informasi lengkap";
        notRegistered = "Belum terdaftar";
        receiveGem = "Receive gem";

        fusion = "Wind Merge";
        fusionForeverConfirm = "Wind Merge permanen akan menghilangkan murid dan perlengkapannya, dan power-nya menjadi potential milikmu. Apakah kamu setuju?";
        fusionForever = "Wind Merge\nselamanya";

        luckyNumberWon = "Selamat, kamu memenangkan angka keberuntungan";
        goTo = "Pergi ke";
        confirmPickItem = "Apakah kamu ingin mengambil item ini?";
    }
}
