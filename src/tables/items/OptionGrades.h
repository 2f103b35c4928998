// How good a drawn option is. The glow beside an option tells its grade, for equipment, guardians and transforms alike.
#pragma once

#include <algorithm>
#include <array>
#include <string_view>

constexpr std::array<std::string_view, 6> OptionGlows{"UI_Sinsung_Normal", "UI_Sinsung_Middle", "UI_Sinsung_Superior",
                                                      "UI_Sinsung_Rare",   "UI_Sinsung_Hero",   "UI_Sinsung_Legend"};
constexpr int DearOption = 5; // options of this grade and better aren't given away without a question

constexpr int GradeOfOption(std::string_view glow) { // from 1, the lowest; 0 if it isn't one of OptionGlows
    const auto found = std::ranges::find(OptionGlows, glow);
    return found == OptionGlows.end() ? 0 : static_cast<int>(found - OptionGlows.begin()) + 1;
}
