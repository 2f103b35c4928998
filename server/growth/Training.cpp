// Skills are trained with a separate kind of experience, which kills bring beside the usual one.
#include "protocol/Combat.h"
#include "protocol/Limits.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
// The columns of each stage in the client's table. `Returned` is what a reset brings back, of all stages so far.
enum { Experience, Damage, Returned, ColumnsOfStage };
struct TrainingTable {
    explicit TrainingTable(const World& world) {
        for (const Table::Row& row : world.ClientTable("SkillproficiencyInfo").Rows())
            for (int first = row.Place("experience"); row.Has(first); first += ColumnsOfStage) {
                Needs[row.Int("skill")].push_back(row.Int(first + Experience));
                MoreDamage[row.Int("skill")].push_back(row.Int(first + Damage));
            }
    }
    std::map<int, std::vector<int>> Needs, MoreDamage; // for each stage, by skill
};
} // namespace

// The experience that each stage of a skill's training takes; empty for a skill that can't be trained.
static const std::vector<int>& TrainingOf(const World& world, int skill) {
    static const std::vector<int> none;
    const auto& all = world.Of<TrainingTable>().Needs;
    const auto found = all.find(skill);
    return found == all.end() ? none : found->second;
}

int TrainedDamage(const Hero& hero, const World& world, int skill) {
    constexpr int Whole = 1000;
    const auto trained = hero.Trained.find(skill);
    if (trained == hero.Trained.end() || trained->second.Number == 0) return Whole;
    const auto& all = world.Of<TrainingTable>().MoreDamage;
    const auto stages = all.find(skill);
    const size_t stage = static_cast<size_t>(trained->second.Number) - 1;
    return stages != all.end() && stage < stages->second.size() ? Whole + stages->second[stage] : Whole;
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
    const std::vector<int>& needs = TrainingOf(server.world, request.i32SkillID);
    if (needs.empty() || hero.SkillLevel(request.i32SkillID) == 0 || request.i32SkillExp < 1 ||
        request.i32SkillExp > hero.Training)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    else {
        Hero::Stage& stage = hero.Trained[request.i32SkillID];
        hero.Training -= request.i32SkillExp;
        stage.Exp += request.i32SkillExp;
        for (; stage.Number < static_cast<int>(needs.size()); ++stage.Number) {
            const int need = needs[static_cast<size_t>(stage.Number)];
            if (stage.Exp < need) break;
            stage.Exp -= need;
        }
        answer.i32SkillExp = stage.Exp;
        answer.i32SkillProficiency = stage.Number;
    }
    answer.i32UserSkillExp = hero.Training;
    session.Send(answer);
    SendStats(*session.Playing, server.world);
}

int ForgetTraining(Hero& hero, const World& world, int skill) {
    const auto trained = hero.Trained.find(skill);
    if (trained == hero.Trained.end()) return 0;
    const Hero::Stage stage = trained->second;
    hero.Trained.erase(trained);
    const Table::Row* row = world.ClientTable("SkillproficiencyInfo").Find({{"skill", skill}});
    const bool hasRisen = row && stage.Number > 0;
    return stage.Exp + (hasRisen ? row->Int(row->Place("returned") + ColumnsOfStage * (stage.Number - 1)) : 0);
}
int ForgetTraining(Hero& hero, const World& world) {
    int back = 0;
    while (!hero.Trained.empty()) back += ForgetTraining(hero, world, hero.Trained.begin()->first);
    return back;
}

// Takes the training of one skill back for a charm, and returns the experience.
static void Reset(GameServer& server, Session& session, const CP_SKILL_PROFICIENCY_RESET& request) {
    Hero& hero = *session.Playing->Self;
    SP_SKILL_PROFICIENCY_RESET answer;
    answer.i32SkillID = request.i32SkillID;
    if (!hero.Trained.contains(request.i32SkillID) || !Spend(*session.Playing, KnownItem::TrainingCharm, 1))
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
    GiveTraining(*session.Playing, ForgetTraining(hero, server.world, request.i32SkillID));
    SendStats(*session.Playing, server.world);
}

static const Answers<Train, Reset> training(Stage::Playing);

} // namespace Server
