// Learned skills in the windows: their dots, and the places on the bars that the player puts them on.
#pragma once

#include <functional>
#include <optional>

#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemIcon_New;
class SceneObject;
class _TextData_SKillInfo_New;
enum class SkillType_New : int32_t;

namespace SkillPlaces {
// Shows a dot on each tab that has new skills, also on one where they only count for the menu (NewSkillMark). tabOf:
// the place of a skill's tab; below 0 for none.
void ShowTabDots(const List<Ref<SceneObject>>& dots, const std::function<int(const _TextData_SKillInfo_New&)>& tabOf);

// Where skills of this type belong: this place of each preset, this pair of passive places, and this tab of the older
// list. All are counted from 0. Empty for types without places, which no tab lists.
std::optional<int> PlaceOfType(SkillType_New type);

void ShowOn(ItemIcon_New& icon, int skill); // the icon stays empty if the skill isn't learned
// Asks the server to put the skill there, or to take it off if it is there already. place: in the one row that windows
// make of both bars, see HeldSkills::OnPlace.
void PressPlace(int skill, int place);
void MarkOnScreen(int skill); // marks the places on both bars that could take the skill; 0 marks none

// --- Single requests. serversPlace: active skills count from SkillBars::FirstPlace, passive ones from 0. The server
// replaces what lies on a place. So it makes no difference that some windows empty the place first, by
// RemovePreSetSkill or Remove_PassiveSkill, and PressPlace doesn't.
void RegistPreSetSkill(int serversPlace, int skill); // an active skill
void RemovePreSetSkill(int serversPlace);
void Regist_PassiveSkill(int serversPlace, int skill);
void Remove_PassiveSkill(int serversPlace);
} // namespace SkillPlaces
