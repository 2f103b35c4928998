// A second player of the same server, for driver scripts: nobody sees it, but it acts as a client would, so that the
// own character has somebody to meet. Its account is the last of the test accounts, which may give orders there; it
// comes with a new character that can pay for what it does.
//
//     other comes 직녀            into the game, where new characters begin
//     other walks -2 1            so many tiles across and up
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
//     other gets 3408 5           some of an item
//     other wears 1131            a new one, in place of what is there
//     other sheds 1131            takes it off
//     other suffers 1201          fails unless the own character has hit it with that skill
//     other has 1                 that buff or state
//     other dungeon asks          its party into a party dungeon; or agrees and refuses when the own character asks;
//                                 in the older way it calls its party, and is ready
//     other shows 1131            fails unless the own character sees it in that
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
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "protocol/World.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/BareClient.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
class OtherPlayer : public BareClient {
public:
    explicit OtherPlayer(int port) : BareClient(port) {}

    bool Come(const std::string& token, const std::string& name) {
        Name = name;
        constexpr int Archer = 2, FirstServer = 11;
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
        character.Job = Archer;
        character.Name = name;
        Send(character);
        const auto made = Await<SP_CharCreate>();
        if (!made || made->iResult != 0) return false;
        CP_CharSelect choice;
        choice.dwSelectUnique = made->iCharUnique;
        Send(choice);
        if (!LoadMap()) return false;
        Order(Money, 1'000'000);
        return Settle();
    }
    enum OrderKind { Item = 1, Place = 2, Money = 10, Level = 12, Buff = 223 };
    void Order(OrderKind kind, int value, int count = 0, int second = 0) {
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
        Order(Place, map, x, y);
        return LoadMap();
    }
    template <typename Way>
    bool Enter(const Way& way) {
        Send(way);
        return LoadMap();
    }
    void Walk(int across, int up) {
        while (across != 0 || up != 0) {
            const int x = std::clamp(across, -1, 1), y = std::clamp(up, -1, 1);
            at = ((at >> 16) + static_cast<uint32_t>(x)) << 16 | ((at + static_cast<uint32_t>(y)) & 0xFFFF);
            across -= x;
            up -= y;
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
        if (worn.Empty())
            for (int place = 0; place < 34; ++place) worn.Set(place, own.Last().u64ItemUnique[place]);
        const uint64_t unique = std::exchange(worn[row->iItem_EquipLoc], 0);
        CP_Dequip request;
        request.iIndex = item;
        request.u64ItemUnique = unique;
        if (unique != 0) Send(request);
        return true;
    }
    bool Wear(int item) {
        Order(Item, item, 1);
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

// What it does is a request to the server, of a certain type.
std::optional<int> TypeOf(const std::string& group, const std::string& what) {
    static const std::map<std::string, std::map<std::string, int>> types = {
        {"party",
         {{"makes", 0},
          {"invites", 2},
          {"refuses", 4},
          {"leaves", 5},
          {"expels", 6},
          {"takes", 7},
          {"applies", 10},
          {"joins", 12},
          {"declines", 13},
          {"promotes", 14}}},
        {"friend", {{"asks", 1}, {"accepts", 3}, {"watches", 4}, {"leaves", 6}, {"rejects", 7}}},
        {"clan", {{"applies", 102}, {"quits", 1001}}}};
    const auto found = types.find(group);
    if (found == types.end() || !found->second.contains(what)) return {};
    return found->second.at(what);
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
    constexpr int Hits = 1;
    const Ref<PC> player = Figure();
    return player && other->Settle() && std::ranges::any_of(other->All<SP_Skill>(), [&](const SP_Skill& used) {
               return used.iSkillIndex == skill && used.Type == Hits && used.dwFieldUnique2 == player->unique &&
                      used.dwFieldUnique1 == Game()._FieldObjectManage->GetMyPC()->unique;
           });
}

bool Act(const std::string& what, const std::string& detail, const std::string& more) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::optional<int> type = TypeOf(what, detail);
    if (what == "says") {
        CP_Chat line;
        line.iType = ParseNumberOr(more, 0);
        line.Msg = detail;
        other->Send(line);
    } else if (what == "whispers") {
        constexpr int Whisper = 6;
        CP_Chat_Whisper listener;
        listener.name = own->userName;
        other->Send(listener);
        return Act("says", detail, ToText(Whisper));
    } else if (what == "writes") {
        CP_Note_Send note;
        note.m_wszName = own->userName;
        note.m_wszTitle = detail;
        note.m_wszComment = more;
        other->Send(note);
    } else if (what == "strikes") {
        CP_PK_MODE mode;
        mode.i32Mode = 1;
        other->Send(mode);
        CP_Attack blow;
        blow.dwFieldUnique = own->unique;
        other->Send(blow);
    } else if (what == "hunts") {
        const auto seen = other->All<SP_NPCAppear>();
        if (seen.Empty()) return false;
        CP_Attack blow;
        blow.dwFieldUnique = seen.Last().dwFieldUnique;
        other->Send(blow);
    } else if (what == "raids") {
        CP_ENTER_BOSS_RAID way;
        way.i32BossIndex = ParseNumberOr(detail, 0);
        way.i32Floor = ParseNumberOr(more, 1);
        return other->Enter(way);
    } else if (what == "sides") {
        CP_DISPOSITION_CHANGE choice;
        choice._i32Disposition = ParseNumberOr(detail, 0);
        other->Send(choice);
    } else if (what == "walks") {
        other->Walk(ParseNumberOr(detail, 0), ParseNumberOr(more, 0));
    } else if (what == "fishes") {
        constexpr int Fishing = 5;
        CP_LIFE_ACTION line;
        line._i32Type = Fishing;
        line._i32Direction = ParseNumberOr(detail, 0);
        other->Send(line);
    } else if (what == "warps") {
        return other->Warp(ParseNumberOr(detail, 0));
    } else if (what == "follows") {
        return other->Follow(Game().MyMapIndex, own->finaltilexy.X, own->finaltilexy.Y);
    } else if (what == "rises") {
        other->Order(OtherPlayer::Level, ParseNumberOr(detail, 0));
    } else if (what == "has") {
        other->Order(OtherPlayer::Buff, ParseNumberOr(detail, 0));
    } else if (what == "gets") {
        other->Order(OtherPlayer::Item, ParseNumberOr(detail, 0), ParseNumberOr(more, 1));
    } else if (what == "wears") {
        return other->Wear(ParseNumberOr(detail, 0));
    } else if (what == "sheds") {
        return other->Shed(ParseNumberOr(detail, 0));
    } else if (what == "dungeon" && detail == "asks") {
        CP_PARTY_DUNGEON_SETTING question;
        question.i32PartyDungeonIndex = question.i32PartyDungeonDifficulty = 1;
        other->Send(question);
    } else if (what == "dungeon" && (detail == "calls" || detail == "ready")) {
        CP_PARTYDUNGEON step;
        step.iType = detail == "calls" ? 0 : 1;
        step.iPartyDungeonIndex = 1;
        other->Send(step);
    } else if (what == "dungeon") {
        CP_PARTY_DUNGEON_CONFIRM_RESULT answer;
        answer.i32PartyDungeonIndex = answer.i32PartyDungeonDifficulty = 1;
        answer.result = detail == "agrees" ? 0 : 1;
        other->Send(answer);
    } else if (what == "party" && type) {
        CP_Party request;
        request.iType = *type;
        request.iVar1 = 4;
        request.strName = own->userName;
        request.uUnique = Game()._PlayData->CharUnique;
        other->Send(request);
    } else if (what == "friend" && type) {
        CP_Friend request;
        request.m_iType = *type;
        request.m_wszName = own->userName;
        other->Send(request);
    } else if (what == "clan" && detail == "founds") {
        CP_Munpa_Make clan;
        clan.strName = more;
        other->Send(clan);
    } else if (what == "clan" && detail == "asks") {
        CP_Munpa_Alliance proposal;
        proposal.iType = AllianceRequest::Propose;
        proposal.uTargetUnique = OwnClanUnique();
        other->Send(proposal);
    } else if (what == "clan" && (detail == "calls" || detail == "fights")) {
        CP_MUNPA_RAID_PROCESS raid;
        raid._i32BossIndex = ParseNumberOr(more, 0);
        raid._i32Raiddiff = 1;
        raid._i32Type = ToInt(detail == "calls" ? RaidProcess_Type::Summon : RaidProcess_Type::Join);
        if (detail == "fights") return other->Enter(raid);
        other->Send(raid);
    } else if (what == "clan" && type) {
        CP_Munpa request;
        request.iType = *type;
        request.uUnique = OwnClanUnique();
        other->Send(request);
    } else {
        return false;
    }
    return true;
}

const bool hasOther = [] {
    Driver::AddCommand("other", [](const List<std::string>& words) -> std::string {
        const auto word = [&words](int place) { return words.Has(place) ? words[place] : std::string(); };
        if (word(0) == "comes") return Come(word(1));
        if (!other || !GameMain::Instance || !Game()._FieldObjectManage->GetMyPC()) return "nobody else is here";
        if (word(0) == "goes") return other.reset(), "";
        if (word(0) == "pressed") return Press() ? "" : "nobody else is in view";
        if (word(0) == "suffers")
            return Suffers(ParseNumberOr(word(1), 0u)) ? "" : "nobody else was hit by skill " + word(1);
        if (word(0) == "shows") return Shows(ParseNumberOr(word(1), 0)) ? "" : "nobody else is seen in item " + word(1);
        if (!Act(word(0), word(1), word(2))) return "nobody else can do that";
        return other->Settle() ? "" : "nobody else is here any more";
    });
    return true;
}();
} // namespace
