// Shows the server's answers about eight stones. Each goes to the window that has asked, the newer or the older one.
#pragma once

struct SP_EightStone_Combine;

namespace StoneAnswers {
// How many of these stones are left beside those that lie in the window to be joined.
int BesideLaid(int stone, int count);
void ShowJoined(const SP_EightStone_Combine& answer);
void ShowSet(int result); // stones were set or taken out; result: 0 or why not
} // namespace StoneAnswers
