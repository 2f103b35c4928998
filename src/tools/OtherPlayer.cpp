// A second player of the same server, for driver scripts: nobody sees it, but it acts as a client would, so that the
// own character has somebody to meet. Its account is the last of the test accounts, which may give orders there; it
// comes with a new character that can pay for what it does.
//
//     other comes 직녀            into the game, where new characters begin
//     other walks -2 1            so many tiles across and up, or to beside whoever stands there
//     other fishes 2              beside water, facing one of eight directions
//     other warps 3               to a place of the warp table
//     other follows               to where the own character stands
//     other rises 60              to that level
//     other says "어서 오세요"     nearby; with a channel behind it (1 the server, 3 the clan, 5 the party), there
//     other whispers "계십니까"    to the own character, as all that follows
//     other writes 안부 "잘 지내시오?"
//     other party invites         or makes, applies, joins, declines, takes, refuses, expels, promotes, leaves
//     other friend asks           or accepts, rejects, watches, leaves
//     other clan applies          to the own character's clan; or quits
//     other clan calls 1          that boss of its clan's raids; "fights 1" goes there
//     other clan founds 은하문     then "other clan asks" proposes an alliance to the own character's clan
//     other gets "무쇠 환도" 1     some of an item, by its name or number
//     other wears "무쇠 환도"      a new one, in place of what is there
//     other sheds "무쇠 환도"      takes it off
//     other suffers 1201          fails unless the own character has hit it with that skill
//     other has 1                 that buff or state
//     other dungeon asks          its party into a party dungeon; or agrees and refuses when the own character asks;
//                                 in the older way it calls its party, and is ready
//     other shows "무쇠 환도"      fails unless the own character sees it in that
//     other strikes               the own character, with all the strength of its level
//     other hunts                 a blow at who has come into its view last, such as the boss of a raid
//     other raids 1 4             goes to a raid: the boss, and the floor
//     other sides 2               with that faction: 1 the righteous, 2 the others
//     other pressed               where it is seen in the field
//     other goes                  out of the game
#include "boot/StartOptions.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/LifeActions.h"
#include "protocol/enums/Network.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/Social.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/BareClient.h"
#include "tools/play/Surroundings.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
class OtherPlayer : public BareClient {
public:
    explicit OtherPlayer(int port) : BareClient(port) {}

    bool Come(const std::string& token, const std::string& name) {
        Name = name;
        constexpr int FirstServer = 11;
        CP_Login login;
        login.token = token;
        Send(login);
        const auto pass = Await<SP_JWT>();
        if (!pass) return false;
        CP_CharToken entry;
        entry.token = pass->szJWT;
        Send(entry);
        CP_ChannelSelect server;
        server.channelSelect = FirstServer;
        Send(server);
        CP_CharCreate character;
        character.Job = ToInt(PCJob::Archer);
        character.Name = name;
        Send(character);
        const auto made = Await<SP_CharCreate>();
        if (!made || made->iResult != 0) return false;
        CP_CharSelect choice;
        choice.dwSelectUnique = made->iCharUnique;
        Send(choice);
        if (!LoadMap()) return false;
        Order(OperatorOrder::GiveCoins, 1'000'000);
        return Settle();
    }
    void Order(int kind, int value, int count = 0, int second = 0) {
        CP_GM_Msg order;
        order.iType = kind;
        order.iIndex = value;
        order.iCnt = count;
        order.iCnt2 = second;
        Send(order);
    }
    bool Warp(int place) {
        CP_Warp warp;
        warp.iWarpIndex = place;
        Send(warp);
        const auto answer = Await<SP_Warp>();
        return answer && answer->iResult == 0 && LoadMap();
    }
    bool Follow(int map, int x, int y) {
        Order(OperatorOrder::Warp, map, x, y);
        return LoadMap();
    }
    template <typename Way>
    bool Enter(const Way& way) {
        Send(way);
        return LoadMap();
    }
    // People stroll about: he goes round them, and as far as he was told when somebody stands there.
    void Walk(int across, int up) {
        Int3 here(static_cast<int>(PackedValues::UncombineX(at)), static_cast<int>(PackedValues::UncombineY(at)));
        const Int3 wanted(here.X + across, here.Y + up);
        const int far = Steps(here, wanted);
        const Int3 goal = FreeOr(wanted, wanted, [&](const Int3& beside) { return Steps(here, beside) == far; });
        while (!(here == goal)) {
            const Int3 straight(here.X + std::clamp(goal.X - here.X, -1, 1),
                                here.Y + std::clamp(goal.Y - here.Y, -1, 1));
            here = FreeOr(straight, here, [&](const Int3& beside) { return Steps(beside, goal) < Steps(here, goal); });
            at = PackedValues::CombineXY(here.X, here.Y);
            CP_Move step;
            step._position = step._TargetPoition = at;
            Send(step);
        }
    }
    // Takes off what it has where that item is worn.
    bool Shed(int item) {
        const auto* row = Items().Find(item);
        const auto own = All<SP_MyCharacterInfo_New>();
        if (!row || own.Empty()) return false;
        constexpr int Places = ToInt(ItemEquipPos_New::ITEM_POS_MAX);
        if (worn.Empty())
            for (int place = 0; place < Places; ++place) worn.Set(place, own.Last().u64ItemUnique[place]);
        const uint64_t unique = std::exchange(worn[row->iItem_EquipLoc], 0);
        CP_Dequip request;
        request.iIndex = item;
        request.u64ItemUnique = unique;
        if (unique != 0) Send(request);
        return true;
    }
    bool Wear(int item) {
        Order(OperatorOrder::GiveItem, item, 1);
        if (!Shed(item) || !Settle()) return false;
        CP_Equip request;
        request.iIndex = item;
        for (const SP_Item& news : All<SP_Item>())
            if (news.item.iIndex == item) request.u64ItemUnique = news.item.i64unique;
        worn[Items().Find(item)->iItem_EquipLoc] = request.u64ItemUnique;
        Send(request);
        return request.u64ItemUnique != 0;
    }
    // Until the server has done all that it was asked for, and told the own character.
    bool Settle() {
        Send(CP_UI_OPEN());
        return Await<SP_UI_OPEN>().has_value();
    }

    std::string Name;

private:
    static int Steps(const Int3& from, const Int3& to) {
        return std::max(std::abs(from.X - to.X), std::abs(from.Y - to.Y));
    }
    static bool IsTaken(const Int3& tile) { // as the own character sees it
        return Game()._FieldObjectManage->_OccupiedManage._OccupiedTile.contains(tile);
    }
    // That tile; when somebody stands there, one around the middle that will do, if there is any.
    template <typename Rule>
    static Int3 FreeOr(const Int3& tile, const Int3& middle, Rule willDo) {
        Int3 found = tile;
        if (IsTaken(tile))
            for (const Int3& beside : Game().GetAroundTile(middle))
                if (willDo(beside)) found = beside;
        return found;
    }
    bool LoadMap() {
        if (!Await<SP_MapLoad>()) return false;
        Send(CP_MapLoad_End());
        const auto arrival = Await<SP_MyAppear>();
        if (arrival) at = arrival->_position;
        return arrival.has_value();
    }

    uint32_t at = 0;                // its tile, packed
    Dictionary<int, uint64_t> worn; // by place
};

std::unique_ptr<OtherPlayer> other;

std::string Come(const std::string& name) {
    const StartOptions& options = StartOptions::Current();
    const List<std::string> server = Split(options.Server, ":", EmptyParts::Drop);
    const List<std::string> tokens = SplitLines(Trim(Files::Read(options.Tokens).value_or("")));
    if (server.Count() != 2 || tokens.Empty()) return "there is no test account for anybody else";
    other = std::make_unique<OtherPlayer>(ParseNumberOr(server[1], 0));
    return other->Come(tokens.Last(), name) ? "" : "nobody could come";
}

// As the own character sees it.
Ref<PC> Figure() {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<PC> player = object.As<PC>(); player && player->userName == other->Name) return player;
    return nullptr;
}

bool Press() {
    const Vector2 screen = Input::ScreenSize();
    const Ref<PC> player = Figure();
    if (!player) return false;
    const Vector2 point = Camera::Main()->WorldToScreen(player->centerPos->Position()).XY();
    if (!Rect{0, 0, screen.X, screen.Y}.Contains(point)) return false;
    Input::Tap(point);
    return true;
}

bool Shows(int item) {
    const Ref<PC> player = Figure();
    return player && player->equipedDisplay.Values().Find([&](const auto& worn) { return worn->index == item; });
}

bool Suffers(uint32_t skill) {
    const Ref<PC> player = Figure();
    return player && other->Settle() && std::ranges::any_of(other->All<SP_Skill>(), [&](const SP_Skill& used) {
               return used.iSkillIndex == skill && used.Type == SP_Skill::Hits &&
                      used.dwFieldUnique2 == player->unique &&
                      used.dwFieldUnique1 == Game()._FieldObjectManage->GetMyPC()->unique;
           });
}

// --- What it does. False when it can't.

int NumberIn(const std::string& word, int otherwise = 0) {
    return ParseNumberOr(word, otherwise);
}
Ref<PC> OwnCharacterThere() {
    return Game()._FieldObjectManage->GetMyPC();
}

bool Say(const std::string& line, int channel) {
    CP_Chat said;
    said.iType = channel;
    said.Msg = line;
    other->Send(said);
    return true;
}
bool Whisper(const std::string& line) {
    CP_Chat_Whisper listener;
    listener.name = OwnCharacterThere()->userName;
    other->Send(listener);
    return Say(line, ToInt(enum_ChatType::Whisper));
}
bool Write(const std::string& title, const std::string& text) {
    CP_Note_Send note;
    note.m_wszName = OwnCharacterThere()->userName;
    note.m_wszTitle = title;
    note.m_wszComment = text;
    other->Send(note);
    return true;
}

bool Attack(uint32_t whom) {
    CP_Attack blow;
    blow.dwFieldUnique = whom;
    other->Send(blow);
    return true;
}
bool Strike() {
    CP_PK_MODE mode;
    mode.i32Mode = 1; // on
    other->Send(mode);
    return Attack(OwnCharacterThere()->unique);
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
    other->Send(choice);
    return true;
}
bool Fish(int direction) {
    CP_LIFE_ACTION line;
    line._i32Type = LifeStep::Water;
    line._i32Direction = direction;
    other->Send(line);
    return true;
}

bool ActInParty(const std::string& what) {
    using namespace PartyAction;
    static const std::map<std::string, int> actions = {
        {"makes", Make},       {"invites", Invite},         {"refuses", RefuseMember},
        {"leaves", Leave},     {"expels", Expel},           {"takes", AcceptMember},
        {"applies", Apply},    {"joins", AcceptInvitation}, {"declines", DeclineInvitation},
        {"promotes", HandOver}};
    const auto action = actions.find(what);
    if (action == actions.end()) return false;
    CP_Party request;
    request.iType = action->second;
    request.iVar1 = Limits::PartyMembers;
    request.strName = OwnCharacterThere()->userName;
    request.uUnique = Game()._PlayData->CharUnique;
    other->Send(request);
    return true;
}

bool ActAsFriend(const std::string& what) {
    using enum enum_FriendOrAlert;
    static const std::map<std::string, enum_FriendOrAlert> actions = {{"asks", RequestFriend},
                                                                      {"accepts", AcceptFriend},
                                                                      {"watches", AddAlert},
                                                                      {"leaves", Remove_Friend},
                                                                      {"rejects", Reject_Friend}};
    const auto action = actions.find(what);
    if (action == actions.end()) return false;
    CP_Friend request;
    request.m_iType = ToInt(action->second);
    request.m_wszName = OwnCharacterThere()->userName;
    other->Send(request);
    return true;
}

bool ActInClan(const std::string& what, const std::string& more) {
    if (what == "founds") {
        CP_Munpa_Make clan;
        clan.strName = more;
        other->Send(clan);
    } else if (what == "asks") {
        CP_Munpa_Alliance proposal;
        proposal.iType = AllianceRequest::Propose;
        proposal.uTargetUnique = OwnClanUnique();
        other->Send(proposal);
    } else if (what == "calls" || what == "fights") {
        CP_MUNPA_RAID_PROCESS raid;
        raid._i32BossIndex = NumberIn(more);
        raid._i32Raiddiff = 1;
        raid._i32Type = ToInt(what == "calls" ? RaidProcess_Type::Summon : RaidProcess_Type::Join);
        if (what == "fights") return other->Enter(raid);
        other->Send(raid);
    } else if (what == "applies" || what == "quits") {
        CP_Munpa request;
        request.iType = what == "applies" ? ClanAction::Apply : ClanAction::Leave;
        request.uUnique = OwnClanUnique();
        other->Send(request);
    } else {
        return false;
    }
    return true;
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
    } else {
        CP_PARTY_DUNGEON_CONFIRM_RESULT answer;
        answer.i32PartyDungeonIndex = answer.i32PartyDungeonDifficulty = 1;
        answer.result = what == "agrees" ? ReadyAnswer::Ready : ReadyAnswer::NotReady;
        other->Send(answer);
    }
    return true;
}

bool Walk(int across, int up) {
    other->Walk(across, up);
    return true;
}
bool Follow() {
    const Int3& tile = OwnCharacterThere()->finaltilexy;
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
        const auto word = [&words](int place) { return words.Has(place) ? words[place] : std::string(); };
        if (word(0) == "comes") return Come(word(1));
        if (!other || !GameMain::Instance || !Game()._FieldObjectManage->GetMyPC()) return "nobody else is here";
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
        if (deed == deeds.end() || !deed->second(word(1), word(2))) return "nobody else can do that";
        return other->Settle() ? "" : "nobody else is here any more";
    });
    return true;
}();
} // namespace
