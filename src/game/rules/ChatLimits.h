// Who writes too many lines in a short time has to wait. The table of defines can change the numbers.
#pragma once

namespace ChatLimits {
int Lines(); // after so many lines of late the player has to wait
int SecondsToWait();
float SecondsOfLate(); // after which a line isn't counted any more
int LevelForAll();     // the lowest level that may write to everybody in the older chat
} // namespace ChatLimits
