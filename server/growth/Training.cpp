// Skills are trained with a separate kind of experience, which kills bring beside the usual one.
#include "protocol/Combat.h"
#include "protocol/KnownNumbers.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
struct StageOfTraining {
    int Takes = 0;      // the experience from the stage before to this one
    int MoreDamage = 0; // in thousandths of the usual damage
    int Returned = 0;   // the experience that a reset brings back
};
struct TrainingTable {
    explicit TrainingTable(const World& world) {
        enum { Takes, MoreDamage, Returned, Columns }; // the columns of each stage
        for (const Table::Row& row : world.ClientTable("SkillproficiencyInfo").Rows())
            for (int first = row.Place("experience"); row.Has(first); first += Columns)
                BySkill[row.Int("skill")].Add(
                    {row.Int(first + Takes), row.Int(first + MoreDamage), row.Int(first + Returned)});
    }
    std::map<int, List<StageOfTraining>> BySkill;
};
} // namespace

// Empty for a skill that can't be trained.
static const List<StageOfTraining>& StagesOf(const World& world, int skill) {
    static const List<StageOfTraining> none;
    const auto& all = world.Of<TrainingTable>().BySkill;
    const auto found = all.find(skill);
    return found == all.end() ? none : found->second;
}
// The last stage that the skill has reached; an empty one before the first.
static StageOfTraining StageReached(const World& world, int skill, const Hero::TrainedStage& training) {
    const List<StageOfTraining>& stages = StagesOf(world, skill);
    return stages.Has(training.Number - 1) ? stages[training.Number - 1] : StageOfTraining();
}

int TrainedDamage(const Hero& hero, const World& world, int skill) {
    constexpr int Whole = 1000;
    const auto trained = hero.Trained.find(skill);
    return trained == hero.Trained.end() ? Whole : Whole + StageReached(world, skill, trained->second).MoreDamage;
}

void TellTraining(Player& player) {
    SP_SKILL_PROFICIENCY_EXP news;
    news.i32SkillExp = player.Self->Training;
    player.Link.Send(news);
}
void GiveTraining(Player& player, int exp) {
    player.Self->Training += exp;
    TellTraining(player);
}

static void Train(GameServer& server, Session& session, const CP_SKILL_EXP_UP& request) {
    Hero& hero = *session.Playing->Self;
    SP_SKILL_EXP_UP answer;
    answer.i32SkillID = request.i32SkillID;
    const List<StageOfTraining>& stages = StagesOf(server.world, request.i32SkillID);
    if (stages.Empty() || hero.SkillLevel(request.i32SkillID) == 0 || request.i32SkillExp < 1 ||
        request.i32SkillExp > hero.Training)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    else {
        Hero::TrainedStage& training = hero.Trained[request.i32SkillID];
        hero.Training -= request.i32SkillExp;
        training.Exp += request.i32SkillExp;
        while (stages.Has(training.Number) && training.Exp >= stages[training.Number].Takes) {
            training.Exp -= stages[training.Number].Takes;
            ++training.Number;
        }
        answer.i32SkillExp = training.Exp;
        answer.i32SkillProficiency = training.Number;
    }
    answer.i32UserSkillExp = hero.Training;
    session.Send(answer);
    SendStats(*session.Playing, server.world);
}

void ForgetTraining(Hero& hero, const World& world, int skill) {
    const auto trained = hero.Trained.find(skill);
    if (trained == hero.Trained.end()) return;
    hero.Training += trained->second.Exp + StageReached(world, skill, trained->second).Returned;
    hero.Trained.erase(trained);
}
void ForgetTraining(Hero& hero, const World& world) {
    while (!hero.Trained.empty()) ForgetTraining(hero, world, hero.Trained.begin()->first);
}

// Takes the training of one skill back for a charm, and returns the experience.
static void Reset(GameServer& server, Session& session, const CP_SKILL_PROFICIENCY_RESET& request) {
    Hero& hero = *session.Playing->Self;
    SP_SKILL_PROFICIENCY_RESET answer;
    answer.i32SkillID = request.i32SkillID;
    if (!hero.Trained.contains(request.i32SkillID) || !Spend(*session.Playing, KnownItem::TrainingCharm, 1))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
    ForgetTraining(hero, server.world, request.i32SkillID);
    TellTraining(*session.Playing);
    SendStats(*session.Playing, server.world);
}

static const Answers<Train, Reset> training(Stage::Playing);

} // namespace Server
