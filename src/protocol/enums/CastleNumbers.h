// The numbers of castles in messages. There are two ways to count them, since the newer window has other castles than
// the older ones. Only the castle for which servers fight is in both.
#pragma once

// In the older windows and their messages. All other numbers are strong points. The kinds of these castles have numbers
// of their own, see enum_CastleType.
constexpr int MainCastle = 1, WorldCastle = 4; // WorldCastle: the castle of servers

// In the newer window and its messages, most of which have "Tavrin" in their names. The table of castles has them as
// the castles' kinds, too.
constexpr int HomeCastle = 1;      // the clans of one server fight for it
constexpr int CastleOfServers = 2; // the capital, for which all servers fight
