namespace Quorvane.Practice;

/// <summary>From the first contact to the character's first step: accounts, guests, new characters.</summary>
static class LoginRequests
{
    const int ShortestName = 5, LongestName = 15, MostText = 60;

    public static readonly RequestTable table = new()
    {
        [-101] = afterGreeting(newGuest),
        [-29, 0] = afterGreeting(login),
        [-29, 1] = register,
        [-28, 2] = createCharacter,
        [-28, 13] = templatesReady,
        [-38] = (_, _) => { }, // says the same once more
        [69] = delete,
    };

    static readonly Text
        wrongPassword = new("Sai tài khoản hoặc mật khẩu.", "Wrong account or password.", "Account atau password salah."),
        unknownGuest = new("Tài khoản khách này không còn nữa. Hãy bắt đầu trò chơi mới.", "This guest account no longer exists. Please start a new game.", "Tamu ini sudah tidak dikenal. Silakan mulai permainan baru."),
        alreadyPlaying = new("Nhân vật này đang chơi ở một cửa sổ khác.", "This character is playing in another window.", "Karakter ini sedang bermain di jendela lain."),
        accountTaken = new("Tài khoản này đã có người dùng.", "This account is taken.", "Account ini sudah dipakai."),
        badAccount = new("Tài khoản và mật khẩu dài từ 1 đến 60 ký tự.", "Account and password have 1 to 60 characters.", "Account dan password terdiri dari 1 sampai 60 karakter."),
        deleted = new("Nhân vật đã được xóa. Tạm biệt!", "Your character is deleted. Farewell!", "Karaktermu sudah dihapus. Selamat tinggal!"),
        nameTaken = new("Tên này đã có người đặt. Chọn tên khác nhé!", "Somebody has that name already. Try another one!", "Nama itu sudah dipakai. Coba yang lain, ya!"),
        badName = new("Tên dài từ 5 đến 15 ký tự, chỉ gồm chữ và số.", "A name has 5 to 15 letters or digits.", "Nama terdiri dari 5 sampai 15 huruf dan angka.");

    /// <summary>Real servers don't even answer a login from a client that hasn't told what it is.</summary>
    static Action<Session, ByteReader> afterGreeting(Action<Session, ByteReader> request) => (session, r) =>
    {
        if (session.zoom == 0)
            session.server.log.fault("a login came before the client's information");
        else if (session.player == null) // a link in play keeps its hero
            request(session, r);
    };

    static void newGuest(Session session, ByteReader r)
    {
        r.readUTF();
        r.readByte();
        AccountBook accounts = session.server.accounts;
        if (session.guest is not { character: null } guest || accounts.find(guest.name) != guest)
            session.guest = guest = accounts.addGuest();
        session.send(new Packet(-101).u(guest.name));
    }

    /// <summary>The client logs in with the name that it gets. A character that doesn't exist yet is made; one that belongs to an account takes its password.</summary>
    public static void sendReadyGuest(Session session, string name)
    {
        AccountBook accounts = session.server.accounts;
        Account? guest = accounts.findGuest(name);
        if (guest == null && accounts.isCharacterNameTaken(name))
        {
            session.server.log.line($"{name} belongs to an account: please log in.");
            return;
        }
        if (guest == null)
        {
            guest = accounts.addGuest();
            guest.character = Character.create(session.server.nextCharacterId(), name, 0, Ranks.heads[0][0]);
            accounts.save();
        }
        session.send(new Packet(-101).u(guest.name));
    }

    static void login(Session session, ByteReader r)
    {
        string name = r.readUTF(), password = r.readUTF();
        r.readUTF(); // version
        bool asGuest = r.readBoolean();

        AccountBook accounts = session.server.accounts;
        Account? account = asGuest ? accounts.findAsGuest(name) : accounts.find(name);
        if (asGuest)
            enter(session, account, unknownGuest);
        else
            session.later(() =>
            {
                bool isRight = account?.hasPassword(password) == true;
                session.server.guard("a login", () =>
                {
                    Account? known = isRight ? accounts.find(name) : null;
                    known?.formerGuest = null;
                    enter(session, known, wrongPassword);
                });
            });
    }

    /// <summary>The client compares the versions with what it holds and asks for the rest.</summary>
    static void enter(Session session, Account? account, Text unknown)
    {
        if (account == null || session.server.findSession(account) is { } other && other != session)
        {
            session.refuse(account == null ? unknown : alreadyPlaying);
            return;
        }
        session.account = account;
        TemplateBlocks blocks = session.templates;
        session.send(new Packet(-28).b(4, blocks.dataVersion, blocks.mapVersion, blocks.skillVersion, blocks.itemVersion, 0)
            .b(Ranks.all.Length + 1).each(Ranks.all, (p, rank) => p.l(rank.power)).l(Ranks.Summit));
    }

    static void register(Session session, ByteReader r)
    {
        string name = r.readUTF().Trim(), password = r.readUTF(), guestName = r.readUTF();
        r.readUTF();

        if (name.Length is < 1 or > MostText || password.Length is < 1 or > MostText)
            answer(badAccount);
        else
        {
            AccountBook accounts = session.server.accounts;
            Account? known = accounts.find(name);
            session.later(() =>
            {
                var secret = Secret.of(password);
                bool isRepeated = known?.hasPassword(password) == true; // the answer was lost on the way
                session.server.guard("a registration", () => answer(
                    isRepeated && accounts.findAsGuest(guestName) == null ? null
                    : accounts.isTaken(name, guestName) ? accountTaken
                    : accounts.register(name, secret, guestName) == null ? PracticeServer.notSaved : null));
            });
        }

        void answer(Text? refusal)
        {
            var packet = new Packet(1).z(refusal == null);
            session.send(refusal == null ? packet : packet.u(refusal[session.language]));
        }
    }

    static void templatesReady(Session session, ByteReader r)
    {
        r.readByte();
        if (session is not { account: { } account, player: null })
            return;
        if (account.character == null)
            session.send(new Packet(2));
        else if (session.server.world.findPlayer(account.character.id) != null) // as a guest, and has registered elsewhere
            session.refuse(alreadyPlaying);
        else
            WalkRequests.enterWorld(session, account.character);
    }

    static void createCharacter(Session session, ByteReader r)
    {
        string name = Names.tidy(r.readUTF());
        int race = r.readByte(), head = r.readByte();
        if (session.account is not { character: null } account || (uint)race >= Ranks.heads.Length || !Ranks.heads[race].Contains(head))
            return;

        AccountBook accounts = session.server.accounts;
        if (name.Length is < ShortestName or > LongestName || !Names.isReadable(name))
            session.refuse(badName);
        else if (accounts.isCharacterNameTaken(name) || Names.isInhabitant(name))
            session.refuse(nameTaken);
        else
        {
            account.character = Character.create(session.server.nextCharacterId(), name, race, head);
            accounts.save();
            WalkRequests.enterWorld(session, account.character);
        }
    }

    /// <summary>The client shows the button for it.</summary>
    public static Packet offerDeletion => new Packet(69).z(true);

    /// <summary>The account stays, and can start anew.</summary>
    static void delete(Session session, ByteReader r)
    {
        if (session is not { account: { } account, player: { } player })
            return;
        if (session.server.clans.of(player.id) is { } clan)
            ClanRequests.remove(session.server, clan, player.id);
        session.refuse(deleted);
        session.leave();
        account.character = null;
        session.server.accounts.save();
        session.connection.finish();
    }
}
