// Small numbers that share the words of a record: of people, of things, of fights and of servers.
#pragma once

#include "protocol/PackedNumber.h"

// How others see a character: PC_Info_New, whose words SP_AWAKE_APPEAR repeats.
namespace PersonDetail {
// dwDetail
constexpr PackedNumber Gender{0, 1}, Faction{1, 2}, GroupJob{3, 2}, Job{5, 4}, Grade{9, 8}, Title{17, 8};
constexpr PackedNumber Standing{25, 3}; // by his fights with players
constexpr PackedNumber HidesTransform{28, 1}, HidesGuardian{29, 1};
constexpr PackedNumber CastleTeam{30, 2};
// dwDetail2
constexpr PackedNumber Body{0, 16}, Movement{16, 2};
// dwDetail3
constexpr PackedNumber Mount{0, 16}, Transform{16, 16};
// dwDetail4
constexpr PackedNumber HidesAwakening{0, 1}, CanAwaken{1, 1}, Awakening{2, 8}, HasWholeAwakening{10, 1};
constexpr PackedNumber HasFlag{11, 21}; // of his clan, on the mount
// _iDetail6
constexpr PackedNumber Guardian{0, 16}, GuardianStep{16, 8}, TransformStep{24, 8};
} // namespace PersonDetail

// What the own character has done: SP_MyCharacterInfo_New.
namespace OwnDetail {
constexpr PackedNumber Skill{0, 16}, SkillLevel{16, 16};              // SkillServerInfo_New::iSkillDetail
constexpr PackedNumber HandedIn{0, 8}, IsPaid{8, 8}, Monster{16, 16}; // _ui32MonsterCollection
constexpr PackedNumber IsGroupPaid{0, 16}, Group{16, 16};             // _i32MonsterCollectionGroupReward
constexpr PackedNumber HasLosses{0, 1}, HasReviewed{2, 1};            // dwBitOnOff; the first can be restored
} // namespace OwnDetail

// How somebody comes into sight: SP_Appear::_detail and SP_NPCAppear::_detail.
namespace AppearDetail {
constexpr PackedNumber Direction{0, 4}, How{4, 4}; // the latter an Arrival
constexpr PackedNumber AttackSpeed{8, 9}, IsDead{17, 1}, FadesIn{18, 8}, AttacksFirst{26, 1};
constexpr PackedNumber IsOnSide{30, 1}, IsOfClan{31, 1}; // of the player who sees it
constexpr PackedNumber Gathers{0, 4};                    // SP_Appear::_detail2: a LifePose
constexpr PackedNumber Speed{0, 16};                     // SP_Appear::_detail3: in per cent
} // namespace AppearDetail

// What was done with a thing: ItemInfo_New.
namespace ItemDetail {
constexpr PackedNumber IsLocked{0, 1}, IsDamaged{1, 1}, Step{13, 4}, Forge{17, 4}; // dwDetailTwo
constexpr PackedNumber Sockets{24, 2}, Quality{26, 3};                             // _ui32Identity, above its options
} // namespace ItemDetail

// The same of a thing in a mail: Mail::_ui32Identify.
namespace MailedDetail {
constexpr PackedNumber IsCertain{0, 1}, Options{1, 24}, Quality{25, 3}, Forge{28, 4}; // others have no more than a kind
} // namespace MailedDetail

// How a fight went: KillingBookRecord_New::_ui32DetailInfo.
namespace FightDetail {
constexpr PackedNumber IsAnswered{0, 1};
constexpr PackedNumber Job{8, 4}, Side{13, 3}; // the other one's
constexpr PackedNumber HasKilled{12, 1}, OnlyHelped{17, 1}, FromAmbush{18, 1};
} // namespace FightDetail

// What a blow or a skill has done: SP_Attack::_result and SP_Skill::_result.
namespace HitDetail {
constexpr PackedNumber Outcome{0, 4};      // a blow and a skill have their own
constexpr PackedNumber LifePercent{4, 12}; // what is left of who was hit
constexpr PackedNumber Animation{16, 8};   // of who attacks
} // namespace HitDetail

// The blow that has killed: SP_Die::_ui32AttackAttackDetail.
namespace LastBlowDetail {
constexpr PackedNumber SpeedPercent{0, 16}, Hit{16, 16}; // the latter is the number of one of several
} // namespace LastBlowDetail

// What a hit takes: uDamage of the same records, and each of their further hits.
namespace DamageDetail {
constexpr PackedNumber Amount{0, 31}, IsCritical{31, 1};
} // namespace DamageDetail

// A villain on the list: stServerHaksalPlayerInfo.
namespace HuntedDetail {
constexpr PackedNumber Job{0, 4}, Mark{4, 8}, IsOnline{12, 1}; // _ui32Detail; the mark is that of his clan
constexpr PackedNumber Kills{0, 16}, Deaths{16, 16};           // _ui32KillDeath
} // namespace HuntedDetail

// Where members of the party stand, and those who carry the power of a sacred object in a siege. Other tiles have more
// bits.
namespace NarrowTile {
constexpr PackedNumber X{0, 10}, Y{10, 10};
} // namespace NarrowTile

// A line of what a stone has given to a guardian or transform: dwSinsungInfo. 0 is none.
namespace NatureDetail {
constexpr PackedNumber Stat{0, 16}, Value{16, 16};
} // namespace NatureDetail

// Rock, paper, scissors: dwProgressInfo of SP_EventList::_RockPaperScissorsUserInfo.
namespace MatchDetail {
constexpr PackedNumber LeastLevel{0, 16}, Price{16, 16}; // of players, and of a game in points
} // namespace MatchDetail

// Which kind of castle has come to what state: SP_CastleSchedules::uVar.
namespace ScheduleDetail {
constexpr PackedNumber Kind{0, 4}, State{4, 4};
} // namespace ScheduleDetail

// A training centre: UInt32Detail in the list, UInt32Detail1 in its details.
namespace CentreDetail {
constexpr PackedNumber Grade{0, 8}, IsOwned{8, 1}, Auction{10, 2}, HasOwnBid{12, 1}, IsOwn{13, 1}, IsInUse{14, 1};
constexpr PackedNumber IsUsedByPlayer{15, 1};
} // namespace CentreDetail

// An entry of the list of servers: ChannelInfo::uState.
namespace ServerDetail {
constexpr PackedNumber State{0, 4}, IsRecommended{4, 1}, TakesNobodyNew{5, 1}, IsNew{6, 1}, HasNameEvent{7, 1};
constexpr PackedNumber Characters{8, 4}; // that the account has there
constexpr PackedNumber HasWorldCastle{12, 1}, HuntsOffline{13, 1};
} // namespace ServerDetail
