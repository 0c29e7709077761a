namespace Quorvane.Net;

/// <summary>Reads what stands on a map, from the player's own place to the scenery, and enters it.</summary>
static class MapInfo
{
    /// <summary>The ends of the map where a newcomer is turned towards its middle, in pixels.</summary>
    const int EdgeWidth = 100;

    /// <summary>False when the information broke off; the player then stands on what could be read.</summary>
    public static bool readMapInfo(Message m)
    {
        try
        {
            ByteReader r = m.reader;
            readOwnPosition(r);
            readExits(r);
            readMonsters(r);
            placeOwnPet();
            r.readByte(); // an empty list
            readNpcs(r);
            readItems(r);
            readScenery(r);
            TileMap.backgroundType = r.readByte();
            tintScenery();
            MapEntry.enter(r.readByte());
            return true;
        }
        catch (Exception e)
        {
            ErrorLog.once("map information", e);
            MapEntry.enter(MapEntry.OnFoot);
            return false;
        }
        finally
        {
            WorkAhead.add(SystemUtil.freeMemory);
        }
    }

    static void readOwnPosition(ByteReader r)
    {
        Char me = Char.myCharacter();
        int x = r.readShort(), y = r.readShort();
        me.putAt(x, y);
        (me.groundX, me.groundY) = (me.xSent, me.ySent) = (x, y);

        int mapWidth = TileMap.columns * TileMap.tileSize;
        if (x >= 0 && x <= EdgeWidth)
            me.dir = 1;
        else if (x >= mapWidth - EdgeWidth && x <= mapWidth)
            me.dir = -1;
    }

    static void readExits(ByteReader r)
    {
        InfoBubble bubble = GameScreen.infoBubbleA;
        if (!bubble.leaving)
            (bubble.x, bubble.y) = (Char.myCharacter().cx - GameScreen.camX, Char.myCharacter().cy - GameScreen.camY);

        for (int left = r.readByte(); left > 0; left--)
            _ = new Waypoint(r.readShort(), r.readShort(), r.readShort(), r.readShort(), r.readBoolean(), r.readBoolean(), r.readUTF());
    }

    static void readMonsters(ByteReader r)
    {
        int count = r.readByte();
        Monster.mapTemplateIds.removeAllElements();
        for (int i = 0; i < count; i++)
            GameScreen.monstersOnMap.addElement(readMonster(r, i));
        Monster.releaseUnusedSprites();
    }

    /// <summary>The place in the list is the monster's name in all later messages.</summary>
    static Monster readMonster(ByteReader r, int index)
    {
        var monster = new Monster(index, r.readBoolean(), r.readBoolean(), r.readBoolean(), r.readBoolean(), r.readBoolean(),
            templateId: r.readByte(), extraKind: r.readByte(), hp: r.readInt(), level: r.readByte(), maxHp: r.readInt(),
            x: r.readShort(), y: r.readShort(), status: r.readByte(), eliteLevel: r.readByte());
        monster.isBig = r.readBoolean();
        if (monster.getTemplate()?.moveKind is not (null or Monster.MOVE_STILL))
        {
            // a crowd at one point spreads out
            monster.dir = index % 3 != 0 ? 1 : -1;
            monster.x += 10 - index % 20;
        }
        return asSpecialKind(monster);
    }

    static Monster asSpecialKind(Monster plain)
    {
        (int i, int x, int y, int id, int hp, int maxHp) = (plain.mobId, plain.x, plain.y, plain.templateId, plain.hp, plain.maxHp);
        if (plain.isBig)
            return new LargeMob(i, x, y, id, hp, maxHp, plain.extraKind);
        return id switch
        {
            70 => new EffectBossMob(i, x, y, id, hp, maxHp, plain.extraKind),
            71 => new WalkingBossMob(i, x, y, id, hp, maxHp, plain.extraKind),
            72 => new BossMob(i, x, y, id, hp, maxHp, 3),
            _ => plain,
        };
    }

    static void placeOwnPet()
    {
        Char me = Char.myCharacter();
        if (me.pet is not { status: not Monster.STATUS_GONE } pet || MapObjects.pet(pet.mobId) != null)
            return;
        pet.loadImage();
        (pet.x, pet.y) = (me.cx, me.cy - 40);
        GameScreen.monstersOnMap.addElement(pet);
    }

    static void readNpcs(ByteReader r)
    {
        int count = r.readByte();
        for (int i = 0; i < count; i++)
        {
            sbyte status = r.readByte();
            short x = r.readShort(), y = r.readShort();
            sbyte templateId = r.readByte();
            short avatar = r.readShort();
            if (templateId >= 0 && templateId < Npc.templates.Length && isNpcShown(templateId))
                addNpc(i, status, x, y, templateId, avatar);
        }
    }

    static void addNpc(int index, int status, int x, int y, int templateId, int avatar)
    {
        if (templateId != 4)
        {
            GameScreen.npcsOnMap.addElement(new Npc(index, status, x, y + 3, templateId, avatar));
            return;
        }
        GameScreen.beanTree = new BeanTree(index, status, x, y, templateId, avatar);
        GameScreen.npcsOnMap.addElement(GameScreen.beanTree);
        RequestSender.gI().requestBeanTree(2);
    }

    /// <summary>Some NPCs appear only when the quest has come to them. Without a quest nothing is held back.</summary>
    static bool isNpcShown(int templateId)
    {
        PanelTextRecord? task = Char.myCharacter().task;
        return templateId switch
        {
            6 => false,
            7 or 8 or 9 => task == null || task.id > 7 || task.id == 7 && task.step > 1,
            16 => task == null || task.id > 5,
            _ => true,
        };
    }

    static void readItems(ByteReader r)
    {
        for (int left = r.readByte(); left > 0; left--)
        {
            ItemMap item = MapItemMessages.readPlaced(r);
            if (MapItemMessages.findItem(item.itemMapId) == null)
                GameScreen.itemsOnMap.addElement(item);
        }
    }

    // ---- scenery ----

    static void readScenery(ByteReader r)
    {
        TileMap.decors.removeAllElements();
        if (DrawContext.zoomLevel == 1)
            MapDecor.clearBlends();
        ObjectList<string> lastMap = MapDecor.mapPictureIds;
        MapDecor.mapPictureIds = new("mapPictureIds");

        bool plain = GameCanvas.lowGraphic && !TileMap.inMapSetD() && TileMap.mapId is < 45 or > 48;
        readDecors(r, plain);
        dropUnusedDecorPictures(lastMap);
        readEffects(r, plain);
    }

    static void readDecors(ByteReader r, bool dropped)
    {
        int count = r.checkedCount(r.readShort(), 6);
        for (int i = 0; i < count; i++)
        {
            short id = r.readShort(), column = r.readShort(), row = r.readShort();
            if (!dropped && TileMap.findDecorTemplate(id) is { } template)
                addDecor(template, column, row, mirrored: TileMap.isFrequentDecor(id) && i % 2 != 0 && TileMap.mapId != 45);
        }
    }

    static void addDecor(MapDecor template, int column, int row, bool mirrored)
    {
        var decor = new MapDecor
        {
            id = template.id,
            imageId = template.imageId,
            dx = template.dx,
            dy = template.dy,
            layer = template.layer,
            x = column * TileMap.tileSize,
            y = row * TileMap.tileSize,
            transform = mirrored ? 2 : 0,
        };
        string key = decor.imageId.ToString();
        if (!MapDecor.isMapPicture(key))
            MapDecor.mapPictureIds.addElement(key);
        if (!MapDecor.tintedImages.containsKey(key))
            loadDecorPicture(decor.imageId, key);
        TileMap.decors.addElement(decor);
    }

    /// <summary>Only now: the colours follow the map's background type, which comes last.</summary>
    static void tintScenery()
    {
        for (int i = 0; i < TileMap.decors.size(); i++)
            TileMap.decors.elementAt(i)!.prepareTint();
    }

    /// <summary>The stored picture when it is current, else the packed one; a missing one is asked for.</summary>
    static void loadDecorPicture(short imageId, string key)
    {
        Image? picture = storedDecorPicture(imageId) ?? GameCanvas.loadImage("/mapBackGround/" + imageId + ".png");
        if (picture == null)
        {
            picture = Image.createImage(1, 1);
            RequestSender.gI().requestBgItemImage(imageId);
        }
        MapDecor.tintedImages.put(key, picture);
        MapDecor.loadedPictureIds.addElement(key);
    }

    static Image? storedDecorPicture(short imageId)
    {
        if (DrawContext.zoomLevel == 1 || RecordStore.loadData(MapDecor.recordName(imageId)) is not { } data)
            return null;
        if (MapDecor.pictureVersions is { } versions && (imageId < 0 || imageId >= versions.Length || versions[imageId] != data.Length % 127))
            return null;
        return StoredImage.imageFromBytes(data);
    }

    /// <summary>Those of the last map stay: players go back and forth.</summary>
    static void dropUnusedDecorPictures(ObjectList<string> lastMap) => MapDecor.loadedPictureIds.removeWhere(key =>
    {
        if (MapDecor.isMapPicture(key) || lastMap.contains(key))
            return false;
        MapDecor.tintedImages.remove(key);
        MapDecor.tintedImages.remove(key + "blend1");
        MapDecor.tintedImages.remove(key + "blend3");
        return true;
    });

    static void readEffects(ByteReader r, bool dropped)
    {
        BackgroundEffect.effects.removeAllElements();
        AnimEffectLayers.effects.removeAllElements();
        AnimEffect.usedIds.removeAllElements();
        for (int left = r.checkedCount(r.readShort(), 4); left > 0; left--)
        {
            string key = r.readUTF(), value = r.readUTF();
            if (!dropped)
                addMapEffect(key, value);
        }
        AnimEffect.releaseUnusedData();
    }

    /// <summary>"eff" is an animation at a point (id.layer.x.y and options), "beff" a kind of weather.</summary>
    static void addMapEffect(string key, string value)
    {
        if (key == "beff" && int.TryParse(value, out int kind))
            BackgroundEffect.addEffect(kind);
        if (key == "eff" && !GameCanvas.lowGraphic)
            addAnimation(value);
    }

    static void addAnimation(string value)
    {
        string[] parts = value.Split('.');
        var numbers = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], out numbers[i]))
                return;
        if (numbers.Length < 4)
            return;

        int loops = numbers.Length > 4 ? numbers[4] : -1, wait = numbers.Length > 5 ? numbers[5] : 1;
        var effect = new AnimEffect(numbers[0], numbers[2], numbers[3], numbers[1], loops, wait);
        if (numbers.Length > 6)
            effect.mode = numbers[6];
        if (numbers.Length > 8)
            (effect.rangeStart, effect.rangeEnd) = (numbers[7], numbers[8]);
        AnimEffectLayers.add(effect);
    }
}
