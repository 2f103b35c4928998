// Splits the text of a stat for places that show its name apart from its value: "공격속도 #%" gives "공격속도" and "%".
// Stats without a unit give an empty one.
#pragma once

#include <string>
#include <utility>

std::pair<std::string, std::string> SplitUnit(const std::string& stat);
std::pair<std::string, std::string> NameAndUnit(int stat); // stat: a value of Item_Option; both texts are empty for 0
