// Gems, which players mount on pages for stats. Four gems can be joined to a new one.
#include "server/items/Gems.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Player.h"
#include "server/Retired.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"
#include "server/quests/Missions.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// What the tables say of one kind of gem. Color counts from 1, since MountGem compares it with the
// slot plus one. Rank 0 must stay free, as RankOf uses it for a gem that doesn't exist.
struct GemKind {
    struct Option {
        int Stat = 0, Least = 0, Most = 0, Chance = 0; // Chance: in millionths
    };
    int Color = 0, Rank = 0;
    List<Option> Main; // what the main option is drawn from
    std::array<List<Option>, 4> Others;
};
struct GemKinds {
    // The pools are read first because the gems copy theirs out of them by number. A pool number
    // without rows isn't an error: it makes an empty list, which GiveGem turns into a blank
    // option.
    explicit GemKinds(const World& world) {
        std::map<int, List<GemKind::Option>> main, others; // by pool
        for (const auto& [pools, file] : {std::pair(&main, "Main"), std::pair(&others, "Sub")})
            for (const Table::Row& row : world.ClientTable(fmt::format("Gem{}Optionpool", file)).Rows())
                (*pools)[row.Int("pool")].Add(
                    {row.Int("stat"), row.Int("least"), row.Int("most"), row.Int("probability")});
        for (const Table::Row& row : world.ClientTable("Gem").Rows()) {
            GemKind& gem = All[row.Int("index")];
            gem = {row.Int("colour"), row.Int("rank"), main[row.Int("mainPool")], {}};
            // Place gives the position of subPool1 and the loop steps on from there, so the four
            // columns must stay side by side and in order.
            int column = row.Place("subPool1");
            for (List<GemKind::Option>& pool : gem.Others) pool = others[row.Int(column++)];
        }
        // Has to follow the loop above, as RankOf looks into All. A row with gem 5 and count 3
        // puts 5, 5, 5 into First. An unknown gem stops the construction with an exception instead
        // of failing later, when a character is made.
        for (const Table::Row& row : world.OwnTable("gems").Rows())
            if (const int gem = row.Int("gem"); RankOf(gem) != 0)
                First.insert(First.end(), static_cast<size_t>(row.Int("count")), gem);
            else
                throw std::runtime_error(fmt::format("Nobody knows gem {}, which everybody is to begin with", gem));
    }
    int RankOf(int kind) const { // 0 when there is no such gem
        const auto gem = All.find(kind);
        return gem == All.end() ? 0 : gem->second.Rank;
    }
    std::map<int, GemKind> All;
    std::vector<int> First; // the gems of a new character
};

// Throws for a kind that the tables lack, unlike RankOf, which answers 0.
const GemKind& KindOf(const World& world, const stGem& gem) {
    return world.Of<GemKinds>().All.at(gem._i32Index);
}
} // namespace

// Null when the hero has no gem of that number. CountGems also asks for 0, the mark of an empty
// slot, and counts on null for it. The result points into hero.Gems, so don't keep it while gems
// are added or removed.
static stGem* GemOf(Hero& hero, int64_t unique) {
    return hero.Gems.Find([&](const stGem& gem) { return gem._i64Unique == unique; });
}
// Looks through the slots of all pages. As empty slots hold 0, asking for 0 says true while any
// slot is free.
bool IsMounted(const Hero& hero, int64_t unique) {
    return std::ranges::any_of(hero.MountedGems,
                               [&](const auto& page) { return std::ranges::count(page, unique) != 0; });
}
// Reads pages that were saved under GemPages as three records of the protocol, and copies each to
// the page of the same number. Without that key MountedGems stays as it is.
void Belongings::ReadOlder(const Json& from) {
    if (!from.Has("GemPages")) return;
    std::array<stGemEquipSlot, 3> pages;
    Keeping::Read(from["GemPages"], pages);
    for (size_t page = 0; page < pages.size(); page++)
        std::ranges::copy(pages[page]._i64EquipUnique, MountedGems[page].begin());
}
struct RetiredGems { // see Retired.h
    List<stGem> Waiting;
};
static const EachSignIn retiredGems([](Hero& hero, const World& world) {
    SetThingsAside(world.Of<GemKinds>().All, hero.Gems, Limits::Gems, hero.Of<RetiredGems>().Waiting,
                   [](const stGem& gem) { return int{gem._i32Index}; });
    // Comes after the gems have been set aside, so that no slot keeps the number of a gem that is
    // no longer in hero.Gems.
    for (auto& page : hero.MountedGems)
        for (int64_t& unique : page)
            if (!GemOf(hero, unique)) unique = 0;
});
// What clients are told of the pages.
static void FillPages(SP_GEM_EQUIP& to, const Hero& hero) {
    // The copy below doesn't check for room at its target, so a page longer than the record's
    // slots would write past them.
    static_assert(Limits::GemColors * sizeof(int64_t) == sizeof(stGemEquipSlot),
                  "Records never grow: tell the gems of further colours here in a message of their own");
    int place = 0;
    for (const auto& page : hero.MountedGems) std::ranges::copy(page, to.stEquipList[place++]._i64EquipUnique.begin());
}

static void AddGem(Hero::Gain& gain, const stGem& gem) {
    constexpr int PowerOfSkill = 100;
    // A skill option adds a flat 100 to MorePower, whatever value was drawn for it: two of them
    // make 200. Other options count with their own value.
    const auto add = [&](const stGemOption& option) {
        if (option._ui16Stat == static_cast<int>(Item_Option::ITO_INDEX_SKILL_UP))
            gain.MorePower += PowerOfSkill;
        else
            gain.Add(option._ui16Stat, option._ui16Value);
    };
    add(gem._stMainOption);
    for (const stGemOption& option : gem._stSubOption) add(option);
}
// Counts the stats of mounted gems. A full page gives more, by the lowest rank on it.
static void CountGems(Player& player, const World& world) {
    Hero& hero = *player.Self;
    // The sum is made anew from all pages at each call, instead of adding or subtracting the one
    // gem that changed.
    Hero::Gain gain;
    for (size_t page = 0; page < hero.MountedGems.size(); page++) {
        // An empty slot counts as rank 0. A page filled with ranks 4, 3 and 5 gets 3, but 0 as
        // soon as one of its slots is empty.
        int lowest = INT_MAX;
        for (const int64_t unique : hero.MountedGems[page]) {
            const stGem* gem = GemOf(hero, unique);
            lowest = std::min(lowest, gem ? KindOf(world, *gem).Rank : 0);
            if (gem) AddGem(gain, *gem);
        }
        // The rank has to match exactly, so rows for lower ranks don't add up with the one that
        // applies. The table counts pages from 0, as MountedGems does.
        for (const Table::Row& set : world.ClientTable("GemSet").Rows())
            if (set.Int("page") == static_cast<int>(page) && set.Int("rank") == lowest) gain.Add(set, "stat1", 3);
    }
    SetGain(player, world, GainOf::Gems, gain);
}

// Makes a gem with a number of its own and puts it at the end of the hero's list, where GainGem
// and JoinGems fetch it with Last. It doesn't tell the client; that is left to the callers. The
// kind must be in the tables, or at throws.
void GiveGem(GameServer& server, Hero& hero, int kind) {
    // Draws twice: first the option, weighted by Chance, then its value between Least and Most. An
    // empty pool gives a blank option, as there is nothing to draw from.
    const auto draw = [&server](const List<GemKind::Option>& pool) {
        if (pool.Empty()) return stGemOption{};
        const GemKind::Option& option = server.chance.Draw(pool, &GemKind::Option::Chance);
        return stGemOption{static_cast<uint16_t>(option.Stat),
                           static_cast<uint16_t>(server.chance.Range(option.Least, option.Most))};
    };
    const GemKind& drawn = server.world.Of<GemKinds>().All.at(kind);
    stGem gem;
    gem._i64Unique = static_cast<int64_t>(server.accounts.NumberForItem());
    gem._i32Index = kind;
    gem._stMainOption = draw(drawn.Main);
    int place = 0;
    for (const List<GemKind::Option>& pool : drawn.Others) gem._stSubOption[place++] = draw(pool);
    hero.Gems.Add(gem);
}
// A kind that First holds several times is given as often, each time with its own number and newly
// drawn options.
void GiveFirstGems(GameServer& server, Hero& hero) {
    for (int gem : server.world.Of<GemKinds>().First) GiveGem(server, hero, gem);
}

// Sends the gems before the pages, because pages name gems only by their unique number. Nothing is
// read from the request, so other code can call this without one.
void ListGems(GameServer&, Session& session, const CP_GEM_LIST&) {
    const Hero& hero = *session.Playing->Self;
    SP_GEM_LIST answer;
    answer.FillStart(answer.stGemList, hero.Gems);
    session.Send(answer);
    SP_GEM_EQUIP pages;
    FillPages(pages, hero);
    session.Send(pages);
}

// Mounted gems would give no stats after signing in without this count, since the only other one
// follows a change in MountGem.
static const Greeting greetingOfGems([](GameServer& server, Session& session) {
    ListGems(server, session);
    CountGems(*session.Playing, server.world);
});

// Type 0 takes the gem out, any other puts it in. A refusal changes nothing; otherwise the client
// gets all pages again and the stats are counted anew.
static void MountGem(GameServer& server, Session& session, const CP_GEM_EQUIP& request) {
    Hero& hero = *session.Playing->Self;
    SP_GEM_EQUIP answer;
    const stGem* gem = GemOf(hero, request.i64GemUnique);
    // The colour settles the slot: a gem of colour 3 fits only slot 2. The test for gem must stand
    // before KindOf, which follows the pointer.
    const bool isPlace = request.i32Page >= 0 && request.i32Page < std::ssize(hero.MountedGems) && gem &&
                         KindOf(server.world, *gem).Color == request.i32Slot + 1;
    const bool isPutIn = request.i32Type != 0;
    // A gem may be in one slot of all pages at a time, or its stats would count more than once.
    if (!isPlace || (isPutIn && IsMounted(hero, request.i64GemUnique)))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    int64_t& place = hero.MountedGems.at(static_cast<size_t>(request.i32Page)).at(static_cast<size_t>(request.i32Slot));
    // Putting in replaces whatever gem the slot holds, which is then free again. Taking out clears
    // the slot only if it holds this very gem; otherwise the pages are sent back unchanged.
    if (isPutIn)
        place = request.i64GemUnique;
    else if (place == request.i64GemUnique)
        place = 0;
    FillPages(answer, hero);
    session.Send(answer);
    CountGems(*session.Playing, server.world);
}

// Sets the lock to what the request asks for, so repeating it changes nothing. JoinGems refuses
// locked gems. The list follows even when the gem wasn't found.
static void LockGem(GameServer& server, Session& session, const CP_GEM_LOCK& request) {
    SP_GEM_LOCK answer;
    answer.i32Type = request.i32Type;
    if (stGem* gem = GemOf(*session.Playing->Self, request.i64GemUnique))
        gem->_i16Lock = request.i32Type != 0;
    else
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    ListGems(server, session, {});
}

// Adds a gem and tells the client. The caller then sends the list once, after the last gem, because clients may join
// plain gems as soon as the list arrives.
static void GainGem(GameServer& server, Session& session, int kind) {
    Hero& hero = *session.Playing->Self;
    GiveGem(server, hero, kind);
    SP_GEM_GET gift;
    gift.i32GemIndex = kind;
    gift.i64GemUnique = hero.Gems.Last()._i64Unique;
    session.Send(gift);
}

static std::map<int, int> RanksOfGems(const GameServer& server) {
    std::map<int, int> ranks;
    for (const auto& [index, gem] : server.world.Of<GemKinds>().All) ranks[index] = gem.Rank;
    return ranks;
}
static int AnyGemOfRank(GameServer& server, int rank) {
    return AnyOfGrade(server, RanksOfGems(server), rank);
}

// The counter decides the rank of the gift. The list goes out once after GainGem, as that asks of
// its callers, and the gift is shown last, when the client has been told of the gem.
static void RewardFailedJoinings(GameServer& server, Session& session, int counter) {
    const int gift = AnyGemOfRank(server, CP_SYNTHESIS_FULLSTACK_REQUSET::GradeOfGift(counter));
    GainGem(server, session, gift);
    ListGems(server, session, {});
    ShowGift(session, PieceKind::Gems, gift);
}
static const GiftAfterTen giftOfGems(RewardType::Gem, RewardFailedJoinings);
static const Pieces drawnGems({.Kind = PieceKind::Gems,
                               .Numbers = {.Draw = GachaType::GEM, .Failures = RewardType::Gem},
                               .All = RanksOfGems,
                               .Keep = GainGem});

// All named gems are checked first, and they are removed only after JoinFours has agreed, so a
// refusal costs no gem.
static void JoinGems(GameServer& server, Session& session, const CP_GEM_COMBINE& request) {
    const GemKinds& kinds = server.world.Of<GemKinds>();
    Hero& hero = *session.Playing->Self;
    SP_GEM_COMBINE answer;
    answer.i32Type = request.i32Type;
    std::set<int64_t> used;
    List<int> pieces;
    // The first 0 ends the list; what stands behind it isn't read.
    for (int i = 0; i < request.i64UniqueList.Count() && request.i64UniqueList[i] != 0; i++) {
        const int64_t unique = request.i64UniqueList[i];
        const stGem* gem = GemOf(hero, unique);
        // The insert stands last and says whether the number is new, so naming one gem twice
        // refuses the whole request.
        const bool isSpare = gem && gem->_i16Lock == 0 && !IsMounted(hero, unique) && used.insert(unique).second;
        if (!isSpare) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
        pieces.Add(int{gem->_i32Index});
    }
    const Joining joining = JoinFours(session, {.Kind = PieceKind::Gems,
                                                .All = pieces,
                                                .GradeOf = [&](int kind) { return kinds.RankOf(kind); },
                                                .SpareOf = [&](int) { return pieces.Count(); }, // as checked above
                                                .Prices = Limits::JewelPrices});
    if (joining.Result != SUCCESS) return session.Send(answer, joining.Result);
    // Goes by unique number and not by kind, as other gems of the same kind may be locked or
    // mounted and have to stay.
    hero.Gems.RemoveAll([&](const stGem& gem) { return used.count(gem._i64Unique) != 0; });
    for (int i = 0; i < joining.Grades.Count(); i++) {
        // A grade above the best rank is brought down to it, so that joining the best gems still
        // draws from a rank that exists.
        const int kind = AnyGemOfRank(server, std::min(joining.Grades[i], Limits::BestGem));
        GiveGem(server, hero, kind);
        answer.i32CombineList[i] = kind;
        answer.i64UniqueList[i] = hero.Gems.Last()._i64Unique;
    }
    session.Send(answer);
    ListGems(server, session, {});
    // Counts the new gems, not the requests: one request that makes two counts as 2.
    CountMission(*session.Playing, server.world, GuideGoal::GemJoined, joining.Grades.Count());
}

static const Answers<ListGems> requestsWhileLoadingOfGems(Stage::Loading);
static const Answers<MountGem, JoinGems, LockGem> requestsWhilePlayingOfGems(Stage::Playing);

} // namespace Server
