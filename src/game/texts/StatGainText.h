// What something gives of a stat, as lists tell it: "체력 + 10", "치명타 확률 + 3%".
#pragma once

#include <string>

std::string StatGainText(int stat, int value); // an Item_Option; empty for 0
