// What something adds to a stat, for lists: "체력 + 10", "치명타 확률 + 3%".
#pragma once

#include <string>

std::string StatGainText(int stat, int value); // stat: a value of Item_Option; empty for 0
