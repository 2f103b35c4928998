// What a player is told of a ban by an operator, wherever it keeps him out: from the game, the chat or the market.
#pragma once

#include <string>

// "사유 : 도배", and "해제 일시 : 2026-06-15 09:30" in the next line; both in red. until: a date, or a word for no end
std::string BanText(const std::string& reason, const std::string& until);
