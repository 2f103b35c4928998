// What the player has learned, as the windows of the skills ask for it.
#pragma once

#include "engine/Standard.h"

class ItemIcon_New;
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

// When the cool-down ends that an awakening skill shares with others of its kind; 0 for none, and for other skills.
float JoinedCoolDown(int skill);

bool IsNew(int skill);      // and hasn't been looked at: it has a red dot
bool CanStillGrowCheaply(); // some skill is still below the level from which it needs materials
void UpdateMenuBadge();     // the menu's dot for skill points that wait to be spent

// The server has changed a place of the bars; type of CP_QuickSlot. True when a skill has come onto it.
bool Put(int place, int type, int skill);

// --- Places in the windows: the first of the bar, three for each preset, and behind them the ones for skills that are
// always on.
constexpr int ActivePlaces = 9;
int OnPlace(int place);                        // 0 for none
void ShowOn(ItemIcon_New& icon, int skill);    // an empty icon for one that isn't learned
void ShowPlace(ItemIcon_New& icon, int place); // also an item that lies there
void PressPlace(int place, int skill); // asks for a learned skill to go there; where it lies already, it goes off
} // namespace HeldSkills

void MarkPlaces(int skill); // of the quick slots that could take it; 0 for none
