// Points out a new weapon that the player has wished for, so that he doesn't miss it among other items.
#pragma once

#include <string>

// Shows a message if the item is a weapon for the own class that is better than the worn one. text: the key of a text
// with <ITEM>.
void CelebrateIfWished(int item, const std::string& text);
