// Shows the server's answers about eight stones. Each goes to the window that has asked, the newer or the older one.
#pragma once

struct SP_EightStone_Combine;

namespace StoneAnswers {
void ShowJoined(const SP_EightStone_Combine& answer);
void ShowSet(int result); // stones were set or taken out; result: 0 or why not
} // namespace StoneAnswers
