// What one has hunted or saved for isn't to be missed among the rest.
#pragma once

#include <string>

// With a text that names <ITEM>, when it is a weapon of the own class that is better than the present one.
void CelebrateIfWished(int item, const std::string& text);
