// What the server keeps of a character's skills besides their levels: places on bars, pauses, levels from stones,
// training. The character's record doesn't contain these, so the client gets them in messages of their own.
#pragma once

#include "protocol/Pauses.h"
#include "protocol/SkillBars.h"
#include "protocol/SkillTerms.h"
#include "server/Hero.h"

namespace Server {

class GameServer;
class Session;
struct Player;

// --- Where skills lie (SkillBars.cpp)

// The slots of the common bar where learned skills are put: those beside the attack button, and those in the row. Each
// pair is the first slot and their number.
namespace CommonBar {
constexpr int FirstBesideAttack = 8, BesideAttack = 4;
constexpr int FirstInRow = 0, InRow = 4;
} // namespace CommonBar

// The bar that only takes skills.
struct SkillBar {
    struct Place {
        int Skill = 0; // 0: the place is empty
        bool IsAuto = false;
    };
    std::array<Place, SkillBars::Places> Places{};
    Place* At(int number); // by the number in messages; null when the number is of another bar
};
// Puts a learned skill beside the attack button, else in the row of the common bar, else on the skill bar. If all
// places are taken, it lies nowhere.
void LayOnBar(Session& session, const World& world, int skill);

// The six places for passive skills. Players can prepare several sets and use one of them.
struct PassivePlaces {
    using Set = std::array<int, SkillBars::PassivePlaces>;
    std::array<Set, SkillBars::PassiveSets> Sets{};
    int Chosen = 0;

    Set& Now() { return Sets[static_cast<size_t>(Chosen)]; }
};
// Sends the places that differ from `before`.
void TellPassivePlaces(Session& session, const PassivePlaces::Set& before);

// --- Learning, and levels for points (Skills.cpp)

// Skills that teachers give for free from a certain level on. Players learn these without a teacher.
struct LearnedByLevel {
    explicit LearnedByLevel(const World& world);
    struct Skill : SkillTerms {
        std::string Name;
    };
    std::map<int, Skill> All; // by number
};
int PointsIn(Hero& hero, int skill); // points that the player has spent on this skill
int PointsInSkills(Hero& hero);      // points spent on all skills
// Gives the skill this level and tells the client, whether points, a stone or an operator have raised it.
void RaiseSkillTo(Player& player, const World& world, int skill, int level);
// Learns the skill if necessary, and costs nothing.
void SetSkill(Player& player, const World& world, int skill, int level);
// Sets all skills back to level 1 and gives the points spent on them back.
void ForgetSkills(Player& player, const World& world);
// By how much the hero's blows do more damage, as a part of the usual damage. Two passive skills raise it: one for
// bosses, the other for everything else.
double MoreHarm(const Hero& hero, const World& world, bool toBoss);

// --- Levels from stones (SkillStones.cpp) and gems (SkillGems.cpp)

// How many levels of each skill came from stones. All others were paid for with points.
struct StoneLevels {
    std::map<int, int> BySkill;
};
// Tries to raise a skill by a level with a stone, and answers the client. chosenStone 0: the player has chosen none,
// see TakenUnasked in protocol/SkillTerms.h.
void BreakThrough(GameServer& server, Session& session, int skill, uint64_t chosenStone);
// The skill's level with what mounted gems add; 0 for a skill that isn't learned.
int RaisedLevel(const Hero& hero, const World& world, int skill);

// --- Training (Training.cpp)

// In thousandths of the usual damage, 1000 without training.
int TrainedDamage(const Hero& hero, const World& world, int skill);
// Take back the training of one skill or of all, and give back the experience that was spent on it.
void ForgetTraining(Hero& hero, const World& world, int skill);
void ForgetTraining(Hero& hero, const World& world);

// --- Pauses (SkillCoolDowns.cpp)

// When each skill can be used again. Kept, so that a new sign-in doesn't shorten the pause.
struct CoolDowns {
    std::map<int, int64_t> Ends; // milliseconds since 1970, by skill
};
int64_t CoolDownOf(Hero& hero, const World& world, int skill, int64_t now); // how many milliseconds are left
SkillCost CostOfUse(const Hero& hero, const World& world, int skill);       // skill: one that he has learned

} // namespace Server
