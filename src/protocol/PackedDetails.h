// Tells which bits of a record's fields hold which numbers, for characters, items, fights, servers, chat and scores.
#pragma once

#include "protocol/PackedNumber.h"

#include <cstdint>

// How others see a character: fields of PC_Info_New, which SP_AWAKE_APPEAR repeats.
namespace PersonDetail {
// dwDetail
constexpr PackedNumber Gender{0, 1}, Faction{1, 2}, GroupJob{3, 2}, Job{5, 4}, Grade{9, 8}, Title{17, 8};
constexpr PackedNumber Standing{25, 3}; // the grade that the character has from fights with players
constexpr PackedNumber HidesTransform{28, 1}, HidesGuardian{29, 1};
constexpr PackedNumber CastleTeam{30, 2};
// dwDetail2
constexpr PackedNumber Body{0, 16}, Movement{16, 2};
// dwDetail3
constexpr PackedNumber Mount{0, 16}, Transform{16, 16};
// dwDetail4
constexpr PackedNumber HidesAwakening{0, 1}, CanAwaken{1, 1}, Awakening{2, 8}, HasWholeAwakening{10, 1};
constexpr PackedNumber HasFlag{11, 21}; // the clan's flag on the mount
// _iDetail6
constexpr PackedNumber Guardian{0, 16}, GuardianStep{16, 8}, TransformStep{24, 8};
} // namespace PersonDetail

// What the player's own character has done: fields of SP_MyCharacterInfo_New.
namespace OwnDetail {
constexpr PackedNumber Skill{0, 16}, SkillLevel{16, 16};              // SkillServerInfo_New::iSkillDetail
constexpr PackedNumber HandedIn{0, 8}, IsPaid{8, 8}, Monster{16, 16}; // _ui32MonsterCollection
constexpr PackedNumber IsGroupPaid{0, 16}, Group{16, 16};             // _i32MonsterCollectionGroupReward
constexpr PackedNumber HasLosses{0, 1}, HasReviewed{2, 1}; // dwBitOnOff; HasLosses: something lost can be brought back
} // namespace OwnDetail

// How somebody comes into view: SP_Appear::_detail and SP_NPCAppear::_detail, which the client reads with
// PackedValues::ApartDetail.
namespace AppearDetail {
constexpr PackedNumber Direction{0, 4}, How{4, 4}; // How: an Arrival
constexpr PackedNumber AttackSpeed{8, 9}, IsDead{17, 1}, FadesIn{18, 8}, AttacksFirst{26, 1};
constexpr PackedNumber IsOnSide{30, 1}, IsOfClan{31, 1}; // on the player's side, in his clan
constexpr PackedNumber Gathers{0, 4};                    // SP_Appear::_detail2: a LifePose
constexpr PackedNumber Speed{0, 16};                     // SP_Appear::_detail3: the speed in percent
} // namespace AppearDetail

// SP_Move::_result.
namespace MoveDetail {
constexpr PackedNumber Result{0, 8}; // 0: the move is accepted
} // namespace MoveDetail

// The state of an item: fields of ItemInfo_New.
namespace ItemDetail {
constexpr PackedNumber IsLocked{0, 1}, IsDamaged{1, 1}, Step{13, 4}, Forge{17, 4}; // dwDetailTwo
// _ui32Identity: up to three options, numbered by the tables of options, and above them the rest
constexpr PackedNumber Option(int line) {
    return {8 * line, 8};
}
constexpr PackedNumber Sockets{24, 2}, Quality{26, 3};
constexpr PackedNumber RingWork{0, 8}, StepOfRingWork{8, 4}; // _ui32DetailThree of arm guards; see also SocketStone.h
// An emblem slot: dwDetail has two of them, and _ui32DetailThree the other two.
constexpr int BitsOfEmblem = 16;
constexpr PackedNumber EmblemOption{0, 10}, EmblemShape{10, 3}, EmblemRank{13, 3};
} // namespace ItemDetail

// The state of an item in a mail: Mail::_ui32Identify, and for arm guards also Mail::_ui32Identify2.
namespace MailedDetail {
// Without IsCertain, the mail only names the kind of item.
constexpr PackedNumber IsCertain{0, 1}, Options{1, 24}, Quality{25, 3}, Forge{28, 4};
constexpr PackedNumber WorkOfRing{13, 12}; // _ui32Identify2: ItemDetail::RingWork and StepOfRingWork together
} // namespace MailedDetail

// The result of a fight in the book of fights: KillingBookRecord_New::_ui32DetailInfo.
namespace FightDetail {
constexpr PackedNumber IsAnswered{0, 1};
constexpr PackedNumber Job{8, 4}, Side{13, 3}; // the opponent's class and faction
constexpr PackedNumber HasKilled{12, 1}, OnlyHelped{17, 1}, FromAmbush{18, 1};
} // namespace FightDetail

// The result of a blow or a skill: SP_Attack::_result and SP_Skill::_result.
namespace HitDetail {
constexpr PackedNumber Outcome{0, 4};      // of blows one of the next line, of skills a SKILL_ACTION_ERROR
enum : int { Hit, Refused, Missed };       // values above Missed are misses, too
constexpr PackedNumber LifePercent{4, 12}; // the life that the victim has left
constexpr PackedNumber Animation{16, 8};   // the animation of the attacker
} // namespace HitDetail

// The blow that has killed somebody: SP_Die::_ui32AttackAttackDetail.
namespace LastBlowDetail {
constexpr PackedNumber SpeedPercent{0, 16}, Hit{16, 16}; // Hit: which of several hits in a row it was
} // namespace LastBlowDetail

// How many hits of a blow are shown: SP_Attack::_i32AttackCount. If the second number is 0, it is one hit, otherwise
// the smaller of the two numbers. The server sends the same number twice.
namespace HitCount {
constexpr PackedNumber First{0, 4}, Second{4, 4};
} // namespace HitCount

// Which row of the table of attacks tells how a blow looks and sounds: SP_Attack::AttackType. Each class and each kind
// of monster has its own row, and another one for its second animation, with which it shows critical blows.
namespace AttackRow {
constexpr uint32_t SecondBlows = 1'000'000'000; // is added for the second animation
constexpr uint32_t Of(int attacker, bool isSecond) {
    return static_cast<uint32_t>(attacker) + (isSecond ? SecondBlows : 0);
}
constexpr bool IsSecond(uint32_t row) {
    return row > SecondBlows;
}
} // namespace AttackRow

// The damage of a hit: uDamage of the same records, and the entries for their further hits.
namespace DamageDetail {
constexpr PackedNumber Amount{0, 31}, IsCritical{31, 1};
} // namespace DamageDetail

// An entry in the list of villains: stServerHaksalPlayerInfo.
namespace HuntedDetail {
constexpr PackedNumber Job{0, 4}, Mark{4, 8}, IsOnline{12, 1}; // _ui32Detail; Mark: that of the villain's clan
constexpr PackedNumber Kills{0, 16}, Deaths{16, 16};           // _ui32KillDeath
} // namespace HuntedDetail

// The tile of a party's member, or of whoever carries the power of a sacred object in a siege. Other tiles have more
// bits, see PackedValues.h.
namespace NarrowTile {
constexpr PackedNumber X{0, 10}, Y{10, 10};
} // namespace NarrowTile

// A line that a stone has given to a guardian or transform: dwSinsungInfo. 0: no line.
namespace NatureDetail {
constexpr PackedNumber Stat{0, 16}, Value{16, 16};
} // namespace NatureDetail

// The rules of the event rock, paper, scissors: dwProgressInfo of SP_EventList::_RockPaperScissorsUserInfo.
namespace MatchDetail {
// The level that players need, and how many points a game costs.
constexpr PackedNumber LeastLevel{0, 16}, Price{16, 16};
} // namespace MatchDetail

// Which kind of castle enters which state: SP_CastleSchedules::uVar.
namespace ScheduleDetail {
constexpr PackedNumber Kind{0, 4}, State{4, 4};
} // namespace ScheduleDetail

// A training centre: UInt32Detail in the list of centres, and UInt32Detail1 in SP_Training_Detail.
namespace CentreDetail {
constexpr PackedNumber Grade{0, 8}, IsOwned{8, 1}, IsCamp{9, 1}, Auction{10, 2}, HasOwnBid{12, 1}, IsOwn{13, 1};
constexpr PackedNumber IsInUse{14, 1}, IsUsedByPlayer{15, 1};
} // namespace CentreDetail

// An entry in the list of servers: ChannelInfo::uState.
namespace ServerDetail {
constexpr PackedNumber State{0, 4}, IsRecommended{4, 1}, TakesNobodyNew{5, 1}, IsNew{6, 1}, HasNameEvent{7, 1};
constexpr PackedNumber Characters{8, 4}; // how many characters the account has on the server
constexpr PackedNumber HasWorldCastle{12, 1}, HuntsOffline{13, 1};
} // namespace ServerDetail

// How a line of chat was said. SP_Chat::uDetail and SP_CHAT_ITEM::uDetail hold these bits.
struct ChatDetail {
    static constexpr PackedNumber Channel{0, 4}; // an enum_ChatType
    static constexpr PackedNumber Speaker{4, 8}; // the number of the speaker's model
    // The NPC number of a boss who comes. Only lines of enum_ChatType::BossNpc_Appear have it, in place of Speaker and
    // all the bits below.
    static constexpr PackedNumber Boss{4, 28};
    enum : uint32_t {
        Received = 1 << 16,    // a whisper to the player; without this bit he whispers himself
        BlockedByMe = 1 << 20, // the whisper didn't arrive, since the player has blocked the other one
        BlocksMe = 1 << 21,    // the whisper didn't arrive, since the other one has blocked the player
        ByVillain = 1 << 22
    };
};

// An item of SP_ALL_PROCESS_REWARD and how many of it the player gets, which that message has as one number.
struct PackedReward {
    int Item = 0, Count = 0;

    static PackedReward Unpack(uint32_t packed) {
        return {static_cast<int>(packed & 0xFFFF), static_cast<int>(packed >> 16)};
    }
    uint32_t Pack() const { return static_cast<uint32_t>(Count) << 16 | static_cast<uint32_t>(Item); }
};

// How far somebody has come in the dungeon of waves. Rankings have this as one number, which is higher the further he
// has come.
struct WaveScore {
    int Difficulty = 0;
    int Wave = 0;    // the last wave that was won
    int Seconds = 0; // how long it took

    static constexpr int MostSeconds = 0xFFFF;

    static WaveScore Unpack(int score) { return {score >> 24, score >> 16 & 0xFF, score & MostSeconds}; }
    int Pack() const { return Difficulty << 24 | Wave << 16 | Seconds; }
    // A number to compare scores by. It's higher for more waves, and for fewer seconds if the waves are the same.
    int Worth() const { return WaveScore{Difficulty, Wave, MostSeconds - Seconds}.Pack(); }
};
