// Learned skills in the windows: their dots, and the places on the bars that the player puts them on. `place` counts in
// the one row that windows make of both bars, see HeldSkills::OnPlace; only the source knows the server's numbers.
#pragma once

#include <functional>
#include <optional>

#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemIcon_New;
class SceneObject;
class _TextData_SKillInfo_New;
enum class SkillType_New : int32_t;

// Both bars have a column for each kind of skill: a place on every page, and a pair of passive ones. The older window
// has a tab for each.
enum class SkillColumn : int32_t { Attacks, Specials, Others };

namespace SkillPlaces {
std::optional<SkillColumn> ColumnOf(SkillType_New type); // empty for types that neither a bar nor a tab has
struct InColumn {
    List<int> Active, Passive;
};
InColumn PlacesOf(SkillColumn column);

// Shows a dot on each tab that has new skills, also on one where they only count for the menu (NewSkillMark). tabOf:
// which tab has a skill, from 0; below 0 for none.
void ShowTabDots(const List<Ref<SceneObject>>& dots, const std::function<int(const _TextData_SKillInfo_New&)>& tabOf);

void ShowOn(ItemIcon_New& icon, int skill); // the icon stays empty if the skill isn't learned
// Asks the server to put the skill there, or to take it off if it is there already. The server replaces what else lies
// there. emptiesFirst: a passive skill is taken off before that, as the older window does it.
void PressPlace(int skill, int place, bool emptiesFirst = false);
void Remove_PassiveSkill(int place); // takes off whatever lies there; does nothing on places for active skills
void MarkOnScreen(int skill);        // marks the places on both bars that could take the skill; 0 marks none
} // namespace SkillPlaces
