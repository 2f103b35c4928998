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
    int Group = 0;
    int Item = 0, Needed = 0; // the proof that it drops, and how many of them earn the reward
    Reward Earned;
};
struct Pages {
    explicit Pages(const World& world) {
        for (const Table::Row& row : world.ClientTable("MonsterDogamList").Rows()) {
            Monsters[row.Int("index")] = {.Group = row.Int("group"),
                                          .Item = row.Int("item"),
                                          .Needed = row.Int("count"),
                                          .Earned = {row.Int("reward"), row.Int("rewardItem"), row.Int("rewardCount")}};
            // Each monster's row repeats the reward of its group.
            Groups.try_emplace(row.Int("group"),
                               Reward{row.Int("groupReward"), row.Int("groupRewardItem"), row.Int("groupRewardCount")});
        }
    }
    std::map<int, Monster> Monsters;
    std::map<int, Reward> Groups; // the reward for all monsters of a group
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
    int NumberOfSeason = 1;     // in which he has hunted these
    std::map<int, int> Kills;   // since the character was made, by monster
};

bool IsPaid(const MonsterBook& own, int monster) {
    const auto progress = own.Monsters.find(monster);
    return progress != own.Monsters.end() && progress->second.IsPaid;
}
bool IsComplete(const MonsterBook& own, const Pages& pages, int group) {
    for (const auto& [index, monster] : pages.Monsters)
        if (monster.Group == group && !IsPaid(own, index)) return false;
    return true;
}

// --- The season

struct SeasonOfHunts {
    // What a group of monsters gives at one grade.
    struct Grade {
        int Group = 0, Npc = 0, Number = 0;
        uint32_t Kills = 1;              // that lead to it from the grade before; at least one
        std::map<int, int> Stats, Items; // what it gives: values of stats, or counts of items
    };
    explicit SeasonOfHunts(const World& world) {
        // The first three rows of the table only have a value in their first column.
        enum { NumberOfSeason, Start, End, FirstGrade };
        const List<Table::Row>& rows = world.ClientTable("SeasonMonsterDogam").Rows();
        Number = rows[NumberOfSeason].Int(0);
        StartsAt = static_cast<uint32_t>(rows[Start].Int(0));
        EndsAt = static_cast<uint32_t>(rows[End].Int(0));
        for (int i = FirstGrade; i < rows.Count(); i++) {
            const Table::Row& row = rows[i];
            if (row.Int("season") != Number) continue;
            Grade grade{.Group = row.Int("group"),
                        .Npc = row.Int("npc"),
                        .Number = row.Int("grade"),
                        .Kills = static_cast<uint32_t>(std::max(row.Int("kills"), 1)),
                        .Stats = {},
                        .Items = {}};
            for (const auto& [one, value] : row.Pairs("what", "how many")) {
                if (row.Int("reward") == Stat) grade.Stats[one] = value;
                if (row.Int("reward") == Item) grade.Items[one] = value;
            }
            Grades.Add(grade);
        }
    }
    int Number = 0;
    uint32_t StartsAt = 0, EndsAt = 0; // in seconds since 1970
    List<Grade> Grades;                // of this season; the table can have others, too
};

void TellSeason(Player& player, const World& world) {
    const SeasonOfHunts& season = world.Of<SeasonOfHunts>();
    const MonsterBook& own = player.Self->Of<MonsterBook>();
    SP_SEASON_MONSTER_COLLECTION news;
    news._i32Season = season.Number;
    news._dwStartTime = season.StartsAt;
    news._dwEndTime = season.EndsAt;
    for (const SeasonOfHunts::Grade& grade : season.Grades)
        news._stSeasonMonsterCollection[grade.Group]._ui16Season = static_cast<uint16_t>(season.Number);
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
    for (const auto& [index, monster] : world.Of<Pages>().Monsters)
        if (IsPaid(own, index)) add(monster.Earned);
    for (const auto& [group, reward] : world.Of<Pages>().Groups)
        if (own.PaidGroups.contains(group)) add(reward);
}
void AddSeason(const MonsterBook& own, const World& world, Hero::Gain& gain) {
    for (const SeasonOfHunts::Grade& grade : world.Of<SeasonOfHunts>().Grades) {
        const auto hunt = own.Season.find(grade.Group);
        if (hunt == own.Season.end() || hunt->second.Grade != grade.Number) continue;
        for (const auto& [stat, value] : grade.Stats) gain.Stats[stat] += value;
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

void GiveReward(GameServer& server, Player& player, const Reward& reward) {
    if (reward.Kind == Coins) GiveMoney(player, reward.Count);
    if (reward.Kind == Silver) GiveSilver(player, reward.Count);
    if (reward.Kind == Item) HandItem(player, server.world.Items.at(reward.What), reward.Count);
    if (reward.Kind == Gold) GiveRubies(player, reward.Count);
}

// --- Requests

void HandInProofs(GameServer& server, Session& session, const CP_MONSTER_DOGAM_INPUT& request) {
    const auto& monsters = server.world.Of<Pages>().Monsters;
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
const Reward* TakeOwed(MonsterBook& book, const Pages& pages, int index) {
    const auto monster = pages.Monsters.find(index);
    if (monster == pages.Monsters.end()) return nullptr;
    Progress& own = book.Monsters[index];
    if (own.IsPaid || own.HandedIn < monster->second.Needed) return nullptr;
    own.IsPaid = true;
    return &monster->second.Earned;
}
const Reward* TakeOwedForAll(MonsterBook& book, const Pages& pages, int group) {
    const auto reward = pages.Groups.find(group);
    if (reward == pages.Groups.end() || !IsComplete(book, pages, group)) return nullptr;
    return book.PaidGroups.insert(group).second ? &reward->second : nullptr;
}
void Claim(GameServer& server, Session& session, const CP_MONSTER_DOGAM_REWARD& request) {
    Player& player = *session.Playing;
    MonsterBook& book = player.Self->Of<MonsterBook>();
    const Pages& pages = server.world.Of<Pages>();
    const int index = request.i32DogamIndex;
    const bool isForOne = request.i32Type == RewardOf::OneMonster;
    SP_MONSTER_DOGAM_REWARD answer;
    answer.i32Type = request.i32Type;
    answer.i32DogamIndex = index;
    answer.i32Reward = 1; // for groups the client takes this as "paid"
    const Reward* reward = isForOne ? TakeOwed(book, pages, index) : TakeOwedForAll(book, pages, index);
    if (isForOne && pages.Monsters.contains(index)) answer.i32Count = book.Monsters[index].HandedIn;
    if (!reward) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    GiveReward(server, player, *reward);
    session.Send(answer);
    TellStats(player, server.world);
}

const Answers<HandInProofs, Claim> monsterBook(Stage::Playing);
// Another season begins with another table, and so only when the server starts.
void BeginSeason(Player& player, const World& world) {
    MonsterBook& own = player.Self->Of<MonsterBook>();
    const int now = world.Of<SeasonOfHunts>().Number;
    if (std::exchange(own.NumberOfSeason, now) == now) return;
    own.Season.clear();
    TellStats(player, world);
}
const Greeting greetingOfMonsterBook([](GameServer& server, Session& session) {
    BeginSeason(*session.Playing, server.world);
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
    place = 0;
    for (const auto& [group, reward] : world.Of<Pages>().Groups)
        to._i32MonsterCollectionGroupReward[place++] =
            static_cast<int>(OwnDetail::Group.Of(group) | OwnDetail::IsGroupPaid.Of(own.PaidGroups.contains(group)));
}

const OwnPart ownProgress(TellProgress);
} // namespace

// The next grade that kills of this monster lead to; null after the last one, or when the monster isn't part of the
// season.
static const SeasonOfHunts::Grade* NextGrade(MonsterBook& own, const World& world, int npc) {
    for (const SeasonOfHunts::Grade& grade : world.Of<SeasonOfHunts>().Grades)
        if (grade.Npc == npc && grade.Number == own.Season[grade.Group].Grade + 1) return &grade;
    return nullptr;
}
// These two return true when the kills have brought a new grade or level.
static bool CountForSeason(Player& player, const World& world, int npc, uint32_t kills) {
    const SeasonOfHunts& season = world.Of<SeasonOfHunts>();
    if (player.Clock() < season.StartsAt || player.Clock() > season.EndsAt) return false;
    MonsterBook& own = player.Self->Of<MonsterBook>();
    const SeasonOfHunts::Grade* next = NextGrade(own, world, npc);
    if (!next) return false;
    MonsterBook::Hunt& hunt = own.Season[next->Group];
    const int before = hunt.Grade;
    hunt.Kills += kills;
    for (; next && hunt.Kills >= next->Kills; next = NextGrade(own, world, npc)) {
        hunt = {next->Number, hunt.Kills - next->Kills};
        for (const auto& [item, count] : next->Items) HandItem(player, world.Items.at(item), count);
    }
    if (!next) hunt.Kills = 0; // after the last grade none are counted
    TellSeason(player, world);
    return hunt.Grade != before;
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
