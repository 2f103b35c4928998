// What a character has of its skills besides the levels that it learned. Its record doesn't tell the client of this.
#pragma once

#include "protocol/SkillBars.h"
#include "server/Hero.h"

namespace Server {

class GameServer;
class Session;
struct Player;

// Slots of the common bar in which skills are laid once they are learned.
namespace CommonBar {
constexpr int FirstBesideAttack = 8, BesideAttack = 4; // the button
constexpr int FirstInRow = 0, InRow = 4;
} // namespace CommonBar

// The bar that only takes skills.
struct SkillBar {
    struct Place {
        int Skill = 0; // 0: empty
        bool IsAuto = false;
    };
    std::array<Place, SkillBars::Places> Places{};
    Place* At(int number); // as messages count; null for another one's
};
// Beside the attack button, else in the row, else on the bar for skills; nowhere when all places are taken.
void LayOnBar(Session& session, const World& world, int skill);

// Skills that are always on lie in six places. There are several sets of them, of which one is chosen.
struct PassivePlaces {
    using Set = std::array<int, SkillBars::PassivePlaces>;
    std::array<Set, SkillBars::PassiveSets> Sets{};
    int Chosen = 0;

    Set& Now() { return Sets[static_cast<size_t>(Chosen)]; }
};

// Skills that can't be used again yet, also after another sign-in.
struct CoolDowns {
    std::map<int, int64_t> Ends; // in milliseconds, by skill
};
int64_t CoolDownOf(Hero& hero, const World& world, int skill, int64_t now); // milliseconds that are left of it

// Levels that stones have brought, by skill. The others were paid with points.
struct StoneLevels {
    std::map<int, int> BySkill;
};
// Answers who tries to take a skill a level further with a stone: the chosen one, or 0 for any that fits.
void BreakThrough(GameServer& server, Session& session, int skill, uint64_t chosenStone);
int PointsIn(Hero& hero, int skill);                                     // that were spent on it
int PointsInSkills(Hero& hero);                                          // on all
void SetSkill(Player& player, const World& world, int skill, int level); // learns it, too; costs nothing
void ForgetSkills(Player& player, const World& world); // they stay learned, but what was spent on them comes back
void TellPassivePlaces(Session& session, const PassivePlaces::Set& before); // what has changed since

// Those for which no teacher asks anything but a level come by themselves.
struct LearnedByLevel {
    explicit LearnedByLevel(const World& world);
    struct Terms {
        int Level = 0;
        std::string Name;
    };
    std::map<int, Terms> All; // by skill
};

// The experience that each stage of training takes; none for a skill that can't be trained.
const std::vector<int>& TrainingOf(const World& world, int skill);
int TrainedDamage(const Hero& hero, const World& world, int skill); // in thousandths; each stage adds some
int ForgetTraining(Hero& hero, const World& world); // of all skills; returns the experience that it took

// Two skills that are always on lead different ways: the one to more harm for bosses, the other for everything else.
// Points can only be put into one of them. The harm is in parts of the usual one.
double MoreHarm(const Hero& hero, const World& world, bool toBoss);

// With what mounted gems add; 0 for a skill that isn't learned.
int RaisedLevel(const Hero& hero, const World& world, int skill);

} // namespace Server
