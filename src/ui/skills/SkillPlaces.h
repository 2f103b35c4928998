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
// Updates the dot on a skill's tab: it shows as long as any skill of that tab has a dot.
void UpdateTabBadge(const List<Ref<SceneObject>>& dots, int skill,
                    const std::function<int(const _TextData_SKillInfo_New&)>& tabOf);

void ShowOn(ItemIcon_New& icon, int skill); // the icon stays empty if the skill isn't learned
// Asks the server to put the skill there, or to take it off if it is there already. place: in the one row that windows
// make of both bars, see HeldSkills::OnPlace.
void PressPlace(int skill, int place);
// Sends such a request as it is. serversPlace: active skills count from SkillBars::FirstPlace, passive ones from 0.
void AskForPlace(int skill, int serversPlace, CP_QuickSlot_Type request);
void EmptyPassive(int serversPlace); // takes off the passive skill that lies there, if any
void LeavePassive(int skill);        // takes it off its place, since a passive skill can only be in one
void MarkOnScreen(int skill);        // marks the places on both bars that could take the skill; 0 marks none
} // namespace SkillPlaces
