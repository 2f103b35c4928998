// The pictures of rows that are about something in another table, such as the goods of a store or what somebody says.
// Their cells hold a picture of their own, or "0": then it is that of the thing. So an item, a person or a tablet
// gets another picture by its own row alone, and names follow in the same way (Localization::NameOfRow).
#pragma once

#include "engine/Standard.h"

std::string PictureOfItem(const std::string& own, int item);
std::string PictureOfNpc(const std::string& own, int npc); // somebody of the village, or a monster
std::string PictureOfTablet(const std::string& own, int tablet);
