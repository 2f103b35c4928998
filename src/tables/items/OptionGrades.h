// How good a drawn option is. The glow beside it tells its grade, for equipment, guardians and transforms alike.
#pragma once

#include <algorithm>
#include <array>
#include <string_view>

constexpr std::array<std::string_view, 6> OptionGlows{"UI_Sinsung_Normal", "UI_Sinsung_Middle", "UI_Sinsung_Superior",
                                                      "UI_Sinsung_Rare",   "UI_Sinsung_Hero",   "UI_Sinsung_Legend"};
constexpr int DearOption = 5; // from this grade on none is given away without a question

constexpr int GradeOfOption(std::string_view glow) { // from 1; 0 without one of them
    const auto found = std::ranges::find(OptionGlows, glow);
    return found == OptionGlows.end() ? 0 : static_cast<int>(found - OptionGlows.begin()) + 1;
}
