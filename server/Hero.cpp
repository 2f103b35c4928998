#include "server/Hero.h"

#include "game/enums/GameState.h"
#include "game/enums/Growth.h"
#include "game/enums/Items.h"
#include "server/Clan.h"

namespace Server {

namespace {
// By CHARACTER_STAT, which counts in another order than the stat block.
constexpr std::array statParts{BALANCE_POWER_PARTS32::STR, BALANCE_POWER_PARTS32::DEX, BALANCE_POWER_PARTS32::INT,
                               BALANCE_POWER_PARTS32::CON, BALANCE_POWER_PARTS32::WIS, BALANCE_POWER_PARTS32::CHA};
constexpr std::array spentParts{BALANCE_POWER_PARTS32::BONUS_STR, BALANCE_POWER_PARTS32::BONUS_DEX,
                                BALANCE_POWER_PARTS32::BONUS_INT, BALANCE_POWER_PARTS32::BONUS_CON,
                                BALANCE_POWER_PARTS32::BONUS_WIS, BALANCE_POWER_PARTS32::BONUS_CHA};
constexpr std::array attackOptions{Item_Option::ITO_MELEE_ATTACK, Item_Option::ITO_RANGED_ATTACK,
                                   Item_Option::ITO_SORCERY_ATTACK};
constexpr std::array defenceOptions{Item_Option::ITO_MELEE_DEF, Item_Option::ITO_RANGED_DEF,
                                    Item_Option::ITO_SORCERY_DEF};

int SpentOn(const Hero& hero, CHARACTER_STAT stat) {
    return hero.Spent[static_cast<size_t>(stat)];
}
} // namespace

ItemInfo_New OwnedItem::Record() const {
    ItemInfo_New record;
    record.iIndex = Index;
    record._ui32Identity = Options | static_cast<uint32_t>(Sockets) << 24;
    record._ui32Count = Count;
    record.dwDetailTwo = static_cast<uint32_t>(IsLocked | Step << 13 | Forge << 17);
    record.dwDetail = static_cast<uint32_t>(Emblems);
    record._ui32DetailThree = Stones | static_cast<uint32_t>(Emblems >> 32); // an item has one or the other
    record.i64unique = Unique;
    return record;
}

OwnedItem* Put(const OwnedItem& item, const ItemKind& kind, List<OwnedItem>& items, int places) {
    OwnedItem* held = items.Find([&](const OwnedItem& each) {
        return kind.MostInStack > 1 && each.Index == kind.Index && each.Count + item.Count <= kind.MostInStack;
    });
    if (held) {
        held->Count += item.Count;
        return held;
    }
    if (items.Count() >= places) return nullptr;
    items.Add(item);
    return &items.Last();
}

Json WriteItems(const List<OwnedItem>& items) {
    std::vector<Json> list;
    for (const OwnedItem& item : items)
        list.push_back(
            Json::Array({static_cast<int64_t>(item.Unique), item.Index, item.Count, item.IsLocked, item.Step,
                         item.Options, item.Forge, item.Sockets, item.Stones, static_cast<int64_t>(item.Emblems)}));
    return Json::Array(list);
}
List<OwnedItem> ReadItems(const Json& from) {
    List<OwnedItem> items;
    for (int i = 0; i < from.Count(); i++) {
        const Json item = from[i];
        items.Add({static_cast<uint64_t>(item[0].Long()), item[1].Int(), item[2].Int(), item[3].Int() != 0,
                   item.Count() > 4 ? item[4].Int() : 0, item.Count() > 5 ? static_cast<uint32_t>(item[5].Long()) : 0,
                   item.Count() > 8 ? item[6].Int() : 0, item.Count() > 8 ? item[7].Int() : 0,
                   item.Count() > 8 ? static_cast<uint32_t>(item[8].Long()) : 0,
                   item.Count() > 9 ? static_cast<uint64_t>(item[9].Long()) : 0});
    }
    return items;
}

OwnedItem* Hero::Find(uint64_t unique) {
    return Items.Find([&](const OwnedItem& item) { return item.Unique == unique; });
}

OwnedItem* Hero::Take(const ItemKind& kind, int count, uint64_t nextUnique) {
    OwnedItem item{nextUnique, kind.Index, count};
    const bool isArmour = kind.IsWorn && kind.Kind != static_cast<int>(ItemDetailType::TOSHI);
    if (isArmour) item.Sockets = std::min(kind.Rank, 3);
    return Put(item, kind, Items, Places);
}

int Hero::CountOf(int kind) const {
    int count = 0;
    for (const OwnedItem& item : Items)
        if (item.Index == kind) count += item.Count;
    return count;
}

void Hero::Remove(uint64_t unique) {
    Items.RemoveAll([&](const OwnedItem& item) { return item.Unique == unique; });
    for (auto& set : Worn) std::replace(set.begin(), set.end(), unique, uint64_t{0});
    for (QuickSlot& slot : QuickSlots)
        if (slot.Item == unique) slot = {};
}

bool Hero::IsWearing(uint64_t unique) const {
    const auto& set = Worn[static_cast<size_t>(Set)];
    return unique != 0 && std::find(set.begin(), set.end(), unique) != set.end();
}

int64_t Hero::Load(const World& world) const {
    int64_t sum = 0;
    for (const OwnedItem& item : Items) sum += int64_t{world.Items.at(item.Index).Weight} * item.Count;
    return sum;
}

int Hero::SkillLevel(int skill) const {
    auto found = Skills.find(skill);
    return found == Skills.end() ? 0 : found->second;
}

bool Hero::CanLearn(const World& world, int skill) const {
    auto found = world.Skills.find(skill);
    return found != world.Skills.end() && SkillLevel(skill) == 0 && (found->second.Jobs & 1 << (Job - 1)) != 0;
}

HeroStats Hero::Stats(const World& world) const {
    const JobKind& job = world.Jobs.at(Job);
    const auto power = static_cast<size_t>(job.Attacks);
    HeroStats stats;
    stats.MaxHp = job.Hp + job.HpUp * (Level - 1) + 10 * SpentOn(*this, CHARACTER_STAT::CON);
    for (const auto& [skill, level] : Skills)
        if (const SkillKind& kind = world.Skills.at(skill); !kind.IsUsed()) stats.MaxHp += kind.At(level).Power;
    stats.MaxMp = job.Mp + job.MpUp * (Level - 1) + 5 * SpentOn(*this, CHARACTER_STAT::WIS);
    stats.Attack = job.Attack + job.AttackUp * (Level - 1) + 2 * Spent[power]; // STR, DEX and INT lie like Power
    stats.Defence.fill(job.Defence + job.DefenceUp * (Level - 1));
    for (const OwnedItem& item : Items) {
        auto kind = world.Items.find(item.Index);
        if (kind == world.Items.end() || !IsWearing(item.Unique)) continue;
        stats.Attack += kind->second.Stat(static_cast<int>(attackOptions[power]), item.Step);
        for (size_t i = 0; i < stats.Defence.size(); i++)
            stats.Defence[i] += kind->second.Stat(static_cast<int>(defenceOptions[i]), item.Step);
    }
    const auto bonus = [&](Item_Option option) {
        int sum = 0;
        for (const auto& [book, gain] : Books)
            if (const auto found = gain.Stats.find(static_cast<int>(option)); found != gain.Stats.end())
                sum += found->second;
        return sum;
    };
    stats.MaxHp += bonus(Item_Option::ITO_ADD_HP);
    stats.MaxMp += bonus(Item_Option::ITO_ADD_MP);
    stats.Attack += bonus(attackOptions[power]);
    for (size_t i = 0; i < stats.Defence.size(); i++) stats.Defence[i] += bonus(defenceOptions[i]);
    return stats;
}

BalanceInfo Hero::Balance(const World& world) const {
    const HeroStats stats = Stats(world);
    const auto power = static_cast<int64_t>(world.Jobs.at(Job).Attacks);
    BalanceInfo balance;
    balance._i64PartsArray[0] = stats.MaxHp;
    balance._i64PartsArray[1] = stats.MaxMp;
    auto part = [&](BALANCE_POWER_PARTS32 which) -> int& {
        return balance._i32PartsArray[static_cast<int64_t>(which)];
    };
    balance._i32PartsArray[power] = stats.Attack;
    for (int64_t i = 0; i < 3; i++)
        balance._i32PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS32::MELEE_ATTACK_DEFENSE) + i] =
            stats.Defence[static_cast<size_t>(i)];
    for (size_t i = 0; i < Spent.size(); i++) {
        part(statParts[i]) = BaseStat + Spent[i];
        part(spentParts[i]) = Spent[i];
    }
    part(BALANCE_POWER_PARTS32::ATTACK_SPEED) = 100;
    part(BALANCE_POWER_PARTS32::BONUS_STAT_POINT) = Points;
    part(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT) = SkillPoints;
    part(BALANCE_POWER_PARTS32::INCREASE_WEIGHT) = CarryingLimit;
    part(BALANCE_POWER_PARTS32::CRITICAL_PER) = 10;
    part(BALANCE_POWER_PARTS32::BATTLE_POINT) = stats.Attack * 12 + stats.Defence[0] * 8 + stats.MaxHp;
    return balance;
}

PC_Info_New Hero::Look() const {
    PC_Info_New look;
    look.name = Name;
    constexpr int Jeongpa = 1;  // everybody is of one faction
    constexpr int Nameless = 1; // the first grade of fame
    look.dwDetail = static_cast<uint32_t>(Gender | Jeongpa << 1 | Job << 5 | Nameless << 17);
    look.dwDetail2 = static_cast<uint32_t>(Job * 2 - 1 + Gender);
    look._Character_Info = {Hp, Mp};
    if (OwnClan) look._Munpa_Info = OwnClan->RecordFor(Unique);
    return look;
}

CharSelect Hero::Choice() const {
    CharSelect choice;
    choice.charunique = Unique;
    choice.charJob = Job;
    choice.charLv = Level;
    choice.charGender = Gender;
    choice.name = Name;
    choice.uDeleteTime = DeletedAt;
    choice.pcIndex = Job * 2 - 1 + Gender;
    choice.uMakeTime = MadeAt;
    choice.uSaveTime = SavedAt;
    choice.uMapID = Map;
    choice.uPos = At.Packed();
    return choice;
}

SP_MyCharacterInfo_New Hero::OwnRecord(const World& world, uint32_t fieldId, uint32_t now) const {
    SP_MyCharacterInfo_New record;
    record.dwFieldUnique = fieldId;
    record.dwCharacterUnique = Unique;
    record.expPoint = Exp;
    for (int i = 0; i < Items.Count(); i++) record.ItemLiveData[i] = Items[i].Record();
    record.InvenCnt = Places;
    for (int i = 0; i < Sets * Positions; i++)
        record.u64ItemUnique[i] = Worn[static_cast<size_t>(i / Positions)][static_cast<size_t>(i % Positions)];
    record.balanceInfo = Balance(world);
    record.money = Money;
    record.applyingItemSet = Set;
    record.level = Level;
    record._PC_Info = Look();
    for (size_t i = 0; i < QuickSlots.size(); i++) {
        const QuickSlot& slot = QuickSlots[i];
        record.myQuickSlot[static_cast<int64_t>(i)] = {slot.Item, slot.IsAuto, slot.Index, slot.Type};
    }
    int place = 0;
    for (const auto& [skill, level] : Skills) {
        const auto trained = Trained.find(skill);
        const Stage stage = trained == Trained.end() ? Stage() : trained->second;
        record.Skills[place++] = {static_cast<uint32_t>(skill | level << 16), stage.Number,
                                  static_cast<uint32_t>(stage.Exp)};
    }
    record.iPosionQuick[0] = HpPotion;
    record.iPosionQuick[1] = MpPotion;
    record.dwServerTimeStamp = now;
    record.iGroupServerID = 1;
    record.i32PresetCount = 2;
    return record;
}

void Hero::GoHome() {
    if (Dungeon.Place) {
        Map = Dungeon.HomeMap;
        At = Dungeon.HomeAt;
    }
    Dungeon = {};
}

Json Hero::Write() const {
    auto numbers = [](const auto& values) {
        std::vector<Json> list;
        for (auto value : values) list.emplace_back(static_cast<int64_t>(value));
        return Json::Array(list);
    };
    auto quest = [&](const HeldQuest& held) {
        std::vector<int> values{held.Index, held.IsTaken};
        values.insert(values.end(), held.Counts.begin(), held.Counts.end());
        return numbers(values);
    };
    std::vector<Json> gems, gemPages, emblems;
    for (const auto& [kind, count] : Emblems) emblems.push_back(numbers(std::array<int, 2>{kind, count}));
    for (const stGem& gem : Gems) {
        std::vector<int64_t> values{gem._i64Unique, gem._i32Index, gem._i16Lock, gem._stMainOption._ui16Stat,
                                    gem._stMainOption._ui16Value};
        for (const stGemOption& option : gem._stSubOption) {
            values.push_back(option._ui16Stat);
            values.push_back(option._ui16Value);
        }
        gems.push_back(numbers(values));
    }
    for (const stGemEquipSlot& page : GemPages)
        gemPages.push_back(numbers(std::vector<int64_t>(page._i64EquipUnique.begin(), page._i64EquipUnique.end())));
    std::vector<Json> sets, slots, sideQuests, missions, losses, staples, skills, trained;
    std::vector<Json> guide, savedPlaces;
    for (const auto& [index, held] : GuideMissions)
        guide.push_back(numbers(std::array<int, 3>{index, held.Count, held.IsPaid}));
    for (const SavedPlace& place : SavedPlaces)
        savedPlaces.push_back(Json::Array({place.Name, place.Map, place.At.X, place.At.Y}));
    for (const HeldQuest& held : SideQuests) sideQuests.push_back(quest(held));
    for (const auto& [index, held] : Missions)
        missions.push_back(numbers(std::array<int, 3>{index, held.Count, held.IsPaid}));
    for (const auto& set : Worn) sets.push_back(numbers(set));
    for (const QuickSlot& slot : QuickSlots)
        slots.push_back(
            numbers(std::array<int64_t, 4>{slot.Type, slot.Index, static_cast<int64_t>(slot.Item), slot.IsAuto}));
    for (const Loss& loss : Losses) losses.push_back(numbers(std::array<int64_t, 3>{loss.Id, loss.Exp, loss.EndsAt}));
    for (const auto& [goods, count] : Staples) staples.push_back(numbers(std::array{goods, count}));
    const auto letters = [](const List<Letter>& from) {
        std::vector<Json> list;
        for (const Letter& letter : from) list.push_back(letter.Write());
        return Json::Array(list);
    };
    for (const auto& [skill, level] : Skills) skills.push_back(numbers(std::array{skill, level}));
    for (const auto& [skill, stage] : Trained) trained.push_back(numbers(std::array{skill, stage.Number, stage.Exp}));
    const Spot home = Dungeon.Place ? Dungeon.HomeAt : At;
    return Json::Object({{"unique", Unique},
                         {"channel", Channel},
                         {"name", Name},
                         {"job", Job},
                         {"gender", Gender},
                         {"level", Level},
                         {"exp", Exp},
                         {"money", Money},
                         {"rubies", Rubies},
                         {"silver", Silver},
                         {"hp", Hp},
                         {"mp", Mp},
                         {"map", Dungeon.Place ? Dungeon.HomeMap : Map},
                         {"x", home.X},
                         {"y", home.Y},
                         {"points", Points},
                         {"spent", numbers(Spent)},
                         {"skills", Json::Array(skills)},
                         {"skillPoints", SkillPoints},
                         {"trained", Json::Array(trained)},
                         {"training", Training},
                         {"items", WriteItems(Items)},
                         {"places", Places},
                         {"set", Set},
                         {"worn", Json::Array(sets)},
                         {"quickSlots", Json::Array(slots)},
                         {"hpPotion", HpPotion},
                         {"mpPotion", MpPotion},
                         {"story", quest(Story)},
                         {"special", quest(Special)},
                         {"sideQuests", Json::Array(sideQuests)},
                         {"doneQuests", numbers(DoneQuests)},
                         {"missions", Json::Array(missions)},
                         {"doneMissions", numbers(DoneMissions)},
                         {"guide", Json::Array(guide)},
                         {"guidePoints", GuidePoints},
                         {"guideRewards", GuideRewards},
                         {"savedPlaces", Json::Array(savedPlaces)},
                         {"losses", Json::Array(losses)},
                         {"staples", Json::Array(staples)},
                         {"settings", numbers(Settings)},
                         {"gems", Json::Array(gems)},
                         {"gemPages", Json::Array(gemPages)},
                         {"gemFailures", numbers(GemFailures)},
                         {"emblems", Json::Array(emblems)},
                         {"friends", numbers(Friends)},
                         {"asked", numbers(Asked)},
                         {"watched", numbers(Watched)},
                         {"blocked", numbers(Blocked)},
                         {"mails", letters(Mails)},
                         {"notes", letters(Notes)},
                         {"madeAt", MadeAt},
                         {"savedAt", SavedAt},
                         {"deletedAt", DeletedAt}});
}

Hero Hero::Read(const Json& from) {
    Hero hero;
    hero.Unique = static_cast<uint32_t>(from["unique"].Long());
    hero.Channel = from["channel"].Int();
    hero.Name = from["name"].Text();
    hero.Job = from["job"].Int();
    hero.Gender = from["gender"].Int();
    hero.Level = from["level"].Int();
    hero.Exp = from["exp"].Long();
    hero.Money = from["money"].Long();
    hero.Rubies = from["rubies"].Int();
    hero.Silver = from["silver"].Int();
    hero.Hp = from["hp"].Int();
    hero.Mp = from["mp"].Int();
    hero.Map = from["map"].Int();
    hero.At = {from["x"].Int(), from["y"].Int()};
    hero.Points = from["points"].Int();
    for (int i = 0; i < 6; i++) hero.Spent[static_cast<size_t>(i)] = from["spent"][i].Int();
    for (int i = 0; i < from["skills"].Count(); i++)
        hero.Skills[from["skills"][i][0].Int()] = from["skills"][i][1].Int();
    if (from.Has("skillPoints")) hero.SkillPoints = from["skillPoints"].Int();
    for (int i = 0; i < from["trained"].Count(); i++)
        hero.Trained[from["trained"][i][0].Int()] = {from["trained"][i][1].Int(), from["trained"][i][2].Int()};
    if (from.Has("training")) hero.Training = from["training"].Int();
    hero.Items = ReadItems(from["items"]);
    hero.Places = std::max(hero.Places, from["places"].Int()); // earlier records don't tell them
    for (int i = 0; i < from["staples"].Count(); i++)
        hero.Staples[from["staples"][i][0].Int()] = from["staples"][i][1].Int();
    const Json gems = from["gems"], gemPages = from["gemPages"], failures = from["gemFailures"];
    for (int i = 0; i < from["emblems"].Count(); i++)
        hero.Emblems[from["emblems"][i][0].Int()] = from["emblems"][i][1].Int();
    for (int i = 0; i < failures.Count(); i++) hero.GemFailures[static_cast<size_t>(i)] = failures[i].Int();
    for (int i = 0; i < gems.Count(); i++) {
        stGem gem;
        const auto number = [&](int at) { return static_cast<uint16_t>(gems[i][at].Int()); };
        gem._i64Unique = gems[i][0].Long();
        gem._i32Index = gems[i][1].Int();
        gem._i16Lock = static_cast<int16_t>(number(2));
        gem._stMainOption = {number(3), number(4)};
        for (int option = 0; option < 4; option++)
            gem._stSubOption[option] = {number(5 + 2 * option), number(6 + 2 * option)};
        hero.Gems.Add(gem);
    }
    for (int page = 0; page < gemPages.Count(); page++)
        for (int slot = 0; slot < gemPages[page].Count(); slot++)
            hero.GemPages[static_cast<size_t>(page)]._i64EquipUnique[slot] = gemPages[page][slot].Long();
    hero.Set = from["set"].Int();
    for (int set = 0; set < Sets; set++)
        for (int i = 0; i < Positions; i++)
            hero.Worn[static_cast<size_t>(set)][static_cast<size_t>(i)] =
                static_cast<uint64_t>(from["worn"][set][i].Long());
    for (int i = 0; i < static_cast<int>(hero.QuickSlots.size()); i++) {
        Json slot = from["quickSlots"][i];
        hero.QuickSlots[static_cast<size_t>(i)] = {slot[0].Int(), slot[1].Int(), static_cast<uint64_t>(slot[2].Long()),
                                                   slot[3].Int() != 0};
    }
    hero.HpPotion = from["hpPotion"].Int();
    hero.MpPotion = from["mpPotion"].Int();
    if (from.Has("story")) {
        auto quest = [](const Json& values) {
            HeldQuest held{values[0].Int(), values[1].Int() != 0, {}};
            for (int i = 0; i < 5; i++) held.Counts[static_cast<size_t>(i)] = values[i + 2].Int();
            return held;
        };
        hero.Story = quest(from["story"]);
        hero.Special = quest(from["special"]);
        for (int i = 0; i < from["sideQuests"].Count(); i++) hero.SideQuests.Add(quest(from["sideQuests"][i]));
        for (int i = 0; i < from["doneQuests"].Count(); i++) hero.DoneQuests.insert(from["doneQuests"][i].Int());
    }
    if (from.Has("missions")) {
        const Json missions = from["missions"], done = from["doneMissions"];
        for (int i = 0; i < missions.Count(); i++)
            hero.Missions[missions[i][0].Int()] = {missions[i][1].Int(), missions[i][2].Int() != 0};
        for (int i = 0; i < done.Count(); i++) hero.DoneMissions.insert(done[i].Int());
    }
    for (int i = 0; i < from["guide"].Count(); i++) {
        const Json held = from["guide"][i];
        hero.GuideMissions[held[0].Int()] = {held[1].Int(), held[2].Int() != 0};
    }
    hero.GuidePoints = from["guidePoints"].Int();
    hero.GuideRewards = from["guideRewards"].Int();
    for (int i = 0; i < from["savedPlaces"].Count(); i++) {
        const Json place = from["savedPlaces"][i];
        hero.SavedPlaces.Add({place[0].Text(), place[1].Int(), {place[2].Int(), place[3].Int()}});
    }
    for (int i = 0; i < from["losses"].Count(); i++) {
        Json loss = from["losses"][i];
        hero.Losses.Add({static_cast<uint32_t>(loss[0].Long()), loss[1].Long(), static_cast<uint32_t>(loss[2].Long())});
    }
    const auto read = [&](const char* name, List<uint32_t>& into) {
        for (int i = 0; i < from[name].Count(); i++) into.Add(static_cast<uint32_t>(from[name][i].Long()));
    };
    read("settings", hero.Settings);
    read("friends", hero.Friends);
    read("asked", hero.Asked);
    read("watched", hero.Watched);
    read("blocked", hero.Blocked);
    for (int i = 0; i < from["mails"].Count(); i++) hero.Mails.Add(Letter::Read(from["mails"][i]));
    for (int i = 0; i < from["notes"].Count(); i++) hero.Notes.Add(Letter::Read(from["notes"][i]));
    hero.MadeAt = static_cast<uint32_t>(from["madeAt"].Long());
    hero.SavedAt = static_cast<uint32_t>(from["savedAt"].Long());
    hero.DeletedAt = static_cast<uint32_t>(from["deletedAt"].Long());
    return hero;
}

} // namespace Server
