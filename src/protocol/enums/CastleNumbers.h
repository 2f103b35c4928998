// The numbers of castles in messages. There are two ways to count them, since the newer window has other castles than
// the older ones. Only the castle for which servers fight is in both.
#pragma once

// In the older windows and their messages. All numbers that aren't here are strong points. The kinds of these castles
// have numbers of their own, see enum_CastleType.
namespace OlderCastle {
constexpr int Main = 1;
constexpr int OfServers = 4; // CastleOfServers of the newer window
constexpr int Keep = 5;      // HomeCastle of the newer window, which the older windows don't have
} // namespace OlderCastle

// In the newer window and its messages, most of which have "Tavrin" in their names. The table of castles has them as
// the castles' kinds, too. Whatever says nothing else means these, so only the older ones have a word before them.
constexpr int HomeCastle = 1;      // the clans of one server fight for it
constexpr int CastleOfServers = 2; // the capital, for which all servers fight
