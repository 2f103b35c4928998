// Splits the text of a stat, where its name stands apart from its value: "공격속도 #%" is "공격속도" and "%". The unit
// is empty where there is none.
#pragma once

#include <string>
#include <utility>

std::pair<std::string, std::string> SplitUnit(const std::string& stat);
std::pair<std::string, std::string> NameAndUnit(int stat); // of an Item_Option; both empty for 0
