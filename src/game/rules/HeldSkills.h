// What the player has learned, with the levels that items and gems add, and where it lies on the bars.
#pragma once

#include "engine/Standard.h"
#include "protocol/SkillBars.h"

class _TextData_SKillInfo_New;
class _TextData_SkillproficiencyInfo;
struct SkillData;

namespace HeldSkills {
std::shared_ptr<SkillData> Find(int skill);    // none while it isn't learned
const _TextData_SKillInfo_New* Row(int skill); // at the learned level; none for what the table lacks
// With the levels that items and gems add. Past the last level that the table has they don't count.
const _TextData_SKillInfo_New* RaisedRow(int skill);
int SavedCoolTime(int skill); // milliseconds that those levels take off the end of its own cool-down
const _TextData_SkillproficiencyInfo* Training(int skill); // its stages; none for what isn't trained
float StageDone(int skill);                                // the part of its present stage, 0 to 1
// What follows the level in its name: "(+2)" in green, or nothing.
std::string AddedLevels(int skill);

bool AreMagic();             // as the own class calls them
std::string Title();         // of windows that list them
std::string TrainingTitle(); // of the window that trains them
// Some classes use martial arts, others magic.
std::string InWordsOfOwnClass(const std::string& martial, const std::string& magic, const std::string& other);

// An awakening skill takes over the cool-down of others of its kind. Gives when that ends; 0 for none, and for other
// skills.
float JoinCoolDown(int skill);

bool CanStillGrowCheaply(); // some skill is still below the level from which it needs materials

// The server has changed a place of the bars; type of CP_QuickSlot. True when another skill has come onto the bar of
// those that are used. The state keeps both bars together: places from SkillBars::FirstPlace on are those of the one
// that only takes skills.
bool Put(int place, int type, int skill);
void EmptySkillBar();

// Places in windows: first those of that bar, three for each preset, and behind them the ones for skills that are
// always on.
constexpr int ActivePlaces = SkillBars::Places;
int OnPlace(int place); // 0 for none
} // namespace HeldSkills
