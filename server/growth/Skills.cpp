// Learning skills from books and teachers, raising them with points and gems, and the pages of the bars.
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"
#include "server/items/Gems.h"

namespace Server {

namespace {
void TellPlace(Session& session, int place, const SkillBar::Place& holds) {
    SP_QuickSlot laid;
    laid.type = static_cast<int>(CP_QuickSlot_Type::Regist_ActiveSkill);
    laid.SlotNum = place;
    laid.Index = holds.Skill;
    session.Send(laid);
    if (!holds.IsAuto) return;
    SP_QuickSlot_Auto casts;
    casts.iType = static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
    casts.iQuickSlotIndex = place;
    session.Send(casts);
}
// Beside the attack button, else on the bar, else on that for skills; nowhere when all places are taken.
void LayOnBar(Session& session, const World& world, int skill) {
    Hero& hero = *session.Playing->Self;
    const auto isIt = [skill](const QuickSlot& slot) { return slot.Type == SlotContent::Skill && slot.Index == skill; };
    const bool isThere = std::ranges::any_of(hero.QuickSlots, isIt) ||
                         std::ranges::count(hero.Of<SkillBar>().Places, skill, &SkillBar::Place::Skill) > 0;
    if (isThere || !world.Skills.at(skill).IsUsed()) return;
    for (const int place : {8, 9, 10, 11, 0, 1, 2, 3}) {
        QuickSlot& slot = hero.QuickSlots.at(static_cast<size_t>(place));
        if (slot.Type != SlotContent::Nothing) continue;
        slot = {SlotContent::Skill, skill, 0, true};
        return TellPlace(session, place, {skill, true});
    }
    int place = SkillBars::FirstPlace;
    for (SkillBar::Place& ofSkills : hero.Of<SkillBar>().Places) {
        if (ofSkills.Skill == 0) {
            ofSkills = {skill, true};
            return TellPlace(session, place, ofSkills);
        }
        ++place;
    }
}
// Beginners are shown how to do it, and do it themselves.
void LayTaughtOnBar(Session& session, const World& world, int skill) {
    constexpr int KnowsHow = 10; // the level
    if (session.Playing->Self->Level >= KnowsHow) LayOnBar(session, world, skill);
}
} // namespace

void LearnSkill(Player& player, const World& world, int skill) {
    player.Self->Skills[skill] = 1;
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = 1;
    player.Link.Send(answer);
    LayTaughtOnBar(player.Link, world, skill);
    SendStats(player, world);
}

// A teacher takes the book, where there is one, and may ask for more.
static void LearnFromTeacher(GameServer& server, Session& session, const CP_Skill_Learn& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const int skill = request.iSkillID;
    SP_Skill_Learn answer;
    answer.iSkillID = skill;
    if (!hero.CanLearn(world, skill)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);

    const Table::Row* terms = world.ClientTable("SkillTeaching").Find({{"skill", skill}});
    const auto asked = [terms](const char* column) { return terms ? terms->Int(column) : 0; };
    const auto book =
        std::ranges::find_if(world.Items, [&](const auto& item) { return item.second.Teaches() == skill; });
    const bool takesBook = book != world.Items.end() && (!terms || asked("book") != 0);
    const bool knowsBefore = asked("before") == 0 || hero.SkillLevel(asked("before")) > 0;
    const bool isTaught = takesBook || world.Skills.at(skill).IsUsed(); // what is always on comes from the meridians
    if (!isTaught || !knowsBefore || hero.Level < asked("level")) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!CanPay(hero, Currency::Coins, asked("coins"))) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    if (takesBook && !Spend(*session.Playing, book->first, 1)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Pay(*session.Playing, Currency::Coins, asked("coins"));
    hero.Skills[skill] = 1;
    session.Send(answer, SUCCESS);
    LayTaughtOnBar(session, world, skill);
    SendStats(*session.Playing, world);
}

LearnedByLevel::LearnedByLevel(const World& world) {
    for (const Table::Row& terms : world.ClientTable("SkillTeaching").Rows())
        if (terms.Int("book") == 0 && terms.Int("coins") == 0)
            All[terms.Int("skill")] = {terms.Int("level"), terms.Text("name")};
}

static const EachSecond learnsByLevel([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    for (const auto& [skill, terms] : server.world.Of<LearnedByLevel>().All) {
        if (player.Self->Level < terms.Level || !player.Self->CanLearn(server.world, skill)) continue;
        LearnSkill(player, server.world, skill);
        LayOnBar(session, server.world, skill);
    }
});

int64_t CoolDownOf(Hero& hero, const World& world, int skill, int64_t now) {
    const auto& ends = hero.Of<CoolDowns>().Ends;
    const auto found = ends.find(skill);
    const int level = found == ends.end() ? 0 : RaisedLevel(hero, world, skill);
    if (level == 0) return 0;
    // Never more than the skill has, even where the server's clock has gone back.
    return std::clamp<int64_t>(found->second - now, 0, world.Skills.at(skill).At(level).PauseMs);
}
// A client that has just signed in knows nothing of them.
static const Greeting tellsCoolDowns([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const auto leftOf = [&](int skill) { return CoolDownOf(*player.Self, server.world, skill, player.Now); };
    auto& ends = player.Self->Of<CoolDowns>().Ends;
    std::erase_if(ends, [&](const auto& coolDown) { return leftOf(coolDown.first) == 0; });
    for (const auto& [skill, end] : ends) {
        SP_SKILL_COOL_TIME news;
        news._i32SKillidx = skill;
        news._i32CoolTime = static_cast<int>(leftOf(skill));
        session.Send(news);
    }
});

// What lies on the bar for skills and its page, and the set of the skills that are always on. The character record
// doesn't tell them.
struct SkillPages {
    int Active = 0;
};
SkillBar::Place* SkillBar::At(int number) {
    const size_t place = static_cast<size_t>(number - SkillBars::FirstPlace);
    return number >= SkillBars::FirstPlace && place < Places.size() ? &Places[place] : nullptr;
}
static void TellSkillBar(Session& session) {
    int number = SkillBars::FirstPlace;
    for (const SkillBar::Place& place : session.Playing->Self->Of<SkillBar>().Places) {
        if (place.Skill != 0) TellPlace(session, number, place);
        ++number;
    }
}
void TellPassivePlaces(Session& session, const PassivePlaces::Set& before) {
    const PassivePlaces::Set& now = session.Playing->Self->Of<PassivePlaces>().Now();
    for (size_t place = 0; place < now.size(); ++place) {
        if (now[place] == before[place]) continue;
        const bool isPut = now[place] != 0;
        SP_QuickSlot news;
        news.type =
            static_cast<int>(isPut ? CP_QuickSlot_Type::Regist_PassiveSkill : CP_QuickSlot_Type::Delete_PassiveSkill);
        news.SlotNum = static_cast<int>(place);
        news.Index = isPut ? now[place] : before[place];
        session.Send(news);
    }
}
static void TurnPage(GameServer&, Session& session, const CP_SKILL_SET& request) {
    Hero& hero = *session.Playing->Self;
    PassivePlaces& passive = hero.Of<PassivePlaces>();
    const PassivePlaces::Set before = passive.Now();
    const bool isOfBar = request._iType == SkillBars::PageOfBar;
    SP_SKILL_SET answer;
    answer._iType = request._iType;
    answer._iPreset = request._iPreset;
    if (request._iPreset < 0 || request._iPreset >= (isOfBar ? SkillBars::Pages : SkillBars::PassiveSets))
        answer._iResult = ENUM_ALL_ERROR_FAILED;
    else if (isOfBar)
        hero.Of<SkillPages>().Active = request._iPreset;
    else
        passive.Chosen = request._iPreset;
    session.Send(answer);
    TellPassivePlaces(session, before);
}
static const Answers<LearnFromTeacher, TurnPage> skills(Stage::Playing);
static const Greeting tellsPages([](GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const auto& [type, page] : {std::pair(SkillBars::PageOfBar, hero.Of<SkillPages>().Active),
                                     std::pair(SkillBars::PassiveSet, hero.Of<PassivePlaces>().Chosen)}) {
        SP_SKILL_SET news;
        news._iType = type;
        news._iPreset = page;
        if (page != 0) session.Send(news);
    }
    TellSkillBar(session);
    TellPassivePlaces(session, {});
});

// Two skills that are always on raise a stat together.
static const EachSecond pairsCount([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const PassivePlaces::Set& places = hero.Of<PassivePlaces>().Now();
    Hero::Gain gain;
    for (int pair = 0; pair < SkillBars::Pairs; pair++) {
        const size_t first = static_cast<size_t>(2 * pair);
        const int given = SkillBars::GivenBy(pair, hero.SkillLevel(places[first]) + hero.SkillLevel(places[first + 1]));
        if (given == 0) continue;
        if (pair == SkillBars::Defence)
            for (Item_Option kind :
                 {Item_Option::ITO_MELEE_DEF, Item_Option::ITO_RANGED_DEF, Item_Option::ITO_SORCERY_DEF})
                gain.Add(static_cast<int>(kind), given);
        else
            gain.Add(static_cast<int>(pair == SkillBars::Critical ? Item_Option::ITO_CRITICAL_PERSENT
                                                                  : Item_Option::ITO_MISS),
                     given);
    }
    SetGain(*session.Playing, server.world, GainOf::PassiveSkills, gain);
});

// A mounted gem raises the skill that it names by a level.
static std::map<int, int> CountGems(const Hero& hero) {
    std::map<int, int> levels;
    const auto count = [&](const stGemOption& option) {
        if (option._ui16Stat == static_cast<int>(Item_Option::ITO_INDEX_SKILL_UP) &&
            hero.SkillLevel(option._ui16Value) > 0)
            levels[option._ui16Value]++;
    };
    for (const stGem& gem : hero.Gems) {
        if (!IsMounted(hero, gem._i64Unique)) continue;
        count(gem._stMainOption);
        for (const stGemOption& option : gem._stSubOption) count(option);
    }
    return levels;
}
int RaisedLevel(const Hero& hero, const World& world, int skill) {
    const int level = hero.SkillLevel(skill);
    if (level == 0) return 0;
    // No further than its last level; the client has the same rule.
    return std::min(level + CountGems(hero)[skill], world.Skills.at(skill).Levels.Count());
}
// As its client knows them.
struct RaisedSkills {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // the next one knows nothing
    std::map<int, int> Levels;
};
static const EachSecond raising([](GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    std::map<int, int> levels = CountGems(hero);
    if (levels == hero.Of<RaisedSkills>().Levels) return;
    SP_SKILL_LEVEL_UPDATE news;
    int place = 0;
    for (const auto& [skill, added] : levels)
        if (place < news._stSkillInfo.Count()) news._stSkillInfo[place++] = {skill, hero.SkillLevel(skill), added};
    hero.Of<RaisedSkills>().Levels = std::move(levels);
    session.Send(news);
});
static const Greeting forgets([](GameServer&, Session& session) { session.Playing->Self->Of<RaisedSkills>() = {}; });

int PointsIn(Hero& hero, int skill) {
    const auto& stones = hero.Of<StoneLevels>().BySkill;
    const auto brought = stones.find(skill);
    return hero.SkillLevel(skill) - 1 - (brought == stones.end() ? 0 : brought->second);
}
int PointsInSkills(Hero& hero) {
    int points = 0;
    for (const auto& [skill, level] : hero.Skills) points += PointsIn(hero, skill);
    return points;
}
void SetSkill(Player& player, const World& world, int skill, int level) {
    Hero& hero = *player.Self;
    const int spent = hero.SkillLevel(skill) > 0 ? PointsIn(hero, skill) : 0, kept = std::min(spent, level - 1);
    hero.SkillPoints += spent - kept;
    hero.Of<StoneLevels>().BySkill[skill] = level - 1 - kept; // as if stones had brought them
    hero.Skills[skill] = level;
    SP_Skill_Upgrade news;
    news.iSkillID = skill;
    news.iResultSkillLevel = level;
    player.Link.Send(news);
    SendStats(player, world);
}
void ForgetSkills(Player& player, const World& world) {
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

namespace {
struct Breakthroughs {
    struct Step {
        int Rises = 0, Price = 0; // a chance in parts of 1,000,000
    };
    explicit Breakthroughs(const World& world) {
        for (const Table::Row& row : world.ClientTable("SkillUpgradeInfo").Rows())
            All[{row.Int("grade"), row.Int("level")}] = {row.Int("success"), row.Int("price")};
    }
    std::map<std::pair<int, int>, Step> All; // by grade and level
};
} // namespace

// What can take a skill further: a stone, or also a book when the player has chosen it. Null without one.
static const OwnedItem* StoneFor(const World& world, Hero& hero, int skill, uint64_t chosen) {
    const auto isStone = [&](const OwnedItem& item) {
        const ItemKind& kind = world.Items.at(item.Index);
        return kind.Is(ItemDetailType::SkillUpgrade) &&
               (kind.Rank == world.Skills.at(skill).Grade || item.Index == KnownItem::SureSkillStone);
    };
    return hero.Items.Find([&](const OwnedItem& item) {
        if (item.IsLocked) return false;
        if (chosen == 0) return isStone(item);
        return item.Unique == chosen && (isStone(item) || world.Items.at(item.Index).Teaches() == skill);
    });
}

// From the tenth level on that takes it further, or not.
static void BreakThrough(GameServer& server, Session& session, int skill, uint64_t chosen) {
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = level;
    if (level < Limits::SkillStonesFrom) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const SkillKind& kind = server.world.Skills.at(skill);
    const OwnedItem* stone = StoneFor(server.world, hero, skill, chosen);
    const auto& steps = server.world.Of<Breakthroughs>().All;
    const auto step = steps.find({kind.Grade, level});
    if (!stone || !kind.Levels.Has(level) || step == steps.end()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (hero.Money < step->second.Price) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);

    const bool isSure = stone->Index == KnownItem::SureSkillStone;
    const bool hasRisen = isSure || server.chance.Range(0, 999'999) < step->second.Rises;
    Spend(*session.Playing, stone->Index, 1);
    GiveMoney(*session.Playing, -step->second.Price, 0);
    if (!hasRisen) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_FAIL);
    answer.iResultSkillLevel = level + 1;
    hero.Skills[skill] = level + 1;
    ++hero.Of<StoneLevels>().BySkill[skill];
    session.Send(answer, SUCCESS);
    SendStats(*session.Playing, server.world);
}

static void BreakThroughWith(GameServer& server, Session& session, const CP_Skill_Upgrade& request) {
    BreakThrough(server, session, request.iSkillID, request.ui64StornUnique);
}
static const Answers<BreakThroughWith> breakthroughs(Stage::Playing);

double MoreHarm(const Hero& hero, const World& world, bool toBoss) {
    double more = 0;
    for (const auto& [index, level] : hero.Skills)
        if (const SkillKind& skill = world.Skills.at(index);
            skill.Does == (toBoss ? Effect::HarmToBosses : Effect::HarmToOthers))
            more += skill.At(level).Power;
    return more;
}
static bool WalksAnotherWay(Hero& hero, const World& world, int skill) {
    return world.Skills.at(skill).IsWay() && std::ranges::any_of(hero.Skills, [&](const auto& known) {
               return known.first != skill && world.Skills.at(known.first).IsWay() && PointsIn(hero, known.first) > 0;
           });
}

static int WhyNotRaise(Hero& hero, const World& world, int skill, int wanted) { // or SUCCESS
    const int level = hero.SkillLevel(skill);
    if (level == 0) return ENUM_ALL_ERROR_FAILED;
    if (WalksAnotherWay(hero, world, skill)) return ENUM_ALL_ERROR_SKILL_UPGRADE_NOT;
    const bool isHigher = wanted > level && world.Skills.at(skill).Levels.Has(wanted - 1);
    return isHigher && wanted - level <= hero.SkillPoints ? SUCCESS : ENUM_ALL_ERROR_FAILED;
}
static void RaiseSkill(GameServer& server, Session& session, const CP_Skill_Upgrade2& request) {
    const World& world = server.world;
    const int skill = request.iSkillID, wanted = request.iUpgradeSkillLevel;
    if (wanted == 0) return BreakThrough(server, session, skill, 0);
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = level;
    if (const int why = WhyNotRaise(hero, world, skill, wanted); why != SUCCESS) return session.Send(answer, why);
    hero.SkillPoints -= wanted - level;
    hero.Skills[skill] = wanted;
    answer.iResultSkillLevel = wanted;
    // The client itself takes the points off for skills that are used; for the others it must know the new number
    // first.
    const bool isUsed = world.Skills.at(skill).IsUsed();
    if (!isUsed) SendStats(*session.Playing, world);
    session.Send(answer);
    if (isUsed) SendStats(*session.Playing, world);
}

static const Answers<RaiseSkill> requestsOfSkills(Stage::Playing);

} // namespace Server
