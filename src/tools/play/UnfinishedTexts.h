// Recognizes texts that no player should see: a key in place of its text, or a placeholder without its value.
#pragma once

#include <string_view>

bool IsUnfinishedText(std::string_view text);
