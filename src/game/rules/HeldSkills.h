// The skills that the player has learned, with the levels that items and gems add, and their places on the skill bars.
#pragma once

#include "engine/Standard.h"
#include "protocol/SkillBars.h"

class _TextData_SKillInfo_New;
class _TextData_SkillproficiencyInfo;
struct SkillData;
enum class SkillLack;

namespace HeldSkills {
std::shared_ptr<SkillData> Find(int skill);    // null if the skill isn't learned
const _TextData_SKillInfo_New* Row(int skill); // the row of the learned level; null if the table lacks it
// The row with the levels that items and gems add. The table's last level is the highest.
const _TextData_SKillInfo_New* RaisedRow(int skill);
// How much more potions give because of KnownSkill::MoreLife or KnownSkill::MoreEnergy, with so much charm.
int MoreOfPotions(int skill, int charm);
int SavedCoolTime(int skill); // milliseconds by which the added levels shorten the skill's own cool-down

// A cool-down: when it ends, in real time since the client's start, and its whole length in seconds.
struct CoolDown {
    float End = 0, Length = 0;
    float Left() const; // 0 once it is over
};
// Everything that a skill has to wait for: its own cool-down, that of skills of its kind, and the pause after any
// skill.
struct CoolDowns {
    CoolDown Own, Kind, Whole;
};
CoolDowns CoolDownsOf(int skill); // with SavedCoolTime; all are over if the skill isn't learned
// As `held` has them, without SavedCoolTime. row: has the lengths; without it they are 0.
CoolDowns CoolDownsAsStored(const SkillData& held, const _TextData_SKillInfo_New* row);
float ReadyAt(int skill); // when the last of them ends; 0 if the skill isn't learned

// The stages of the skill's training; null if the skill can't be trained.
const _TextData_SkillproficiencyInfo* Training(int skill);
float StageDone(int skill); // the progress in the present stage of training, 0 to 1
int AddedLevels(int skill); // as its name tells them, see SkillText; 0 for awakening skills

bool AreMagic();             // whether the own class calls its skills magic; other classes call them martial arts
std::string Title();         // the title for windows that list skills
std::string TrainingTitle(); // the title of the window that trains skills
// Returns `martial` or `magic`, by what the own class uses; `other` without a character or a class.
std::string InWordsOfOwnClass(const std::string& martial, const std::string& magic, const std::string& other);

// Awakening skills of the same kind share a cool-down. Gives a new one the cool-down of the others and returns when it
// ends; 0 for none, and for other skills.
float JoinCoolDown(int skill);

SkillLack LackFor(int skill); // what he lacks to learn it, beside the price and the book

// Why another point can't raise the skill now, as the key of a text for the player; null if one can. planned: points
// that he has already laid out for it. The rule is in protocol/SkillTerms.h.
const char* WhyNotRaise(int skill, int planned = 0);
bool CanStillGrowCheaply(); // whether some skill is still below the level from which it needs materials
void ForgetLevels();        // the server has set all skills back, see ForgetSkills in server/growth/Skills.cpp

void EmptySkillBar();
// The player has lost the skill. That also empties its places for active skills, but an awakening's wait until it comes
// again.
void Lose(int skill);

// Windows number the places of both skill bars in one row: first those for active skills, then those for passive
// skills.
constexpr int ActivePlaces = SkillBars::Places;
int OnPlace(int place);       // the skill there; 0 for none
bool CanBePassive(int skill); // the player has raised it far enough for the passive places
// What the passive skills on the places of a SkillBars::Pair give together, as a text for the player.
std::string GivenByPair(int pair);
} // namespace HeldSkills
