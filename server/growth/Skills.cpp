// Skills are learned from books, from teachers and with levels, raised with points, and reset. Other ways to raise them
// are in SkillStones.cpp, SkillGems.cpp and Training.cpp.
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

// --- Learning

// All ways to learn a skill pass here. news: what tells the client of it.
static void Learn(Player& player, const World& world, int skill, const auto& news) {
    constexpr int KnowsHow = 10; // the tutorial asks those below this level to put the skill on the bar themselves
    player.Self->Skills[skill] = 1;
    player.Link.Send(news);
    if (player.Self->Level >= KnowsHow) LayOnBar(player.Link, world, skill);
    SendStats(player, world);
}
void LearnSkill(Player& player, const World& world, int skill) {
    SP_Skill_Upgrade news;
    news.iSkillID = skill;
    news.iResultSkillLevel = 1;
    Learn(player, world, skill, news);
}

static SkillTerms TermsIn(const Table::Row& row) {
    return {.Before = row.Int("before"),
            .Level = row.Int("level"),
            .Coins = row.Int("coins"),
            .TakesBook = row.Int("book") != 0,
            .Gift = row.Int("gift")};
}
static SkillLack LackOf(const Hero& hero, const SkillTerms& terms) {
    return ::LackOf(terms, {.Level = hero.Level, .KnowsBefore = hero.SkillLevel(terms.Before) > 0});
}

static void LearnFromTeacher(GameServer& server, Session& session, const CP_Skill_Learn& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const int skill = request.iSkillID;
    SP_Skill_Learn answer;
    answer.iSkillID = skill;
    if (!hero.CanLearn(world, skill)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);

    const Table::Row* row = world.ClientTable("SkillTeaching").Find({{"skill", skill}});
    const SkillTerms terms = row ? TermsIn(*row) : SkillTerms{};
    const auto book =
        std::ranges::find_if(world.Items, [&](const auto& item) { return item.second.Teaches() == skill; });
    const bool takesBook = terms.TakesBook && book != world.Items.end();
    const bool isPassive = !world.Skills.at(skill).IsUsed();
    if (!HasTeacher(isPassive, takesBook) || LackOf(hero, terms) != SkillLack::Nothing)
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    if (!CanPay(hero, Currency::Coins, terms.Coins)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    if (takesBook && !Spend(*session.Playing, book->first, 1)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    Pay(*session.Playing, Currency::Coins, terms.Coins);
    Learn(*session.Playing, world, skill, answer);
}

LearnedByLevel::LearnedByLevel(const World& world) {
    for (const Table::Row& row : world.ClientTable("SkillTeaching").Rows())
        if (const SkillTerms terms = TermsIn(row); terms.ComesByItself())
            All[row.Int("skill")] = {terms, row.Text("name")};
}

// These go to the bar even for beginners, whom nobody has told of them.
static const EachSecond learnsByLevel([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    for (const auto& [skill, terms] : server.world.Of<LearnedByLevel>().All) {
        if (LackOf(*player.Self, terms) != SkillLack::Nothing || !player.Self->CanLearn(server.world, skill)) continue;
        LearnSkill(player, server.world, skill);
        LayOnBar(session, server.world, skill);
    }
});

// --- The points spent on skills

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
void RaiseSkillTo(Player& player, const World& world, int skill, int level) {
    player.Self->Skills[skill] = level;
    SP_Skill_Upgrade news;
    news.iSkillID = skill;
    news.iResultSkillLevel = level;
    // The client itself takes the points off for active skills. For passive skills it must know the new number of
    // points before.
    const bool isUsed = world.Skills.at(skill).IsUsed();
    if (!isUsed) SendStats(player, world);
    player.Link.Send(news);
    if (isUsed) SendStats(player, world);
}
void SetSkill(Player& player, const World& world, int skill, int level) {
    Hero& hero = *player.Self;
    const int spent = hero.SkillLevel(skill) > 0 ? PointsIn(hero, skill) : 0, kept = std::min(spent, level - 1);
    hero.SkillPoints += spent - kept;
    // Levels that the points don't explain count as brought by stones.
    hero.Of<StoneLevels>().BySkill[skill] = level - 1 - kept;
    RaiseSkillTo(player, world, skill, level);
}
void ForgetSkills(Player& player, const World& world) {
    Hero& hero = *player.Self;
    hero.SkillPoints += PointsInSkills(hero);
    for (auto& [skill, level] : hero.Skills) level = 1;
    hero.Of<StoneLevels>() = {};
    SP_SkillPointInit news;
    news.balanceInfo = hero.Balance(world);
    player.Link.Send(news);
    // Passive skills need a high level to be placed, so the places are emptied.
    PassivePlaces& passive = hero.Of<PassivePlaces>();
    const PassivePlaces::Set before = passive.Now();
    passive.Sets = {};
    TellPassivePlaces(player.Link, before);
    LimitHealth(player, world); // a skill may have given more life or energy
}

// --- Two skills that raise damage: to bosses, and to all other monsters

double MoreHarm(const Hero& hero, const World& world, bool toBoss) {
    double more = 0;
    for (const auto& [index, level] : hero.Skills)
        if (const SkillKind& skill = world.Skills.at(index);
            skill.Does == (toBoss ? Effect::HarmToBosses : Effect::HarmToOthers))
            more += skill.At(level).Power;
    return more;
}

// --- Raising a skill with points

static int WhyNotRaise(Hero& hero, const World& world, int skill, int wanted) { // or SUCCESS
    const int level = hero.SkillLevel(skill);
    if (level == 0 || wanted <= level) return ENUM_ALL_ERROR_FAILED;
    const RiseLack lack = LackForRise({.Level = wanted,
                                       .MostLevel = world.Skills.at(skill).Levels.Count(),
                                       .Points = wanted - level,
                                       .Unspent = hero.SkillPoints});
    return lack == RiseLack::Nothing ? SUCCESS : ENUM_ALL_ERROR_FAILED;
}
static void RaiseSkill(GameServer& server, Session& session, const CP_Skill_Upgrade2& request) {
    const World& world = server.world;
    const int skill = request.iSkillID, wanted = request.iUpgradeSkillLevel;
    if (wanted == CP_Skill_Upgrade2::OneMoreByStone) return BreakThrough(server, session, skill, 0);
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = level;
    if (const int why = WhyNotRaise(hero, world, skill, wanted); why != SUCCESS) return session.Send(answer, why);
    hero.SkillPoints -= wanted - level;
    RaiseSkillTo(*session.Playing, world, skill, wanted);
}

static const Answers<LearnFromTeacher, RaiseSkill> requestsOfSkills(Stage::Playing);

} // namespace Server
