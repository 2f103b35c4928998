#include "server/growth/Callings.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/QuestActions.h"
#include "server/Feature.h"
#include "server/field/Looks.h"
#include "server/growth/SkillState.h"
#include "server/quests/Quests.h"

namespace Server {

namespace {
constexpr std::array<int, 2> Gifts{KnownSkill::GiftOfHeaven, KnownSkill::GiftOfGhosts}; // by the ways, from 1

struct ThirdStep { // saved under this name
    int Way = 0;   // the way that he has chosen but hasn't begun yet; 0 for none
};
} // namespace

int WayOf(const Hero& hero) {
    for (size_t way = 0; way < Gifts.size(); ++way)
        if (hero.SkillLevel(Gifts[way]) > 0) return static_cast<int>(way) + 1;
    return 0;
}
int GradeOf(const Hero& hero) {
    using enum PCGrade_2914K;
    return static_cast<int>(WayOf(hero) != 0    ? GRADE_TYPE_seonin_3st_low
                            : hero.Calling != 0 ? GRADE_TYPE_kiin
                                                : GRADE_TYPE_1dan);
}
int BodyOf(const Hero& hero) {
    if (const int way = WayOf(hero)) return BodyOfWay(way, hero.Gender);
    return hero.Calling != 0 ? BodyOfCalling(hero.Calling, hero.Gender) : BodyOfJob(hero.Job, hero.Gender);
}

int TitleOf(const Hero& hero) {
    const int way = WayOf(hero);
    return way != 0            ? TitlesOfLevels::OfWay(way)
           : hero.Calling != 0 ? TitlesOfLevels::OfStranger(hero.Calling)
                               : TitlesOfLevels::At(hero.Level);
}

static void ShowBody(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    SP_CHARACTER_UPGRADE step;
    step._ui32Fieldunique = player.Id;
    step._i32GradeJob = GradeOf(hero);
    step._i32PcIndex = BodyOf(hero);
    step._i32OriginPcIndex = BodyOf(hero);
    session.Send(step);
    server.FieldOf(session).TellAbout(player.Id, step);
    // if a transform or awakening covers the body now, it is shown when that ends
    if (BodyNow(server.world, hero) == BodyOf(hero)) ShowBodyNow(server, session);
}

void ChooseCalling(GameServer& server, Session& session, int chosen) {
    constexpr int Callings = 4;
    if (chosen < 1 || chosen > Callings) return;
    session.Playing->Self->Calling = chosen;
    if (WayOf(*session.Playing->Self) == 0) ShowBody(server, session);
}

int QuestOfWays(const World& world) {
    for (const auto& [index, quest] : world.Quests)
        if (quest.Tutorial == QuestTutorial::SelectsClass) return index;
    return 0;
}

// The player can still change his mind until he reaches the place that the quest names.
int ChooseWay(Hero& hero, const QuestKind& quest, int way) {
    if (way < 1 || way > static_cast<int>(Gifts.size()) || IsReached(quest, hero.Story)) return ENUM_ALL_ERROR_FAILED;
    hero.Of<ThirdStep>().Way = way;
    return SUCCESS;
}
static const Greeting arrival([](GameServer& server, Session& session) {
    constexpr int WhereWaysLead = 0; // no map has the number 0, so the quest's goal can only be reached by a choice
    if (session.Playing->Self->Of<ThirdStep>().Way != 0)
        Count(*session.Playing, server.world, GoalType::Move, WhereWaysLead);
});

void GoWay(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    const int way = std::exchange(hero.Of<ThirdStep>().Way, 0);
    if (way == 0) return;
    // An operator may have sent the player back to choose again, so both skills are removed first.
    for (int skill : Gifts)
        if (hero.Skills.erase(skill) != 0) {
            hero.Of<StoneLevels>().BySkill.erase(skill);
            SP_Skill_Upgrade lost;
            lost.iSkillID = skill;
            lost.iResultSkillLevel = lost.Removed;
            session.Send(lost);
        }
    LearnSkill(player, server.world, Gifts[static_cast<size_t>(way) - 1]);
    ShowBody(server, session);
}

} // namespace Server
