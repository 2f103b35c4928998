// So that the player doesn't miss among the rest what he has hunted or saved for.
#pragma once

#include <string>

// Shows the text, a key that names <ITEM>, when the item is a weapon of the own class and better than the present one;
// else nothing.
void CelebrateIfWished(int item, const std::string& text);
