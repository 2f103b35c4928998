// Learned skills in the windows: their dots, and the places on the bars that the player puts them on.
#pragma once

class ItemIcon_New;

namespace SkillPlaces {
bool IsNew(int skill);  // and hasn't been looked at: it has a red dot
void UpdateMenuBadge(); // the menu's dot for skill points that wait to be spent

void ShowOn(ItemIcon_New& icon, int skill); // an empty icon for one that isn't learned
void PressPlace(int place, int skill);      // asks for a learned skill to go there; where it lies already, it goes off
} // namespace SkillPlaces

void MarkPlaces(int skill); // of both bars that could take it; 0 for none
