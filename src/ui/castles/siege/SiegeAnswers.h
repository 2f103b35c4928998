// Messages of the server about the siege. These functions show them on the pages of the siege's window, if it is open.
#pragma once

#include <span>

struct BangpaCastleBossInfo;
struct CastleAllianceMember;
struct CastleInfo_2914kM;
struct SP_CASTLE_WORLDMAPINFO;

namespace SiegeAnswers {
// One of the castles, for the older screen, too. enterType: see SP_CastleInfo
void ShowCastle(const CastleInfo_2914kM& castle, int enterType);
void ShowDeclarations();                                         // another declaration of war has come
void ShowAllies();                                               // the clans that can help
void ShowMembers(std::span<const CastleAllianceMember> members); // the members of one of these clans
void ShowMap(const SP_CASTLE_WORLDMAPINFO& map);
void ShowBosses(std::span<const BangpaCastleBossInfo> bosses); // the guardians of the area that belongs to the castle
void ShowWayThere(int result); // called if the player wanted to go to that area; result: 0, or the reason why he can't
} // namespace SiegeAnswers
