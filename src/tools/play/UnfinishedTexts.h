// Texts that no player should read: a key in place of its text, or a place that a value should have filled.
#pragma once

#include <string_view>

bool IsUnfinishedText(std::string_view text);
