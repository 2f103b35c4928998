// The name of a stat and its unit ("공격속도" and "%"), for places that show the name apart from the value. Stats
// without a unit give an empty one.
#pragma once

#include <string>
#include <utility>

std::pair<std::string, std::string> NameAndUnit(int stat); // stat: a value of Item_Option; both texts are empty for 0
