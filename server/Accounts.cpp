/*
 * Keeps accounts with their characters, clans and the counters for new numbers in memory, and in
 * one file with a JSON object on each line. The constructor reads the lines through ReadLine, and
 * MendAfterReading then fits the result to the tables of the World. Lines of which something was
 * lost are put into a file of their own. Save writes everything anew, but only if the text differs
 * from what was last read or written. Make creates characters with numbers from the saved
 * counters, and the lookups at the end go through the accounts one by one.
 */
#include "server/Accounts.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "protocol/Combat.h"
#include "protocol/Limits.h"
#include "protocol/NewNames.h"
#include "protocol/enums/Items.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/Player.h"
#include "server/Retired.h"
#include "server/Table.h"
#include "server/items/Bag.h"
#include "server/quests/Missions.h"

#include <numeric>

namespace Server {

// With an empty path nothing is read, and Save writes nothing either. A file that exists but can't
// be read stops the start with an exception: going on with no accounts would let the next Save
// overwrite it.
Accounts::Accounts(const World& world, std::string path, std::function<void(const std::string&)> told)
    : world(world), path(std::move(path)), tell(std::move(told)) {
    if (this->path.empty() || !Files::Exists(this->path)) return;
    std::optional<std::string> text = Files::Read(this->path);
    if (!text) throw std::runtime_error(this->path + " can't be read");
    std::string damaged;
    for (const std::string& line : Split(*text, "\n", EmptyParts::Drop))
        if (!ReadLine(Json::Parse(line))) damaged += line + "\n";
    // Mending has to wait for the last line, since Save writes clans after accounts and characters
    // are joined to their clans here.
    MendAfterReading();
    // Keeps the text as it was read, so the first Save writes only if mending or play has changed
    // something.
    saved = std::move(*text);
    if (damaged.empty()) return;
    // The next Save leaves the damaged lines out of the main file, so they must be stored before
    // the constructor ends; if that fails, it throws. The time in the name keeps files of earlier
    // starts apart.
    const std::string aside = fmt::format("{}.damaged-{}", this->path, time(nullptr));
    if (!Files::Write(aside, damaged)) throw std::runtime_error(aside + " can't be written");
    tell(fmt::format("What can't be read of {} lies in {} now", this->path, aside));
}

// Each line of the file is an object. Beside "Numbers" it has one member, whose name says what it holds. False when
// something of the line is lost.
bool Accounts::ReadLine(const Json& line) {
    Numbers known;
    Keeping::Read(line["Numbers"], known);
    // Save repeats the counters on each line but that of the secret, so they outlast the loss of
    // single lines. The highest value wins: if one line says 120 for Item and another 95, it stays
    // 120, and no number is given out twice.
    numbers = {std::max(numbers.Account, known.Account), std::max(numbers.Hero, known.Hero),
               std::max(numbers.Clan, known.Clan), std::max(numbers.Item, known.Item)};
    if (line.Has("Secret")) {
        const std::optional<std::string> secret = Ciphers::FromHex(line["Secret"].Text());
        // An empty secret is refused like an unreadable one: tokens stays as it was, and the line
        // counts as damaged.
        if (secret && !secret->empty()) tokens = Tokens(*secret);
        return secret && !secret->empty();
    }
    if (line.Has("Common")) {
        Common.Read(line["Common"]);
        return true;
    }
    if (line.Has("Clan")) {
        const auto clan = std::make_shared<Clan>();
        Keeping::Read(line["Clan"], *clan);
        if (clan->Unique == 0 || clan->Members.Empty()) return false;
        Clans.Add(clan);
        return true;
    }
    Account account;
    Keeping::Read(line["Account"], account);
    if (account.Name.empty() || account.Id == 0) return false;
    // A class may only be missing in the tables by mistake, so the line is kept, too.
    const int lost = account.Heroes.RemoveAll([&](const auto& hero) { return !world.Jobs.contains(hero->Job); });
    // The emplace comes first, so an account that has lost characters is still taken over with the
    // others, while its whole line is kept aside. Of two lines with the same name the first one
    // counts, and the second is reported as damaged.
    return accounts.emplace(account.Name, account).second && lost == 0;
}

// The game's tables may have changed since the character was saved. Skills and buffs that they no longer have are
// removed.
static void MendSkills(const World& world, Hero& hero) {
    // Level 1 is looked up at index 0. If a skill is known at level 5 and the table now ends at
    // level 4, index 4 is missing and the skill is removed altogether, not lowered.
    std::erase_if(hero.Skills, [&](const auto& known) {
        const auto skill = world.Skills.find(known.first);
        return skill == world.Skills.end() || !skill->second.Levels.Has(known.second - 1);
    });
    std::erase_if(hero.Buffs, [&](const auto& lasting) { return !world.Buffs.contains(lasting.first); });
}
// Things, quests and the like that wait until the tables have their rows again, see Retired.h.
struct RetiredThings {
    List<OwnedItem> Waiting;
};
struct RetiredDeeds {
    List<HeldQuest> SideQuests, Special; // Special: usually one at most
    std::set<int> DoneQuests, DoneMissions;
    std::map<int, int> Requests;
    std::map<int, HeldMission> Missions;
};
static void MendBag(const World& world, Hero& hero) {
    SetThingsAside(world.Items, hero.Items, hero.Places, hero.Of<RetiredThings>().Waiting);
    // Worn sets hold the unique numbers of things in the bag. They are checked after things were
    // set aside, so a place whose thing has just left becomes 0, which means empty.
    for (auto& set : hero.Worn)
        for (uint64_t& unique : set)
            if (!hero.Find(unique)) unique = 0;
}
// The quest of the story doesn't wait: the next one takes its place, see quests/NewChapters.cpp.
static void MendDeeds(const World& world, Hero& hero) {
    RetiredDeeds& retired = hero.Of<RetiredDeeds>();
    SetThingsAside(world.Quests, hero.SideQuests, Limits::SideQuests, retired.SideQuests);
    // SetThingsAside works on lists, so the one special quest goes through a list of at most one.
    // Index 0 means that there is none, and an empty list turns back into an empty HeldQuest.
    List<HeldQuest> special;
    if (hero.Special.Index != 0) special.Add(hero.Special);
    SetThingsAside(world.Quests, special, 1, retired.Special);
    hero.Special = special.Empty() ? HeldQuest() : special[0];
    SetNumbersAside(world.Quests, hero.DoneQuests, retired.DoneQuests);
    SetNumbersAside(world.Requests, hero.Requests, retired.Requests);
    SetNumbersAside(MissionsOf(world), hero.Missions, retired.Missions);
    SetNumbersAside(MissionsOf(world), hero.DoneMissions, retired.DoneMissions);
}
// A character above the highest level comes down to it and loses the points of the levels above. The points that remain
// can be spent anew.
static void MendLevel(const World& world, Hero& hero) {
    const int over = hero.Level - world.MaxLevel();
    if (over <= 0) return;
    hero.Level = world.MaxLevel();
    hero.Exp = 0;
    // Adds the spent points to the free ones before the levels are taken off. With 5 points a
    // level, 40 spent, 4 free and 3 levels too many, 44 - 15 = 29 are left to spend.
    const int points = std::accumulate(hero.Spent.begin(), hero.Spent.end(), hero.Points);
    hero.Points = std::max(0, points - over * Hero::PointsPerLevel);
    hero.Spent = {};
    // Level has already been lowered, so Level + over is the old one: from 63 down to 60 the
    // points of levels 61 to 63 are lost. They are taken from the free skill points only, and
    // learned skills stay.
    const int lost = Hero::SkillPointsUpTo(hero.Level + over) - Hero::SkillPointsUpTo(hero.Level);
    hero.SkillPoints = std::max(0, hero.SkillPoints - lost);
    // Stats has to be asked after Level and Spent have changed, or Hp would be held to the old
    // maximum.
    hero.Hp = std::min(hero.Hp, hero.Stats(world).MaxHp);
}
// A character that was saved in a dungeon goes on there, if the dungeon still exists.
static void MendPlace(const World& world, Hero& hero) {
    const auto leadHome = [&hero] {
        hero.Dungeon = {};
        hero.GoHome();
    };
    const auto place = world.Dungeons.find(hero.Dungeon.Key);
    const bool knowsWayBack = world.Maps.contains(hero.HomeMap);
    // Place points into the tables of this run, so it is found again by the saved key. The dungeon
    // goes on only if its map is still the one the character is on and the map to return to
    // exists.
    if (knowsWayBack && place != world.Dungeons.end() && place->second.Map == hero.Map)
        hero.Dungeon.Place = &place->second;
    else
        leadHome();
    // Checked after the dungeon, because leadHome may have changed the place. If the map is gone
    // or the tile can't be walked on, the start map replaces whatever GoHome chose.
    const auto map = world.Maps.find(hero.Map);
    if (map != world.Maps.end() && map->second.IsWalkable(hero.At)) return;
    leadHome();
    hero.Map = world.StartMap;
    hero.At = world.Maps.at(hero.Map).Start;
}
// Older servers kept techniques among the buffs that a clan has bought.
static void MendTechniques(const World& world, Clan& clan) {
    const auto isTechnique = [&](const Clan::Buff& buff) {
        return world.ClientTable("MunpaBuffInfo").Find({{"buff", buff.Index}}) != nullptr;
    };
    // Techniques are copied before they are removed from Buffs; the other way round they would be
    // lost.
    for (const Clan::Buff& buff : clan.Buffs)
        if (isTechnique(buff)) clan.Techniques.Add(buff);
    clan.Buffs.RemoveAll(isTechnique);
}
void Accounts::MendAfterReading() {
    for (const auto& clan : Clans) {
        MendTechniques(world, *clan);
        // it gets others with the next day
        clan->Missions.RemoveAll([&](const Clan::Mission& one) { return !world.Quests.contains(one.Quest); });
    }
    for (auto& [name, account] : accounts) {
        // ReadLine copied its local account into accounts, so characters are tied to Shared only
        // here, where the account stays.
        for (const auto& hero : account.Heroes) hero->BelongTo(account.Shared);
        SetThingsAside(world.Items, account.Storage, account.StoragePlaces, account.Shared.Of<RetiredThings>().Waiting);
    }
    for (const auto& hero : All()) {
        MendBag(world, *hero);
        MendDeeds(world, *hero);
        MendSkills(world, *hero);
        MendLevel(world, *hero);
        // Comes after MendSkills, so first skills that were just removed or never known are there
        // at level 1. try_emplace leaves those at a higher level alone.
        for (int skill : world.FirstSkillsOf(hero->Job)) hero->Skills.try_emplace(skill, 1);
        MendPlace(world, *hero);
        // The clan's list of members decides: a character gets OwnClan only if a clan has its
        // unique number.
        for (const auto& clan : Clans)
            if (Clan::Member* own = clan->Find(hero->Unique)) {
                hero->OwnClan = clan;
                own->Name = hero->Name; // older servers didn't tell clans of new names
            }
    }
}

void Accounts::Save() {
    if (path.empty()) return;
    std::string all = fmt::format("{{\"Secret\":\"{}\"}}\n", Ciphers::ToHex(tokens.Secret())), numbered;
    Keeping::Write(numbered, numbers);
    const auto add = [&](const char* name, const auto& what) {
        all += fmt::format("{{\"Numbers\":{},\"{}\":", numbered, name);
        Keeping::Write(all, what);
        all += "}\n";
    };
    add("Common", Common);
    for (const auto& [name, account] : accounts) add("Account", account);
    for (const auto& clan : Clans) add("Clan", *clan);
    // After a failed write, saved still holds the older text, so the next Save finds a difference
    // and tries again.
    if (all == saved) return;
    const bool fails = !Files::Write(path, all);
    if (!fails) saved = std::move(all);
    // Only a change is told: the first failure, then nothing while writing keeps failing, and the
    // first success after it.
    if (fails == hasFailed) return; // the log has already told of this
    hasFailed = fails;
    tell(fails ? path + " can't be written: what players do now is lost when the server ends"
               : path + " is kept again");
}

uint32_t Accounts::NumberForClan() {
    // Skips the numbers from FirstBanner to LastBanner. If these were 900 and 999, a counter at
    // 900 would give 1000 and stand at 1001 afterwards.
    if (numbers.Clan >= Invented::FirstBanner && numbers.Clan <= Invented::LastBanner)
        numbers.Clan = Invented::LastBanner + 1;
    return numbers.Clan++;
}

Account& Accounts::Of(const std::string& name) {
    // An unknown name gets an empty account here, which its Id of 0 gives away. It is numbered at
    // once, since ReadLine refuses accounts without a name or Id.
    Account& account = accounts[name];
    if (account.Id == 0) {
        account.Id = numbers.Account++;
        account.Name = name;
    }
    return account;
}

bool Accounts::IsName(std::string_view heroName) {
    return WhyNotName(NameKind::Character, heroName) == NameFault::None;
}

// Takes the name as it is: whether it is allowed and still free on the channel has to be asked
// before, with IsName and Named.
std::shared_ptr<Hero> Accounts::Make(Account& account, int channel, int job, int gender, const std::string& name,
                                     uint32_t now) {
    auto hero = std::make_shared<Hero>();
    hero->BelongTo(account.Shared);
    hero->Unique = numbers.Hero++;
    hero->Channel = channel;
    hero->Name = name;
    hero->Job = job;
    hero->Gender = gender;
    hero->Money = 300;
    // Players have to earn their diamonds. They begin with enough for one revival on the spot, or for three draws.
    hero->Rubies = ForTrying::IsGiven ? 500 : CP_Resurrection::PriceOnTheSpot;
    hero->Silver = ForTrying::IsGiven ? 300 : 0;
    hero->Map = world.StartMap;
    hero->At = world.Maps.at(hero->Map).Start;
    hero->MadeAt = hero->SavedAt = now;
    for (const StartItem& start : world.StartItems) {
        const bool isForClass = start.Job == 0 || start.Job == job;
        if (!isForClass || (start.IsForTrying && !ForTrying::IsGiven)) continue;
        const ItemKind& kind = world.Items.at(start.Item);
        const auto places = hero->Take(kind, start.Count, *this, now);
        // Take tells the places in the bag, while Worn needs the thing's unique number, so it is
        // looked up through the first place.
        if (start.IsWorn) hero->Worn[0].at(static_cast<size_t>(kind.Place)) = hero->Items[places->First()].Unique;
        // If several potions of a kind are among the start items, the last one is chosen.
        if (kind.Is(ItemDetailType::HEALTHPOTION)) hero->HpPotion = kind.Index;
        if (kind.Is(ItemDetailType::MANAPOTION)) hero->MpPotion = kind.Index;
    }
    ForTrying::TakeBackUnlessGiven(*hero);
    hero->BeginSkills(world);
    // Asked once the start items are worn and the skills begun, so Hp and Mp begin at the maximum
    // that goes with them.
    HeroStats stats = hero->Stats(world);
    hero->Hp = stats.MaxHp;
    hero->Mp = stats.MaxMp;
    PutMail(*hero, MailFrom::KeeperOfThings, "먼 길에 보태 쓰시오.", world.StartGifts, now, NumberForItem());
    // Added last, so if a lookup above throws, the account holds no half-made character.
    account.Heroes.Add(hero);
    return hero;
}

void Accounts::Remove(const std::shared_ptr<Hero>& hero) {
    for (auto& [name, account] : accounts) account.Heroes.Remove(hero);
}

List<std::shared_ptr<Hero>> Accounts::All() const {
    List<std::shared_ptr<Hero>> heroes;
    for (const auto& [name, account] : accounts) heroes.AddRange(account.Heroes);
    return heroes;
}

std::shared_ptr<Hero> Accounts::Named(int channel, std::string_view name) const {
    // The same name may be in use on another channel, so both must match. Upper and lower case
    // count as equal: "kim" finds "Kim".
    for (const auto& [key, account] : accounts)
        for (const auto& hero : account.Heroes)
            if (hero->Channel == channel && EqualsIgnoreCase(hero->Name, name)) return hero;
    return nullptr;
}

std::shared_ptr<Hero> Accounts::Numbered(uint32_t unique) const {
    for (const auto& [key, account] : accounts)
        for (const auto& hero : account.Heroes)
            if (hero->Unique == unique) return hero;
    return nullptr;
}

bool Accounts::IsInPlay(const Hero& hero) const {
    // InPlay holds the unique number of the character that an account is playing, so the accounts
    // are asked and not the hero.
    return std::ranges::any_of(accounts, [&](const auto& each) { return each.second.InPlay == hero.Unique; });
}

List<std::shared_ptr<Hero>> Accounts::HeroesOn(const Account& account, int channel) const {
    List<std::shared_ptr<Hero>> heroes;
    for (const auto& hero : account.Heroes)
        if (hero->Channel == channel) heroes.Add(hero);
    return heroes;
}

} // namespace Server
