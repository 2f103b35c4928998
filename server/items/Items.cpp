// Items in the bag and on the body, quick slots and stat points.
#include "game/enums/Items.h"
#include "game/enums/Growth.h"
#include "game/enums/Quests.h"
#include "game/enums/Shops.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/dungeons/Places.h"
#include "server/growth/SkillState.h"
#include "server/items/Bag.h"
#include "server/items/Presets.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "server/shops/CashShop.h"

#include <numeric>

namespace Server {

namespace {
// What taking things apart gives, by their rank.
struct Scraps {
    struct Yield {
        int Item = 0, Count = 0, Chance = 0; // in parts of 1,000,000
    };
    explicit Scraps(const World& world) {
        constexpr int equipment = 0, skillBooks = 1;
        for (const Table::Row& row : world.ClientTable("ItemDisassemble").Rows()) {
            if (row.Int(1) == skillBooks) Lessons[row.Int(2)] = row.Int(5);
            for (int column = 4; row.Int(1) == equipment && row.Has(column + 2); column += 3)
                Yields[row.Int(2)].Add({world.KnownItem(row.Int(column)), row.Int(column + 1), row.Int(column + 2)});
        }
    }
    std::map<int, List<Yield>> Yields; // of what is worn
    std::map<int, int> Lessons;        // the training in skill books
};
// What can be chosen from.
struct Boxes {
    explicit Boxes(const World& world) {
        for (const Table::Row& row : world.ClientTable("SelectBoxInfo").Rows())
            All[row.Int(0)].Add({world.KnownItem(row.Int(1)), std::max(1, row.Int(2))});
    }
    std::map<int, List<Choice>> All;
};
} // namespace

// What an item leads to, in the client's table: a draw, a request, a buff.
static int SpecialOf(const World& world, int item) {
    constexpr int Special = 13;
    return world.ClientTable("ItemInfo").Find({{0, item}})->Int(Special);
}

static void ForgetStats(Hero& hero) {
    hero.Points += std::accumulate(hero.Spent.begin(), hero.Spent.end(), 0);
    hero.Spent = {};
}

// Skills stay learned, but what was spent on them comes back.
static int PointsInSkills(Hero& hero) {
    int points = 0;
    for (const auto& [skill, level] : hero.Skills) points += PointsIn(hero, skill);
    return points;
}
static void ForgetSkills(Player& player, const World& world) {
    Hero& hero = *player.Self;
    hero.SkillPoints += PointsInSkills(hero);
    for (auto& [skill, level] : hero.Skills) level = 1;
    hero.Of<StoneLevels>() = {};
    SP_SkillPointInit news;
    news.balanceInfo = hero.Balance(world);
    player.Link.Send(news);
    // Those that are always on have to be learned far.
    PassivePlaces& passive = hero.Of<PassivePlaces>();
    const PassivePlaces::Set before = passive.Now();
    passive.Sets = {};
    TellPassivePlaces(player.Link, before);
    LimitHealth(player, world); // some had given more
}

// What medicine gives.
static int GainFrom(const ItemKind& kind, Item_Option option, Effect more, const Hero& hero, const World& world) {
    const int gain = kind.Stat(static_cast<int>(option));
    return gain > 0 ? gain + hero.MoreFromItems(world, more) : 0;
}

// The client asks for each draw by itself, and knows it by a number of its own.
static void DrawWithItem(GameServer& server, Session& session, OwnedItem& item) {
    const World& world = server.world;
    constexpr int FirstNumber = 10'000;
    static constexpr std::array kinds{GachaType::ZODIAC, GachaType::SUHO, GachaType::TRANSFORM,
                                      GachaType::MAPAE,  GachaType::GEM,  GachaType::Emblem};
    const int group = SpecialOf(world, item.Index);
    const auto same = std::find_if(world.InCashShop.begin(), world.InCashShop.end(), [group](const auto& goods) {
        return goods.second.Draw == group && goods.second.Times == 1;
    });
    if (same == world.InCashShop.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    SP_ItemUse answer;
    --item.Count;
    answer.itemInfo = item.Record();
    if (item.Count == 0) session.Playing->Self->Remove(item.Unique);
    session.Send(answer);
    const auto kind = std::find(kinds.begin(), kinds.end(), GachaType{same->second.Kind});
    DrawFor(server, session, FirstNumber + static_cast<int>(kind - kinds.begin()), same->second);
}

// Whether the bag takes all that comes out of so many packages.
static bool HasRoomFor(const auto& contents, int count, const OwnedItem& package, const Hero& hero,
                       const World& world) {
    List<OwnedItem> items = hero.Items;
    const int places = hero.Places + (package.Count == count ? 1 : 0); // its own becomes free
    for (const Choice& content : contents)
        for (int i = 0; i < count; i++)
            if (!Put({0, content.Item, content.Count}, world.Items.at(content.Item), items, places)) return false;
    return true;
}

static void OpenPackages(GameServer& server, Session& session, OwnedItem& package, int count) {
    const World& world = server.world;
    Player& player = *session.Playing;
    const auto contents = world.Packages.find({world.Items.at(package.Index).Holds, player.Self->Job});
    if (contents == world.Packages.end()) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    SP_ItemUse answer;
    if (!HasRoomFor(contents->second, count, package, *player.Self, world)) {
        answer.itemInfo = package.Record();
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR);
    }
    package.Count -= count;
    answer.itemInfo = package.Record();
    if (package.Count == 0) player.Self->Remove(package.Unique);
    session.Send(answer);
    for (const Choice& content : contents->second)
        for (int i = 0; i < count; i++) GiveToKeep(player, world.Items.at(content.Item), content.Count);
}

static void UseItem(GameServer& server, Session& session, const CP_ItemUse& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    OwnedItem* item = hero.Find(request.u64ItemUnique);
    SP_ItemUse answer;
    answer.itemInfo.iIndex = request.ItemIndex;
    answer.itemInfo.i64unique = request.u64ItemUnique;
    if (!item) return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_INVENTORY);
    const ItemKind& kind = world.Items.at(item->Index);
    const int hp = GainFrom(kind, Item_Option::ITO_HP_RECOVERY, Effect::LifeFromItems, hero, world);
    const int mp = GainFrom(kind, Item_Option::ITO_MP_RECOVERY, Effect::EnergyFromItems, hero, world);
    if (!player.IsAlive()) return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_ALIVE);
    if (kind.Holds != 0 && request.ItemCount >= 1 && request.ItemCount <= item->Count)
        return OpenPackages(server, session, *item, request.ItemCount);
    if (kind.Kind == static_cast<int>(ItemDetailType::SummonBox)) return DrawWithItem(server, session, *item);
    if (kind.Kind == static_cast<int>(ItemDetailType::DungeonCharge))
        return Places::ChargeDungeons(server, session, *item, std::clamp<int>(request.ItemCount, 1, item->Count));
    const bool isCharm = kind.Kind == static_cast<int>(ItemDetailType::Teleport_Charm),
               isScroll = kind.Kind == static_cast<int>(ItemDetailType::Request_Scroll),
               resets = kind.Kind == static_cast<int>(ItemDetailType::StatReset),
               forgets = kind.Kind == static_cast<int>(ItemDetailType::SkillReset);
    if (!kind.IsUsed || (hp == 0 && mp == 0 && kind.Buff == 0 && !isCharm && !isScroll && !resets && !forgets &&
                         !hero.CanLearn(world, kind.Teaches)))
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE);
    const bool isForSieges = kind.Buff == static_cast<int>(enum_CastleItemBuff::Attack) ||
                             kind.Buff == static_cast<int>(enum_CastleItemBuff::Defense);
    if ((resets && hero.Spent == decltype(hero.Spent){}) || (forgets && PointsInSkills(hero) == 0) ||
        (isForSieges && hero.Map != CastleMap))
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_NOT_USE);
    if (kind.ReuseMs != 0 && player.Now < player.UsableAt[kind.Kind])
        return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_COOL_TIME);
    const auto way = world.Warps.find(request.padding); // of a charm; the client knows where it leads
    if (isCharm && (way == world.Warps.end() || !world.Maps.contains(way->second.Map)))
        return session.Send(answer, ENUM_ALL_ERROR_WARP_FAILED_ERROR);
    const auto task = isScroll ? world.Requests.find(SpecialOf(world, item->Index)) : world.Requests.end();
    if (isScroll) {
        const int reason = task == world.Requests.end() ? ENUM_ALL_ERROR_ITEM_USE_NOT_USETYPE
                                                        : TakeRequest(player, world, task->second);
        if (reason != SUCCESS) return session.Send(answer, reason);
    }
    if (resets) ForgetStats(hero);
    // The client's own clock may run a little fast.
    if (kind.ReuseMs != 0) player.UsableAt[kind.Kind] = player.Now + kind.ReuseMs * 9 / 10;
    const HeroStats stats = hero.Stats(world);
    hero.Hp = std::min(stats.MaxHp, hero.Hp + hp);
    hero.Mp = std::min(stats.MaxMp, hero.Mp + mp);
    item->Count--;
    answer.itemInfo = item->Record();
    if (item->Count == 0) hero.Remove(request.u64ItemUnique);
    session.Send(answer);
    if (kind.Teaches != 0) LearnSkill(player, world, kind.Teaches);
    if (resets) SendStats(player, world);
    if (forgets) ForgetSkills(player, world);
    if (isScroll) ListRequests(session, world, task->second.Region);
    if (kind.Group != 0) // takes the place of another of its group
        for (const auto& [index, other] : world.Items)
            if (other.Group == kind.Group && other.Buff != kind.Buff && hero.Buffs.contains(other.Buff))
                hero.Buffs[other.Buff] = player.Now;
    if (kind.Buff != 0) server.FieldOf(session).PutBuff(player, kind.Buff, player.Id);
    SendHealth(player);
    SP_ItemUse_Appear news;
    news.uFieldUnique = player.Id;
    news.iItemID = kind.Index;
    server.FieldOf(session).TellAbout(player.Id, news);
    CountMission(player, world, enum_Achievement_Goal::Item_Use);
    if (isCharm) server.LoadMap(session, way->second.Map, way->second.To);
}

static void OpenBoxes(GameServer& server, Session& session, const CP_SelectItemBoxUse& request) {
    const World& world = server.world;
    Player& player = *session.Playing;
    OwnedItem* box = player.Self->Find(request._ui64ItemUnique);
    const Choice* choice = nullptr;
    const auto& boxes = world.Of<Boxes>().All;
    if (const auto found = box ? boxes.find(world.Items.at(box->Index).Offers) : boxes.end(); found != boxes.end())
        for (const Choice& each : found->second)
            if (each.Item == request._i32SelectItemIndex) choice = &each;
    const int count = request._i32ItemCount;
    SP_SelectItemBoxUse answer;
    answer._i32ItemCount = count;
    answer._i32SelectItemIndex = request._i32SelectItemIndex;
    if (!choice || count < 1 || count > box->Count)
        answer.iResult = ENUM_ALL_ERROR_ITEM_USE_NOT_INVENTORY;
    else if (!HasRoomFor(std::array{*choice}, count, *box, *player.Self, world))
        answer.iResult = ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
    else {
        box->Count -= count;
        if (box->Count == 0) player.Self->Remove(request._ui64ItemUnique);
        for (int i = 0; i < count; i++) GiveToKeep(player, world.Items.at(choice->Item), choice->Count);
    }
    session.Send(answer);
}

static void BuyPlaces(GameServer& server, Session& session, const CP_Increace_Inventory& request) {
    constexpr int Price = 20, Bundle = 5;
    const int count = request.iCount == 0 ? Bundle : request.iCount; // the older bag names none
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const bool isStorage = request.iType == 1;
    int& places = isStorage ? server.accounts.Of(session.Account).StoragePlaces : hero.Places;
    SP_Increace_Inventory answer;
    answer.iType = request.iType;
    if (count < 1 || count > (isStorage ? 150 : 400) - places || !Pay(player, Currency::Diamonds, count * Price))
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else
        places += count;
    answer.iInvenCnt = places;
    session.Send(answer);
}

static void Equip(GameServer& server, Session& session, const CP_Equip& request) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* item = hero.Find(request.u64ItemUnique);
    const ItemKind* kind = item ? &server.world.Items.at(item->Index) : nullptr;
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    if (!kind || !kind->IsWorn || (kind->Jobs & 1 << (hero.Job - 1)) == 0 || kind->Level > hero.Level ||
        worn.at(static_cast<size_t>(kind->Place)) != 0)
        return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    worn[static_cast<size_t>(kind->Place)] = item->Unique;
    SP_myEquip answer;
    answer.iEquipPos = kind->Place;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

static void Dequip(GameServer& server, Session& session, const CP_Dequip& request) {
    Hero& hero = *session.Playing->Self;
    if (!hero.IsWearing(request.u64ItemUnique)) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    auto& worn = hero.Worn[static_cast<size_t>(hero.Set)];
    std::replace(worn.begin(), worn.end(), request.u64ItemUnique, uint64_t{0});
    SP_myDequip answer;
    answer.balanceInfo = hero.Balance(server.world);
    answer.u64ItemUnique = request.u64ItemUnique;
    session.Send(answer);
    LimitHealth(*session.Playing, server.world);
}

static void ChangeSet(GameServer& server, Session& session, const CP_Equip_Set& request) {
    Hero& hero = *session.Playing->Self;
    if (!IsOpen(session, request.iSetNum)) return server.Refuse(session, ENUM_ALL_ERROR_PRESET_NUMBER_ERROR);
    UseSet(server, session, request.iSetNum);
    SP_Equip_Set answer;
    answer.iSetNum = hero.Set;
    answer.balanceInfo = hero.Balance(server.world);
    session.Send(answer);
}

static void Delete(GameServer& server, Session& session, uint64_t unique, int count) {
    Hero& hero = *session.Playing->Self;
    OwnedItem* item = hero.Find(unique);
    if (!item || count <= 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    if (item->IsLocked || hero.IsInAnySet(unique)) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_LOCK);
    SP_Item_Del answer;
    answer.iItemIndex = item->Index;
    answer.u64ItemUnique = unique;
    answer.i32Count = item->Count = std::max(0, item->Count - count);
    if (item->Count == 0) hero.Remove(unique);
    session.Send(answer);
}

static void DeleteItem(GameServer& server, Session& session, const CP_Item_Del& request) {
    Delete(server, session, request.u64ItemUnique, request.i32Item_Count);
}

static void DeleteItems(GameServer& server, Session& session, const CP_Item_Del_Bundle& request) {
    if (request.itemDel[0].ui64DelUnique == 0) return server.Refuse(session, ENUM_ALL_ERROR_ITEM_DEL_FAIL);
    for (const auto& item : request.itemDel)
        if (item.ui64DelUnique != 0) Delete(server, session, item.ui64DelUnique, item.i32DelCount);
}

// What is worn gives materials, skill books give training. A stack of them can go in part.
static void ScrapItems(GameServer& server, Session& session, const CP_Item_Scrap_Bundle& request) {
    const World& world = server.world;
    const Scraps& scraps = world.Of<Scraps>();
    Hero& hero = *session.Playing->Self;
    SP_Item_Scrap_Bundle answer;
    answer.iType = request.type;
    std::map<int, int> gains;
    int removed = 0;
    for (size_t i = 0; i < request.u64ItemUnique.size(); ++i) {
        const uint64_t unique = request.u64ItemUnique[i];
        const OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        if (!item || item->IsLocked || hero.IsInAnySet(unique)) continue;
        const ItemKind& kind = world.Items.at(item->Index);
        if (const auto lesson = scraps.Lessons.find(kind.Rank); kind.Teaches != 0 && lesson != scraps.Lessons.end()) {
            const int count = std::clamp(request.i32ItemCount[i], 0, item->Count);
            if (count == 0) continue;
            answer.iSkillBookExp += lesson->second * count;
            HandIn(*session.Playing, unique, count);
        }
        if (!kind.IsWorn) continue;
        const auto yields = scraps.Yields.find(kind.Rank);
        if (yields == scraps.Yields.end()) continue;
        for (const Scraps::Yield& yield : yields->second)
            if (server.chance.Range(1, 1'000'000) <= yield.Chance) gains[yield.Item] += yield.Count;
        answer.u64_Removed_Unique[removed++] = unique;
        hero.Remove(unique);
    }
    if (removed == 0 && answer.iSkillBookExp == 0) answer.iResult = ENUM_ALL_ERROR_FAILED;
    if (answer.iSkillBookExp != 0) GiveTraining(*session.Playing, answer.iSkillBookExp);
    int place = 0;
    for (const auto& [item, count] : gains) {
        HandItem(*session.Playing, world.Items.at(item), count);
        if (place >= 10) continue;
        answer.ScrapResult_ItemID[place] = item;
        answer.ScrapResult_ItemCount[place++] = count;
    }
    session.Send(answer);
}

static void LockItem(GameServer& server, Session& session, const CP_Item_Lock& request) {
    OwnedItem* item = session.Playing->Self->Find(request.u64ItemUnique);
    if (!item) return server.Refuse(session, ENUM_ALL_ERROR_FAILED);
    item->IsLocked = !item->IsLocked;
    SP_Item_Lock answer;
    answer.iResult = item->IsLocked; // the new state
    answer.u64ItemUnique = item->Unique;
    session.Send(answer);
}

static void SortItems(GameServer&, Session& session, const CP_Item_Sort&) {
    List<OwnedItem>& items = session.Playing->Self->Items;
    items.Sort([](const OwnedItem& a, const OwnedItem& b) { return a.Index < b.Index; });
    SP_Item_Sort answer;
    for (int i = 0; i < items.Count(); i++) answer.u64ItemUnique[i] = items[i].Unique;
    session.Send(answer);
}

static const EachSecond ageing([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const OwnedItem* gone =
        hero.Items.Find([&](const OwnedItem& item) { return item.EndsAt != 0 && item.EndsAt <= server.Clock(); });
    if (!gone) return;
    const bool isWorn = hero.IsWearing(gone->Unique);
    HandIn(*session.Playing, gone->Unique, gone->Count);
    if (!isWorn) return;
    SendStats(*session.Playing, server.world);
    LimitHealth(*session.Playing, server.world);
});

static void SetQuickSlot(GameServer& server, Session& session, const CP_QuickSlot& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot answer;
    answer.type = request.type;
    answer.Index = request.Index;
    answer.SlotNum = request.SlotNum;
    answer.u64ItemUnique = request.u64ItemUnique;
    constexpr int Item = 1, Skill = 2;
    const size_t place = static_cast<size_t>(request.SlotNum);
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    if (place >= hero.QuickSlots.size()) return session.Send(answer);
    auto put = [&](bool isAllowed, const QuickSlot& what) {
        if (!isAllowed) return;
        hero.QuickSlots[place] = what;
        answer.iResult = SUCCESS;
    };
    switch (static_cast<CP_QuickSlot_Type>(request.type)) {
    case CP_QuickSlot_Type::RegistItem:
        put(hero.Find(request.u64ItemUnique), {Item, request.Index, request.u64ItemUnique, false});
        break;
    case CP_QuickSlot_Type::Regist_ActiveSkill:
        put(hero.SkillLevel(request.Index) > 0 && server.world.Skills.at(request.Index).IsUsed(),
            {Skill, request.Index});
        break;
    case CP_QuickSlot_Type::Delete:
    case CP_QuickSlot_Type::Delete_ActiveSkill: put(true, {}); break;
    case CP_QuickSlot_Type::Regist_PassiveSkill:
    case CP_QuickSlot_Type::Delete_PassiveSkill: {
        constexpr int LeastLevel = 10;
        const bool isPut = request.type == static_cast<int>(CP_QuickSlot_Type::Regist_PassiveSkill);
        PassivePlaces::Set& passive = hero.Of<PassivePlaces>().Now();
        if (place >= passive.size() || (isPut && hero.SkillLevel(request.Index) < LeastLevel)) break;
        passive[place] = isPut ? int{request.Index} : 0;
        answer.iResult = SUCCESS;
        break;
    }
    default: break;
    }
    session.Send(answer);
}

static void SetQuickSlotAuto(GameServer&, Session& session, const CP_QuickSlot_Auto& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot_Auto answer;
    answer.iType = request.iType;
    answer.iQuickSlotIndex = request.iQuickSlotIndex;
    const bool isOn = request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
    if (request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::All_AutoOff))
        for (QuickSlot& slot : hero.QuickSlots) slot.IsAuto = false;
    else if (request.iQuickSlotIndex >= 0 && request.iQuickSlotIndex < static_cast<int>(hero.QuickSlots.size()))
        hero.QuickSlots[static_cast<size_t>(request.iQuickSlotIndex)].IsAuto = isOn;
    else
        answer.iResult = ENUM_ALL_ERROR_QUICKSLOT_AUTO_INDEX;
    session.Send(answer);
}

static void SetPotion(GameServer& server, Session& session, const CP_Posion_Regist& request) {
    Hero& hero = *session.Playing->Self;
    auto kind = server.world.Items.find(request.iItemIndex);
    SP_Posion_Regist answer;
    if (kind == server.world.Items.end())
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (kind->second.Kind == static_cast<int>(ItemDetailType::HEALTHPOTION))
        hero.HpPotion = request.iItemIndex;
    else if (kind->second.Kind == static_cast<int>(ItemDetailType::MANAPOTION))
        hero.MpPotion = request.iItemIndex;
    answer.iPosionQuick[0] = hero.HpPotion;
    answer.iPosionQuick[1] = hero.MpPotion;
    session.Send(answer);
}

static void RaiseStats(GameServer& server, Session& session, const CP_CharStatUp& request) {
    Hero& hero = *session.Playing->Self;
    const std::array wanted{request._iSTR, request._iDEX, request._iINT, request._iCON, request._iWIS, request._iCHA};
    std::array<int, 6> spent{};
    int64_t added = 0;
    bool isFair = true;
    for (size_t i = 0; i < wanted.size(); i++) {
        const int64_t more = static_cast<int64_t>(wanted[i]) - Hero::BaseStat - hero.Spent[i];
        isFair = isFair && more >= 0 && more <= hero.Points;
        added += more;
        spent[i] = wanted[i] - Hero::BaseStat;
    }
    SP_CharStatUp answer;
    if (!isFair || added > hero.Points || added != request._iAddStat)
        answer.iResult = ENUM_ALL_ERROR_CHAR_STAT_UP_SET;
    else {
        hero.Spent = spent;
        hero.Points -= static_cast<int>(added);
    }
    answer.balanceInfo = hero.Balance(server.world);
    session.Send(answer);
}

static const Answers<Equip, Dequip, ChangeSet, DeleteItem, DeleteItems, ScrapItems, LockItem, SortItems, SetQuickSlot,
                     SetQuickSlotAuto, SetPotion, RaiseStats>
    requestsWhileLoading(Stage::Loading);
static const Answers<UseItem, OpenBoxes, BuyPlaces> requestsWhilePlaying(Stage::Playing);

} // namespace Server
