// What players say to each other, and the orders of operators.
#include "engine/TextTools.h"
#include "game/enums/Clans.h"
#include "game/enums/Social.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/Social.h"
#include "server/GameServer.h"
#include "server/Parties.h"
#include "server/Player.h"
#include "server/Tablets.h"
#include "tables/ResultCodes.h"

namespace Server {

// Builds chat lines and news from what clients ask, decides who hears them, and carries out
// operators' orders. Chat and ChatItem fill in the content, Spread stamps the speaker on it and
// picks the listeners, and Whisper takes over when there is just one. Two pieces of state link
// separate requests: FindWhisperTarget must have set WhispersTo before a whisper can arrive, and
// ChatWarp accepts a place if Chat has put it into sharedPlaces before. Obey checks the operator's
// right first and then tries one order after the other.
Session* GameServer::SessionOf(uint32_t hero) const {
    for (const auto& session : sessions)
        if (session->Playing && session->Playing->Self->Unique == hero) return session.get();
    return nullptr;
}

// Sessions that are still choosing or loading are skipped, so call may use other.Playing without a
// check, as the clan case in Spread does. It runs while sessions is being walked and must not add
// or remove any.
template <typename Call>
void GameServer::ToChannel(int channel, Call call) {
    for (const auto& session : sessions)
        if (session->At == Stage::Playing && session->Channel == channel) call(*session);
}

// The line goes to all who belong to its channel, the speaker included.
template <typename Line>
void GameServer::Spread(Session& session, int type, Line line) {
    Player& speaker = *session.Playing;
    // Who speaks and when is filled in here from the server's own data, not from the request. Line
    // can be any packet that has these four fields.
    line.uDetail = static_cast<uint32_t>(type);
    line.uFieldUnique = speaker.Id;
    line.uTime = Clock();
    line.Name = speaker.Self->Name;
    switch (static_cast<enum_ChatType>(type)) {
    case enum_ChatType::Normal: session.Send(line); return FieldOf(session).TellAbout(speaker.Id, line);
    case enum_ChatType::Local:
        for (Player* other : FieldOf(session).Players()) other->Link.Send(line);
        return;
    case enum_ChatType::Server: return ToChannel(session.Channel, [&](Session& other) { other.Send(line); });
    case enum_ChatType::Whisper: return Whisper(session, line);
    case enum_ChatType::Guild: {
        const auto& clan = speaker.Self->OwnClan;
        // Without this check the comparison below would be null against null, and the line would
        // reach everybody on the channel who has no clan.
        if (!clan) return Refuse(session, ENUM_ALL_ERROR_FAILED);
        return ToChannel(session.Channel, [&](Session& other) {
            if (other.Playing->Self->OwnClan == clan) other.Send(line);
        });
    }
    case enum_ChatType::Party:
        if (PartyOf(session).Empty()) return Refuse(session, ENUM_ALL_ERROR_FAILED);
        for (Session* other : Companions(*this, session)) other->Send(line);
        return;
    default: return Refuse(session, ENUM_ALL_ERROR_FAILED); // the rest is for the server to say
    }
}

// To whom was asked for last. The speaker sees the same line under the other's name.
template <typename Line>
void GameServer::Whisper(Session& session, Line line) {
    // These bits lie above the chat type, which Spread has put into uDetail, so that one number
    // tells the client both the type and what became of the whisper.
    constexpr uint32_t Received = 1 << 16, BlockedByMe = 1 << 20, BlocksMe = 1 << 21;
    const Hero& speaker = *session.Playing->Self;
    // WhispersTo holds a character's number and not a session, so the other is looked up anew for
    // each whisper and may have left since. One who is still loading counts as not here.
    Session* other = SessionOf(session.Playing->WhispersTo);
    if (!other || other->At != Stage::Playing) {
        SP_Chat_Whisper gone;
        gone.iResult = NotHere;
        return session.Send(gone);
    }
    const Hero& listener = *other->Playing->Self;
    const bool isBlocked = speaker.Blocked.Contains(listener.Unique),
               blocks = listener.Blocked.Contains(speaker.Unique);
    Line own = line;
    own.Name = listener.Name;
    own.uFieldUnique = other->Playing->Id;
    // If both have blocked each other, the speaker learns of his own block alone, because
    // isBlocked is asked first.
    own.uDetail |= isBlocked ? BlockedByMe : blocks ? BlocksMe : 0;
    session.Send(own);
    // The speaker has his copy with the reason by now; the listener gets nothing and isn't told.
    if (isBlocked || blocks) return;
    line.uDetail |= Received;
    other->Send(line);
}

void GameServer::Chat(Session& session, const CP_Chat& request) {
    SP_Chat line;
    line.Msg = request.Msg.Text();
    const auto map = world.Maps.find(static_cast<int>(request._ui32MapIndex));
    // An unknown map or a spot nobody can stand on is left out of the line, but the text still
    // goes out. A good place is kept together with the channel, so ChatWarp finds it from the same
    // channel only.
    if (map != world.Maps.end() && map->second.IsWalkable(Spot::Of(request._ui32Position))) {
        line._ui32Position = request._ui32Position;
        line._ui32MapIndex = request._ui32MapIndex;
        sharedPlaces.insert({session.Channel, map->first, request._ui32Position});
    }
    Spread(session, request.iType, line);
}

// Everybody can only show what is his own.
void GameServer::ChatItem(Session& session, const CP_CHAT_ITEM& request) {
    const OwnedItem* item = session.Playing->Self->Find(request.stLinkedItem.i64unique);
    if (!item) return Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_CHAT_ITEM line;
    line.Msg = request.Msg.Text();
    line.stLinkedItem = item->Record();
    Spread(session, request.iType, line);
}

// To where somebody has said that he is.
void GameServer::ChatWarp(Session& session, const CP_CHAT_WARP& request) {
    constexpr int Price = 100;
    Player& player = *session.Playing;
    const int map = static_cast<int>(request._ui32MapIndex);
    SP_CHAT_WARP answer;
    if (!player.IsAlive() || !sharedPlaces.contains({session.Channel, map, request._ui32Position}))
        answer._i32Result = ENUM_ALL_ERROR_WARP_FAILED_ERROR;
    else if (player.Self->Silver < Price)
        answer._i32Result = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    // The answer goes out in both cases, and ahead of the map change. Silver of 99 is refused, 100
    // is just enough; nothing is taken before the checks have passed.
    session.Send(answer);
    if (answer._i32Result != SUCCESS) return;
    GiveSilver(player, -Price);
    LoadMap(session, map, Spot::Of(request._ui32Position));
}

void GameServer::FindWhisperTarget(Session& session, const CP_Chat_Whisper& request) {
    // Names are looked up on the player's own channel. Himself, an unknown name and a character
    // who isn't in play are turned down, and then WhispersTo keeps its former value.
    const std::shared_ptr<Hero> hero = accounts.Named(session.Channel, request.name.Text());
    SP_Chat_Whisper answer;
    if (!hero || hero == session.Playing->Self)
        answer.iResult = ENUM_ALL_ERROR_NOTE_SEND_USER_NAME;
    else if (!SessionOf(hero->Unique))
        answer.iResult = NotHere;
    else
        answer.charUnique = session.Playing->WhispersTo = hero->Unique;
    session.Send(answer);
}

// Who has got something rare has it told to all. Of items only what is in the bag counts; of one that was enhanced the
// newer windows send the number, and the older ones the kind.
void GameServer::TellOfSuccess(Session& session, const CP_Chat_System& request) {
    using enum enum_SystemMsgType;
    static const std::set items{ItemMake, ItemGacha, ItemEnchant, ItemGet, ItemTranscendence, ItemGachaBound};
    static const std::set others{EightStornGacha,  EightStornCombine, SinsuGacha,  SinsuCombine, TransformGacha,
                                 TransformCombine, MapaeGacha,        ZodiacGacha, GemGacha};
    Hero& hero = *session.Playing->Self;
    const auto type = enum_SystemMsgType{request.iSystemType};
    SP_Chat_System news;
    news.iSystemType = request.iSystemType;
    news.uIndex = request.iIndex;
    news.name = hero.Name;
    if (items.contains(type)) {
        // Both numbers are compared as unsigned 32 bits, since one above the signed range arrives
        // here as negative: -2 stands for 4294967294.
        const auto number = static_cast<uint32_t>(request.iIndex);
        const OwnedItem* item = type != ItemEnchant ? nullptr : hero.Items.Find([&](const OwnedItem& one) {
            return static_cast<uint32_t>(one.Unique) == number;
        });
        // Finds the item by its kind, for every type but ItemEnchant at once, and for ItemEnchant
        // when no number has matched. With several of one kind the first in the bag is told of.
        if (!item) item = hero.Items.Find([&](const OwnedItem& one) { return one.Index == request.iIndex; });
        if (!item) return Say("{} boasts of {}", session.Account, request.iIndex);
        const bool isEnhanced = type == ItemEnchant || type == ItemTranscendence || type == ItemGachaBound;
        // The news carries the kind even if the client sent the number of the single item, as
        // others can't look that up. Step is taken from the bag, not from the request.
        news.uIndex = item->Index;
        news.uVar1 = isEnhanced ? static_cast<uint32_t>(item->Step) : 0;
        news.uVar2 = type == ItemGachaBound;
    } else if (!others.contains(type)) {
        return Say("{} boasts of something unknown", session.Account);
    }
    ToChannel(session.Channel, [&](Session& other) { other.Send(news); });
}

// --- Operators

void GameServer::Notice(Session& session, const CP_Chat_Notice& request) {
    if (!IsOperator(session)) return Refuse(session, ENUM_ALL_ERROR_FAILED);
    SP_Chat_Notice notice;
    notice.Msg = request.Msg.Text();
    ToChannel(session.Channel, [&](Session& other) { other.Send(notice); });
}

// What is neither worn nor locked is gone; the client gets the rest anew.
static void EmptyBag(Player& player) {
    Hero& hero = *player.Self;
    hero.Items.RemoveAll([&](const OwnedItem& item) { return !item.IsLocked && !hero.IsInAnySet(item.Unique); });
    SP_Item_Inven left;
    // The kept items are packed from place 0 on, without gaps for those that went.
    int place = 0;
    for (const OwnedItem& item : hero.Items) left.ItemLiveData[place++] = item.Record();
    player.Link.Send(left);
}

// Carries out one order and answers with iFailType. The meaning of iIndex depends on the type: an
// item, a map, an amount, a level or a number of days. For a level, experience is given step by
// step until the level is reached; the test against MaxLevel keeps that loop from running forever,
// and a level already passed changes nothing.
void GameServer::Obey(Session& session, const CP_GM_Msg& request) {
    constexpr int Item = 1, Warp = 2, Bag = 4, Money = 10, Story = 11, Level = 12, Silver = 17, LaterOn = 23, Time = 24,
                  Tablet = 87;
    constexpr int Refused = 1, TooMany = 2, NotNamed = -1;
    Player& player = *session.Playing;
    SP_GM_Msg answer;
    answer.iType = request.iType;
    answer.iData = request.iIndex;
    if (!IsOperator(session)) {
        Say("{} is no operator", session.Account);
        answer.iFailType = Refused;
        return session.Send(answer);
    }
    // Both are looked up whatever the type is; a miss matters only in the branch that uses the
    // result.
    const auto item = world.Items.find(request.iIndex);
    const auto map = world.Maps.find(request.iIndex);
    const Spot to{request.iCnt, request.iCnt2};
    if (request.iType == Item && item != world.Items.end()) {
        // A count of 0 or less gives one item.
        if (!GiveItem(player, item->second, std::max(request.iCnt, 1), accounts.NextItem())) answer.iFailType = TooMany;
    } else if (request.iType == Money && request.iIndex > 0) {
        GiveMoney(player, request.iIndex, 0);
    } else if (request.iType == Story && world.Quests.contains(request.iIndex)) {
        player.Self->Story = {request.iIndex, false, {}}; // the client has gone there by itself
    } else if (request.iType == Level && request.iIndex <= world.MaxLevel()) {
        while (player.Self->Level < request.iIndex) GiveExp(player, world.ExpNeeded(player.Self->Level), world);
    } else if (request.iType == Silver && request.iIndex > 0) {
        GiveSilver(player, request.iIndex);
    } else if (request.iType == Warp && map != world.Maps.end() && map->second.IsWalkable(to)) {
        // The answer has to go before the map change, and the return keeps it from being sent a
        // second time below.
        session.Send(answer);
        return LoadMap(session, request.iIndex, to);
    } else if (request.iType == Time) {
        answer.iData = static_cast<int>(Clock());
    } else if (request.iType == LaterOn && request.iIndex >= 0 && request.iCnt >= 0 && request.iCnt2 >= 0) {
        // The world goes on so much later, for everybody; nothing happens in between.
        constexpr int64_t MostMinutes = 366 * 24 * 60;
        // Days, hours and minutes make one number: 1, 2 and 3 give 1440 + 120 + 3 = 1563 minutes,
        // which moves now by 93,780,000 milliseconds. The sum is made in 64 bits because a large
        // number of days would overflow an int; after that it is cut to 366 days.
        const int64_t minutes = int64_t{request.iIndex} * 24 * 60 + int64_t{request.iCnt} * 60 + request.iCnt2;
        now += std::min(minutes, MostMinutes) * 60'000;
        SP_Timestamp time;
        time.uVarTime = Clock();
        // The clock is shared by all channels, so this doesn't go through ToChannel, which would
        // reach only one of them.
        for (const auto& other : sessions)
            if (other->At == Stage::Playing) other->Send(time);
    } else if (request.iType == Bag && request.iIndex == NotNamed) {
        EmptyBag(player);
    } else if (request.iType == Tablet && GiveTablet(*this, session, request.iIndex)) {
        answer.iData = request.iIndex;
    } else {
        // An unknown type ends here, and so does a known one whose condition above has failed.
        answer.iFailType = Refused;
    }
    session.Send(answer);
}

} // namespace Server
