// Learned skills in the windows: their dots, and the places on the bars that the player puts them on.
#pragma once

#include <functional>

#include "engine/Containers.h"
#include "engine/Ref.h"

class ItemIcon_New;
class SceneObject;
class _TextData_SKillInfo_New;
enum class CP_QuickSlot_Type : int32_t;

namespace SkillPlaces {
// The dot of a changed skill's tab: it is there as long as one of the tab's rows has one.
void UpdateTabBadge(const List<Ref<SceneObject>>& dots, int skill,
                    const std::function<int(const _TextData_SKillInfo_New&)>& tabOf);

void ShowOn(ItemIcon_New& icon, int skill); // an empty icon for one that isn't learned
void PressPlace(int place, int skill);      // asks for a learned skill to go there; where it lies already, it goes off
void AskForPlace(int skill, int place, CP_QuickSlot_Type request); // as the server counts them
void MarkOnScreen(int skill); // the places of both bars that could take it; 0 for none
} // namespace SkillPlaces
