// What the server tells of the siege, for the pages of its window while it is open.
#pragma once

#include <span>

struct BangpaCastleBossInfo;
struct CastleAllianceMember;
struct CastleInfo_2914kM;
struct SP_CASTLE_WORLDMAPINFO;

namespace SiegeAnswers {
void ShowCastle(const CastleInfo_2914kM& castle, int enterType); // see SP_CastleInfo
void ShowDeclarations();                                         // one more is known, to attack the castle
void ShowAllies();                                               // which clans can help
void ShowMembers(std::span<const CastleAllianceMember> members); // of one of them
void ShowMap(const SP_CASTLE_WORLDMAPINFO& map);
void ShowBosses(std::span<const BangpaCastleBossInfo> bosses); // of the castle's own area
void ShowWayThere(int result);                                 // whether the player could go there
} // namespace SiegeAnswers
