// The monster book has three parts. For each monster, players hand in proofs that it drops, and get a reward for enough
// of them and one for a complete group. Kills of each monster are counted and give stats at certain numbers. During a
// season, kills also raise the grade of groups of monsters.
#include "server/growth/MonsterBook.h"

#include "protocol/Collections.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/ItemKinds.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
using namespace TableReward;

struct Reward {
    int Kind = 0, What = 0, Count = 0;
};
struct Monster {
    int Group = 0, Item = 0, Needed = 0;
    Reward Own, OfAll;
};
struct Grade { // A row of the season's table: what a group of monsters gives at one grade.
    int Season = 0, Group = 0, Npc = 0, Number = 0;
    uint32_t Kills = 0;
    int Kind = 0;
    std::map<int, int> Gives;
};

struct Progress {
    int HandedIn = 0;
    bool IsPaid = false;
};
struct MonsterBook {
    std::map<int, Progress> Monsters;
    std::set<int> PaidGroups;
    struct Hunt {
        int Grade = 0;
        uint32_t Kills = 0; // towards the next grade
    };
    std::map<int, Hunt> Season; // by group of monsters
    std::map<int, int> Kills;   // since the character was made, by monster
};

std::map<int, Monster> MonstersOf(const World& world) {
    std::map<int, Monster> monsters;
    for (const Table::Row& row : world.ClientTable("MonsterDogamList").Rows())
        monsters[row.Int("index")] = {
            .Group = row.Int("group"),
            .Item = row.Int("item"),
            .Needed = row.Int("count"),
            .Own = {row.Int("reward"), row.Int("rewardItem"), row.Int("rewardCount")},
            .OfAll = {row.Int("groupReward"), row.Int("groupRewardItem"), row.Int("groupRewardCount")}};
    return monsters;
}
bool IsComplete(const MonsterBook& own, const std::map<int, Monster>& monsters, int group) {
    return std::all_of(monsters.begin(), monsters.end(), [&](const auto& each) {
        const auto found = own.Monsters.find(each.first);
        return each.second.Group != group || (found != own.Monsters.end() && found->second.IsPaid);
    });
}

// --- The season

// The first three rows of the table only have a value in their first column.
enum Heading { NumberOfSeason, Start, End, Headings };
uint32_t InHeading(const World& world, Heading which) {
    return static_cast<uint32_t>(world.ClientTable("SeasonMonsterDogam").Rows()[which].Int(0));
}
List<Grade> GradesOf(const World& world) {
    List<Grade> grades;
    const List<Table::Row>& rows = world.ClientTable("SeasonMonsterDogam").Rows();
    for (int i = Headings; i < rows.Count(); i++) {
        const Table::Row& row = rows[i];
        Grade grade{.Season = row.Int("season"),
                    .Group = row.Int("group"),
                    .Npc = row.Int("npc"),
                    .Number = row.Int("grade"),
                    .Kills = static_cast<uint32_t>(row.Int("kills")),
                    .Kind = row.Int("reward"),
                    .Gives = {}};
        for (const auto& [one, value] : row.Pairs("what", "how many")) grade.Gives[one] = value;
        grades.Add(grade);
    }
    return grades;
}

void TellSeason(Player& player, const World& world) {
    const MonsterBook& own = player.Self->Of<MonsterBook>();
    SP_SEASON_MONSTER_COLLECTION news;
    news._i32Season = static_cast<int>(InHeading(world, NumberOfSeason));
    news._dwStartTime = InHeading(world, Start);
    news._dwEndTime = InHeading(world, End);
    for (const Grade& grade : GradesOf(world))
        news._stSeasonMonsterCollection[grade.Group]._ui16Season = static_cast<uint16_t>(grade.Season);
    for (const auto& [group, hunt] : own.Season) {
        news._stSeasonMonsterCollection[group]._ui16Step = static_cast<uint16_t>(hunt.Grade);
        news._stSeasonMonsterCollection[group]._ui32Count = hunt.Kills;
    }
    player.Link.Send(news);
}

// --- Levels that each monster reaches by the number of kills

struct Level {
    int Kills = 0;
    std::map<int, int> Gives; // stats, which replace those of the level before
};
struct KillBook {
    explicit KillBook(const World& world) {
        constexpr int Columns = 3;
        for (const Table::Row& row : world.ClientTable("Monster_Book").Rows())
            for (int at = row.Place("kills2"); at <= row.Place("kills5"); at += Columns) {
                Level level{row.Int(at), {}};
                for (const auto& [stat, value] : row.Pairs(at + 1, at + 2)) level.Gives[stat] = value;
                Levels[row.Int("npc")].Add(level);
            }
    }
    std::map<int, List<Level>> Levels; // by monster
};
const Level* Reached(const List<Level>& levels, int kills) {
    const Level* reached = nullptr;
    for (const Level& level : levels)
        if (level.Kills <= kills) reached = &level;
    return reached;
}
void TellKills(Player& player, int npc) {
    SP_MONSTER_COLLECTION news;
    news._i32NpcIndex = npc;
    news._i32HuntCount = player.Self->Of<MonsterBook>().Kills[npc];
    player.Link.Send(news);
}

// --- The stats of the book

// Adds the stats for single monsters and for complete groups. Rewards in coins or items count for nothing here.
void AddPages(const MonsterBook& own, const World& world, Hero::Gain& gain) {
    const auto add = [&](const Reward& reward) {
        if (reward.Kind == Stat) gain.Stats[reward.What] += reward.Count;
    };
    std::set<int> groups;
    for (const auto& [index, monster] : MonstersOf(world)) {
        const auto found = own.Monsters.find(index);
        if (found != own.Monsters.end() && found->second.IsPaid) add(monster.Own);
        if (own.PaidGroups.contains(monster.Group) && groups.insert(monster.Group).second) add(monster.OfAll);
    }
}
void AddSeason(const MonsterBook& own, const World& world, Hero::Gain& gain) {
    for (const Grade& grade : GradesOf(world)) {
        const auto hunt = own.Season.find(grade.Group);
        if (hunt == own.Season.end() || hunt->second.Grade != grade.Number || grade.Kind != Stat) continue;
        for (const auto& [stat, value] : grade.Gives) gain.Stats[stat] += value;
    }
}
void AddKills(const MonsterBook& own, const World& world, Hero::Gain& gain) {
    for (const auto& [npc, levels] : world.Of<KillBook>().Levels) {
        const auto kills = own.Kills.find(npc);
        const Level* level = kills == own.Kills.end() ? nullptr : Reached(levels, kills->second);
        if (!level) continue;
        for (const auto& [stat, value] : level->Gives) gain.Stats[stat] += value;
    }
}
void TellStats(Player& player, const World& world) {
    const MonsterBook& own = player.Self->Of<MonsterBook>();
    Hero::Gain gain;
    AddPages(own, world, gain);
    AddSeason(own, world, gain);
    AddKills(own, world, gain);
    SetGain(player, world, GainOf::MonsterBook, gain);
}

void Pay(GameServer& server, Player& player, const Reward& reward) {
    if (reward.Kind == Coins) GiveMoney(player, reward.Count);
    if (reward.Kind == Silver) GiveSilver(player, reward.Count);
    if (reward.Kind == Item) HandItem(player, server.world.Items.at(reward.What), reward.Count);
    if (reward.Kind == Gold) GiveRubies(player, reward.Count);
}

// --- Requests

void HandIn(GameServer& server, Session& session, const CP_MONSTER_DOGAM_INPUT& request) {
    const auto monsters = MonstersOf(server.world);
    const auto monster = monsters.find(request.iDogamIndex);
    SP_MONSTER_DOGAM_INPUT answer;
    answer.i32DogamIndex = request.iDogamIndex;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    if (monster != monsters.end()) {
        Progress& own = session.Playing->Self->Of<MonsterBook>().Monsters[monster->first];
        const int given =
            std::min(CountFree(*session.Playing->Self, monster->second.Item), monster->second.Needed - own.HandedIn);
        if (given > 0 && Spend(*session.Playing, monster->second.Item, given)) {
            own.HandedIn += given;
            answer.i32Result = SUCCESS;
        }
        answer.i32Count = own.HandedIn;
    }
    session.Send(answer);
}

// These two return the reward for a monster or for a whole group, and mark it as paid; null when none is due.
const Reward* TakeOwed(MonsterBook& book, const std::map<int, Monster>& monsters, int index) {
    const auto monster = monsters.find(index);
    if (monster == monsters.end()) return nullptr;
    Progress& own = book.Monsters[index];
    if (own.IsPaid || own.HandedIn < monster->second.Needed) return nullptr;
    own.IsPaid = true;
    return &monster->second.Own;
}
const Reward* TakeOwedForAll(MonsterBook& book, const std::map<int, Monster>& monsters, int group) {
    const auto one = std::ranges::find_if(monsters, [&](const auto& each) { return each.second.Group == group; });
    if (one == monsters.end() || !IsComplete(book, monsters, group) || book.PaidGroups.contains(group)) return nullptr;
    book.PaidGroups.insert(group);
    return &one->second.OfAll;
}
void Claim(GameServer& server, Session& session, const CP_MONSTER_DOGAM_REWARD& request) {
    Player& player = *session.Playing;
    MonsterBook& book = player.Self->Of<MonsterBook>();
    const auto monsters = MonstersOf(server.world);
    const int index = request.i32DogamIndex;
    const bool isForOne = request.i32Type == RewardOf::OneMonster;
    SP_MONSTER_DOGAM_REWARD answer;
    answer.i32Type = request.i32Type;
    answer.i32DogamIndex = index;
    answer.i32Reward = 1; // for groups the client takes this as "paid"
    const Reward* reward = isForOne ? TakeOwed(book, monsters, index) : TakeOwedForAll(book, monsters, index);
    if (isForOne && monsters.contains(index)) answer.i32Count = book.Monsters[index].HandedIn;
    if (!reward) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Pay(server, player, *reward);
    session.Send(answer);
    TellStats(player, server.world);
}

const Answers<HandIn, Claim> monsterBook(Stage::Playing);
const Greeting greetingOfMonsterBook([](GameServer& server, Session& session) {
    TellSeason(*session.Playing, server.world);
    for (const auto& [npc, levels] : server.world.Of<KillBook>().Levels)
        TellKills(*session.Playing, npc); // the client also needs the monsters without kills
});

void TellProgress(Hero& hero, const World& world, SP_MyCharacterInfo_New& to) {
    const MonsterBook& own = hero.Of<MonsterBook>();
    int place = 0;
    for (const auto& [index, progress] : own.Monsters)
        to._ui32MonsterCollection[place++] = OwnDetail::Monster.Of(index) | OwnDetail::IsPaid.Of(progress.IsPaid) |
                                             OwnDetail::HandedIn.Of(progress.HandedIn);
    std::set<int> groups;
    for (const auto& [index, monster] : MonstersOf(world)) groups.insert(monster.Group);
    place = 0;
    for (int group : groups)
        to._i32MonsterCollectionGroupReward[place++] =
            static_cast<int>(OwnDetail::Group.Of(group) | OwnDetail::IsGroupPaid.Of(own.PaidGroups.contains(group)));
}

const OwnPart ownProgress(TellProgress);
} // namespace

// The next grade that kills of this monster lead to; null after the last one, or when the monster isn't part of the
// season.
static const Grade* NextGrade(MonsterBook& own, const List<Grade>& grades, int npc) {
    const auto next = std::ranges::find_if(grades, [&](const Grade& grade) {
        return grade.Npc == npc && grade.Number == own.Season[grade.Group].Grade + 1;
    });
    return next == grades.end() ? nullptr : &*next;
}
// These two return true when the kills have brought a new grade or level. Kills beyond one grade of the season count
// for the next.
static bool CountForSeason(Player& player, const World& world, int npc, uint32_t kills) {
    if (player.Clock() > InHeading(world, End)) return false;
    MonsterBook& own = player.Self->Of<MonsterBook>();
    const List<Grade> grades = GradesOf(world);
    const Grade* grade = NextGrade(own, grades, npc);
    if (!grade) return false;
    bool rises = false;
    uint32_t left = kills;
    while (grade && left > 0) {
        MonsterBook::Hunt& hunt = own.Season[grade->Group];
        // A grade that needs no more kills still takes one.
        const uint32_t needed = grade->Kills > hunt.Kills ? grade->Kills - hunt.Kills : 1;
        const uint32_t counted = std::min(left, needed);
        left -= counted;
        hunt.Kills += counted;
        if (hunt.Kills < grade->Kills) break;
        hunt = {grade->Number, 0};
        rises = true;
        if (grade->Kind == Item)
            for (const auto& [item, count] : grade->Gives) HandItem(player, world.Items.at(item), count);
        grade = NextGrade(own, grades, npc);
    }
    TellSeason(player, world);
    return rises;
}
static bool CountForLevels(Player& player, const World& world, int npc, int kills) {
    const auto& all = world.Of<KillBook>().Levels;
    const auto levels = all.find(npc);
    if (levels == all.end()) return false;
    int& counted = player.Self->Of<MonsterBook>().Kills[npc];
    const Level* before = Reached(levels->second, counted);
    counted += kills;
    TellKills(player, npc);
    return Reached(levels->second, counted) != before;
}
void CountKills(Player& player, const World& world, int npc, int kills) {
    const bool hasNewLevel = CountForLevels(player, world, npc, kills);
    const bool hasNewGrade = CountForSeason(player, world, npc, static_cast<uint32_t>(kills));
    if (hasNewLevel || hasNewGrade) TellStats(player, world);
}

} // namespace Server
