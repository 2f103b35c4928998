// Commands for driver scripts that control a second player on the same server, so that the script's own player meets
// somebody. The other player has no window. It uses the last of the test accounts, which may give operators' orders,
// and a new character with enough money.
//
//     other comes 직녀            enters the game with a new character of that name
//     other walks -2 1            walks so many tiles across and up; if somebody stands there, to a tile beside him
//     other fishes 2              fishes in one of eight directions; it must stand beside water
//     other warps 3               warps to a place of the table WarpInfo
//     other follows               goes to the tile of the script's player
//     other rises 60              rises to that level
//     other says "어서 오세요"     speaks nearby; a number after it names a channel: 1 server, 3 clan, 5 party
//     other whispers "계십니까"    whispers to the script's player
//     other writes 안부 "안녕!"    sends a letter with that title and text to the script's player
//     other party invites         invites the script's player; also: makes, applies, joins, declines, takes, refuses,
//                                 expels, leaves
//     other friend asks           asks to be a friend; also: accepts, rejects, leaves
//     other clan applies          applies to the clan of the script's player; "gives" gives it coins once it is in
//     other clan calls 1          summons that boss of its clan's raids; "fights 1" goes there
//     other clan founds 은하문     founds a clan; then "other clan asks" proposes an alliance to the player's clan
//     other gets "무쇠 환도" 1     gets so many of that item, which is given by its name or number
//     other wears "무쇠 환도"      gets that item and puts it on
//     other sheds "무쇠 환도"      takes off what it wears in the place of that item
//     other suffers 1201          fails unless the script's player has hit it with that skill
//     other has 1                 gets that buff or state
//     other dungeon asks          asks its party to enter a party dungeon; "agrees" answers such a question; "calls"
//                                 and "ready" do the same in the older way
//     other shows "무쇠 환도"      fails unless the script's player sees it in that item
//     other strikes               attacks the script's player
//     other hunts                 attacks the NPC that it has seen last, such as the boss of a raid
//     other raids 1 4             enters a raid: the number of the boss, and the floor
//     other sides 2               joins a faction: 1 Jeongpa (the righteous), 2 Sapa
//     other pressed               presses its figure on the screen of the script's player
//     other goes                  leaves the game
#include "boot/StartOptions.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/Social.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/DriverWords.h"
#include "tools/OtherPlayer.h"
#include "tools/play/Surroundings.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::unique_ptr<OtherPlayer> other;

std::string Come(const std::string& name) {
    const StartOptions& options = StartOptions::Current();
    const List<std::string> server = Split(options.Server, ":", EmptyParts::Drop);
    const List<std::string> tokens = SplitLines(Trim(Files::Read(options.Tokens).value_or("")));
    if (server.Count() != 2 || tokens.Empty()) return "there is no test account for anybody else";
    other = std::make_unique<OtherPlayer>(ParseNumberOr(server[1], 0));
    return other->Come(tokens.Last(), name) ? "" : "nobody could come";
}

// The other player's figure, as this client sees it.
Ref<PC> Figure() {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<PC> player = object.As<PC>(); player && player->userName == other->Name) return player;
    return nullptr;
}

bool Press() {
    const Ref<PC> player = Figure();
    const std::optional<Vector2> point = player ? Surroundings::PlaceInView(*player) : std::nullopt;
    if (point) Input::Tap(*point);
    return point.has_value();
}

bool Shows(int item) {
    const Ref<PC> player = Figure();
    return player && player->equipedDisplay.Values().Find([&](const auto& worn) { return worn->index == item; });
}

bool Suffers(uint32_t skill) {
    const Ref<PC> player = Figure();
    return player && other->Settle() && std::ranges::any_of(other->All<SP_Skill>(), [&](const SP_Skill& used) {
               return used.iSkillIndex == skill && used.Type == SP_Skill::Hits &&
                      used.dwFieldUnique2 == player->unique && used.dwFieldUnique1 == OwnCharacter()->unique;
           });
}

// --- What the other player does. False if it can't.

int NumberIn(const std::string& word, int otherwise = 0) {
    return ParseNumberOr(word, otherwise);
}

template <typename Record>
bool Ask(const Record& request) {
    other->Send(request);
    return true;
}

bool Say(const std::string& line, int channel) {
    CP_Chat said;
    said.iType = channel;
    said.Msg = line;
    return Ask(said);
}
bool Whisper(const std::string& line) {
    CP_Chat_Whisper listener;
    listener.name = OwnCharacter()->userName;
    other->Send(listener);
    return Say(line, ToInt(enum_ChatType::Whisper));
}
bool Write(const std::string& title, const std::string& text) {
    CP_Note_Send note;
    note.m_wszName = OwnCharacter()->userName;
    note.m_wszTitle = title;
    note.m_wszComment = text;
    return Ask(note);
}

bool Attack(uint32_t whom) {
    CP_Attack blow;
    blow.dwFieldUnique = whom;
    return Ask(blow);
}
bool Strike() {
    CP_PK_MODE mode;
    mode.i32Mode = 1; // on
    other->Send(mode);
    return Attack(OwnCharacter()->unique);
}
bool Hunt() {
    const auto seen = other->All<SP_NPCAppear>();
    return !seen.Empty() && Attack(seen.Last().dwFieldUnique);
}
bool GoToRaid(int boss, int floor) {
    CP_ENTER_BOSS_RAID way;
    way.i32BossIndex = boss;
    way.i32Floor = floor;
    return other->Enter(way);
}

bool TakeSides(int side) {
    CP_DISPOSITION_CHANGE choice;
    choice._i32Disposition = side;
    return Ask(choice);
}
bool Fish(int direction) {
    CP_LIFE_ACTION line;
    line._i32Type = LifeStep::Water;
    line._i32Direction = direction;
    return Ask(line);
}

bool ActInParty(const std::string& what) {
    using namespace PartyAction;
    static const std::map<std::string, int> actions = {
        {"makes", Make},    {"invites", Invite},         {"refuses", RefuseMember},
        {"leaves", Leave},  {"expels", Expel},           {"takes", AcceptMember},
        {"applies", Apply}, {"joins", AcceptInvitation}, {"declines", DeclineInvitation}};
    const auto action = actions.find(what);
    if (action == actions.end()) return false;
    CP_Party request;
    request.iType = action->second;
    request.iVar1 = Limits::PartyMembers;
    request.strName = OwnCharacter()->userName;
    request.uUnique = Game()._PlayData->CharUnique;
    return Ask(request);
}

bool ActAsFriend(const std::string& what) {
    using enum enum_FriendOrAlert;
    static const std::map<std::string, enum_FriendOrAlert> actions = {
        {"asks", RequestFriend}, {"accepts", AcceptFriend}, {"leaves", Remove_Friend}, {"rejects", Reject_Friend}};
    const auto action = actions.find(what);
    if (action == actions.end()) return false;
    CP_Friend request;
    request.m_iType = ToInt(action->second);
    request.m_wszName = OwnCharacter()->userName;
    return Ask(request);
}

bool FoundClan(const std::string& name) {
    CP_Munpa_Make clan;
    clan.strName = name;
    return Ask(clan);
}
bool ProposeAlliance() {
    CP_Munpa_Alliance proposal;
    proposal.iType = AllianceRequest::Propose;
    proposal.uTargetUnique = OwnClanUnique();
    return Ask(proposal);
}
bool AskClan(int action) {
    CP_Munpa request;
    request.iType = action;
    request.uUnique = OwnClanUnique();
    return Ask(request);
}
bool GiveToClan() {
    CP_Munpa gift;
    gift.iType = ClanAction::Donate;
    gift.iVar1 = 1; // the least one
    return Ask(gift);
}
CP_MUNPA_RAID_PROCESS ClanRaid(RaidProcess_Type step, int boss) {
    CP_MUNPA_RAID_PROCESS raid;
    raid._i32BossIndex = boss;
    raid._i32Raiddiff = 1;
    raid._i32Type = ToInt(step);
    return raid;
}
bool ActInClan(const std::string& what, const std::string& more) {
    if (what == "founds") return FoundClan(more);
    if (what == "asks") return ProposeAlliance();
    if (what == "applies") return AskClan(ClanAction::Apply);
    if (what == "gives") return GiveToClan();
    if (what == "fights") return other->Enter(ClanRaid(RaidProcess_Type::Join, NumberIn(more)));
    if (what != "calls") return false;
    return Ask(ClanRaid(RaidProcess_Type::Summon, NumberIn(more)));
}

bool ActInDungeon(const std::string& what) {
    if (what == "asks") {
        CP_PARTY_DUNGEON_SETTING question;
        question.i32PartyDungeonIndex = question.i32PartyDungeonDifficulty = 1;
        other->Send(question);
    } else if (what == "calls" || what == "ready") {
        CP_PARTYDUNGEON step;
        step.iType = what == "calls" ? DungeonCall::Start : DungeonCall::Ready;
        step.iPartyDungeonIndex = 1;
        other->Send(step);
    } else if (what == "agrees") {
        CP_PARTY_DUNGEON_CONFIRM_RESULT answer;
        answer.i32PartyDungeonIndex = answer.i32PartyDungeonDifficulty = 1;
        answer.result = ReadyAnswer::Ready;
        other->Send(answer);
    } else {
        return false;
    }
    return true;
}

bool Walk(int across, int up) {
    other->Walk(across, up);
    return true;
}
bool Follow() {
    const Int3& tile = OwnCharacter()->finaltilexy;
    return other->Follow(Game().MyMapIndex, tile.X, tile.Y);
}
bool Order(int kind, int value, int count = 0) {
    other->Order(kind, value, count);
    return true;
}

using Word = const std::string&;
const std::map<std::string, bool (*)(Word, Word)> deeds = {
    {"says", [](Word line, Word channel) { return Say(line, NumberIn(channel)); }},
    {"whispers", [](Word line, Word) { return Whisper(line); }},
    {"writes", [](Word title, Word text) { return Write(title, text); }},
    {"strikes", [](Word, Word) { return Strike(); }},
    {"hunts", [](Word, Word) { return Hunt(); }},
    {"raids", [](Word boss, Word floor) { return GoToRaid(NumberIn(boss), NumberIn(floor, 1)); }},
    {"sides", [](Word side, Word) { return TakeSides(NumberIn(side)); }},
    {"fishes", [](Word direction, Word) { return Fish(NumberIn(direction)); }},
    {"walks", [](Word across, Word up) { return Walk(NumberIn(across), NumberIn(up)); }},
    {"warps", [](Word place, Word) { return other->Warp(NumberIn(place)); }},
    {"follows", [](Word, Word) { return Follow(); }},
    {"rises", [](Word level, Word) { return Order(OperatorOrder::RaiseLevel, NumberIn(level)); }},
    {"has", [](Word buff, Word) { return Order(OperatorOrder::PutBuffOn, NumberIn(buff)); }},
    {"gets",
     [](Word item, Word count) {
         return Order(OperatorOrder::GiveItem, Surroundings::ThingNamed(item), NumberIn(count, 1));
     }},
    {"wears", [](Word item, Word) { return other->Wear(Surroundings::ThingNamed(item)); }},
    {"sheds", [](Word item, Word) { return other->Shed(Surroundings::ThingNamed(item)); }},
    {"party", [](Word what, Word) { return ActInParty(what); }},
    {"friend", [](Word what, Word) { return ActAsFriend(what); }},
    {"clan", [](Word what, Word more) { return ActInClan(what, more); }},
    {"dungeon", [](Word what, Word) { return ActInDungeon(what); }}};

const bool hasOther = [] {
    Driver::AddCommand("other", [](const List<std::string>& words) -> std::string {
        const auto word = [&words](int place) { return DriverWords::At(words, place); };
        if (word(0) == "comes") return Come(word(1));
        if (!other || !OwnCharacter()) return "nobody else is here";
        if (word(0) == "goes") {
            other.reset();
            return "";
        }
        if (word(0) == "pressed") return Press() ? "" : "nobody else is in view";
        if (word(0) == "suffers")
            return Suffers(ParseNumberOr(word(1), 0u)) ? "" : "nobody else was hit by skill " + word(1);
        if (word(0) == "shows")
            return Shows(Surroundings::ThingNamed(word(1))) ? "" : "nobody else is seen in item " + word(1);
        const auto deed = deeds.find(word(0));
        if (deed == deeds.end()) return "there is no command \"other " + word(0) + '"';
        if (!deed->second(word(1), word(2))) return "nobody else can do that";
        return other->Settle() ? "" : "nobody else is here any more";
    });
    return true;
}();
} // namespace
